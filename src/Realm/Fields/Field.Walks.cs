using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

// Who goes where: lords by their orders, and whom the computer leads to the next enemy.
sealed partial class Field
{
    static readonly TimeSpan Thought = TimeSpan.FromSeconds(3);

    /// <summary>So often whoever is led to an enemy looks on his way where that one is by now.</summary>
    static readonly TimeSpan Glance = TimeSpan.FromSeconds(1);

    /// <summary>A lord sends his troop somewhere, round the walls if need be.</summary>
    /// <param name="goal">As clients measure this map.</param>
    public void Move(Player lord, Vector2 goal)
    {
        if (!IsOver && Aim.HasBegun && TroopOf(lord) is { State: TroopState.Ready } troop)
            Send(troop, ground.FromClients(goal));
    }

    /// <summary>Sends a troop somewhere.</summary>
    /// <param name="arrived">What it does there.</param>
    /// <returns>Whether there is a way.</returns>
    public bool Send(FieldTroop troop, Vector2 goal, Action? arrived = null)
    {
        var way = ground.Way(troop.PlaceAt(world.Now), ground.Within(goal));
        if (way.Count > 0)
            Follow(troop, way, arrived);
        return way.Count > 0;
    }

    /// <summary>Lets a troop stand still where it is, whatever was to come next on its way.</summary>
    public void Halt(FieldTroop troop)
    {
        troop.Free(world);
        troop.Stop(world.Now);
        TellMove(troop);
    }

    /// <summary>Whether nobody plays a troop himself.</summary>
    public bool IsLed(FieldTroop troop) => troop.Lord is not { } lord || lord.Field != this || !IsHere(lord);

    /// <summary>Whether a troop is that of a lord who has joined, also while the computer leads it for him.</summary>
    public bool IsPlayers(FieldTroop troop) => troop.Lord?.Field == this;

    /// <summary>Lets the computer lead a troop to an enemy, and fight him.</summary>
    public void Lead(FieldTroop troop) => troop.Later(world, Thought, () => Hunt(troop));

    void Hunt(FieldTroop troop)
    {
        if (!IsLed(troop) || IsOver)
            return;
        var here = troop.PlaceAt(world.Now);
        var enemy = FindFor(troop, here);
        if (enemy is not null && HunterOf(enemy, troop) is { } slower)
        {
            slower.Stop(world.Now);
            TellMove(slower);
            slower.Prey = null;
            Lead(slower);
        }
        troop.Prey = enemy;
        if (enemy is null)
        {
            if (here != troop.Goal)
            {
                troop.Stop(world.Now);
                TellMove(troop);
            }
            Aim.Linger(troop);
        }
        else if (Vector2.Distance(enemy.PlaceAt(world.Now), here) <= Aim.Reach(enemy) / 2)
            Fight(troop, enemy);
        else if (!Send(troop, NearTo(enemy, here), () => Lead(troop)))
            Lead(troop);
    }

    /// <summary>Whether it makes no sense to go on: the enemy has gone elsewhere or can't be fought now, or there is one right here.</summary>
    bool IsWayInVain(FieldTroop hunter, FieldTroop prey)
    {
        if (!CanFight(hunter, prey) || Vector2.Distance(hunter.Goal, prey.PlaceAt(world.Now)) > Aim.Reach(prey))
            return true;
        var here = hunter.PlaceAt(world.Now);
        return FindFor(hunter, here) is { } nearest && nearest.PlaceAt(world.Now) is var there
            && Vector2.Distance(here, there) <= Aim.Reach(nearest) / 2 && ground.IsFree(here, there);
    }

    /// <summary>A troop is free, and does what it would do by itself.</summary>
    void GoOn(FieldTroop troop, TimeSpan pause = default)
    {
        if (IsOver || !IsLed(troop) || troop.Foe is not null || troop.Lord?.Battle is not null || !troops.Contains(troop))
            return;
        var isCutOff = IsPlayers(troop);
        if (isCutOff && WhenCutOff(troop) == Absence.Leaves)
            Leave(troop.Lord!);
        else if (troop.State != TroopState.Ready)
            return;
        else if (isCutOff && Aim.WhenCutOff == Absence.Rests)
        {
            Hold(troop);
            troop.State = TroopState.Rests;
        }
        else if (troop.Lord is null)
            Aim.GoOn(troop);
        else if (!isCutOff || Audience.Members.Count > 0 || Aim.Patience is null)
            troop.Later(world, pause, () => Lead(troop));
    }

