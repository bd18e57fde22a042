using System.Buffers.Binary;
using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>What a troop on a dungeon's map does; clients know these numbers.</summary>
enum TroopState { Ready, InBattle, Rests, Down }

/// <summary>
/// A troop on a dungeon's map: a lord with his people, an enemy, or the stronghold. Places are points of the design, counted from the
/// upper left corner; between two orders it walks by itself.
/// </summary>
sealed class DungeonTroop(Record record, long team, Vector2 place)
{
    const short PointsInSecond = 80;
    const short Size = 1;

    Vector2 from = place;
    Vector2 to = place;
    DateTime began;
    Appointment? next;

    public Record Record => record;

    public long Id => record[_FIN_TROOPOBJ_ID];

    /// <summary>1 for those who came, 2 for those who live there.</summary>
    public long Team => team;

    public Player? Lord { get; init; }

    /// <summary>The people of an enemy. Their wounds stay with them from one battle to the next.</summary>
    public Party? Army { get; init; }

    public TroopState State
    {
        get => (TroopState)record[_FIN_TROOPOBJ_BATTLESTATE];
        set => record[_FIN_TROOPOBJ_BATTLESTATE] = (long)value;
    }

    /// <summary>Whether the computer plays the fight in which a lord's troop is.</summary>
    public bool FightsAlone { get; set; }

    /// <summary>The enemy to whom the computer leads a lord's troop.</summary>
    public DungeonTroop? Prey { get; set; }

    /// <summary>Whether an enemy has set out for the stronghold.</summary>
    public bool IsOnMarch { get; set; }

    public bool IsBeaten => record[_FIN_TROOPOBJ_CLEAR] > 0;

    /// <summary>Where its way ends, which may have turns before that.</summary>
    public Vector2 Goal { get; private set; } = place;

    public Vector2 PlaceAt(DateTime now)
    {
        var way = Vector2.Distance(from, to);
        var done = (float)Math.Max(0, (now - began).TotalSeconds) * PointsInSecond;
        return done >= way ? to : from + (to - from) * (done / way);
    }

    /// <summary>Sends the troop straight to the next turn of its way.</summary>
    /// <returns>How long it will walk there.</returns>
    public TimeSpan Walk(Vector2 turn, Vector2 goal, DateTime now)
    {
        (from, to, began, Goal) = (PlaceAt(now), turn, now, goal);
        return TimeSpan.FromSeconds(Vector2.Distance(from, to) / PointsInSecond);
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

    /// <summary>Where the troop is and where it goes, as clients read it.</summary>
    public byte[] Move(DateTime now)
    {
        var body = new byte[12];
        var here = PlaceAt(now);
        foreach (var (number, value) in ((short[])[(short)here.X, (short)here.Y, (short)to.X, (short)to.Y, Size, PointsInSecond]).Index())
            BinaryPrimitives.WriteInt16LittleEndian(body.AsSpan(2 * number), value);
        return body;
    }
}
