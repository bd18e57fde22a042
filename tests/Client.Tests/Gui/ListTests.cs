/*
 * Plays the sample windows with the list of lords and with the bag and its chest, and checks what
 * the controls show, choose and report. A test opens its window through a TestGame that it owns,
 * fetches the list or table by its id, and mixes input to the game with direct calls to the
 * control. Lists keep data rows apart from the slots that show them, so a row out of view may have
 * no slot. Events about the pointer come with a step of the game, which is why some tests step or
 * wait before they assert.
 */
using System.Numerics;
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Client.Tests;

public sealed class ListTests
{
    const string Lords = "9002_LST_Lords";
    const string Bag = "9003_TXT_Bag";

    [Fact]
    public void A_long_list_scrolls_with_the_few_controls_that_it_shows()
    {
        using var game = TestGame.Showing("9002_WIN_List");
        var list = game.Get<PnxGridGroup>(Lords);
        // Counted before the scrolling, because the list has to get along with the slots it has.
        // If it built a new one for each row that passes, the number would grow.
        var controls = list.GetControlByTypes<PnxControl>().Count;

        game.PointAt(game.Get(Lords, 3));
        game.Wheel(-100);
        // GetSlot answers null for a row that has no slot at the moment. Row indexes begin at 0,
        // so row 300 carries 301 as its last text.
        Assert.Null(list.GetSlot(299));
        Assert.Equal("301", game.Texts(Lords, 300)[^1]);
        Assert.Equal(controls, list.GetControlByTypes<PnxControl>().Count);
    }

    [Fact]
    public void A_list_that_the_player_is_using_does_not_scroll_by_itself()
    {
        using var game = TestGame.Showing("9002_WIN_List");
        var list = game.Get<PnxGridGroup>(Lords);
        game.Click(Lords, 2);
        // The click on row 2 has just happened, so TurnTo refuses with null and leaves the view
        // where it was. After the wait the same call scrolls and answers with something other than
        // null.
        Assert.Null(list.TurnTo(lord => lord == list.GetSortData(200)));
        Assert.NotNull(list.GetSlot(2));
        game.Wait(4);
        Assert.NotNull(list.TurnTo(lord => lord == list.GetSortData(200)));

        // A press just inside the bottom right corner of the list counts as use too, so TurnTo is
        // refused once more.
        game.MoveTo(new(list.CurViewPosition.Right - 4, list.CurViewPosition.Bottom - 4));
        game.Press();
        game.Release();
        Assert.Null(list.TurnTo(lord => lord == list.GetSortData(200)));
    }

    [Fact]
    public void A_click_chooses_a_row_and_the_keys_move_on_from_there()
    {
        using var game = TestGame.Showing("9002_WIN_List");
        game.Click(Lords, 2);
        Assert.StartsWith(game.Texts(Lords, 2)[0], game.Text("9002_LBL_Chosen"));

        // The keys start from the clicked row: Down goes from 2 to 3, and PageDown adds 14 rows,
        // which gives 17.
        game.Press(Key.Down);
        game.Press(Key.PageDown);
        Assert.Equal([17], game.Get<PnxGridGroup>(Lords).SelectedIndexes);
        Assert.StartsWith(game.Texts(Lords, 17)[0], game.Text("9002_LBL_Chosen"));
    }

