using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Client.Tests;

public sealed class ListTests
{
    [Fact]
    public void A_long_list_scrolls_with_the_few_controls_that_it_shows()
    {
        using var game = TestGame.Showing("9002_WIN_List");
        var list = game.Get<PnxGridGroup>("9002_LST_Lords");
        var controls = list.GetControlByTypes<PnxControl>().Count;

        game.PointAt(game.Get("9002_LST_Lords", 3));
        game.Wheel(-100);
        Assert.Null(list.GetSlot(299));
        Assert.StartsWith("Beshko of Arden 301", game.Texts("9002_LST_Lords", 300)[0]);
        Assert.Equal(controls, list.GetControlByTypes<PnxControl>().Count);
    }

    [Fact]
    public void A_click_chooses_a_row_and_the_keys_move_on_from_there()
    {
        using var game = TestGame.Showing("9002_WIN_List");
        game.Click("9002_LST_Lords", 2);
        Assert.StartsWith(game.Texts("9002_LST_Lords", 2)[0], game.Text("9002_LBL_Chosen"));

        game.Press(Key.Down);
        game.Press(Key.PageDown);
        var list = game.Get<PnxGridGroup>("9002_LST_Lords");
        Assert.Equal([17], list.SelectedIndexes);
        Assert.StartsWith(game.Texts("9002_LST_Lords", 17)[0], game.Text("9002_LBL_Chosen"));
    }

    [Fact]
    public void A_title_sorts_the_whole_list()
    {
        using var game = TestGame.Showing("9002_WIN_List");
        game.Click("9002_BTN_ByName");
        Assert.StartsWith("Arden of Arden 100", game.Texts("9002_LST_Lords", 0)[0]);
    }

    [Fact]
    public void An_icon_that_is_carried_away_arrives_where_it_is_dropped()
    {
        using var game = TestGame.Showing("9003_WIN_Bag");
        var table = game.Get<PnxTextureTable>("9003_TXT_Bag");
        var dropped = new List<(int, int)>();
        table.SlotDropped += (_, index, _) => dropped.Add((Cargo.Current!.Index, index));
        game.Drag(game.Get("9003_TXT_Bag", 1), game.Get("9003_TXT_Bag", 8));
        Assert.Equal([(1, 8)], dropped);
        Assert.Equal([1], table.SelectedIndexes);
    }
}
