using Larkon.Client;
using Larkon.Engine;

namespace Larkon.Bench;

/// <summary>Starts a game with the real skin and tables, and an additional template for a window.</summary>
static class Templates
{
    public const string Path = "GUI/Bench/1_WIN_Bench";

    /// <param name="controls">The content of the window.</param>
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
        game.Templates.TryBuild(Path)!.Destroy();
        Directory.Delete(folder, recursive: true);
        return game;
    }

    /// <summary>Rows of five controls each: a frame, a picture, two texts from code and tables, and a button.</summary>
    public static string Rows(int count) => $$"""
        <Repeat count="{{count}}">
          <PnxDrawTexture name="9003_PIC_Grade" rect="10 2{n} 28 28" />
          <PnxDrawTexture name="9003_PIC_Item" rect="10 2{n} 24 24" />
          <PnxLabel name="9003_LBL_Level" rect="40 2{n} 200 28" />
          <PnxLabel name="5117_LBL_Gwar_0" rect="240 2{n} 100 28" />
          <PnxButton name="140_BTN_Confirm" rect="400 2{n} 100 28" />
        </Repeat>
        """;
}
