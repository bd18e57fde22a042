using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;

namespace Larkon.Realm;

// Raiders in the yard, and who keeps the house against them.
sealed partial class GuildYard
{
    const int MostGuards = 5;

    /// <summary>So far guards see.</summary>
    const float Watchful = 200;

    static readonly Vector2 BesideDoor = new(86, -14);

    /// <summary>Where they stand, one at each.</summary>
    static readonly GUILD_AGITBLDG[] Posts = [GUILDAGIT_MAIN_BLDG, GUILDAGIT_MINE_BLDG, GUILDAGIT_CRAFT_BLDG, GUILDAGIT_DUNGEON_BLDG, GUILDAGIT_PORTAL_BLDG];

    readonly Dictionary<Player, HouseRaid> raids = [];

    /// <summary>Guards who have seen a raider.</summary>
    readonly HashSet<FieldTroop> awake = [];

    public bool IsRaided => raids.Count > 0;

    /// <summary>The yard of a house, also if nobody has been there.</summary>
    public static GuildYard Of(Guild guild) => (GuildYard)(guild.Yard ??= Field.Open(new GuildYard(guild.World, guild))).Aim;

    public static HouseRaid? RaidOf(Player lord) => lord.Field?.Aim is GuildYard yard ? yard.raids.GetValueOrDefault(lord) : null;

    /// <summary>Where one stands before a building.</summary>
    public Vector2 DoorOf(GUILD_AGITBLDG building)
    {
        var row = (long)building + 1;
        return new(World.Cell("GaBldgList", "GA_BLD_BASE_XPOS", row),
            World.Cell("GaBldgList", "GA_BLD_BASE_YPOS", row) + (building == GUILDAGIT_MAIN_BLDG ? 130 : 100));
    }

    /// <summary>A lord who plays has come in by the gate. Whoever of the guild is there keeps the house, those first who are like him.</summary>
    public void BeginRaid(Player lord)
    {
        if (!Field.Troops.Any(one => one.Sight > 0))
        {
            var there = guild.Lords().Where(one => one.Habits is not null && one[_FIN_PC_ISONLINE] == 1)
                .OrderBy(one => Math.Abs(one.Strength - lord.Strength)).Take(MostGuards);
            foreach (var (guard, post) in there.Zip(Posts))
                Field.Add(guard, Field.Left, DoorOf(post) + BesideDoor).Sight = Watchful;
        }
        var raid = raids[lord] = new HouseRaid(this, lord);
        Field.After(FlagWarRules.Visit, raid.Expire);
        Alarm();
    }

    /// <summary>The doors are being locked.</summary>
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

    /// <summary>A neighbour has come over the wall.</summary>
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

    /// <summary>Whoever has heard the alarm hears how it has ended.</summary>
    public void TellEnd(string message, Player raider, long points = 0)
    {
        foreach (var member in guild.Lords().Where(one => one.Client is not null))
        {
            OtherLords.Introduce(member, raider);
            member.Message(message, raider.Id, points);
        }
    }

    /// <summary>The last raider takes the guards' work with him.</summary>
    public void EndRaid(Player lord)
    {
        raids.Remove(lord);
        if (raids.Count > 0)
            return;
        foreach (var guard in Field.Troops.Where(one => one.Sight > 0).ToList())
            Field.Remove(guard);
        awake.Clear();
    }

    /// <summary>Neighbours who plunder wait for nobody.</summary>
    public override TimeSpan? Patience => raids.Values.Any(raid => raid.IsNeighbours) ? null : base.Patience;

    /// <summary>No truce is for those who come to plunder.</summary>
    public override bool IsLeftInPeace(FieldTroop troop) => troop.Team == Field.Left && troop.Lord is { Habits: null } member && Feuds.IsSafe(member);

    public override FieldBattle Meet(FieldTroop left, FieldTroop right) => new YardFight(Field, left, right);

    public override void EndFight(FieldTroop winner, FieldTroop loser)
    {
        if (winner.Lord is { Habits: null } lord)
        {
            lord.Guild?.Credit(lord, GuildRules.PointsForVictory);
            World.Happened(lord, Deed.BeatLord, loser.Lord!.Id);
        }
        raids.GetValueOrDefault(loser.Lord!)?.Fail(winner.Lord);
    }

    /// <summary>Only members who play get up again.</summary>
    public override TimeSpan? Recovery(FieldTroop beaten) =>
        beaten.Lord is not { Habits: null } lord || raids.ContainsKey(lord) ? null
        : SavesTime(lord) ? TimeSpan.FromSeconds(RecoveryRules.InCampWithBook + RecoveryRules.WayBack)
        : base.Recovery(beaten);

    /// <summary>Whether somebody in his formation has read the book that saves time in guild houses.</summary>
    static bool SavesTime(Player lord) =>
        lord.Formations.GetValueOrDefault(FormationRules.FamilyOf(lord[_FIN_PC_POS_UNIQID])) is { } formation
        && lord.Retinue.Where(one => one[_FIN_CMD_SP2] / 10 == GameConstants.CONST_SKILLID_AGITBUFF)
            .Any(reader => Player.PlaceIn(formation, reader[_FIN_CMD_ID]) is > 0 and <= BattlePlaces.LastWithEffects);

    public override void Notice(FieldTroop troop, FieldTroop walker)
    {
        if (walker.Team == Field.Right && awake.Add(troop))
            Field.Lead(troop);
    }

    /// <summary>Guards go for raiders whom they have seen. Neighbours who raid have other things to do.</summary>
    public override IEnumerable<FieldTroop> Choose(FieldTroop hunter, IReadOnlyList<FieldTroop> prey) => awake.Contains(hunter) ? prey : [];

    public override void Linger(FieldTroop hunter)
    {
        if (raids.TryGetValue(hunter.Lord!, out var raid))
            raid.GoOn();
        else if (awake.Contains(hunter))
            Field.Lead(hunter);
    }

    /// <summary>Whoever goes without having reached the postern leaves what he has taken.</summary>
    public override void Leave(Player lord)
    {
        raids.GetValueOrDefault(lord)?.Drop();
        EndRaid(lord);
    }
}

/// <summary>A fight about what is carried out of a house.</summary>
sealed class YardFight(Field field, FieldTroop left, FieldTroop right) : FieldBattle(field, left, right)
{
    public override BattleDetailType Kind =>
        IsBetweenPlayers ? BattleDetailType.BattleDetailType_DungeonAGit_PVP : BattleDetailType.BattleDetailType_DungeonAGit_PVE;

    /// <summary>Nobody has time to choose in somebody else's house.</summary>
    public override bool PlaysItself => !IsBetweenPlayers || IsLeftToOfficers(World);

    protected override long MostLosses(Player lord) => Toll.LeftFor(lord);

    protected override void Pay(Player lord, Battle battle, BattleSide side, long lost)
    {
        base.Pay(lord, battle, side, lost);
        Toll.Take(lord, lost);
    }
}
