using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The line that explains how to move in the mine (6008).</summary>
sealed class MineHelp : WindowCode<MineHelp>
{
    /// <summary>The help for the mine. Phones have another text, because there is no right mouse button.</summary>
    static string? Onxxx_6008_LBL_Help() => Text(GlobalConfig.Instance.IsMobile ? 4646011 : 4646007);
}
