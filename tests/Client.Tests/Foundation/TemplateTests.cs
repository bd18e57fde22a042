/*
 * Checks StringManager, which fills templates: parts between @ signs are replaced by parameters,
 * table cells, player values or results of expressions. World supplies small tables and player
 * data in place of the game's own. Some tests call MakeString directly, while others go through
 * Shown, which starts from the name of a control. A recurring rule is that texts from tables are
 * templates themselves, but texts typed by players are not.
 */
using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

public class TemplateTests
{
    const long SilverVar = 21021;
    const long ItemVar = 22303;

    readonly StringManager texts = new() { Source = new World() };

    /// <summary>A player with 500 silver and -5 iron, two items, and commanders with unusual names.</summary>
    sealed class World : ITextSource
    {
        /// <summary>
        /// Item names and notes are numbers of rows in String, and so is UST_STR in StringUI. 99
        /// has no such row on purpose.
        /// </summary>
        static readonly Dictionary<string, CSVStream> Tables = new[]
        {
            new CSVStream("String", "ID\tSTR_STRING_KR\n1\tAxe\n2\t10-20\n3\tCosts @VAL[Item:COST:xxx]@\n4\tx@Big/PIC[Item:ICON:xxx]@y\n5\t@STR[User:NAME:xxx]@\n6\t@STR[Item:NOTE:xxx]@\n"),
            new CSVStream("StringUI", "NAME\tUST_STR\n1_LBL_Cost\t3\n1_PIC_Icon\t4\n1_LBL_Note\t6\n1_LBL_Owner\t5\n1_LBL_Lost\t99\n"),
            new CSVStream("Item", "ID\tNAME\tCOST\tICON\tNEXT\tNOTE\n7\t1\t25\tItem/Axe\t8\t3\n8\t2\t-4\tItem/Bow\tnone\t3\n"),
        }.ToDictionary(table => table.FileName);

        public CSVStream? GetCSVTable(string tableName) => Tables.GetValueOrDefault(tableName);

        /// <summary>
        /// User names look like an expression and a template, so a test notices if they are ever
        /// evaluated.
        /// </summary>
        public string? GetCSVData(string tableName, string fieldName, long key) => tableName switch
        {
            "User" => key switch { 1 => "10-20", 2 => "@VAL[Item:COST:7]@", _ => "" },
            _ => GetCSVTable(tableName)?.GetStringData(key, fieldName),
        };

        public long GetEnum(string name) => name switch { "SILVER" => SilverVar, "ITEM" => ItemVar, _ => -1 };

        /// <summary>
        /// The player's current item is 8, which is what ITEM as a key leads to.
        /// </summary>
        public long GetPlayerData(long var, long key) => var switch { SilverVar => 500, ItemVar => 8, 5 => -5, _ => Sentinel.ErrorValue };
    }

    /// <summary>
    /// The parameters are 7 and 9 and the key is 3. Each xxx takes the next parameter and then the
    /// key, hence 7/9/3. NEXT of item 7 is 8, whose name is row 2, 10-20, calculated to -10. NEXT
    /// of item 8 is no number, so that part stays empty.
    /// </summary>
    [Theory]
    [InlineData("Lv.@xxx@", "Lv.7")]
    [InlineData("@xxx@/@xxx@/@xxx@", "7/9/3")]
    [InlineData("a@b", "a@b")]
    [InlineData("a@@b@c", "ab@c")]
    [InlineData("@10*3/4@", "0")]
    [InlineData("@1<2@", "True")]
    [InlineData("@007@", "007")]
    [InlineData("@GLO[SILVER]@ of @GLO[SILVER]+100@", "500 of 600")]
    [InlineData("@GLO[NOBODY]@!", "!")]
    [InlineData("@VAL[Item:COST:8]@ @VAL[Item:COST:8]+10@", "-4 6")]
    [InlineData("@VAL[Item:COST:7]*100/VAL[Item:COST:8]@", "-625")]
    [InlineData("@STR[Item:NAME:xxx]@", "Axe")]
    [InlineData("@STR[Item:NAME:8]@", "-10")]                 // texts in the tables are calculated as well
    [InlineData("@STR[Item:NAME:Item:NEXT:7]@ @STR[Item:NAME:Item:NEXT:8]@", "-10 ")]
    [InlineData("@VAL[Item:COST:ITEM]@", "-4")]
    [InlineData("@VAL[Item:COST:PASSEDVAL]@", "")]
    [InlineData("@VAL[Item:COST:07]@", "")]                   // neither a number nor a var
    [InlineData("@VAL[Item:COST]@@VAL[Item]@@ABC[Item:COST:7]@@AL[Item:COST:7]@", "")]
    [InlineData("@VAL[Item:COST:7@", "VAL[Item:COST:7")]
    public void A_template_is_filled_in(string template, string text) =>
        Assert.Equal(text, texts.MakeString(template, [7, 9], key: 3));

