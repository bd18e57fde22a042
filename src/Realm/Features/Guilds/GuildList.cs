using System.Text;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The list of all guilds, ordered by their points.</summary>
sealed class GuildList(World world)
{
    const int PerPage = 10;

    static readonly long[] VarsBeforeName = [_FIN_GLD_ACCSCORE, _FIN_GLD_MASTERAID, _FIN_GLD_LEVEL, _FIN_GLD_NATION, _FIN_GLD_FLAG_ID];

    static readonly long[] VarsAfterName =
    [
        _FIN_GLD_CWAR_ORDER, _FIN_GLD_CWARPSUM, _FIN_GLD_GWAR_ATTACKPOWER_SUM, _FIN_GLD_GWAR_POINT, _FIN_GLD_LAST_GWAR_LEAGUE_NO,
        _FIN_GLD_LAST_GWAR_LEAGUE_ORDER, _FIN_GLD_AREA_INDEX, _FIN_GLD_SILVER, _FIN_GLD_IRON, _FIN_GLD_SPIRIT, _FIN_GLD_POPULAR_POINT,
    ];

    /// <summary>Sends the whole list of guilds after the login, because clients show their names everywhere.</summary>
    [OnEnter]
    public static void TellAll(Player lord)
    {
        var guilds = Rank(lord.World);
        for (var page = Pages(guilds); page > 0; page--)
            Tell(lord, guilds, page);
    }

    [Request(PCCOMMAND_CG_REQ_GUILDLIST_PAR1)]
    static void Show(Player lord, long page)
    {
        var guilds = Rank(lord.World);
        page = Math.Clamp(page, 1, Pages(guilds));
        Tell(lord, guilds, page);
        lord.Command(PCCOMMAND_GC_COMPLETE_GUILDLIST_PAR2, page, Pages(guilds));
    }

    [Request(PCCOMMAND_CG_REQ_GUILDDETAIL_PAR1)]
    void Describe(Player lord, long id)
    {
        if (!world.State.Guilds.TryGetValue(id, out var guild))
            return;
        GuildNews.Write(lord, PCCOMMAND_GC_GLDINTRO_BIN, id, guild.Intro);
        lord.Command(PCCOMMAND_GC_COMPLETE_GUILDDETAIL_PAR1, id);
    }

    /// <summary>Shows the founder of a guild the page of the list with it. Other clients request the list when they need the guild's name.</summary>
    public static void ShowNew(Player founder, Guild guild) => Show(founder, Rank(founder.World).IndexOf(guild) / PerPage + 1);

    /// <summary>All guilds, the best first. Also updates the rank of each guild.</summary>
    public static List<Guild> Rank(World world)
    {
        var guilds = world.State.Guilds.Values.OrderByDescending(guild => guild[_FIN_GLD_ACCSCORE]).ThenBy(guild => guild.Id).ToList();
        foreach (var (index, guild) in guilds.Index())
            guild[_FIN_GLD_TEMP_ORDER] = index + 1;
        return guilds;
    }

    static int Pages(List<Guild> guilds) => Math.Max(1, (guilds.Count + PerPage - 1) / PerPage);

    static void Tell(Player lord, List<Guild> guilds, long page)
    {
        var rows = new COutputBuffer(new byte[4096]);
        foreach (var guild in guilds.Skip((int)(page - 1) * PerPage).Take(PerPage))
        {
            Names.Tell(lord, guild.Master);
            rows.WriteVariant64(guild.Id);
            foreach (var var in VarsBeforeName)
                rows.WriteVariant64(guild[var]);
            rows.WriteVariant64(guild.Lords().Count());
            rows.WriteArray(Encoding.Unicode.GetBytes(guild.Mark));
            rows.WriteUnicodeString(guild.Name);
            foreach (var var in VarsAfterName)
                rows.WriteVariant64(guild[var]);
        }
        lord.Binary(new(PCCOMMAND_GC_REQ_GUILDLIST_BIN, page, Pages(guilds)), rows.Written);
    }
}