    [Fact]
    public void Rows_can_be_written_sorted_and_struck_out_by_hand()
    {
        using var game = TestGame.Showing("9002_WIN_List");
        var list = game.Get<PnxGridGroup>(Lords);
        game.Click(Lords, 2);
        // The selection follows the row and not its index: the chosen row 2 moves up to index 1
        // when row 0 goes.
        list.DeleteRow(0);
        Assert.Equal([1], list.SelectedIndexes);

        list.ClearData();
        // The inner AddData gets a row index far beyond the end, so it appends a row and returns
        // its index, into which the outer call writes column 1. The length of the name serves as
        // the key: Marl has 4, Sorane 6 and Arden 5.
        foreach (var (guest, seat) in new[] { ("Marl", "Kiln"), ("Sorane", "Reed"), ("Arden", "Kiln") })
            list.AddData(list.AddData(int.MaxValue, 0, guest, guest.Length), 1, seat, guest.Length);
        // Sorting by the text in column 0 gives Arden, Marl, Sorane. The table is then made anew
        // so that its slots show this order.
        list.SortData(0, SortType.StringType);
        list.ReMakeTable();
        Assert.Equal(["Arden", "Kiln"], game.Texts(Lords, 0));
        // Key -1 asks for a default. After ClearData that is the first row, which is Arden with
        // key 5. Once key 6 is chosen, the same call leaves that choice alone.
        list.ParentWindow!.SetSelectedGridGroupDefaultKeyValue(Lords, -1);
        Assert.Equal(5, list.SelectedKey);
        list.ParentWindow!.SetSelectedGridGroupDefaultKeyValue(Lords, 6);
        list.ParentWindow!.SetSelectedGridGroupDefaultKeyValue(Lords, -1);
        Assert.Equal(6, list.SelectedKey);
        // The table has no column 5, so the answer is -1 instead of a row index.
        Assert.Equal(-1, list.AddData(0, 5, "beside the table", 1));

        // The second call finds no row with key 6 and changes nothing, so two of three rows
        // remain. For a missing key GetRowByPar2 answers -1, but GetRowByKeyValue answers 0, which
        // is also the index of the first row. A 0 from it therefore doesn't prove that the key
        // exists.
        list.DeleteRowByKeyValue(6);
        list.DeleteRowByKeyValue(6);
        Assert.Equal((-1, 0, 2), (list.GetRowByPar2(6), list.GetRowByKeyValue(6), list.Data.RowSize));
    }

    [Fact]
    public void Rows_are_read_anew_and_stay_chosen()
    {
        using var game = TestGame.Showing("9002_WIN_List");
        var list = game.Get<PnxGridGroup>(Lords);
        game.Click(Lords, 1);
        var names = (game.Texts(Lords, 0)[0], game.Texts(Lords, 1)[0]);
        // Both data rows are overwritten, but just the one whose key is passed is read anew. So
        // row 0 still says Nobody while row 1 has its name back. Key -5 belongs to no row and does
        // nothing.
        list.GetSortData(0)!.Text = list.GetSortData(1)!.Text = "Nobody";
        GUIManager.UpdateContentsOneRowGridGroup(list, list.GetSortData(1)!.KeyValue);
        GUIManager.UpdateContentsOneRowGridGroup(list, -5);
        Assert.Equal(("Nobody", names.Item2), (game.Texts(Lords, 0)[0], game.Texts(Lords, 1)[0]));
        // This reads both rows again, and row 1 is still chosen afterwards.
        GUIManager.UpdateContentsGridGroupWithoutChange(list);
        Assert.Equal(names, (game.Texts(Lords, 0)[0], game.Texts(Lords, 1)[0]));
        Assert.Equal([1], list.SelectedIndexes);
    }

    [Fact]
    public void A_title_sorts_the_whole_list()
    {
        using var game = TestGame.Showing("9002_WIN_List");
        // Row 0 is what counts here: a sort of just the rows in view could leave the true first
        // one further down.
        game.Click("9002_BTN_ByName");
        Assert.StartsWith("Arden of Highmoor", game.Texts(Lords, 0)[0]);
        game.Click("9002_BTN_ByRank");
        Assert.Equal("1", game.Texts(Lords, 0)[^1]);
    }

    [Fact]
    public void A_refilled_list_tells_what_now_lies_under_the_resting_pointer()
    {
        using var game = TestGame.Showing("9002_WIN_List");
        var list = game.Get<PnxGridGroup>(Lords);
        var told = new List<string>();
        // The key tells the rows apart, since the index under the pointer stays 1 through the
        // refills.
        list.SlotEntered += (_, _, row) => told.Add($"on {row.KeyValue}");
        list.SlotLeft += (_, _, row) => told.Add($"off {row.KeyValue}");

        // The first refill comes before a step, so the row that lay here at first is not reported.
        // After that, key 2 gives way to key 20, told as off and then on, and the empty list
        // leaves just an off.
        game.PointAt(game.Get(Lords, 1));
        list.Fill([10, 2, 30], 0);
        game.Step();
        list.Fill([10, 20, 30], 0);
        game.Step();
        list.Fill([], 0);
        game.Step();
        Assert.Equal(["on 2", "off 2", "on 20", "off 20"], told);
    }