    [Fact]
    public void A_key_of_the_named_kind_is_what_the_text_is_about()
    {
        // The key given for ItemVar takes precedence over the player's own item 8, so the cost is
        // 25 and not -4.
        Assert.Equal("25", texts.MakeString("@VAL[Item:COST:ITEM]@", keyVar: ItemVar, key: 7));
        Assert.Null(texts.MakeString(null));
    }

    [Fact]
    public void What_players_typed_is_shown_as_it_is()
    {
        using var game = new Game();
        CSUtils.Instance.TempString = "7-7";
        Assert.Equal("7-7 or 0", texts.MakeString("@FUN[FUN_STR_RECOMMEND_NAME]@ or @FUN[FUN_STR_NOBODY]@"));
        Assert.Equal("10-20", texts.MakeString("@STR[User:NAME:1]@"));
        Assert.Equal("2*3 @xxx@, ", texts.MakeStringWithStrParam("@xxx@ @xxx@, @xxx@", ["2*3", "@xxx@"]));
        Assert.Equal("@VAL[Item:COST:7]@", Shown("1_LBL_Owner", key: 2));
    }

    [Fact]
    public void A_control_shows_a_text_or_a_picture()
    {
        Assert.Equal("Costs 25", Shown("1_LBL_Cost", key: 7));
        // The prefix Big/ joins the icon's path, while the x and y around the picture part are
        // dropped.
        Assert.Equal(ControlContent.Picture("Big/Item/Axe"), Shown("1_PIC_Icon", key: 7));
        // Lost points to a missing text and Nobody has no row in StringUI. Both give null, not an
        // empty text.
        Assert.Null(Shown("1_LBL_Lost", key: 7));
        Assert.Null(Shown("1_LBL_Nobody", key: 7));
    }

    /// <summary>
    /// The outer template takes key 7 and finds note 3. The xxx inside that note takes the window's
    /// key 8, whose cost is -4.
    /// </summary>
    [Fact]
    public void A_template_out_of_a_table_is_about_the_window() => Assert.Equal("Costs -4", Shown("1_LBL_Note", key: 7, windowKey: 8));

    /// <summary>
    /// The name of the label's object selects the row in StringUI. The label hangs below the
    /// window, whose VarKeyValue serves the templates that come out of tables.
    /// </summary>
    ControlContent? Shown(string control, long key, long windowKey = 7)
    {
        using var game = new Game();
        var window = new SceneObject("1_WIN_Test").Add<PnxWindow>();
        window.VarKeyValue = windowKey;
        var label = new SceneObject(control, window.Owner).Add<PnxLabel>();
        return texts.GetStringFromUITable(label, 0, key);
    }

    /// <summary>
    /// An opening mark without a closing one stays. At most six pairs are cut, so {7} is left over.
    /// </summary>
    [Theory]
    [InlineData("a{x}b{y}c", "abc")]
    [InlineData("a{b", "a{b")]
    [InlineData("}{1}{2}{3}{4}{5}{6}{7}", "}{7}")]
    [InlineData(null, "")]
    public void Markup_is_cut_out(string? text, string plain) => Assert.Equal(plain, StringManager.GetDeleteString('{', '}', text));
}