    /// <summary>The nearest enemy to whom nobody goes who is nearer.</summary>
    FieldTroop? FindFor(FieldTroop hunter, Vector2 here)
    {
        var able = Aim.Choose(hunter, troops.FindAll(one => CanFight(hunter, one))).ToList();
        able.RemoveAll(one => HunterOf(one, hunter) is { } other
            && Vector2.Distance(other.PlaceAt(world.Now), one.PlaceAt(world.Now)) <= Vector2.Distance(here, one.PlaceAt(world.Now)));
        return able.MinBy(one => Vector2.Distance(one.PlaceAt(world.Now), here));
    }

    /// <summary>The other one whom the computer leads to an enemy.</summary>
    FieldTroop? HunterOf(FieldTroop enemy, FieldTroop hunter) =>
        troops.Find(one => one != hunter && one.Prey == enemy && one.State == TroopState.Ready && IsLed(one));

    /// <summary>As far from an enemy as a fight begins, and a little higher or lower, so that both can be seen and their names read.</summary>
    Vector2 NearTo(FieldTroop enemy, Vector2 from)
    {
        var (place, reach) = (enemy.PlaceAt(world.Now), Aim.Reach(enemy));
        return place + new Vector2(from.X < place.X ? -0.47f : 0.47f, from.Y < place.Y ? -0.12f : 0.12f) * reach;
    }

    /// <summary>Goes a way turn by turn.</summary>
    void Follow(FieldTroop troop, List<Vector2> way, Action? arrived)
    {
        if (way.Count == 0)
        {
            troop.Free(world);
            arrived?.Invoke();
            return;
        }
        var from = troop.PlaceAt(world.Now);
        var time = troop.Walk(way[0], way[^1], world.Now);
        TellMove(troop);
        Pass(troop, SeenOn(troop, from, way[0]), world.Now + time, () => Follow(troop, way[1..], arrived));
    }

    /// <summary>Lets a troop walk up to a turn of its way. Whoever sees it before that notices it.</summary>
    void Pass(FieldTroop walker, Queue<(DateTime Time, FieldTroop By)> seen, DateTime end, Action then)
    {
        if (walker.Prey is { } prey && IsLed(walker) && (seen.TryPeek(out var first) ? first.Time : end) - world.Now > Glance)
        {
            walker.Later(world, Glance, () =>
            {
                if (IsWayInVain(walker, prey))
                    Hunt(walker);
                else
                    Pass(walker, seen, end, then);
            });
            return;
        }
        if (!seen.TryDequeue(out var next))
        {
            walker.Later(world, end - world.Now, then);
            return;
        }
        walker.Later(world, next.Time - world.Now, () =>
        {
            Pass(walker, seen, end, then);
            if (next.By.Sight > 0 && troops.Contains(next.By))
                Aim.Notice(next.By, walker);
        });
    }

    /// <summary>Who will see a troop on a straight way, and when.</summary>
    Queue<(DateTime, FieldTroop)> SeenOn(FieldTroop walker, Vector2 from, Vector2 to)
    {
        var seen = new Queue<(DateTime Time, FieldTroop By)>();
        foreach (var one in troops)
        {
            if (one.Sight > 0 && one != walker && Entry(from - one.PlaceAt(world.Now), to - from, one.Sight) is { } way)
                seen.Enqueue((world.Now.AddSeconds(way / ground.Speed), one));
        }
        return seen.Count < 2 ? seen : new(seen.OrderBy(one => one.Time));
    }

    /// <summary>After how many points a straight way enters a circle around the origin, if it does.</summary>
    static float? Entry(Vector2 from, Vector2 way, float radius)
    {
        if (from.Length() <= radius)
            return 0;
        var length = way.Length();
        var nearest = -Vector2.Dot(from, way) / length;
        var beside = from.LengthSquared() - nearest * nearest;
        var entry = nearest - MathF.Sqrt(radius * radius - beside);
        return entry >= 0 && entry <= length ? entry : null; // both are false for a way that passes it, or has no length
    }

    void TellMove(FieldTroop troop) => troop.SeenBy.Binary(MoveOf(troop, PCCOMMAND_GC_DUNTOBJ_TRANSFORMINFO_BIN), troop.Move(world.Now));

    VariableStringPacket_Parameter MoveOf(FieldTroop troop, int command) => new(command, id, troop.Team, troop.Id);
}
