/*
 * Fills the guild ranking with one row per guild ID, taken from the rank list in `Guilds`. Each
 * cell method gets the guild of its row and looks its value up again. Except for the member count,
 * the cells pass their content through `Marked`, which colours the label.
 */
using System.Globalization;
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The ranking of the guilds (a tab of 5500).</summary>
sealed class GuildRanking : WindowCode<GuildRanking>
{
    static RowKeys Rows_5500_TXT_Ranking_02() => new(Guilds.GetGuildRankList(), _FIN_GLD_ID);

    /// <summary>
    /// The rank is the guild's position in the list that also supplies the rows, plus one because
    /// `IndexOf` counts from zero: the first guild shows 001. A guild that is no longer in the list
    /// gives -1 and shows 000.
    /// </summary>
    static ControlContent Onxxx_5500_LBL_InRanking_02(PnxLabel label, long guild) =>
        Marked(label, guild, (Guilds.GetGuildRankList().IndexOf(guild) + 1).ToString("000", CultureInfo.InvariantCulture));

    static ControlContent Onxxx_5500_LBL_InFalg_02(PnxLabel label, long guild) =>
        Marked(label, guild, GuildValues.Onxxx_GuildID_LBL_GuildFlagName(guild));

    static ControlContent Onxxx_5500_LBL_InName_02(PnxLabel label, long guild) =>
        Marked(label, guild, GuildValues.Onxxx_GuildID_LBL_GuildName(guild));

    static ControlContent Onxxx_5500_LBL_InLv_02(PnxLabel label, long guild) =>
        Marked(label, guild, GuildValues.Onxxx_GuildID_LBL_GuildLevelValue(guild));

    static ControlContent Onxxx_5500_LBL_InLeader_02(PnxLabel label, long guild) =>
        Marked(label, guild, GuildValues.Onxxx_GuildID_LBL_GuildLeaderName(guild));

    static ControlContent Onxxx_5500_LBL_InCountry_02(PnxLabel label, long guild) =>
        Marked(label, guild, GuildValues.Onxxx_GuildID_LBL_GuildCountryName(guild));

    /// <summary>
    /// Gives an empty text when the guild isn't found.
    /// </summary>
    static string Onxxx_5500_LBL_InPersonnel_02(long guild) => $"{Guilds.FindGuild(guild)?.GuildMemberCount}";

    static ControlContent Marked(PnxLabel label, long guild, ControlContent content)
    {
        // Sets a colour in both cases, so a label that was green doesn't stay so for another
        // guild.
        label.Style.Normal.TextColor = guild == Guilds.GetMyGuildID() ? CSColors.GreenColor : CSColors.DarkBeigeColor;
        return content;
    }
}