    [Fact]
    public void A_list_without_a_fixed_height_fits_itself_and_its_window_to_its_rows()
    {
        using var game = TestGame.Showing("9002_WIN_List");
        var (window, list) = (game.Get<PnxWindow>("9002_WIN_List"), game.Get<PnxGridGroup>(Lords));
        // What the window needs besides the list. It has to stay the same when the list shrinks to
        // 3 rows of 29, which is 87, so the window must lose as much height as the list does.
        var around = window.Rect.Height - list.Rect.Height;
        list.IsFixedHeight = false;
        list.Fill([1, 2, 3], 0);
        Assert.Equal(3 * 29, list.Rect.Height);
        Assert.Equal(around, window.Rect.Height - list.Rect.Height);
        Assert.NotNull(list.GetSlot(2));
    }

    /// <summary>
    /// The texts are the events in their order, + for SlotClicked and - for SlotUnselected, and
    /// then the indexes that are chosen in the end. With NONE the second click on 0 is reported
    /// like the first, and nothing is chosen. In the other modes it takes the choice back and
    /// raises SlotUnselected without SlotClicked. ONE and Toggle act alike for these clicks.
    /// </summary>
    [Theory]
    [InlineData(SelectionMode.NONE, "+0 +0 +1", "")]
    [InlineData(SelectionMode.ONE, "+0 -0 +1", "1")]
    [InlineData(SelectionMode.MULTIPLE, "+0 -0 +1 +2", "1 2")]
    [InlineData(SelectionMode.Toggle, "+0 -0 +1", "1")]
    public void Clicks_on_0_0_1_in_every_mode(SelectionMode mode, string told, string chosen)
    {
        using var game = TestGame.Showing("9003_WIN_Bag");
        var table = game.Get<PnxTextureTable>(Bag);
        table.SelectionMode = mode;
        var heard = new List<string>();
        table.SlotClicked += (_, index, _) => heard.Add($"+{index}");
        table.SlotUnselected += (_, index, _) => heard.Add($"-{index}");
        // MULTIPLE gets one more click, on 2, because a single chosen slot wouldn't tell it from
        // the other modes.
        foreach (var index in mode == SelectionMode.MULTIPLE ? (int[])[0, 0, 1, 2] : [0, 0, 1])
        {
            game.Click(Bag, index);
            game.Wait(0.5);
        }
        Assert.Equal(told, string.Join(' ', heard));
        Assert.Equal(chosen, string.Join(' ', table.SelectedIndexes));
    }

    [Fact]
    public void Empty_and_locked_cells_are_not_chosen_and_ten_are_the_most()
    {
        using var game = TestGame.Showing("9003_WIN_Bag");
        var table = game.Get<PnxTextureTable>(Bag);
        // Slot 4 can't be chosen, and neither can slot 29, for which the bag is scrolled down
        // first.
        game.Click(Bag, 4);
        Assert.Empty(table.SelectedIndexes);
        game.PointAt(game.Get(Bag, 0));
        game.Wheel(-5);
        game.Click(Bag, 29);
        Assert.Empty(table.SelectedIndexes);

        var messages = new List<string>();
        MessageLines.Instance.Listen(line => messages.Add(line.Id));
        table.SelectionMode = SelectionMode.MULTIPLE;
        game.Wheel(5);
        // The twelve clicks include slot 4, which chooses nothing. Slots 0 to 3 and 5 to 10 make
        // ten, so slot 11 is one too many: it isn't chosen and causes the single message.
        for (var i = 0; i < 12; i++)
            game.Click(Bag, i);
        Assert.Equal(10, table.SelectedIndexes.Count);
        Assert.Equal("TEXTBOX_NOMORE_SELLBLOCK", Assert.Single(messages));
    }

