using Larkon.Client;
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Bench;

/// <summary>A game with the real skin and tables, and one more template for a window of any size.</summary>
static class Templates
{
    public const string Path = "GUI/Bench/1_WIN_Bench";

    /// <param name="controls">What stands in the window.</param>
    public static Game Open(string controls)
    {
        var folder = Directory.CreateTempSubdirectory("larkon").FullName;
        Directory.CreateDirectory(System.IO.Path.Combine(folder, "GUI/Bench"));
        File.WriteAllText(System.IO.Path.Combine(folder, Path + ".xml"), $"""
            <PnxForm name="form">
              <PnxWindow name="1_WIN_Bench" rect="100 60 800 600" frame="Framed" text="Many controls">{controls}</PnxWindow>
            </PnxForm>
            """);
        var game = new Game(assets: new Assets(Content.Folder(""), Content.Folder("../artifacts/pictures"), folder));
        _ = CSVDataParser.Instance;
        _ = GUIManager.Instance;
        return game;
    }

    /// <summary>What windows are mostly made of: five controls for each thing that they show.</summary>
    public static string Rows(int count) => $"""
        <Repeat count="{count}">
          <PnxBox name="1_BOX_Row" rect="10 2{{n}} 500 28" style="Row" />
          <PnxDrawTexture name="1_PIC_Icon" rect="10 2{{n}} 24 24" image="Img/icons/sword" />
          <PnxLabel name="1_LBL_Name" rect="40 2{{n}} 200 28" text="Sword of the ford {{n}}" />
          <PnxLabel name="1_LBL_Price" rect="240 2{{n}} 100 28" style="Value" text="{{n}},000" />
          <PnxButton name="1_BTN_Buy" rect="400 2{{n}} 100 28" text="Buy" />
        </Repeat>
        """;
}
