using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;

namespace Larkon.Realm;

// Raiders in the yard, and guards against them.
sealed partial class GuildYard
{
    const int MostGuards = 5;

    /// <summary>The distance at which guards notice raiders.</summary>
    const float GuardSight = 200;

    static readonly Vector2 BesideDoor = new(86, -14);

    /// <summary>The buildings at which guards stand, one at each.</summary>
    static readonly GUILD_AGITBLDG[] Posts = [GUILDAGIT_MAIN_BLDG, GUILDAGIT_MINE_BLDG, GUILDAGIT_CRAFT_BLDG, GUILDAGIT_DUNGEON_BLDG, GUILDAGIT_PORTAL_BLDG];

    readonly Dictionary<Player, HouseRaid> raids = [];

    /// <summary>Guards who have noticed a raider.</summary>
    readonly HashSet<FieldTroop> alerted = [];

    public bool IsRaided => raids.Count > 0;

    /// <summary>The yard of a house. It is created if nobody is there.</summary>
    public static GuildYard Of(Guild guild) => (GuildYard)(guild.Yard ??= Field.Open(new GuildYard(guild.World, guild))).Aim;

    public static HouseRaid? RaidOf(Player lord) => lord.Field?.Aim is GuildYard yard ? yard.raids.GetValueOrDefault(lord) : null;

    /// <summary>The position in front of a building.</summary>
    public Vector2 DoorOf(GUILD_AGITBLDG building)
    {
        var row = (long)building + 1;
        return new(World.Cell("GaBldgList", "GA_BLD_BASE_XPOS", row),
            World.Cell("GaBldgList", "GA_BLD_BASE_YPOS", row) + (building == GUILDAGIT_MAIN_BLDG ? 130 : 100));
    }

    /// <summary>Begins the raid of a player. Neighbours of the guild who are online become guards, those with a similar power first.</summary>
    public void BeginRaid(Player lord)
    {
        if (!Field.Troops.Any(one => one.Sight > 0))
        {
            var there = guild.Lords().Where(one => one.Habits is not null && one[_FIN_PC_ISONLINE] == 1)
                .OrderBy(one => Math.Abs(one.Strength - lord.Strength)).Take(MostGuards);
            foreach (var (guard, post) in there.Zip(Posts))
                Field.Add(guard, Field.Left, DoorOf(post) + BesideDoor).Sight = GuardSight;
        }
        var raid = raids[lord] = new HouseRaid(this, lord);
        Field.After(FlagWarRules.Visit, raid.Expire);
        Alarm();
    }

    /// <summary>Ends all raids because the houses are closed.</summary>
    public void EndRaids()
    {
        foreach (var (lord, raid) in raids.ToList())
        {
            if (lord.Client is null)
            {
                raid.Fail();
                continue;
            }
            raid.Drop();
            lord.Command(PacketCommandID.PCCOMMAND_GC_END_FLAGWAR);
        }
    }

    /// <summary>Begins the raid of a neighbour.</summary>
    public void BeginRaid(Player neighbour, FieldTroop troop)
    {
        raids[neighbour] = new HouseRaid(this, neighbour, troop);
        Alarm();
    }

    void Alarm()
    {
        foreach (var member in guild.Lords())
            Warn(member);
    }

    public static void Warn(Player member) => member.Message("GAWSYS_GUILDAREA_ALARM");

    /// <summary>Tells the members who are online how a raid has ended.</summary>
    public void TellEnd(string message, Player raider, long points = 0)
    {
        foreach (var member in guild.Lords().Where(one => one.Client is not null))
        {
            OtherLords.Introduce(member, raider);
            member.Message(message, raider.Id, points);
        }
    }

    /// <summary>Removes a raider from the list. After the last one, the guards leave too.</summary>
    public void EndRaid(Player lord)
    {
        raids.Remove(lord);
        if (raids.Count > 0)
            return;
        foreach (var guard in Field.Troops.Where(one => one.Sight > 0).ToList())
            Field.Remove(guard);
        alerted.Clear();
    }

