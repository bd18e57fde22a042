/*
 * Checks when tooltips come and go, which one is chosen, where they lie and how they fit their
 * content. Most tests show the bag window, point at one of its places and look at the tooltip that
 * this opens. Others call the tooltip code directly or through the functions that scripts use.
 * Positions are measured on a screen of 1152 by 720.
 */
using System.Numerics;
using Larkon.Engine;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class TooltipTests
{
    const string Bag = "9003_TXT_Bag";
    const string Tooltip = "5370_TLT_IDItemInfo";

    [Fact]
    public void The_pointer_tells_what_lies_under_it_until_it_leaves_or_a_button_is_let_go()
    {
        using var game = TestGame.Showing("9003_WIN_Bag");
        game.PointAt(game.Get(Bag, 0));
        var first = game.Text("5370_LBL_ItemName");
        game.PointAt(game.Get(Bag, 1));
        Assert.NotEqual(first, game.Text("5370_LBL_ItemName"));
        game.PointAt(game.Get(Bag, 4));
        Assert.False(game.Sees(Tooltip), "an empty place has nothing to tell");

        // The tooltip has to be open again first, since the empty place has just closed it. Then
        // the button alone makes it go, for the pointer stays where it is.
        game.PointAt(game.Get(Bag, 1));
        game.Press(PointerButton.Right);
        game.Release(PointerButton.Right);
        game.Wait(0.1);
        Assert.False(game.Sees(Tooltip));
    }

    [Fact]
    public void A_control_can_tell_about_whatever_item_it_was_filled_for()
    {
        using var game = TestGame.Showing("9003_WIN_Bag");
        var label = game.Get("9003_LBL_Chosen");
        (label.VarKeyName, label.VarKeyValue) = (_FIN_ITEM_ID, game.Get(Bag, 1).Data.KeyValue);
        // The key name picks the tooltip: the same value opens one window as an item ID and
        // another as an EID.
        Assert.Equal(Tooltip, ItemTooltips.OpenIDItemTooltipByKeyName(label)!.Name);
        label.VarKeyName = _FIN_ITEM_EID;
        Assert.Equal("5371_TLT_EIDItemInfo", ItemTooltips.OpenIDItemTooltipByKeyName(label)!.Name);
    }

    [Fact]
    public void A_tooltip_goes_with_what_it_tells_about()
    {
        using var game = TestGame.Showing("9003_WIN_Bag");
        game.PointAt(game.Get(Bag, 0));
        // The pointer doesn't move here, so the tooltip has to notice by itself, within one step,
        // that its subject is hidden.
        game.Get("9003_GRP_Bag").Visible = false;
        game.Step();
        Assert.False(game.Sees(Tooltip));
    }

    [Fact]
    public void Scripts_may_end_a_tooltip_and_begin_and_end_a_drag()
    {
        using var game = TestGame.Showing("9003_WIN_Bag");
        game.PointAt(game.Get(Bag, 0));
        // The function wants the name of the object above the window's owner. With a delay of 0.5
        // the tooltip is still there right after the call and gone after 0.6 seconds.
        KXTimer.ReserveFunctions(0, "DeleteToolTipGUI", ("GUIName", game.Get<PnxWindow>(Tooltip).Owner.Parent!.Name), ("delay", 0.5f));
        Assert.True(game.Sees(Tooltip));
        game.Wait(0.6);
        Assert.False(game.Sees(Tooltip));

        // The button is held without moving, which starts no drag. So the drag that follows comes
        // from the script function, as does its end.
        game.Press();
        Assert.Null(game.Game.Router.Dragged);
        KXTimer.ReserveFunctions(0, "SetIconDragState");
        Assert.NotNull(game.Game.Router.Dragged);
        KXTimer.ReserveFunctions(0, "SetReleaseDragState");
        Assert.Null(game.Game.Router.Dragged);
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(1150, 2)]
    [InlineData(2, 718)]
    [InlineData(1150, 718)]
    [InlineData(600, 360)]
    [InlineData(900, 560)]
    public void A_tooltip_stays_on_the_screen_and_beside_the_pointer(float x, float y)
    {
        using var game = TestGame.Showing("9003_WIN_Bag");
        game.PointAt(game.Get(Bag, 3));
        var tooltip = game.Get<PnxWindow>(Tooltip);
        // The window moves along with the pointer: for 600, 360 it goes to 300, 160. The tooltip
        // is open already, so it is told below to take its place anew.
        game.Get<PnxWindow>("9003_WIN_Bag").ForceSetPosition(x - 300, y - 200);
        game.MoveTo(new Vector2(x, y));
        tooltip.Owner.Parent!.Get<CSToolTipController>()!.InitByMousePosition();
        var place = tooltip.CurViewPosition;
        // The corner cases put the pointer two units from the edges, where a tooltip has to turn
        // to the other side to fit.
        Assert.True(place is { X: >= 0, Y: >= 0, Right: <= 1152, Bottom: <= 720 }, $"{place}");
        Assert.False(place.Contains(game.Game.Input.Pointer));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1000, 640)]
    [InlineData(500, 330)]
    public void A_tooltip_leaves_its_own_button_free(float x, float y)
    {
        using var game = TestGame.Showing("5405_WIN_ManToMan");
        var button = game.Get("5405_BTN_RepeatCompete");
        // The button's offset is taken off so that the button itself comes to x, y. With x = 1000
        // and an offset of 40 the window would go to 960.
        button.ParentWindow!.ForceSetPosition(x - button.Rect.X, y - button.Rect.Y);
        game.PointAt(button);
        Assert.True(game.Get("5131_TLT_DescriptionTip").CurViewPosition.Intersect(button.CurViewPosition).IsEmpty);
    }

    [Fact]
    public void Rows_without_anything_to_tell_close_up_and_long_texts_make_room()
    {
        using var game = TestGame.Showing("9003_WIN_Bag");
        game.PointAt(game.Get(Bag, 0));
        var (window, description) = (game.Get<PnxWindow>(Tooltip), game.Get("5370_LBL_ItemDesc"));
        // Both values are read before the text changes, as the later checks are relative to them.
        var (height, needs) = (window.Size.Y, game.Get("5370_LBL_ReqLevel").AbsoluteLocation.Y);
        description.Text = "One line.\nAnother one.\nA third one.";
        window.FitContent();
        var grown = window.Size.Y - height;
        Assert.True(grown > 10);
        // The row below has to move down by just as much as the window grew, so nothing overlaps
        // and no gap opens.
        Assert.Equal(needs + grown, game.Get("5370_LBL_ReqLevel").AbsoluteLocation.Y);

        description.Text = "";
        window.FitContent();
        // Compared with the first height, not the grown one: the empty row gives up even the room
        // that it had at the start.
        Assert.True(window.Size.Y < height);
    }

    [Fact]
    public void A_frame_around_a_button_moves_nothing_beside_it()
    {
        using var game = TestGame.Showing("5561_WIN_Collect");
        var button = game.Get("5561_BTN_Levy");
        var place = button.Rect;
        // The frame is added before the window is fitted, so a layout that counted it as content
        // would shift the button.
        GUIManager.Instance.HighLightControl(button);
        button.ParentWindow!.FitContent();
        Assert.Equal(place, button.Rect);
    }

    [Fact]
    public void The_tables_name_tooltips_that_are_there()
    {
        using var game = TestGame.Showing("9003_WIN_Bag");
        // Several rows may name the same tooltip. Each path is looked up once, and a failure lists
        // the ones without a template.
        var missing = CSVDataParser.Instance.Tables.Rows("ToolTipUI").Select(row => CSVDataParser.Instance.GetTooltipPrefabName(row.Key))
            .Distinct().Where(path => !game.Game.Templates.Has(path!));
        Assert.Empty(missing);
    }
}
