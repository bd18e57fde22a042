using System.Numerics;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Opens and closes tooltips: small windows in front of all others that ignore the pointer.</summary>
public sealed partial class GUIManager
{
    /// <summary>The margin to the right of the buttons that are only visible in a tooltip that stays open.</summary>
    const float EdgeOfStaying = 8;

    /// <summary>The default distance between a tooltip and the pointer.</summary>
    static readonly Vector2 BesidePointer = new(10, 10);

    /// <summary>
    /// The last clicked button, with the pointer's position and the time. Until the pointer moves, no tooltip opens for the button, nor for a
    /// window that has appeared below the pointer since, because it would cover what the click has opened.
    /// </summary>
    (PnxControl? Button, Vector2 At, double Time) clicked;

    /// <summary>Opens the tooltip that the tables name for a control. Disabled controls have none.</summary>
    public PnxWindow? AddTooltip(PnxControl source, long keyVar, long key, Vector2? offset = null) =>
        source.Enabled && Data.GetTooltipPrefabName(source.Name) is { } path ? OpenTooltip(source, path, keyVar, key, offset, beside: null) : null;

    /// <summary>Opens a tooltip that follows the pointer.</summary>
    public PnxWindow? AddTooltip(PnxControl source, string path, long keyVar, long key, Vector2? offset = null) =>
        OpenTooltip(source, path, keyVar, key, offset, beside: null);

    /// <summary>Opens a tooltip at a fixed place beside a control or a part of it.</summary>
    public PnxWindow? AddFixedTooltip(PnxControl source, string path, long keyVar, long key, Rect? beside = null) =>
        OpenTooltip(source, path, keyVar, key, offset: null, beside ?? source.CurViewPosition);

    /// <summary>Opens a tooltip for a widget, beside the pointer. The caller has to close it.</summary>
    public PnxWindow? AddTooltipGUIForWdg(string path, long keyVar, long key, Vector2 offset) => OpenTooltip(null, path, keyVar, key, offset, beside: null);

    /// <summary>
    /// Opens a tooltip's template as a normal window, which the player can drag and closes himself. It appears at its last position, or else beside
    /// another window or in the middle of the screen.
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

    /// <summary>The path under which a tooltip stays open as a window. It differs from the tooltip's own, since both can be open at the same time.</summary>
    internal static string PathToStay(string tooltip) => tooltip + "2";

    /// <summary>Closes the tooltips of a control, or of all controls in a window.</summary>
    public void DeleteTooltipGUI(PnxControl source) =>
        DeleteWhere(window => SourceOf(window) is { } described && (described == source || (described.IsAlive && described.ParentWindow == source)));

    /// <summary>Closes a tooltip by its path, at once or after some seconds.</summary>
    [DelayedCall("DeleteToolTipGUI")]
    public void DeleteTooltipGUI(string guiName, float delay)
    {
        if (FindGUIWindow(guiName) is not { } window || SourceOf(window) is null)
            return;
        if (delay > 0)
            DeleteGUIObjectWithDelay(guiName, delay);
        else
            DeleteGUIObject(window);
    }

    static PnxControl? SourceOf(PnxWindow window) => window.Owner.Parent?.Get<CSToolTipController>()?.Source;

    bool HasTooltip(PnxControl source) => Windows.Order.Exists(path => FindGUIWindow(path) is { } window && SourceOf(window) == source);

    public void DeleteAllToolTip() => DeleteWhere(window => SourceOf(window) != null);

    /// <summary>Whether a disabled window shows no tooltips: always on phones, otherwise only while a commander is being improved.</summary>
    static bool HasNoTooltips(PnxWindow? window) => window is { Enabled: false } && (GlobalConfig.Instance.IsMobile || BuildUpWindow.IsGrowing);

    bool IsInTheWay(PnxControl? source) => source != null && clicked.Button != null && clicked.At == Game.Current.Input.Pointer
        && (clicked.Button == source || source.Owner.GetAbove<PnxForm>()?.Since >= clicked.Time);

    /// <summary>Opens a tooltip and replaces an open one with the same path. While cargo is dragged, none is opened.</summary>
    PnxWindow? OpenTooltip(PnxControl? source, string path, long keyVar, long key, Vector2? offset, Rect? beside)
    {
        if (Game.Current.Router.Dragged != null || HasNoTooltips(source?.ParentWindow) || IsInTheWay(source))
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
