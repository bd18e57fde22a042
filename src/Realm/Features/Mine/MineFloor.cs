using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// A floor of the mine. Its enemies are revived some time after a defeat. Players can also fight each other, unless they are in the same guild.
/// </summary>
sealed class MineFloor(World world, long floor) : Aim(world, RowOf(world))
{
    const string Nations = "Nation", Positions = "TroopsPosition";

    /// <summary>The distance from which players can be attacked, in units of the clients' world.</summary>
    const float WithinCall = 200;

    /// <summary>The offsets within a group of enemies. A boss is alone.</summary>
    static readonly Vector2[] Gang = [new(0, 0), new(27, -10), new(-25, -15)];

    /// <summary>After this time, everybody who was defeated is revived.</summary>
    static readonly TimeSpan LastRecovery = TimeSpan.FromMinutes(3);

    static readonly TimeSpan Rest = TimeSpan.FromSeconds(15);

    /// <summary>Players who were attacked here. They can't be attacked again until they attack somebody themselves.</summary>
    readonly HashSet<Player> attacked = [];

    /// <summary>
    /// Players who have attacked others here, with the end of the protection from attacks that they had then. They lose that protection here, but not a later
    /// one.
    /// </summary>
    readonly Dictionary<Player, long> forfeited = [];

    /// <summary>The end of the floor if nobody enters it before.</summary>
    Appointment? closing;

    /// <summary>The row id in the table "Nation".</summary>
    public long Floor => floor;

    /// <summary>Whether the floor has a horn stone, which is on the top floor of each gallery.</summary>
    public bool HasHornStone { get; } = world.Cell(Nations, "NAT_PORTAL_BACK", floor) == 0;

    public long Gallery { get; } = world.Cell(Nations, "NAT_INDEX", floor);

    public override Place Place => Place.Mine;

    /// <summary>The part of the clients' picture in which troops can walk.</summary>
    public override Ground Ground { get; } = new() { IsInUnits = true, Ends = (Ground.InPoints(new(-150, 26)), Ground.InPoints(new(556, -262))) };

    /// <summary>Null, because the floor closes itself some time after the last player has left.</summary>
    public override TimeSpan? Patience => null;

    public override Absence WhenCutOff => Absence.Leaves;

    /// <summary>The enemies of a floor: row ids in the table "TroopsPosition".</summary>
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

    /// <summary>Shows a foreman who was called out.</summary>
    public void Show(Raid foreman) =>
        Pace(foreman.Show(Field, Ground.InPoints(new(Number(Positions, "TPOS_POS_X", foreman.Position), Number(Positions, "TPOS_POS_Y", foreman.Position)))));

    /// <summary>Lets a foreman walk up and down.</summary>
    void Pace(FieldTroop troop) => troop.Later(World, Rest, () =>
        Field.Send(troop, troop.Home + new Vector2(World.Random.Next(-60, 61), World.Random.Next(-20, 21)), () => Pace(troop)));

    public override void Close()
    {
        foreach (var foreman in Foremen.In(World, Gallery))
            foreman.Hide(Field);
    }

    /// <summary>The position of the shaft to another floor. The first shaft is also the one through which players enter from outside.</summary>
    public Vector2 ShaftTo(long other) => Ground.InPoints(other > 0 && other == World.Cell(Nations, "NAT_PORTAL_NEXT", floor)
        ? new(Number(Nations, "NAT_PORTAL_NEXT_POSX", floor), Number(Nations, "NAT_PORTAL_NEXT_POXY", floor))
        : new(Number(Nations, "NAT_PORTAL_BACK_POSX", floor), Number(Nations, "NAT_PORTAL_BACK_POSY", floor)));

    /// <summary>Players start side by side, with every other row shifted, so that their names can be read.</summary>
    public override Vector2 Start(long team, int number) =>
        Ground.Within(ShaftTo(0) + new Vector2(60 + 70 * (number % 4) + 35 * (number / 4 % 2), 30 + 24 * (number / 4 % 3)));

    /// <summary>Whether a player's troop is defeated.</summary>
    public bool HasFallen(Player lord) => Field.TroopOf(lord)?.State == TroopState.Down;

    public override void Announce(Player lord)
    {
        lord.Serialized(PCOMMANDID_GC_ENTER_JEWELDUN_VAR1, floor);
        MineOrders.Tell(lord);
    }

    /// <summary>
    /// Shows the player's musters again, in place of the orders. A defeated troop needs time after leaving, because otherwise nobody would use a rally horn.
    /// Closes the floor some time after the last player has left.
    /// </summary>
    public override void Leave(Player lord)
    {
        if (HasFallen(lord))
            lord.RisesForMine = World.Now + LastRecovery;
        lord.Show(_FIN_PC_SELF_CALL_UP_LEFT, lord[_FIN_PC_SELF_CALL_UP_LEFT]);
        World.Cancel(closing);
        closing = Field.After(LastRecovery, () =>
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

    /// <summary>Attacks a foreman. Several players can do that at the same time.</summary>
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

    /// <summary>Asks a defeated player whether he wants to use a rally horn.</summary>
    public override void EndFight(FieldTroop winner, FieldTroop loser)
    {
        // If a player had no soldiers, there was no battle that could have remembered him.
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

    /// <summary>None: neighbours don't attack players here, they only defend themselves.</summary>
    public override IEnumerable<FieldTroop> Choose(FieldTroop hunter, IReadOnlyList<FieldTroop> prey) => [];

    public override void Linger(FieldTroop hunter)
    {
        var places = Field.Troops.Where(one => one.Lord is null).Select(one => one.Home).ToList();
        var goal = places[World.Random.Next(places.Count)] + new Vector2(World.Random.Next(-60, 61), World.Random.Next(20, 61));
        if (!Field.Send(hunter, goal, () => hunter.Later(World, Rest, () => Field.Lead(hunter))))
            Field.Lead(hunter);
    }

    /// <summary>Tells all players of their next order, which they get at the same time.</summary>
    void CountOrders() => Field.After(MineOrders.UntilNext(World.Now), () =>
    {
        foreach (var lord in Field.Lords)
            MineOrders.Tell(lord);
        CountOrders();
    });

    bool IsMaster(long position) => World.Cell(Positions, "TPOS_IS_LAST_POS", position) > 0;

    static long RowOf(World world) => world.Rows("Dungeon").First(row => Dungeons.KindOf(world, row) == DUNGEON_TYPE.DUNGEON_TYPE_JewelDun);

    /// <summary>Unlike <see cref="World.Cell"/>, this also returns negative numbers, because positions on this map can be negative.</summary>
    long Number(string table, string column, long row) => World.Tables.GetCSVIntData(table, column, row);
}
