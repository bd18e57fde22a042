/*
 * Picks the look of the tag from the state of the war and the player's own application, and picks
 * it again when one of the variables behind them changes.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GWAR_APPLY_STATE;

namespace ZPGUIManager;

/// <summary>The tag of the guild war below the upper bar.</summary>
sealed class GuildWarSign : WindowCode<GuildWarSign>
{
    static void Onxxx_5117_WIN_GuildWar(PnxWindow tag)
    {
        // The order matters: the arm for members would also match those who have applied or been
        // accepted, so their arms stand first. Someone outside a guild falls through to (0, 0).
        var (state, ground) = (GuildWarWindow.WarState, GuildWarFighters.OwnState) switch
        {
            (GuildWarState.Applications, GWAR_APPLY_STATE_APPLY) => (3, 3),
            (GuildWarState.Applications, GWAR_APPLY_STATE_ACCEPT) => (2, 2),
            (GuildWarState.Applications, _) when GuildWarWindow.IsMember => (1, 1),
            (GuildWarState.War, _) => (4, 2),
            _ => (0, 0),
        };
        WarSigns.ShowSign(tag, "5117_{0}_Gwar_{1}", state, ground);
    }

    static string? Tip_5117_BTN_GWar(PnxButton tag) => WarSigns.Tip(tag, GuildWarWindow.Onxxx_5580_LBL_Clock());

    /// <summary>
    /// The guild ID is listed because membership decides between (1, 1) and (0, 0).
    /// </summary>
    [OnVarChanged(_FIN_GLO_GWAR_STATE)]
    [OnVarChanged(_FIN_GMEM_GWAR_APPLY_STATE)]
    [OnVarChanged(_FIN_GMEM_DUTY)]
    [OnVarChanged(_FIN_PC_GUILD_ID)]
    static void UpdateGwarHUDUI() => Refresh(GUIPath(WindowPaths.HudFolder + "5117_WIN_GuildWar"));
}
