using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

// Movement: the players' orders, and troops that the computer leads to their next enemy.
sealed partial class Field
{
    static readonly TimeSpan DelayBeforeHunt = TimeSpan.FromSeconds(3);

    /// <summary>How often a troop on its way to an enemy checks where that enemy is.</summary>
    static readonly TimeSpan CheckInterval = TimeSpan.FromSeconds(1);

    /// <summary>Sends a player's troop to a position. It walks around walls.</summary>
    /// <param name="goal">In the coordinates that clients use for this map.</param>
    public void Move(Player lord, Vector2 goal)
    {
        if (!IsOver && Aim.HasBegun && TroopOf(lord) is { State: TroopState.Ready } troop)
            Send(troop, ground.FromClients(goal));
    }

    /// <summary>Sends a troop to a position.</summary>
    /// <param name="arrived">Called when the troop has arrived.</param>
    /// <returns>Whether there is a way.</returns>
    public bool Send(FieldTroop troop, Vector2 goal, Action? arrived = null)
    {
        var way = ground.Way(troop.PlaceAt(world.Now), ground.Within(goal));
        if (way.Count > 0)
            Follow(troop, way, arrived);
        return way.Count > 0;
    }

    /// <summary>Stops a troop where it is, and cancels what it was to do next.</summary>
    public void Halt(FieldTroop troop)
    {
        troop.Free(world);
        troop.Stop(world.Now);
        TellMove(troop);
    }

    /// <summary>Whether the computer leads a troop.</summary>
    public bool IsLed(FieldTroop troop) => troop.Lord is not { } lord || lord.Field != this || !IsHere(lord);

    /// <summary>Whether a troop belongs to a player who has joined, even while the computer leads it for him.</summary>
    public bool IsPlayers(FieldTroop troop) => troop.Lord?.Field == this;

    /// <summary>Lets the computer lead a troop to an enemy and attack.</summary>
    public void Lead(FieldTroop troop) => troop.Later(world, DelayBeforeHunt, () => Hunt(troop));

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

    /// <summary>Whether a troop should look for an enemy again: its own has moved away or can't be attacked, or another one is right here.</summary>
    bool IsWayInVain(FieldTroop hunter, FieldTroop prey)
    {
        if (!CanFight(hunter, prey) || Vector2.Distance(hunter.Goal, prey.PlaceAt(world.Now)) > Aim.Reach(prey))
            return true;
        var here = hunter.PlaceAt(world.Now);
        return FindFor(hunter, here) is { } nearest && nearest.PlaceAt(world.Now) is var there
            && Vector2.Distance(here, there) <= Aim.Reach(nearest) / 2 && ground.IsFree(here, there);
    }

    /// <summary>Lets a free troop go on if the computer leads it.</summary>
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

    /// <summary>The nearest enemy to whom no other hunter is nearer; null for none.</summary>
    FieldTroop? FindFor(FieldTroop hunter, Vector2 here)
    {
        var able = Aim.Choose(hunter, troops.FindAll(one => CanFight(hunter, one))).ToList();
        able.RemoveAll(one => HunterOf(one, hunter) is { } other
            && Vector2.Distance(other.PlaceAt(world.Now), one.PlaceAt(world.Now)) <= Vector2.Distance(here, one.PlaceAt(world.Now)));
        return able.MinBy(one => Vector2.Distance(one.PlaceAt(world.Now), here));
    }

    /// <summary>Another troop that the computer leads to an enemy; null for none.</summary>
    FieldTroop? HunterOf(FieldTroop enemy, FieldTroop hunter) =>
        troops.Find(one => one != hunter && one.Prey == enemy && one.State == TroopState.Ready && IsLed(one));

    /// <summary>A position near enough to an enemy for a fight, and a little higher or lower, so that both figures and names can be seen.</summary>
    Vector2 NearTo(FieldTroop enemy, Vector2 from)
    {
        var (place, reach) = (enemy.PlaceAt(world.Now), Aim.Reach(enemy));
        return place + new Vector2(from.X < place.X ? -0.47f : 0.47f, from.Y < place.Y ? -0.12f : 0.12f) * reach;
    }

    /// <summary>Walks along all parts of a way.</summary>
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

    /// <summary>Walks to the next turn of a way. Troops that see the walker before that notice it.</summary>
    void Pass(FieldTroop walker, Queue<(DateTime Time, FieldTroop By)> seen, DateTime end, Action then)
    {
        if (walker.Prey is { } prey && IsLed(walker) && (seen.TryPeek(out var first) ? first.Time : end) - world.Now > CheckInterval)
        {
            walker.Later(world, CheckInterval, () =>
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

    /// <summary>The troops that will see a walker on a straight way, with the times.</summary>
    Queue<(DateTime, FieldTroop)> SeenOn(FieldTroop walker, Vector2 from, Vector2 to)
    {
        var seen = new Queue<(DateTime Time, FieldTroop By)>();
        foreach (var troop in troops)
        {
            if (troop.Sight > 0 && troop != walker && Entry(from - troop.PlaceAt(world.Now), to - from, troop.Sight) is { } way)
                seen.Enqueue((world.Now.AddSeconds(way / ground.Speed), troop));
        }
        return seen.Count < 2 ? seen : new(seen.OrderBy(one => one.Time));
    }

    /// <summary>The distance after which a straight way enters a circle around the origin; null if it doesn't.</summary>
    static float? Entry(Vector2 from, Vector2 way, float radius)
    {
        if (from.Length() <= radius)
            return 0;
        var length = way.Length();
        var nearest = -Vector2.Dot(from, way) / length;
        var beside = from.LengthSquared() - nearest * nearest;
        var entry = nearest - MathF.Sqrt(radius * radius - beside);
        return entry >= 0 && entry <= length ? entry : null; // NaN, for a way that misses the circle or has no length, makes both false
    }

    void TellMove(FieldTroop troop) => troop.SeenBy.Binary(MoveOf(troop, PCCOMMAND_GC_DUNTOBJ_TRANSFORMINFO_BIN), troop.Move(world.Now));

    VariableStringPacket_Parameter MoveOf(FieldTroop troop, int command) => new(command, id, troop.Team, troop.Id);
}
