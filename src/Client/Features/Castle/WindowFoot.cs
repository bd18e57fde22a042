using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Windows whose last part is not always there.</summary>
public sealed partial class GUIManager
{
    /// <summary>Lets a window end above its last group while that is hidden.</summary>
    static void FitFoot(PnxWindow window, string lastGroup)
    {
        if (window.GetControlByType<PnxGroup>(lastGroup) is { } foot)
            window.ForceSetSize(window.Rect.Width, window.InitRect.Height - (foot.Visible ? 0 : foot.InitRect.Height));
    }
}
