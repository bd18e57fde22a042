using System.Numerics;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Opening and closing tooltips: small windows in front of all others, which the pointer never touches.</summary>
public sealed partial class GUIManager
{
    /// <summary>Lies right of the buttons that only a tooltip has that stays.</summary>
    const float EdgeOfStaying = 8;

    /// <summary>How far tooltips stand from the pointer, unless their opener says otherwise.</summary>
    static readonly Vector2 BesidePointer = new(10, 10);

    /// <summary>
    /// The button that was clicked last, where and when. Until the pointer moves, a tooltip about it, or about what has come below the pointer
    /// since, would only lie over what it has opened.
    /// </summary>
    (PnxControl? Button, Vector2 At, double Time) clicked;

    /// <summary>Opens the tooltip that the tables name for a control. One that can't be used has none.</summary>
    public PnxWindow? AddTooltip(PnxControl source, long keyVar, long key, Vector2? offset = null) =>
        source.Enabled && Data.GetTooltipPrefabName(source.Name) is { } path ? OpenTooltip(source, path, keyVar, key, offset, beside: null) : null;

    /// <summary>Opens a tooltip beside the pointer, with which it moves on.</summary>
    public PnxWindow? AddTooltip(PnxControl source, string path, long keyVar, long key, Vector2? offset = null) =>
        OpenTooltip(source, path, keyVar, key, offset, beside: null);

    /// <summary>Opens a tooltip beside a control, or beside a part of it, where it stays.</summary>
    public PnxWindow? AddFixedTooltip(PnxControl source, string path, long keyVar, long key, Rect? beside = null) =>
        OpenTooltip(source, path, keyVar, key, offset: null, beside ?? source.CurViewPosition);

    /// <summary>Opens a tooltip about a widget, beside the pointer. Whoever opens it closes it.</summary>
    public PnxWindow? AddTooltipGUIForWdg(string path, long keyVar, long key, Vector2 offset) => OpenTooltip(null, path, keyVar, key, offset, beside: null);

    /// <summary>
    /// Opens what is a tooltip elsewhere as a window of its own, which stays until the player closes it: so he can also ask about what it names.
    /// It comes beside another window or in the middle, or where he left it.
    /// </summary>
    public PnxWindow? OpenToStay(string tooltip, PnxWindow? beside, long keyVar, long key)
    {
        var path = PathToStay(tooltip);
        if (FindOpen(path) is not null)
            return AddGUIObject(path, keyVar, key);
        if (BuildGUI(tooltip, path) is not { } built || built.Get<PnxForm>()?.SingleWindow is not { } window)
            return null;
        window.Draggable = true;
        if (window.GetControl("TLT_GRP_Stay") is { } edge)
        {
            edge.Visible = true;
            window.ForceSetSize(edge.Rect.Right + EdgeOfStaying, window.Size.Y);
        }
        var wasThere = Windows.LastPositions.ContainsKey(path);
        AddGUIObject(path, built, keyVar, key);
        window.MoveIntoView(wasThere ? window.Location
            : !beside.Exists() ? (Game.Current.Screen - window.Size) / 2
            : new Vector2(beside.Rect.Right + BesidePointer.X, beside.Rect.Bottom - window.Size.Y));
        return window;
    }

    /// <summary>Where a tooltip is registered that stays; it may be open as a tooltip at the same time.</summary>
    internal static string PathToStay(string tooltip) => tooltip + "2";

    /// <summary>Closes what was opened to tell about a control, or about anything in a window.</summary>
    public void DeleteTooltipGUI(PnxControl source) =>
        DeleteWhere(window => TellsAbout(window) is { } told && (told == source || (told.IsAlive && told.ParentWindow == source)));

    /// <summary>Closes a tooltip by its own path, at once or later.</summary>
    [DelayedCall("DeleteToolTipGUI")]
    public void DeleteTooltipGUI(string guiName, float delay)
    {
        if (FindGUIWindow(guiName) is not { } window || TellsAbout(window) is null)
            return;
        if (delay > 0)
            DeleteGUIObjectWithDelay(guiName, delay);
        else
            DeleteGUIObject(window);
    }

    static PnxControl? TellsAbout(PnxWindow window) => window.Owner.Parent?.Get<CSToolTipController>()?.Source;

    bool HasTooltip(PnxControl source) => Windows.Order.Exists(path => FindGUIWindow(path) is { } window && TellsAbout(window) == source);

    public void DeleteAllToolTip() => DeleteWhere(window => TellsAbout(window) != null);

    /// <summary>Nothing is told about what can't be used: never on phones, nor about a commander while he gets points.</summary>
    static bool IsSilent(PnxWindow? window) => window is { Enabled: false } && (GlobalConfig.Instance.IsMobile || BuildUpWindow.IsGrowing);

    bool IsInTheWay(PnxControl? source) => source != null && clicked.Button != null && clicked.At == Game.Current.Input.Pointer
        && (clicked.Button == source || source.Owner.GetAbove<PnxForm>()?.Since >= clicked.Time);

    /// <summary>A tooltip that is open already is replaced. While something is carried, nothing is told.</summary>
    PnxWindow? OpenTooltip(PnxControl? source, string path, long keyVar, long key, Vector2? offset, Rect? beside)
    {
        if (Game.Current.Router.Dragged != null || IsSilent(source?.ParentWindow) || IsInTheWay(source))
            return null;
        clicked = default;
        DeleteGUIObject(path);
        if (AddGUIObject(path, keyVar, key) is not { } window || window.Owner.Parent is not { } form)
            return null;
        window.IsClickDetecting = false;
        form.Get<PnxForm>()!.IsTip = true;
        var place = form.Add<CSToolTipController>();
        place.Source = source;
        if (beside is { } still)
            place.InitByStaticPosition(still);
        else
            place.InitOffSet(offset ?? BesidePointer);
        return window;
    }
}
