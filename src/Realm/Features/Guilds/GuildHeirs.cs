using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GuildRules;

namespace Larkon.Realm;

/// <summary>Makes the member with the most merit master of a guild if the old one stays away. Masters whom the realm plays itself never count as away.</summary>
sealed class GuildHeirs(World world)
{
    const int LongestAbsence = 30;

    [OnEnter]
    static void Return(Player lord)
    {
        if (lord.GuildIf(IsMaster) is { } guild)
            guild.DaysAlone = 0;
    }

    /// <summary>Days on which the realm is closed don't count.</summary>
    [Every(Pace.Day)]
    void Count()
    {
        foreach (var guild in world.State.Guilds.Values.Where(guild => guild.Master is { Client: null, Habits: null }).ToList())
        {
            guild.DaysAlone++;
            if (guild.DaysAlone < LongestAbsence || guild.Lords().Where(one => one != guild.Master).MaxBy(one => guild.Members[one.Id][_FIN_GMEM_ACC_CONTRI]) is not { } heir)
                continue;
            guild.DaysAlone = 0;
            guild.Master.Write("USERLOG_Guild_Succeeded", heir.Id);
            guild.HandOver(heir);
        }
    }
}

sealed partial class Guild
{
    /// <summary>The number of days since the master was last online.</summary>
    public int DaysAlone { get; set => Set(field, value, one => field = one); }
}
