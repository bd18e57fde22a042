using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>The buff of all members of guilds. It gives them a bonus, and other members see it beside the name.</summary>
static class GuildBadge
{
    const long Badge = GameConstants.CONST_GUILDMEMBER_BUFFID;

    /// <summary>In seconds. The buff never ends by itself.</summary>
    static readonly long ForGood = (long)TimeSpan.FromDays(36_500).TotalSeconds;

    public static void PutOn(Player lord)
    {
        if (lord.Buffs.ContainsKey(Badge))
            return;
        lord.Buffs[Badge] = new Record { [_FIN_PBUF_LTIME] = ForGood };
        Buffs.Count(lord.World, lord, Badge);
    }

    public static void TakeOff(Player lord) => Buffs.End(lord.World, lord, Badge);

    public static void Show(Player to, Player wearer)
    {
        if (wearer.Buffs.TryGetValue(Badge, out var badge))
            to.Client?.Record(wearer.Buffs.Whole(badge), wearer.Id);
    }
}
