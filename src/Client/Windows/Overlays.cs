using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Helps to place things that appear for a moment, such as floating texts and the pointer, so that they cover nothing that the player reads.</summary>
static class Overlays
{
    /// <summary>Moves a rectangle down until it covers no window titles and no place name. Returns its new upper edge.</summary>
    public static float BelowTitles(Rect passing)
    {
        const float gap = 6;
        var edge = passing.Y;
        foreach (var path in GUIManager.Instance.OpenWindows)
        {
            if (GUIManager.Instance.FindGUIWindow(path) is not { } window)
                continue;
            var title = window.IsSignOnMap ? window.Rect : window.TitleBar;
            if (!title.Intersect(passing).IsEmpty)
                edge = Math.Max(edge, title.Bottom + gap);
        }
        return edge;
    }

    /// <summary>Whether a rectangle would cover a framed window, a dialog or a place name.</summary>
    public static bool HidesWindow(Rect passing) => Hides(passing, static window => IsFramed(window) || IsTalk(window) || window.IsSignOnMap);

    /// <summary>Whether a rectangle would cover a framed window.</summary>
    public static bool HidesFramed(Rect passing) => Hides(passing, IsFramed);

    /// <summary>Whether a rectangle would cover a dialog.</summary>
    public static bool HidesTalk(Rect passing) => Hides(passing, IsTalk);

    /// <summary>Whether another framed window covers the middle of a control.</summary>
    public static bool IsCovered(PnxControl control)
    {
        var (forms, middle) = (PnxFormsManager.Instance.Forms, control.CurViewPosition.Centre);
        for (var i = forms.Count - 1; i >= 0 && forms[i].SingleWindow != control.ParentWindow; i--)
        {
            if (forms[i] is { Visible: true, Owner.IsActive: true, SingleWindow: { IsClosing: false } window } && IsFramed(window) && window.Rect.Contains(middle))
                return true;
        }
        return false;
    }

    static bool Hides(Rect passing, Predicate<PnxWindow> isRead)
    {
        foreach (var path in GUIManager.Instance.OpenWindows)
        {
            if (GUIManager.Instance.FindGUIWindow(path) is { IsClosing: false } window && !window.Rect.Intersect(passing).IsEmpty && isRead(window))
                return true;
        }
        return false;
    }

    static bool IsFramed(PnxWindow window) => window.Frame == WindowFrame.Framed;

    static bool IsTalk(PnxWindow window) => window.FormMode == FormModes.Modal;
}
