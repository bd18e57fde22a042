/*
 * Shows the fighters of both sides with their roles and counts, and which side has won.
 * OpenGwarResultInfo opens the two windows together with the winning team as their key, which the
 * result boxes receive as the winner. The rows come from DungeonManager by side, but the numbers
 * in them are read from the guild members by AID, and a change of those variables refreshes both
 * windows.
 */
using Larkon.Client;
using static Larkon.Client.DungeonTeamType;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The results of the fighters, in a window for each side of the field (5581, 5582).</summary>
sealed class GuildWarResults : WindowCode<GuildWarResults>
{
    static string LeftPath => GUIPath("GUI/UIGuild/5581_WIN_GWarLeftResultInfo");

    static string RightPath => GUIPath("GUI/UIGuild/5582_WIN_GWarRightResultInfo");

    /// <returns>False if the windows were already open.</returns>
    [DelayedCall("OpenGwarResultInfo")]
    public static bool OpenGwarResultInfo()
    {
        // One open window is enough to refuse. GuildWarHud relies on the false to close the
        // results with the same button.
        if (IsOpened(LeftPath) || IsOpened(RightPath))
            return false;
        AddGUIObject(LeftPath, 0, GuildWarCourse.Instance.GWarwinnerTeamType);
        AddGUIObject(RightPath, 0, GuildWarCourse.Instance.GWarwinnerTeamType);
        return true;
    }

    public static void DeleteGWarResult()
    {
        DeleteGUIObject(LeftPath);
        DeleteGUIObject(RightPath);
    }

    /// <summary>
    /// A changed variable doesn't tell which side the member fights for, so both windows are
    /// refreshed.
    /// </summary>
    [OnVarChanged(_FIN_GMEM_LAST_GWAR_POINT), OnVarChanged(_FIN_GMEM_LAST_GWAR_LOSE_COUNT)]
    static void GWarResultsChanged()
    {
        Refresh(LeftPath);
        Refresh(RightPath);
    }

    /// <summary>
    /// The button is in the right window but closes the left one too, since they are opened as a
    /// pair.
    /// </summary>
    static void ButtonClicked_5582_BTN_End() => DeleteGWarResult();

    static void Onxxx_5581_BOX_Result(PnxBox box, long winner) => ShowResult(box, winner, DunTeamType_Left);

    static void Onxxx_5582_BOX_Result(PnxBox box, long winner) => ShowResult(box, winner, DunTeamType_Right);

    static RowKeys Rows_5581_LST_ChartList() => new(DungeonManager.Instance.GetKeyListByGWarRank(DunTeamType_Left), _FIN_TROOPOBJ_AID);

    static RowKeys Rows_5582_LST_ChartList() => new(DungeonManager.Instance.GetKeyListByGWarRank(DunTeamType_Right), _FIN_TROOPOBJ_AID);

    [Serves("5581_LST_ChartList$1", "5582_LST_ChartList$1")]
    static string? Onxxx_PlayerAID_LBL_GWarUserRoleName(long fighter) =>
        GuildWarFighters.GetStrGuildWarRole(GuildWarFighters.GetGuildMemberRole(fighter));

    /// <summary>
    /// The number after $ is the column. The same count has another column in the member list than
    /// in the charts, so a change to a window's columns must be followed here.
    /// </summary>
    [Serves("5580_LST_MyGWarInfoList$5", "5581_LST_ChartList$3", "5582_LST_ChartList$3")]
    static string Onxxx_PlayerAID_LBL_GWarUserWinCount(long fighter) => CountOf(fighter, _FIN_GMEM_LAST_GWAR_WIN_COUNT);

    [Serves("5580_LST_MyGWarInfoList$6", "5581_LST_ChartList$4", "5582_LST_ChartList$4")]
    static string Onxxx_PlayerAID_LBL_GWarUserLoseCount(long fighter) => CountOf(fighter, _FIN_GMEM_LAST_GWAR_LOSE_COUNT);

    [Serves("5580_LST_MyGWarInfoList$7", "5581_LST_ChartList$5", "5582_LST_ChartList$5")]
    static string Onxxx_PlayerAID_LBL_GWarUserPointCount(long fighter) => CountOf(fighter, _FIN_GMEM_LAST_GWAR_POINT);

    /// <summary>The player's power in the last war.</summary>
    static string Onxxx_PlayerAID_LBL_GWarAttackPower(long fighter) => CountOf(fighter, _FIN_GMEM_LAST_ATTACKPOWER);

    /// <summary>
    /// A fighter who isn't found, or a negative value such as -1, gives 0, so the cell has a number
    /// in either case.
    /// </summary>
    static string CountOf(long fighter, long var) =>
        CSUtils.GetString_Currency(Math.Max(0, Guilds.FindGuildMemberByAID(fighter)?.GetVarValue(var) ?? 0));

    /// <summary>Shows whether a side has won; nothing before the end. Editions for other countries have pictures of their own.</summary>
    static void ShowResult(PnxBox box, long winner, DungeonTeamType side)
    {
        // With a winner known but no troop of the player on the field, the box is left untouched.
        if (winner > 0 && DungeonManager.Instance.GetPlayerDunTroopsObject() is null)
            return;
        var (style, isWon) = (box.Style, winner == (long)side);
        var (won, lost) = GlobalConfig.Instance.IsKoreaServer ? (style.Active, style.Focused) : (style.OnActive, style.OnFocused);
        // A winner below 1 means that nothing is decided: neutral picture, no text. If the left
        // team has won, the left box takes the winner's picture and the right box the loser's.
        style.Normal.Background = (winner < 1 ? style.OnNormal : isWon ? won : lost).Background;
        box.Text = winner < 1 ? "" : Text(isWon ? 3900126 : 3900127)?.Trim() ?? "";
    }
}
