using System.Buffers.Binary;
using System.Numerics;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>What a troop on a field does; clients know these numbers.</summary>
enum TroopState
{
    Ready,
    InBattle,
    /// <summary>It stands there, and nobody can attack it.</summary>
    Rests,
    Down,
    /// <summary>It searches a house for what can be carried away.</summary>
    Plunders,
}

/// <summary>Kinds of troops, as clients tell them apart.</summary>
enum TroopKind { OfLord, Native, Thing, Boss }

/// <summary>
/// Somebody or something on a field: a lord with his people, an enemy, a stronghold, a flag that lies there. Between two orders it walks by
/// itself.
/// </summary>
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

    /// <summary>Where it came in, and where it gets up after a defeat.</summary>
    public Vector2 Home { get; set; } = home;

    public Player? Lord { get; init; }

    /// <summary>The lords who see it.</summary>
    public required Audience SeenBy { get; init; }

    /// <summary>Where clients find it.</summary>
    public required Records Among { get; init; }

    /// <summary>The people of a troop without a lord. Their wounds stay with them from one battle to the next.</summary>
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

    /// <summary>Whoever walks within so many points of it is noticed: see <see cref="Aim.Notice"/>.</summary>
    public float Sight { get; set; }

    /// <summary>Whether a troop without a lord goes after the other teams.</summary>
    public bool IsHunter { get; set; }

    /// <summary>The enemy to whom the computer leads it.</summary>
    public FieldTroop? Prey { get; set; }

    /// <summary>Whether its lord has given up the field, and it leaves after its fight.</summary>
    public bool IsCalledHome { get; set; }

    /// <summary>With whom it fights.</summary>
    public FieldTroop? Foe { get; set; }

    /// <summary>When it gets up, if it has fallen and does so by itself.</summary>
    public DateTime? Rises { get; set; }

    /// <summary>Whether it is beaten for now, or for good.</summary>
    public bool IsBeaten => State == TroopState.Down || record[_FIN_TROOPOBJ_CLEAR] > 0;

    /// <summary>Where its way ends, which may have turns before that.</summary>
    public Vector2 Goal { get; private set; } = home;

    public Vector2 PlaceAt(DateTime now)
    {
        var way = Vector2.Distance(from, to);
        var done = (float)Math.Max(0, (now - began).TotalSeconds) * ground.Speed;
        return done >= way ? to : from + (to - from) * (done / way);
    }

    /// <summary>Sends the troop straight to the next turn of its way.</summary>
    /// <returns>How long it will walk there.</returns>
    public TimeSpan Walk(Vector2 turn, Vector2 goal, DateTime now)
    {
        (from, to, began, Goal) = (PlaceAt(now), turn, now, goal);
        return TimeSpan.FromSeconds(Vector2.Distance(from, to) / ground.Speed);
    }

    public void Stop(DateTime now) => Put(PlaceAt(now));

    public void Put(Vector2 here) => (from, to, Goal) = (here, here, here);

    /// <summary>What the troop does next, in place of whatever it was to do.</summary>
    public void Later(World world, TimeSpan time, Action action)
    {
        Free(world);
        next = world.At(world.Now + time, action);
    }

    /// <summary>The troop has nothing more to do.</summary>
    public void Free(World world) => world.Cancel(next);

    /// <summary>Adds a fight to what clients show: the victories and losses of a lord, and how many of the others still stand.</summary>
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

    /// <summary>A beaten troop lies there. One without a lord is no target any more, and clients take it away.</summary>
    public void Fall()
    {
        State = TroopState.Down;
        if (Lord is not null)
            return;
        record[_FIN_TROOPOBJ_CLEAR] = 1;
        Kind = TroopKind.Thing;
    }

    /// <summary>It stands again, and if it has no lord all its men with it.</summary>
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

    /// <summary>Where the troop is and where it goes, as clients read it.</summary>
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
