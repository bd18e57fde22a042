using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// A floor of the mine. Its people work in small groups, each at a place of its own, and get up again some time after a defeat. Lords come and go
/// as they like, and can fight each other, too, unless they are of one guild.
/// </summary>
sealed class MineFloor(World world, long floor) : Aim(world, RowOf(world))
{
    const string Nations = "Nation", Positions = "TroopsPosition";

    /// <summary>A lord can be challenged from afar.</summary>
    const float WithinCall = 200;

    /// <summary>So many work together; a master is alone.</summary>
    static readonly Vector2[] Gang = [new(0, 0), new(27, -10), new(-25, -15)];

    /// <summary>When everybody who was beaten before is up again.</summary>
    static readonly TimeSpan LastRecovery = TimeSpan.FromMinutes(3);

    static readonly TimeSpan Rest = TimeSpan.FromSeconds(15);

    /// <summary>Whoever was attacked here is left in peace afterwards, until he attacks somebody himself.</summary>
    readonly HashSet<Player> attacked = [];

    /// <summary>Up to when whoever has attacked somebody here had a truce. It doesn't hold here any more; a later one does.</summary>
    readonly Dictionary<Player, long> forfeited = [];

    /// <summary>The row of "Nation".</summary>
    public long Floor => floor;

    /// <summary>It lies on the uppermost floor of each gallery.</summary>
    public bool HasHornStone { get; } = world.Cell(Nations, "NAT_PORTAL_BACK", floor) == 0;

    public long Gallery { get; } = world.Cell(Nations, "NAT_INDEX", floor);

    public override Place Place => Place.Mine;

    /// <summary>What can be walked on of the picture that clients show, in units of their world.</summary>
    public override Ground Ground { get; } = new() { IsInUnits = true, Ends = (Ground.InPoints(new(-150, 26)), Ground.InPoints(new(556, -262))) };

    /// <summary>It is there until nobody has been on it for a while.</summary>
    public override TimeSpan? Patience => null;

    public override Absence WhenCutOff => Absence.Leaves;

    /// <summary>Who works on a floor, by rows of "TroopsPosition".</summary>
    public static IEnumerable<long> PeopleOf(World world, long floor) =>
        world.Rows(Positions).Where(position => world.Cell(Positions, "TPOS_NAT", position) == floor);

    public override void Build()
    {
        foreach (var position in PeopleOf(World, floor))
        {
            var place = new Vector2(Number(Positions, "TPOS_POS_X", position), Number(Positions, "TPOS_POS_Y", position));
            foreach (var beside in IsMaster(position) ? Gang[..1] : Gang)
                Field.Add(position, Field.Right, Ground.InPoints(place + beside));
        }
        if (HasHornStone)
        {
            foreach (var foreman in Foremen.In(World, Gallery).ToList())
                Show(foreman);
        }
        CountOrders();
    }

    /// <summary>A foreman has been called out.</summary>
    public void Show(Raid foreman) =>
        Pace(foreman.Show(Field, Ground.InPoints(new(Number(Positions, "TPOS_POS_X", foreman.Position), Number(Positions, "TPOS_POS_Y", foreman.Position)))));

    /// <summary>Whoever waits for a fight walks up and down.</summary>
    void Pace(FieldTroop troop) => troop.Later(World, Rest, () =>
        Field.Send(troop, troop.Home + new Vector2(World.Random.Next(-60, 61), World.Random.Next(-20, 21)), () => Pace(troop)));

    public override void Close()
    {
        foreach (var foreman in Foremen.In(World, Gallery))
            foreman.Hide(Field);
    }

    /// <summary>Where the shaft to another floor is. Whoever comes from above the ground comes in by the first one.</summary>
    public Vector2 ShaftTo(long other) => Ground.InPoints(other > 0 && other == World.Cell(Nations, "NAT_PORTAL_NEXT", floor)
        ? new(Number(Nations, "NAT_PORTAL_NEXT_POSX", floor), Number(Nations, "NAT_PORTAL_NEXT_POXY", floor))
        : new(Number(Nations, "NAT_PORTAL_BACK_POSX", floor), Number(Nations, "NAT_PORTAL_BACK_POSY", floor)));

    /// <summary>Side by side, so that each name can be read, and the next row in the gaps.</summary>
    public override Vector2 Start(long team, int number) =>
        Ground.Within(ShaftTo(0) + new Vector2(60 + 70 * (number % 4) + 35 * (number / 4 % 2), 30 + 24 * (number / 4 % 3)));

    /// <summary>Whether a lord's troop lies on the ground until he rallies it.</summary>
    public bool HasFallen(Player lord) => Field.TroopOf(lord)?.State == TroopState.Down;

    public override void Announce(Player lord)
    {
        lord.Serialized(PCOMMANDID_GC_ENTER_JEWELDUN_VAR1, floor);
        MineOrders.Tell(lord);
    }