    /// <summary>Raids of neighbours go on without players.</summary>
    public override TimeSpan? Patience => raids.Values.Any(raid => raid.IsNeighbours) ? null : base.Patience;

    /// <summary>Whether a troop is protected from attacks. Only members can be, raiders can't.</summary>
    public override bool IsLeftInPeace(FieldTroop troop) => troop.Team == Field.Left && troop.Lord is { Habits: null } member && Feuds.IsSafe(member);

    public override FieldBattle Meet(FieldTroop left, FieldTroop right) => new YardFight(Field, left, right);

    public override void EndFight(FieldTroop winner, FieldTroop loser)
    {
        if (winner.Lord is { Habits: null } lord && raids.GetValueOrDefault(lord)?.Beats(loser.Lord!) != false)
        {
            lord.Guild?.Credit(lord, GuildRules.PointsForVictory);
            World.Happened(lord, Deed.BeatLord, loser.Lord!.Id);
        }
        raids.GetValueOrDefault(loser.Lord!)?.Fail(winner.Lord);
    }

    /// <summary>The time until a defeated troop is revived; null for all but players of the house's own guild.</summary>
    public override TimeSpan? Recovery(FieldTroop beaten) =>
        beaten.Lord is not { Habits: null } lord || raids.ContainsKey(lord) ? null
        : SavesTime(lord) ? TimeSpan.FromSeconds(RecoveryRules.InCampWithBook + RecoveryRules.WayBack)
        : base.Recovery(beaten);

    /// <summary>Whether a commander in the formation has the handbook skill with which a defeated troop is revived earlier.</summary>
    static bool SavesTime(Player lord) =>
        lord.Formations.GetValueOrDefault(FormationRules.FamilyOf(lord[_FIN_PC_POS_UNIQID])) is { } formation
        && lord.Retinue.Where(one => one[_FIN_CMD_SP2] / 10 == GameConstants.CONST_SKILLID_AGITBUFF)
            .Any(reader => Player.PlaceIn(formation, reader[_FIN_CMD_ID]) is > 0 and <= BattlePlaces.LastWithEffects);

    public override void Notice(FieldTroop troop, FieldTroop walker)
    {
        if (walker.Team == Field.Right && alerted.Add(troop))
            Field.Lead(troop);
    }

    /// <summary>The enemies that a troop attacks. Guards attack raiders once they have noticed one. Neighbours who raid attack nobody.</summary>
    public override IEnumerable<FieldTroop> Choose(FieldTroop hunter, IReadOnlyList<FieldTroop> prey) => alerted.Contains(hunter) ? prey : [];

    public override void Linger(FieldTroop hunter)
    {
        if (raids.TryGetValue(hunter.Lord!, out var raid))
            raid.GoOn();
        else if (alerted.Contains(hunter))
            Field.Lead(hunter);
    }

    /// <summary>Ends a player's raid. If he leaves in another way than by the postern, he loses his loot.</summary>
    public override void Leave(Player lord)
    {
        raids.GetValueOrDefault(lord)?.Drop();
        EndRaid(lord);
    }
}

/// <summary>A battle between a raider and a defender of the house.</summary>
sealed class YardFight(Field field, FieldTroop left, FieldTroop right) : FieldBattle(field, left, right)
{
    public override BattleDetailType Kind =>
        IsBetweenPlayers ? BattleDetailType.BattleDetailType_DungeonAGit_PVP : BattleDetailType.BattleDetailType_DungeonAGit_PVE;

    /// <summary>The computer plays both sides if a player without a client takes part, and in seasons when it does so in attacks on castles.</summary>
    public override bool PlaysItself => !IsBetweenPlayers || IsLeftToOfficers(World);

    protected override long MostLosses(Player lord) => Toll.LeftFor(lord);

    protected override void Pay(Player lord, Battle battle, BattleSide side, long lost)
    {
        base.Pay(lord, battle, side, lost);
        Toll.Take(lord, lost);
    }
}
