/*
 * Turns the key of a troop into facts about the player who owns it. LordOf finds the player's id
 * through DungeonManager, and PlayerValues turns that id into the text or picture, so the methods
 * here mainly decide what stands in a control when there is no player.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Fills controls about the player whose troop is in a dungeon. Their key is the troop (TROOPOBJID).</summary>
sealed class TroopValues : WindowCode<TroopValues>
{
    [Serves("5527_LST_ChartList$2")]
    static ControlContent Onxxx_TROOPOBJID_LBL_UesrName(long troop) => PlayerValues.Onxxx_PlayerAID_LBL_Name(LordOf(troop));

    [Serves("5527_LST_ChartList$1")]
    static string Onxxx_TROOPOBJID_LBL_UesrLevelValue(long troop) => PlayerValues.Onxxx_PlayerAID_LBL_LevelValue(LordOf(troop));

    /// <summary>
    /// An empty level becomes "-", so a missing player needs no test of his own here.
    /// </summary>
    static string Onxxx_TROOPOBJID_LBL_UesrLevel(long troop) =>
        PlayerValues.Onxxx_PlayerAID_LBL_Level(LordOf(troop)) is { Length: > 0 } level ? level : "-";

    static ControlContent Onxxx_TROOPOBJID_LBL_UesrLevelAndName(long troop) => LordOf(troop) is > 0 and var lord
        ? ControlContent.Typed($"{PlayerValues.Onxxx_PlayerAID_LBL_Level(lord)} {CSUsersInfo.Instance.GetPlayerName(lord)}")
        : "-";

    /// <summary>
    /// An id below 1 means that no player was found; PlayerValues is then not asked.
    /// </summary>
    static string? Onxxx_TROOPOBJID_LBL_UserCountryName(long troop) =>
        LordOf(troop) < 1 ? "-" : PlayerValues.Onxxx_PlayerAID_LBL_CountryName(LordOf(troop));

    static ControlContent Onxxx_TROOPOBJID_PIC_UserCountryFlagImg(long troop) =>
        LordOf(troop) < 1 ? ControlContent.Picture(null) : PlayerValues.CountryFlag(PlayerValues.CountryOf(LordOf(troop)));

    static ControlContent Onxxx_TROOPOBJID_PIC_UserLeaderCmdImgFR(long troop) => PlayerValues.Onxxx_PlayerAID_PIC_LeaderCmdImgFR(LordOf(troop));

    static ControlContent Onxxx_TROOPOBJID_PIC_UserLeaderCmdImgMR(long troop) =>
        LordOf(troop) < 1 ? ControlContent.Picture(null) : PlayerValues.Onxxx_PlayerAID_PIC_LeaderCmdImgMR(LordOf(troop));

    /// <summary>
    /// Gives 0 if the troop isn't found, which the callers' tests for ids below 1 rely on.
    /// </summary>
    static long LordOf(long troop) => DungeonManager.Instance.GetDunTroopsObject(troop)?.GetAID() ?? 0;
}