    [Fact]
    public void Things_go_where_there_is_room_and_are_found_again()
    {
        using var game = TestGame.Showing("9003_WIN_Bag");
        var (bag, chest) = (game.Get<PnxTextureTable>(Bag), game.Get<PnxTextureTable>("9003_TXT_Chest"));
        var thing = game.Get(Bag, 1).Data.KeyValue;
        // With slot 0 of the chest closed, the double click has to pass it over and put the thing
        // into row 0, column 1. The bag keeps the slot that the thing came from as the last
        // focused one.
        chest.SetImpossible(0);
        game.DoubleClick(game.Get(Bag, 1));
        Assert.Equal((true, false), (bag.IsEmpty(0, 1), chest.IsEmpty(0, 1)));
        Assert.Equal((0, 1), (bag.LastFocusedRow, bag.LastFocusedColumn));

        chest.SetPossibleAll();
        // A call fills one free slot and answers false when none is left, which ends the loop.
        // Slot 0 is open again, so together with the thing moved before, the key now lies in every
        // slot of the chest.
        while (chest.AddDataAnywhere(null, 0, thing)) { }
        Assert.Equal(chest.SlotCount, chest.GetItemLists(thing).Count);
        Assert.True(chest.ResetData(2, 1));
        Assert.Equal(chest.SlotCount - 1, chest.GetItemLists(thing).Count);

        Assert.True(chest.GetFirstEmptyChild(out var row, out var column));
        Assert.Equal((2, 1), (row, column));
        // This fills the one gap by its index. The 7 in par3 tells this slot from the others,
        // which have the same key.
        chest.AddData(chest.PointToIndex(row, column), null, thing, par3: 7, 0, 0);
        Assert.False(chest.GetFirstEmptyChild(out _, out _));
        Assert.True(chest.GetRowAndColumnByKeyValueAndPar3(thing, 7, out row, out column));
        Assert.Equal((2, 1), (row, column));
        // One call clears one slot, here row 0, column 0, so the first slot that is still filled
        // is row 0, column 1.
        Assert.True(chest.ResetDataByKeyValue(thing));
        Assert.True(chest.GetFirstNonEmpty(out row, out column));
        Assert.Equal((0, 1), (row, column));
        chest.ReMakeTable();
        Assert.Equal(chest.GetChild(0, 1), chest.GetGroupListBySameKeyValue(thing)[0]);
    }

    [Fact]
    public void A_thing_is_carried_from_the_bag_into_the_chest()
    {
        using var game = TestGame.Showing("9003_WIN_Bag");
        var thing = game.Get(Bag, 1).Data.KeyValue;
        game.Drag(game.Get(Bag, 1), game.Get("9003_TXT_Chest", 4));
        Assert.Equal(thing, game.Get("9003_TXT_Chest", 4).Data.KeyValue);
        // Moved data isn't enough. The slot of the chest must also draw the image, and the slot of
        // the bag must be empty, or the thing would exist twice.
        Assert.NotNull(game.Get("9003_TXT_Chest", 4).GetControlByType<PnxDrawTexture>()!.Image);
        Assert.False(game.Get(Bag, 1).Data.IsHavingData);
    }

    [Fact]
    public void Only_places_that_a_thing_fits_into_light_up_and_beside_them_it_goes_back()
    {
        using var game = TestGame.Showing("9003_WIN_Bag");
        var chest = game.Get<PnxTextureTable>("9003_TXT_Chest");
        // The chest asks this function for a place before it takes a thing. Here index 2 is the
        // one place that fits.
        chest.Takes = (_, index) => index == 2;
        var thing = game.Get(Bag, 1).Data.KeyValue;

        game.PointAt(game.Get(Bag, 1));
        game.Press();
        // The thing hangs on the pointer until the release, and meanwhile IsWelcome answers for
        // the places of the chest. A label is no place to drop it, so it returns to its slot in
        // the bag.
        game.MoveTo(game.Get("9003_LBL_Chosen").CurViewPosition.Centre);
        Assert.Equal([2], Enumerable.Range(0, 6).Where(place => Cargo.IsWelcome(chest, place)));
        game.Release();
        Assert.Equal(thing, game.Get(Bag, 1).Data.KeyValue);

        game.Drag(game.Get(Bag, 1), game.Get("9003_TXT_Chest", 2));
        Assert.Equal(thing, game.Get("9003_TXT_Chest", 2).Data.KeyValue);
    }

