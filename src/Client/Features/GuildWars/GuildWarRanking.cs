using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The ranking of the guilds in the last war, by leagues (5580, second tab).</summary>
sealed class GuildWarRanking : WindowCode<GuildWarRanking>
{
    /// <summary>There is no ranking while the next war is being prepared.</summary>
    public const long NotYet = 5580925;

    static RowKeys Rows_5580_TXT_GRankList() => new(Guilds.GetGWarRankList(), _FIN_GLD_ID);

    static ControlContent Onxxx_5580_LBL_NoRanking() => Guilds.GetGWarRankList() is { Count: > 0 } ? ControlContent.Nothing : Text(NotYet);

    static ControlContent Onxxx_5580_LBL_GRankOrder(PnxLabel label, long guild, int row) => Coloured(label, guild, $"{row + 1:000}");

    /// <summary>The number of a guild's league. Each league has its own background.</summary>
    static string? Onxxx_5580_LBL_GRankLeague(PnxLabel label, long guild)
    {
        var style = label.Style;
        var ground = Guilds.FindGuild(guild)?.GetVarValue(_FIN_GLD_LAST_GWAR_LEAGUE_NO) switch
        {
            1 => style.Active,
            2 => style.Focused,
            3 => style.OnActive,
            _ => style.OnFocused,
        };
        style.Normal.Background = ground.Background;
        return Guilds.GetStrGWarLeagueByGuildID(guild);
    }

    static ControlContent Onxxx_5580_LBL_GRankFlag(PnxLabel label, long guild) =>
        Coloured(label, guild, GuildValues.Onxxx_GuildID_LBL_GuildFlagName(guild));

    static ControlContent Onxxx_5580_LBL_GRankLevel(PnxLabel label, long guild) =>
        Coloured(label, guild, GuildValues.Onxxx_GuildID_LBL_GuildLevelValue(guild));

    static ControlContent Onxxx_5580_LBL_GRankName(PnxLabel label, long guild) =>
        Coloured(label, guild, GuildValues.Onxxx_GuildID_LBL_GuildName(guild));

    static ControlContent Onxxx_5580_LBL_GRankLeader(PnxLabel label, long guild) =>
        Coloured(label, guild, GuildValues.Onxxx_GuildID_LBL_GuildLeaderName(guild));

    static ControlContent Onxxx_5580_LBL_GRankCountry(PnxLabel label, long guild) =>
        Coloured(label, guild, GuildValues.Onxxx_GuildID_LBL_GuildCountryName(guild));

    static ControlContent Onxxx_5580_LBL_GRankPower(PnxLabel label, long guild) =>
        Coloured(label, guild, CSUtils.GetString_Currency(Math.Max(0, Guilds.FindGuild(guild)?.GetVarValue(_FIN_GLD_GWAR_ATTACKPOWER_SUM) ?? 0)));

    /// <summary>Sets the colour of a label, which is different for the player's own guild.</summary>
    static ControlContent Coloured(PnxLabel label, long guild, ControlContent content)
    {
        if (Guilds.IsGuildJoin())
            label.Style.Normal.TextColor = (guild == Guilds.GetMyGuildID() ? label.Style.Focused : label.Style.Active).TextColor;
        return content;
    }
}
