/*
 * Builds the pop-up menu of a drop-down list as a scrollable group below the list's own scene
 * object, with one entry for each item. Open lays the entries out in a grid of equal cells, then
 * Place measures that grid and sets the menu's rectangle relative to the list. A left click on an
 * entry goes back to the list above it, which makes the choice.
 */
namespace Larkon.Client;

/// <summary>Builds the menu of a drop-down list. It is as wide as its texts and at most as high as the screen.</summary>
static class DropDownMenu
{
    const float Distance = 2;

    public static PnxGroup Open(PnxDropDownList list)
    {
        var style = Game.Current.Templates.Skin.Find("Menu")?.Copy() ?? new Style();
        var entry = Game.Current.Templates.Skin.Find(list.DropDownStyle)?.Copy() ?? new Style();
        var isAcross = list.Direction == DropDownDirection.Right;
        // Entries before the second column starts: with ExtendCont 6, items 0 to 4 fill the first
        // column and item 7 lands in the second at row 2.
        var perColumn = isAcross ? 1 : list.HasTwoColumns ? list.ExtendCont - 1 : int.MaxValue;
        // The menu's padding is taken off the list's width, so that the menu with its padding is
        // at least as wide as the list.
        var size = list.Rect.Size with { X = Math.Max(list.Rect.Width - style.Padding.Across, Widest(list, entry)) };
        var menu = SceneObject.Build("Menu", list.Owner, built =>
        {
            built.Add(new PnxGroup { Style = style, IsScrollView = true });
            for (var i = 0; i < list.Items.Count; i++)
            {
                var column = isAcross ? i : i < perColumn ? 0 : 1;
                var row = isAcross ? 0 : i - (column == 0 ? 0 : perColumn);
                if (!list.IsExtendRight && list.Items.Count > perColumn)
                    column = 1 - column;
                built.AddChild("Entry").Add(new DropDownEntry
                {
                    Item = list.Items[i], Text = list.Items[i].Value, Style = entry.Copy(),
                    Rect = new Rect(style.Padding.Left + column * size.X, style.Padding.Top + row * size.Y, size.X, size.Y),
                });
            }
        }).Get<PnxGroup>()!;
        Place(menu, list);
        return menu;
    }

    /// <summary>
    /// An empty list counts as width 0, as Max would throw without a value. Room for the scroll bar
    /// is included.
    /// </summary>
    static float Widest(PnxDropDownList list, Style entry) =>
        list.Items.Select(item => TextLayout.WidthOf(item.Value, entry.FontSize, entry.Bold)).DefaultIfEmpty().Max() + entry.Padding.Across + ScrollBar.Width;

    /// <summary>Puts the menu below or above the list, wherever there is more room, and keeps it on the screen.</summary>
    static void Place(PnxGroup menu, PnxDropDownList list)
    {
        var needed = menu.Owner.Children.Select(child => child.Get<DropDownEntry>()!.Rect).Aggregate(default(Rect), (all, next) => all.Union(next));
        var (width, height) = (needed.Right + menu.Style.Padding.Right, needed.Bottom + menu.Style.Padding.Bottom);
        var at = list.CurViewPosition;
        var screen = Game.Current.Screen;
        if (list.Direction == DropDownDirection.Right)
        {
            menu.Rect = new Rect(list.Rect.Width + Distance, 0, width, height);
            return;
        }
        var (above, below) = (at.Y - Distance, screen.Y - at.Bottom - Distance);
        // With 398 above and 178 below, a menu 250 high opens upwards even if the list prefers
        // down.
        var isUp = list.Direction == DropDownDirection.Up ? above >= height || above > below : below < height && above > below;
        height = Math.Min(height, isUp ? above : below);
        var x = list.IsExtendRight ? 0 : list.Rect.Width - width;
        // X is relative to the list, so -at.X is the screen's left edge. The inner Max keeps the
        // upper bound from falling below it, which would make Clamp throw; a menu wider than the
        // screen starts at that edge.
        menu.Rect = new Rect(Math.Clamp(x, -at.X, Math.Max(-at.X, screen.X - at.X - width)), isUp ? -height - Distance : at.Height + Distance, width, height);
    }
}

/// <summary>An entry of the menu.</summary>
sealed class DropDownEntry : PnxControl
{
    protected override string TypeName => "MenuEntry";

    public ListItem? Item { get; init; }

    protected internal override bool TakesPress => true;

    PnxDropDownList? List => Owner.GetAbove<PnxDropDownList>();

    protected override bool OnInput(in PointerEvent e)
    {
        // Keys go to the list, not to the pressed entry.
        if (e.Act == PointerAct.Press)
            Game.Current.Router.KeyTarget = List;
        return base.OnInput(e);
    }

    protected override void OnClick(ClickEventArgs e)
    {
        if (Item != null && e.MouseButton == MouseButton.Left)
            List?.Choose(Item);
    }

    protected override void DoDraw(Canvas canvas)
    {
        // Selection wins over hover, so a selected entry looks the same under the pointer.
        var look = Item?.Selected == true ? Style.OnNormal : press.IsOver ? Style.Hover : Style.Normal;
        DrawBackground(canvas, look);
        DrawText(canvas, Text, Rect, look.TextColor);
    }
}
