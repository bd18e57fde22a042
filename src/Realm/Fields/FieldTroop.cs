using System.Buffers.Binary;
using System.Numerics;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>The state of a troop on a field. The numbers are those of the protocol.</summary>
enum TroopState
{
    Ready,
    InBattle,
    /// <summary>It waits, and can't be attacked.</summary>
    Rests,
    Down,
    /// <summary>It searches a guild's house for loot.</summary>
    Plunders,
}

/// <summary>The kinds of troops. The numbers are those of the protocol.</summary>
enum TroopKind { OfLord, Native, Thing, Boss }

/// <summary>Something on a field: a player's troop, an enemy, a stronghold or a flag. While it walks, its position is calculated from the time.</summary>
sealed class FieldTroop(Ground ground, Record record, long team, Vector2 home)
{
    public const long Whole = 100;

    const short Size = 1;

    Vector2 from = home;
    Vector2 to = home;
    DateTime began;
    Appointment? next;

    public Record Record => record;

    public long Id => record[_FIN_TROOPOBJ_ID];

    public long Team => team;

    /// <summary>The position at which it was added and is revived.</summary>
    public Vector2 Home { get; set; } = home;

    public Player? Lord { get; init; }

    /// <summary>The players who see it.</summary>
    public required Audience SeenBy { get; init; }

    /// <summary>The collection with its record.</summary>
    public required Records Among { get; init; }

    /// <summary>The commanders of a troop without a player; null for players and things. Their losses last from one battle to the next.</summary>
    public Party? Army { get; init; }

    public TroopState State
    {
        get => (TroopState)record[_FIN_TROOPOBJ_BATTLESTATE];
        set => record[_FIN_TROOPOBJ_BATTLESTATE] = (long)value;
    }

    public TroopKind Kind
    {
        get => (TroopKind)record[_FIN_TROOPOBJ_TYPE];
        set => record[_FIN_TROOPOBJ_TYPE] = (long)value;
    }

    /// <summary>The distance at which it notices others, see <see cref="Aim.Notice"/>; 0 if it doesn't.</summary>
    public float Sight { get; set; }

    /// <summary>Whether a troop without a player hunts the other teams.</summary>
    public bool IsHunter { get; set; }

    /// <summary>The enemy to which the computer leads it; null for none.</summary>
    public FieldTroop? Prey { get; set; }

    /// <summary>Whether its player has given up the field, so that it leaves after its fight.</summary>
    public bool IsCalledHome { get; set; }

    /// <summary>The troop that it fights; null for none.</summary>
    public FieldTroop? Foe { get; set; }

    /// <summary>The time at which a defeated troop is revived; null if that doesn't happen by itself.</summary>
    public DateTime? Rises { get; set; }

    /// <summary>Whether it is defeated, for now or for good.</summary>
    public bool IsBeaten => State == TroopState.Down || record[_FIN_TROOPOBJ_CLEAR] > 0;

    /// <summary>The end of its whole way, not only of the current straight part.</summary>
    public Vector2 Goal { get; private set; } = home;

    public Vector2 PlaceAt(DateTime now)
    {
        var way = Vector2.Distance(from, to);
        var done = (float)Math.Max(0, (now - began).TotalSeconds) * ground.Speed;
        return done >= way ? to : from + (to - from) * (done / way);
    }

    /// <summary>Sends the troop straight to the next turn of its way.</summary>
    /// <returns>The time that it takes.</returns>
    public TimeSpan Walk(Vector2 turn, Vector2 goal, DateTime now)
    {
        (from, to, began, Goal) = (PlaceAt(now), turn, now, goal);
        return TimeSpan.FromSeconds(Vector2.Distance(from, to) / ground.Speed);
    }

    public void Stop(DateTime now) => Put(PlaceAt(now));

    public void Put(Vector2 here) => (from, to, Goal) = (here, here, here);

    /// <summary>Books the troop's next action, in place of the one that was booked.</summary>
    public void Later(World world, TimeSpan time, Action action)
    {
        Free(world);
        next = world.At(world.Now + time, action);
    }

    /// <summary>Cancels the troop's next action.</summary>
    public void Free(World world) => world.Cancel(next);

    /// <summary>Adds a battle to the values that clients show: victories and losses of a player, or the remaining soldiers of an enemy.</summary>
    public void Count(Battle battle, BattleSide side)
    {
        if (Army is not null)
        {
            var (men, most) = (Army.People.Values.Sum(one => one[_FIN_CUR_FORCE]), Army.People.Values.Sum(one => one[_FIN_MAX_FORCE]));
            record[_FIN_TROOPOBJ_HP] = battle.Winner == side ? Math.Max(1, Whole * men / Math.Max(1, most)) : 0;
            return;
        }
        record[_FIN_TROOPOBJ_KILLTROOPS] += battle.Fallen(Battle.Against(side));
        record[_FIN_TROOPOBJ_DEADTROOPS] += battle.Fallen(side);
        record[battle.Winner == side ? _FIN_TROOPOBJ_WINCOUNT : _FIN_TROOPOBJ_LOSECOUNT]++;
    }

    /// <summary>Marks the troop as defeated. Without a player it can't be attacked any more, and clients remove it.</summary>
    public void Fall()
    {
        State = TroopState.Down;
        if (Lord is not null)
            return;
        record[_FIN_TROOPOBJ_CLEAR] = 1;
        Kind = TroopKind.Thing;
    }

    /// <summary>Makes a defeated troop ready again. Without a player it gets all its soldiers back.</summary>
    public void Rise()
    {
        if (Army is not null)
        {
            foreach (var one in Army.People.Values)
                one[_FIN_CUR_FORCE] = one[_FIN_MAX_FORCE];
            record[_FIN_TROOPOBJ_CLEAR] = 0;
            record[_FIN_TROOPOBJ_HP] = Whole;
            Kind = TroopKind.Native;
        }
        State = TroopState.Ready;
    }

    /// <summary>Where the troop is and where it walks, in the format of clients.</summary>
    public byte[] Move(DateTime now)
    {
        var body = new byte[12];
        var (here, there) = (ground.ForClients(PlaceAt(now)), ground.ForClients(to));
        var speed = Vector2.Distance(ground.ForClients(new(ground.Speed, 0)), ground.ForClients(Vector2.Zero));
        foreach (var (number, value) in ((short[])[(short)here.X, (short)here.Y, (short)there.X, (short)there.Y, Size, (short)MathF.Round(speed)]).Index())
            BinaryPrimitives.WriteInt16LittleEndian(body.AsSpan(2 * number), value);
        return body;
    }
}
