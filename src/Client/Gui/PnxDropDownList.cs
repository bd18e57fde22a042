using System.Numerics;

namespace Larkon.Client;

public enum DropDownDirection { Dwon, Up, Right }

/// <summary>
/// A field that shows the chosen entry and opens a menu of all entries. The menu lies over every window and closes with a press
/// anywhere else.
/// </summary>
public sealed class PnxDropDownList : ListControl, IKeyTarget
{
    PnxGroup? menu;
    float? parentWidth;
    ListItem? chosenBefore;

    protected override string TypeName => "DropDownList";

    /// <summary>Where the menu opens. One that has no room there opens on the other side.</summary>
    public DropDownDirection Direction { get; set; }

    /// <summary>The look of each entry: a style of the skin.</summary>
    public string DropDownStyle { get; set; } = "MenuEntry";

    /// <summary>A menu of more than <see cref="ExtendCont"/> entries has two columns.</summary>
    public bool IsExtendCont { get; set; }

    public int ExtendCont { get; set; } = 10;

    /// <summary>The second column stands to the right of the first.</summary>
    public bool IsExtendRight { get; set; } = true;

    internal bool HasTwoColumns => IsExtendCont && Items.Count > ExtendCont;

    /// <summary>The control around this one is as high as the menu needs it while that is open, and twice as wide for two columns.</summary>
    public bool IsParentResizingHegiht { get; set; }

    public float ParentMinHeight { get; set; } = 32;

    public float ParentaMaxHeight { get; set; } = 310;

    protected internal override bool TakesPress => true;

    /// <summary>Shows the choice; what is written to it is lost.</summary>
    public override string Text
    {
        get => GetSelectedCaption();
        set { }
    }

    /// <summary>Whether the menu is open.</summary>
    public bool DropDown
    {
        get => menu.Exists();
        set
        {
            if (value == DropDown)
                return;
            ResizeParent(value);
            if (!value)
            {
                menu?.Owner.Destroy();
                return;
            }
            menu = DropDownMenu.Open(this);
            chosenBefore = Items.FirstOrDefault(item => item.Selected);
            PnxFormsManager.Instance.OpenedDropDown = this;
            Game.Current.Router.KeyTarget = this;
        }
    }

    public override void Clear()
    {
        DropDown = false;
        base.Clear();
    }

    void ResizeParent(bool isOpen)
    {
        if (!IsParentResizingHegiht || Parent is not { } around)
            return;
        var width = parentWidth ??= around.Rect.Width;
        around.Rect = around.Rect with { Width = isOpen && HasTwoColumns ? 2 * width : width, Height = isOpen ? ParentaMaxHeight : ParentMinHeight };
    }

    /// <summary>A choice by the player: it counts, and the menu closes.</summary>
    internal void Choose(ListItem item)
    {
        DropDown = false;
        if (ListSelectionMode != ListSelectionMode.None)
            Select(item);
    }

    /// <summary>Draws the open menu; the canvas counts in the window's units.</summary>
    internal void DrawMenu(Canvas canvas)
    {
        canvas.Translate(CurViewPosition.X, CurViewPosition.Y);
        menu?.Draw(canvas);
    }

    internal PnxControl? HitMenu(Vector2 point)
    {
        point -= AbsoluteLocation;
        return menu?.Rect.Contains(point) == true ? menu.Hit(point, PointerRank.Pressable) ?? menu : null;
    }

    void IKeyTarget.OnFocus(bool has)
    {
        if (!has && !(Game.Current.Router.Over is PnxControl over && over.Owner.GetAbove<PnxDropDownList>() == this))
            DropDown = false;
    }

    /// <summary>The arrows go through the entries, with the menu open or closed. Escape closes the menu and brings back the choice with which it opened.</summary>
    void IKeyTarget.OnKey(in InputEvent e)
    {
        if (e.Kind != InputKind.KeyDown || !HearsKeys || Items.Count == 0)
            return;
        var at = Items.ToList().FindIndex(item => item.Selected);
        switch (e.Key)
        {
            case Key.Up or Key.Down when ListSelectionMode == ListSelectionMode.One:
                Select(Items[Math.Clamp(at + (e.Key == Key.Up ? -1 : 1), 0, Items.Count - 1)]);
                break;
            case Key.Enter or Key.KeypadEnter or Key.Space:
                DropDown = !DropDown;
                break;
            case Key.Escape when DropDown:
                DropDown = false;
                if (ListSelectionMode != ListSelectionMode.One)
                    break;
                if (chosenBefore is null)
                    ClearSelection();
                else
                    Select(chosenBefore);
                break;
        }
    }

    protected override void OnClick(ClickEventArgs e)
    {
        if (e.MouseButton == MouseButton.Left && ParentWindow?.IsGUIActive != false)
            DropDown = !DropDown;
        base.OnClick(e);
    }

    protected override void DoDraw(Canvas canvas)
    {
        var look = !Enabled ? Style.Disabled : DropDown ? Style.OnNormal : press.IsOver ? Style.Hover : Style.Normal;
        DrawBackground(canvas, look);
        canvas.Save();
        canvas.ClipTo(Rect.Shrunk(Style.Padding.Left, 0, Style.Padding.Right, 0));
        DrawText(canvas, Text, Rect, look.TextColor);
        canvas.Restore();
    }
}
