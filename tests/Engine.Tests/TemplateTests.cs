/*
 * Checks how XML templates become scene objects, how styles are looked up and how faults are
 * reported. Build writes the given files to a temporary folder, makes a game whose assets come
 * from there, collects the log in faults and returns the tree, or null if there is none. Marker
 * and Plate exist to be filled: their public properties are set from attributes of the same name.
 * Each test calls Build once, before it uses Game.Current.
 */
using System.Numerics;

namespace Larkon.Engine.Tests;

public sealed class Marker : Behaviour
{
    public float Speed { get; set; }
    public SceneObject? Target { get; set; }
    public string[] Names { get; set; } = [];
}

public sealed class Plate : Component
{
    public Rect Rect { get; set; }
    public Style Style { get; set; } = new();
    public string Text { get; set; } = "";
    public Plate? Friend { get; set; }
}

public sealed class TemplateTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("larkon").FullName;
    readonly List<string> faults = [];

    /// <summary>
    /// Build keeps no reference to the game it makes, so it is reached through Game.Current.
    /// </summary>
    public void Dispose()
    {
        Game.Current.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    SceneObject? Build(string path, params (string File, string Text)[] files)
    {
        foreach (var (file, text) in files)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, file))!);
            File.WriteAllText(Path.Combine(folder, file), text);
        }
        _ = new Game(null, new Assets(folder));
        // Subscribed before the template is built, so that faults of loading are caught. Without
        // the folder and with forward slashes the texts are the same on every machine.
        Log.Written += entry => faults.Add(entry.Text.Replace(folder, "").Replace('\\', '/'));
        return Game.Current.Templates.TryBuild(path);
    }

    /// <summary>
    /// References are settled after the tree stands, so friend and target can name "b" although it
    /// comes later in the file. The attributes of Include go over those of the included root,
    /// with.kind fills {kind}, and the element inside is added as a further child.
    /// </summary>
    [Fact]
    public void A_file_becomes_a_tree_with_fields_references_and_behaviours()
    {
        var root = Build("GUI/Test",
            ("GUI/Test.xml", """
                <Object name="GUI/Test" position="1 2 3">
                  <Plate name="window" rect="10 20 300 200" style="big" style.fontSize="20" friend="b">
                    <Marker speed="2.5" target="b" names="x; y" />
                    <Rows x="5" y="6" width="90" height="20" gap="2">
                      <Plate name="a" />
                      <Repeat count="2"><Plate name="row{n}" text="{i}" height="30" /></Repeat>
                    </Rows>
                    <Include template="GUI/Part" name="b" text="mine" with.kind="small"><Object name="inner" active="false" /></Include>
                  </Plate>
                </Object>
                """),
            ("GUI/Part.xml", """<Plate name="part" text="theirs" rect="1 1 1 1"><Object name="{kind}" /></Plate>"""),
            ("Skin.xml", """<Skin><Style name="Big" fontSize="18" normal.textColor="ff0000" /></Skin>"""))!;

        var panel = root.FindBelow("window")!.Get<Plate>()!;
        Assert.Equal(new Vector3(1, 2, 3), root.LocalPosition);
        // The name "big" finds "Big", so case does not count. The element's own font size of 20
        // beats the style's 18, and hover takes its colour from normal because it has none itself.
        Assert.Equal((new Rect(10, 20, 300, 200), 20, new Color(255, 0, 0)), (panel.Rect, panel.Style.FontSize, panel.Style.Hover.TextColor));
        Assert.Equal("mine", panel.Friend!.Text);
        Assert.Equal((2.5f, "b", 2), (panel.Owner.Get<Marker>()!.Speed, panel.Owner.Get<Marker>()!.Target!.Name, panel.Owner.Get<Marker>()!.Names.Length));
        // The rows start at 6: "a" takes the common height of 20 and ends at 26, row1 goes from 28
        // to 58, and with the gap of 2 row2 starts at 60. Repeat counts {n} from 1.
        Assert.Equal(new Rect(5, 60, 90, 30), root.FindBelow("row2")!.Get<Plate>()!.Rect);
        Assert.False(root.FindBelow("inner")!.IsActive);
        Assert.NotNull(root.FindBelow("small"));
        Assert.Empty(faults);

        var copy = panel.Owner.Duplicate(root, "copy").Get<Plate>()!;
        // A copy has to own its style, or this would change the original as well. Its friend must
        // likewise be the "b" inside the copy.
        copy.Style.FontSize = 5;
        Assert.Equal(20, panel.Style.FontSize);
        Assert.Same(copy.Owner.FindBelow("b"), copy.Friend!.Owner);
    }

    [Fact]
    public void A_fault_is_told_with_its_line_and_costs_one_field()
    {
        var root = Build("Bad", ("Bad.xml", """
            <Object name="root">
              <Plate name="a" rect="1 2 3" text="kept"
                     wrong="1" />
              <Nothing name="b" />
              <Plate name="c" friend="nobody" />
              <Include template="Missing" />
              <Include template="Part"><Rows width="9" height="9"><Columns><Nothing name="d" /></Columns></Rows></Include>
            </Object>
            """), ("Part.xml", "<Object />"))!;
        Assert.Equal("kept", root.FindBelow("a")!.Get<Plate>()!.Text);
        Assert.NotNull(root.FindBelow("c"));
        Assert.Equal(["/Bad.xml(6)", "/Bad.xml(2)", "/Bad.xml(2)", "/Bad.xml(4)", "/Bad.xml(7)", "/Bad.xml(5)"], faults.Select(fault => fault[..fault.IndexOf(':')]));
    }

    [Fact]
    public void A_layout_has_styles_of_its_own_above_the_common_ones()
    {
        Build("Empty", ("Empty.xml", "<Object />"), ("Skin.xml", """<Skin><Style name="Label" fontSize="12" /><Style name="Title" fontSize="20" /></Skin>"""),
            ("Phone/Skin.xml", """<Skin><Style name="Title" based="Label" bold="true" /></Skin>"""));
        var skin = Game.Current.Templates.Skin;
        Assert.Equal(20, skin.Find("Title")!.FontSize);
        skin.Folder = () => "Phone/";
        // The Title of the folder replaces the common one as a whole: its 12 comes from Label, not
        // from the common Title's 20. Label is missing in the folder and is found among the common
        // styles. The new folder takes effect at the next Find.
        Assert.Equal((12, true, 12), (skin.Find("Title")!.FontSize, skin.Find("Title")!.Bold, skin.Find("Label")!.FontSize));
    }

    /// <summary>
    /// The second file includes itself; that has to end in one fault and no tree, not in endless
    /// recursion.
    /// </summary>
    [Theory]
    [InlineData("<Object", "/Broken.xml(1)")]
    [InlineData("<Include template=\"Broken\" />", "/Broken.xml")]
    public void A_broken_file_is_none(string text, string start)
    {
        Assert.Null(Build("Broken", ("Broken.xml", text)));
        Assert.StartsWith(start, Assert.Single(faults));
    }
}
