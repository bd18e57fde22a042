using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The line that says how one gets about in the mine (6008).</summary>
public sealed partial class GUIManager
{
    /// <summary>Fingers have no right button.</summary>
    static ControlContent Onxxx_6008_LBL_Help() => GlobalConfig.Instance.IsMobile ? Text(4646011) : ControlContent.Nothing;
}
