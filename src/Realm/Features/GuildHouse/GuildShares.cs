using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>At the end of each week, a tenth of a guild's stores goes to its members, in proportion to their merit in that week.</summary>
sealed class GuildShares(World world)
{
    const int ShareDivisor = 10;

    [Every(Pace.Week)]
    void ShareOut()
    {
        foreach (var guild in world.State.Guilds.Values)
        {
            ShareOut(guild);
            guild.MeritOfWeek.Clear();
        }
    }

    /// <summary>Gives each member a share of the guild's stores. Neighbours get nothing, but their shares leave the stores all the same.</summary>
    static void ShareOut(Guild guild)
    {
        var merits = guild.Lords().Select(lord => (Lord: lord, Merit: guild.MeritOfWeek.GetValueOrDefault(lord.Id))).Where(one => one.Merit > 0).ToList();
        if (merits.Count == 0)
            return;
        var (silver, iron, morale) = (guild[_FIN_GLD_SILVER] / ShareDivisor, guild[_FIN_GLD_IRON] / ShareDivisor, guild[_FIN_GLD_SPIRIT] / ShareDivisor);
        guild[_FIN_GLD_SILVER] -= silver;
        guild[_FIN_GLD_IRON] -= iron;
        guild[_FIN_GLD_SPIRIT] -= morale;
        var all = merits.Sum(one => one.Merit);
        foreach (var (lord, merit) in merits.Where(one => one.Lord.Habits is null))
        {
            var share = Goods.Silver(silver * merit / all) + Goods.Iron(iron * merit / all) + Goods.Thing(CellarRules.Morale, morale * merit / all);
            if (share.All.Length > 0)
                lord.Write(share, "TEXTBOX_GuildShare");
        }
    }
}

sealed partial class Guild
{
    /// <summary>The merit of each member since the stores were last shared.</summary>
    public KeptMap<long, long> MeritOfWeek { get; } = [];
}
