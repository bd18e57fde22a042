using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GuildRules;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The merit that members earn each day, and the levels and skills for which the guild's points are spent.</summary>
sealed class GuildMerit(World world)
{
    [OnNewDay]
    static void BeginDay(Player lord) => (lord.HasAttended, lord.PointsForSilver) = (false, 0);

    [Request(PCCOMMAND_CG_REQ_ATTENDANCE)]
    static void Attend(Player lord)
    {
        if (lord.Guild is { } guild)
            Attend(guild, lord);
    }

    /// <summary>Answers the roll call, which counts once a day. If a neighbour is the master, it can bring a promotion.</summary>
    public static void Attend(Guild guild, Player lord)
    {
        if (lord.HasAttended)
            return;
        lord.HasAttended = true;
        guild.Credit(lord, PointsForAttendance);
        var member = guild.Members[lord.Id];
        member[_FIN_GMEM_PRETURN] = Campaign.Today(guild.World);
        member[_FIN_GMEM_PRESENT] += PresentForAttendance;
        member[_FIN_GMEM_ACC_PRESENT] += PresentForAttendance;
        lord.Message("CHATLOG_Guild_Present", PointsForAttendance, PresentForAttendance);
        GuildNeighbours.Promote(guild, lord);
    }

    /// <summary>Takes only as much silver as gives points today.</summary>
    [Request(PCCOMMAND_CG_REQ_DONATION_SIL_PAR1)]
    static void Give(Player lord, long silver)
    {
        if (lord.Guild is not { } guild || silver < LeastGift)
            return;
        var points = PointsFor(silver, lord.PointsForSilver);
        if (points <= 0)
            lord.Message("GDSYS_ENOUGH_SILVER");
        else if (lord.Pay(Goods.Silver(points * SilverForPoint)))
        {
            lord.PointsForSilver += points;
            guild.Credit(lord, points);
            lord.Message("TEXTBOX_Guild_Thanks", points * SilverForPoint, points);
        }
    }

    [Request(PCCOMMAND_CG_REQ_UPGRADE_GUILDLV_PAR0)]
    void Rise(Player lord)
    {
        if (lord.GuildIf(IsMaster) is not { } guild)
            return;
        if (Rise(guild))
            lord.Command(PCCOMMAND_GC_UPGRADED_GUILDLV_PAR1, guild[_FIN_GLD_LEVEL]);
        else if (PriceOfLevel(world.Tables, guild[_FIN_GLD_LEVEL]) is > 0 and var price)
            lord.Message("GDSYS_LEVEL_NEEDS", price);
        else
            lord.Message("GDSYS_LEVEL_LAST");
    }

    public static bool Rise(Guild guild)
    {
        var (tables, level) = (guild.World.Tables, guild[_FIN_GLD_LEVEL]);
        if (!CanRise(tables, level, guild[_FIN_GLD_CURSCORE]))
            return false;
        guild[_FIN_GLD_CURSCORE] -= PriceOfLevel(tables, level);
        guild[_FIN_GLD_LEVEL]++;
        guild.Audience.Message("TEXTBOX_Guild_Level", guild[_FIN_GLD_LEVEL]);
        return true;
    }

    [Request(PCCOMMAND_CG_REQ_CHANGE_GUILDSKILL_PAR2)]
    static void Learn(Player lord, long skill, long next)
    {
        if (next == skill + 1 && lord.GuildIf(IsOfficer) is { } guild)
            Learn(guild, skill);
    }

    public static void Learn(Guild guild, long skill)
    {
        var world = guild.World;
        if (!guild.Skills.ContainsKey(skill) || !CanLearn(world.Tables, skill, guild[_FIN_GLD_LEVEL], guild[_FIN_GLD_CURSCORE]))
            return;
        guild[_FIN_GLD_CURSCORE] -= world.Cell("GuildSkill", "GLDSKL_COST_VALUE", skill + 1);
        guild.Skills.Remove(skill);
        guild.Teach(skill + 1);
    }

    /// <summary>Gives a member the buff of a skill, for points from roll calls. It replaces the buffs of the skill's other levels.</summary>
    [Request(PCCOMMAND_CG_USE_GUILDSKILL_PAR1)]
    void Use(Player lord, long skill)
    {
        if (lord.Guild is not { } guild || !guild.Skills.ContainsKey(skill))
            return;
        var (member, price, buff) = (guild.Members[lord.Id], world.Cell("GuildSkill", "GLDSKL_REQ_PRES", skill), world.Cell("GuildSkill", "GLDSKL_PBUF", skill));
        if (member[_FIN_GMEM_PRESENT] < price || lord.Buffs.ContainsKey(buff))
            return;
        member[_FIN_GMEM_PRESENT] -= price;
        var line = world.Cell("GuildSkill", "GLDSKL_DIVID", skill);
        foreach (var other in world.Rows("GuildSkill").Where(row => row != skill && world.Cell("GuildSkill", "GLDSKL_DIVID", row) == line))
            Buffs.End(world, lord, world.Cell("GuildSkill", "GLDSKL_PBUF", other));
        Buffs.Begin(world, lord, buff);
    }
}

sealed partial class Player
{
    /// <summary>Whether the player has answered his guild's roll call today.</summary>
    public bool HasAttended { get; set => Set(field, value, one => field = one); }

    /// <summary>The points that the player has got today for silver.</summary>
    public long PointsForSilver { get; set => Set(field, value, one => field = one); }
}
