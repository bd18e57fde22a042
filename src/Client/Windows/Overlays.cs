using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Where something can lie that comes for a moment, such as a text or the mouse that points: not over what is being read.</summary>
static class Overlays
{
    /// <summary>The upper edge at which it leaves the titles of the open windows and the name of the place free.</summary>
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

    /// <summary>Whether it would lie over an open window, over somebody who talks, or over the name of a place.</summary>
    public static bool HidesWindow(Rect passing) => Hides(passing, static window => IsFramed(window) || IsTalk(window) || window.IsSignOnMap);

    /// <summary>Whether it would lie over a window with a title.</summary>
    public static bool HidesFramed(Rect passing) => Hides(passing, IsFramed);

    /// <summary>Whether it would lie over somebody who talks, or over a question.</summary>
    public static bool HidesTalk(Rect passing) => Hides(passing, IsTalk);

    /// <summary>Whether another window with a title lies over the middle of a control.</summary>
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
