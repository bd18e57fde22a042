using System.Numerics;

namespace Larkon.Client;

public enum DropDownDirection { Dwon, Up, Right }

/// <summary>A field that shows the selected entry and opens a menu of all entries over all windows. A press anywhere else closes the menu.</summary>
public sealed class PnxDropDownList : ListControl, IKeyTarget
{
    PnxGroup? menu;
    float? parentWidth;
    ListItem? chosenBefore;

    protected override string TypeName => "DropDownList";

    /// <summary>The side on which the menu opens. Without enough room there, it opens on the side that has more.</summary>
    public DropDownDirection Direction { get; set; }

    /// <summary>The skin's style for the entries.</summary>
    public string DropDownStyle { get; set; } = "MenuEntry";

    /// <summary>Whether a menu of more than <see cref="ExtendCont"/> entries has two columns.</summary>
    public bool IsExtendCont { get; set; }

    public int ExtendCont { get; set; } = 10;

    /// <summary>Whether the second column is to the right of the first.</summary>
    public bool IsExtendRight { get; set; } = true;

    internal bool HasTwoColumns => IsExtendCont && Items.Count > ExtendCont;

    /// <summary>Whether the parent is resized while the menu is open: to <see cref="ParentaMaxHeight"/>, and to twice its width for two columns.</summary>
    public bool IsParentResizingHegiht { get; set; }

    public float ParentMinHeight { get; set; } = 32;

    public float ParentaMaxHeight { get; set; } = 310;

    protected internal override bool TakesPress => true;

    /// <summary>The text of the selected entry. Setting it has no effect.</summary>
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

    /// <summary>Selects an entry that the player has clicked, and closes the menu.</summary>
    internal void Choose(ListItem item)
    {
        DropDown = false;
        if (ListSelectionMode != ListSelectionMode.None)
            Select(item);
    }

    /// <summary>Draws the open menu, in the window's coordinates.</summary>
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

    /// <summary>Up and down change the selection, whether the menu is open or closed. Escape closes the menu and restores the selection with which it opened.</summary>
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