    [Fact]
    public void A_refilled_list_keeps_what_was_in_view()
    {
        using var game = TestGame.Showing("9002_WIN_List");
        var list = game.Get<PnxGridGroup>(Lords);
        list.Fill([.. Enumerable.Range(1, 100).Select(key => (long)key)], 0);
        list.ScrollTo(60);
        var at = game.Get(Lords, 58).AbsoluteLocation;

        // The keys now start at 11 instead of 1, so key 59 has moved from row 58 to row 48. The
        // list scrolls along, and the slot stays at the same place on the screen.
        list.Fill([.. Enumerable.Range(11, 90).Select(key => (long)key)], 0);
        Assert.Equal(59, game.Get(Lords, 48).Data.KeyValue);
        Assert.Equal(at, game.Get(Lords, 48).AbsoluteLocation);

        // None of the keys 1000 to 1089 was there before. With nothing to hold on to, the view
        // starts at the top.
        list.Fill([.. Enumerable.Range(1000, 90).Select(key => (long)key)], 0);
        Assert.Equal(0, list.ScrollPosition.Y);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // the mouse wheel scrolls instead
    public void A_finger_pulls_a_long_list_and_chooses_nothing(bool isPhone)
    {
        using var game = TestGame.Showing("9002_WIN_List");
        GlobalConfig.Instance.IsTestTolmiUI = isPhone;
        var list = game.Get<PnxGridGroup>(Lords);
        list.Fill([.. Enumerable.Range(1, 100).Select(key => (long)key)], 0);
        game.Step();
        var finger = game.Get(Lords, 3).CurViewPosition.Centre;
        game.MoveTo(finger);
        game.Press();
        // Moving up by 20 pulls the rows up, so the scroll position grows on a phone. The release
        // after such a way is no click in either case, so nothing is chosen.
        game.MoveTo(finger - new Vector2(0, 20));
        game.Release();
        Assert.Equal(isPhone, list.ScrollPosition.Y > 0);
        Assert.Empty(list.SelectedIndexes);
    }

    /// <summary>
    /// The numbers are the start of the press beside the middle of slot 1, the way to the side and
    /// the way up. A way of 3 aside and 25 up scrolls the bag, and 25 aside and 3 up takes the
    /// thing out.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 25, true)]
    [InlineData(0, 25, 3, false)]
    [InlineData(38, 3, 25, true)] // from the gap between two slots
    public void A_finger_pulls_a_bag_up_and_takes_things_out_to_the_side(int from, int aside, int up, bool isPull)
    {
        using var game = TestGame.Showing("9003_WIN_Bag");
        GlobalConfig.Instance.IsTestTolmiUI = true;
        var bag = game.Get<PnxTextureTable>(Bag);
        // With 300 things the bag is higher than its view. Otherwise there would be nothing to
        // scroll.
        bag.Fill([.. Enumerable.Range(1, 300).Select(key => (long)key)], 0);
        game.Step();
        var finger = game.Get(Bag, 1).CurViewPosition.Centre + new Vector2(from, 0);
        game.MoveTo(finger);
        game.Press();
        game.MoveTo(finger + new Vector2(aside, -up));
        // Checked while the finger is still down, since the release ends the carrying. Exactly one
        // of the two may happen.
        Assert.Equal((isPull, !isPull), (bag.ScrollPosition.Y > 0, Cargo.Current != null));
        game.Release();
    }
}