    /// <summary>
    /// Shows the lord his musters again. A beaten troop recovers at home, or leaving would replace a rally horn. Closes the floor some time after the last lord
    /// has left.
    /// </summary>
    public override void Leave(Player lord)
    {
        if (HasFallen(lord))
            lord.RisesForMine = World.Now + LastRecovery;
        lord.Show(_FIN_PC_SELF_CALL_UP_LEFT, lord[_FIN_PC_SELF_CALL_UP_LEFT]);
        Field.After(LastRecovery, () =>
        {
            if (!Field.Lords.Any())
                Field.Close();
        });
    }

    public override float Reach(FieldTroop target) =>
        target.Lord is null ? base.Reach(target) : Vector2.Distance(Ground.InPoints(new(WithinCall, 0)), Ground.InPoints(new(0, 0)));

    public override bool AreFoes(FieldTroop one, FieldTroop other) =>
        one.Team != other.Team || (one.Lord is { } lord && other.Lord is { } second && (Raids.GuildOf(lord) == 0 || Raids.GuildOf(lord) != Raids.GuildOf(second)));

    public override long CircleOf(Player lord) => Raids.GuildOf(lord);

    public override bool Allows(Occasion occasion) => base.Allows(occasion) || occasion is ForemanBattle;

    /// <summary>Several lords can attack a foreman at the same time.</summary>
    public override void Strike(Player lord, FieldTroop thing)
    {
        if (Foremen.In(World, Gallery).FirstOrDefault(raid => raid.Shown == thing.Record) is { } foreman && foreman.IsFor(lord))
            BattleRoom.Open(new ForemanBattle(lord, foreman));
    }

    public override bool IsLeftInPeace(FieldTroop troop) =>
        troop.Lord is { Habits: null } lord
            && (attacked.Contains(lord) || Feuds.IsSafe(lord) && lord[_FIN_PC_LAST_DEFTIME] > forfeited.GetValueOrDefault(lord));

    public void Remember(Player attacker, Player other)
    {
        attacked.Remove(attacker);
        forfeited[attacker] = attacker[_FIN_PC_LAST_DEFTIME];
        attacked.Add(other);
    }

    public override FieldBattle Meet(FieldTroop left, FieldTroop right) => new MineFight(Field, left, right);

    /// <summary>Whoever plays himself is asked whether the horn shall be blown.</summary>
    public override void EndFight(FieldTroop winner, FieldTroop loser)
    {
        // Against a lord without soldiers there was no battle.
        if (winner.Lord is not null && loser.Lord is not null && !forfeited.ContainsKey(loser.Lord))
            attacked.Add(loser.Lord);
        if (!Field.IsLed(loser))
            loser.Lord!.Serialized(PCCOMMAND_GC_ASK_USE_REVIVAL_VAR0);
    }

    public override TimeSpan? Recovery(FieldTroop beaten)
    {
        var position = beaten.Record[_FIN_TROOPOBJ_TPOSID];
        if (position < 1)
            return Field.IsLed(beaten) ? LastRecovery : null;
        var (shortest, longest) = (World.Cell(Positions, "TPOS_REGENTIME_MIN", position), World.Cell(Positions, "TPOS_REGENTIME_MAX", position));
        return TimeSpan.FromSeconds(World.Random.NextInt64(shortest, longest + 1));
    }

    /// <summary>Lords whom nobody plays look for gems, and only defend themselves.</summary>
    public override IEnumerable<FieldTroop> Choose(FieldTroop hunter, IReadOnlyList<FieldTroop> prey) => [];

    public override void Linger(FieldTroop hunter)
    {
        var places = Field.Troops.Where(one => one.Lord is null).Select(one => one.Home).ToList();
        var goal = places[World.Random.Next(places.Count)] + new Vector2(World.Random.Next(-60, 61), World.Random.Next(20, 61));
        if (!Field.Send(hunter, goal, () => hunter.Later(World, Rest, () => Field.Lead(hunter))))
            Field.Lead(hunter);
    }

    /// <summary>Everybody here gets his rations at the same time.</summary>
    void CountOrders() => Field.After(MineOrders.UntilNext(World.Now), () =>
    {
        foreach (var lord in Field.Lords)
            MineOrders.Tell(lord);
        CountOrders();
    });

    bool IsMaster(long position) => World.Cell(Positions, "TPOS_IS_LAST_POS", position) > 0;

    static long RowOf(World world) => world.Rows("Dungeon").First(row => Dungeons.KindOf(world, row) == DUNGEON_TYPE.DUNGEON_TYPE_JewelDun);

    /// <summary>Places of this map can be negative.</summary>
    long Number(string table, string column, long row) => World.Tables.GetCSVIntData(table, column, row);
}
