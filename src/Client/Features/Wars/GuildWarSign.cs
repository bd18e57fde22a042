using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GuildWarSign;

namespace ZPGUIManager;

/// <summary>How a member's wish to fight in the war of the guilds stands.</summary>
public enum GWAR_APPLY_STATE
{
    GWAR_APPLY_STATE_INIT = 0,
    GWAR_APPLY_STATE_APPLY = 1,
    GWAR_APPLY_STATE_ACCEPT = 2,
    GWAR_APPLY_STATE_DEFAULT = 100,
}

/// <summary>The tag of the war of the guilds below the upper bar.</summary>
public sealed partial class GUIManager
{
    static void Onxxx_5117_WIN_GuildWar(PnxWindow tag)
    {
        var (state, ground) = GlobalInfo.Instance.GetVarValue(_FIN_GLO_GWAR_STATE) switch
        {
            Applications => (GWAR_APPLY_STATE)PlayerCalls.Ask(PlayerCall.GetGuildMemberWarState, Player.AID) switch
            {
                GWAR_APPLY_STATE.GWAR_APPLY_STATE_APPLY => (3, 3),
                GWAR_APPLY_STATE.GWAR_APPLY_STATE_ACCEPT => (2, 2),
                _ => (1, 1),
            },
            War => (4, 2),
            _ => (0, 0),
        };
        WarSigns.ShowSign(tag, "5117_{0}_Gwar_{1}", state, ground);
    }

    [OnVarChanged(_FIN_GLO_GWAR_STATE)]
    [OnVarChanged(_FIN_GMEM_GWAR_APPLY_STATE)]
    void UpdateGwarHUDUI() => Refresh(Convert(WindowPaths.HudFolder + "5117_WIN_GuildWar"));
}

file static class GuildWarSign
{
    /// <summary>What the server tells of the war: members apply, or they fight.</summary>
    public const long Applications = 1, War = 2;
}
