/*
 * Writes the cells of ranking rows and colours them by whose row it is. The methods with "Color"
 * in their name first call MarkOwn and then take their text from PlayerValues or the rank method
 * here, so texts stay the same as in uncoloured lists. ColourOf and Colour do the same job for a
 * whole row at once, with a further colour for guild members.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The rows of rankings and member lists, with numbers. The player's own row has another colour.</summary>
sealed class RankRows : WindowCode<RankRows>
{
    /// <summary>
    /// Rows count from 0, so the first one shows "1".
    /// </summary>
    [Serves("5581_LST_ChartList$0", "5582_LST_ChartList$0")]
    static string Onxxx_NoData_DescRowRank(int row) => $"{row + 1}";

    /// <summary>
    /// Pads to three digits: row 0 gives "001", row 41 "042", and row 999 "1000".
    /// </summary>
    [Serves("5510_LBL_RankRank", "5580_LST_MyGWarInfoList$0")]
    public static string Onxxx_NoData_RankValueRowPlusOne(int row) => $"{row + 1:000}";

    [Serves("5511_LBL_Rank", "5512_LBL_Rank", "5513_LBL_Rank", "5515_LBL_PRankRank", "5515_LBL_SumPRankRank", "5518_LBL_InBossRank")]
    static string Onxxx_PlayerAID_LBL_Color_RankValueRowPlusOne(PnxControl label, long player, int row)
    {
        // Each label is coloured on its own, so a new column needs this call too.
        MarkOwn(label, player);
        return Onxxx_NoData_RankValueRowPlusOne(row);
    }

    [Serves("5511_LBL_Name", "5512_LBL_Name", "5513_LBL_Name", "5515_LBL_PRankName", "5515_LBL_SumPRankName", "5518_LBL_InBossName")]
    static ControlContent Onxxx_PlayerAID_LBL_Color_Name(PnxControl label, long player)
    {
        MarkOwn(label, player);
        return PlayerValues.Onxxx_PlayerAID_LBL_Name(player);
    }

    [Serves("5511_LBL_Lv", "5512_LBL_Lv", "5513_LBL_Lv", "5515_LBL_PRankLv")]
    static string Onxxx_PlayerAID_LBL_Color_LevelValue(PnxControl label, long player)
    {
        MarkOwn(label, player);
        return PlayerValues.Onxxx_PlayerAID_LBL_LevelValue(player);
    }

    [Serves("5515_LBL_PRankDuty")]
    static string Onxxx_PlayerAID_LBL_Color_PublicOffice(PnxControl label, long player)
    {
        MarkOwn(label, player);
        return PlayerValues.Onxxx_PlayerAID_LBL_PublicOffice(player);
    }

    /// <summary>
    /// The player is tested before his guild, so his own row stays green even though he may be a
    /// member.
    /// </summary>
    public static Color ColourOf(long player, Color others) =>
        player == Player.AID ? CSColors.GreenColor : GuildManager.Instance.CheckIsMyGuidMember(player) ? CSColors.BlueColor : others;

    /// <summary>Colours all labels of a row in view.</summary>
    public static void Colour(PnxSlotList list, int row, Color colour)
    {
        // If there is no slot for the row, the empty list makes this do nothing.
        foreach (var label in list.GetSlot(row)?.GetControlByTypes<PnxLabel>() ?? [])
            label.Style.Normal.TextColor = colour;
    }

    /// <summary>
    /// Sets a colour in both cases, so a label that showed the player's own row loses the green
    /// when it gets somebody else.
    /// </summary>
    public static void MarkOwn(PnxControl label, long player) =>
        label.Style.Normal.TextColor = player == Player.AID ? CSColors.GreenColor : CSColors.BrightYellowColor;
}
