using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The line that says how one gets about in the mine (6008).</summary>
sealed class MineHelp : WindowCode<MineHelp>
{
    /// <summary>Fingers have no right button.</summary>
    static string? Onxxx_6008_LBL_Help() => Text(GlobalConfig.Instance.IsMobile ? 4646011 : 4646007);
}
