using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

// Who goes where: lords by their orders, helpers to the next enemy, and the enemies of a party to its stronghold.
sealed partial class DungeonRun
{
    const float Edge = 15;

    /// <summary>Above it lie the sky, the sea and the far walls of cellars.</summary>
    const float Horizon = 290;

    /// <summary>How many blows the stronghold takes.</summary>
    const long Blows = 60;

    static readonly Vector2 Screen = new(1152, 720);

    /// <summary>Where the stronghold is struck: beside its towers, which would hide whoever stands nearer.</summary>
    static readonly Vector2 BeforeGate = new(130, 40);

    static readonly TimeSpan FirstMarch = TimeSpan.FromSeconds(45);
    static readonly TimeSpan NextMarch = TimeSpan.FromSeconds(75);
    static readonly TimeSpan Blow = TimeSpan.FromSeconds(8);
    static readonly TimeSpan Thought = TimeSpan.FromSeconds(3);

    /// <summary>So long those whom the computer plays leave the choice to others, at first and after each fight.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    /// <summary>A lord sends his troop somewhere, round the walls if need be.</summary>
    public void Move(Player lord, Vector2 goal)
    {
        if (isOver || TroopOf(lord) is not { State: TroopState.Ready } troop)
            return;
        goal = Vector2.Clamp(goal, new(Edge, Horizon), Screen - new Vector2(Edge));
        if (ground.Way(troop.PlaceAt(world.Now), goal) is { Count: > 0 } way)
            Follow(troop, way, () => { });
    }

    /// <summary>Those who live there do not wait for ever: one after the other they come for the stronghold. Their master stays.</summary>
    void March()
    {
        if (stronghold is null)
            return;
        foreach (var (number, enemy) in Enemies.SkipLast(1).Index())
        {
            After(FirstMarch + number * NextMarch, () =>
            {
                enemy.IsOnMarch = true;
                if (enemy.State == TroopState.Ready)
                    GoOn(enemy);
            });
        }
    }

    void GoOn(DungeonTroop enemy)
    {
        if (enemy.IsOnMarch && !isOver)
            Follow(enemy, ground.Way(enemy.PlaceAt(world.Now), stronghold!.Goal + BeforeGate), () => Strike(enemy));
    }

    void Strike(DungeonTroop enemy)
    {
        stronghold!.Record[_FIN_TROOPOBJ_HP] = Math.Max(0, stronghold.Record[_FIN_TROOPOBJ_HP] - Cell("DG_SHIELD_HP") / Blows);
        enemy.Record[_FIN_TROOPOBJ_KILLTROOPS]++; // which lets clients show the blow
        enemy.Later(world, Blow, () => Strike(enemy));
        CheckEnd();
    }

    /// <summary>Whether the computer plays for a lord.</summary>
    bool IsLed(DungeonTroop troop) => troop.Lord is { } lord && (lord.Dungeon != this || !IsHere(lord));

    /// <summary>Lets the computer lead a lord's troop to an enemy.</summary>
    void Lead(DungeonTroop troop) => troop.Later(world, Thought, () =>
    {
        if (!IsLed(troop) || isOver)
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
            Lead(troop);
        else if (Vector2.Distance(enemy.PlaceAt(world.Now), here) > Reach / 2)
            Follow(troop, ground.Way(here, Beside(enemy, here)), () => Lead(troop));
        else
            Fight(troop, enemy);
    });

    /// <summary>
    /// The nearest enemy to whom no helper goes who is nearer. Those who play themselves have their choice first: for half of the time nobody takes
    /// from them whoever stands where they go, or the master of the place. Whoever comes for the stronghold is everybody's business.
    /// </summary>
    DungeonTroop? FindFor(DungeonTroop helper, Vector2 here)
    {
        var free = Enemies.Where(one => one is { State: TroopState.Ready, IsBeaten: false }).ToList();
        if (world.Now - began < TimeSpan.FromMinutes(Cell("DG_REQ_TIME")) / 2)
        {
            var kept = troops.Where(one => one.Lord is not null && !IsLed(one)).Select(one => NearestTo(one.Goal)).Append(Enemies.Last()).ToHashSet();
            free.RemoveAll(one => !one.IsOnMarch && kept.Contains(one));
        }
        free.RemoveAll(one => HunterOf(one, helper) is { } other
            && Vector2.Distance(other.PlaceAt(world.Now), one.PlaceAt(world.Now)) <= Vector2.Distance(here, one.PlaceAt(world.Now)));
        return NearestTo(here);

        DungeonTroop? NearestTo(Vector2 place) => free.MinBy(one => Vector2.Distance(one.PlaceAt(world.Now), place));
    }

    /// <summary>The other helper who is on his way to an enemy.</summary>
    DungeonTroop? HunterOf(DungeonTroop enemy, DungeonTroop helper) =>
        troops.Find(one => one != helper && one.Prey == enemy && one.State == TroopState.Ready && IsLed(one));

    /// <summary>Nobody watches this fight, but it takes its time.</summary>
    void Fight(DungeonTroop helper, DungeonTroop enemy)
    {
        var occasion = new BattleOnMap(this, helper, enemy, isRested: true);
        if (!occasion.HasSomebody)
            return;
        BeginFight(helper, enemy);
        helper.FightsAlone = true;
        helper.Later(world, TimeSpan.FromSeconds(world.Random.Next(35, 60)), () =>
        {
            var battle = BattleRoom.Prepare(world.Book, occasion, world.Random);
            battle.PlayToTheEnd();
            occasion.End(battle);
        });
    }

    Vector2 Beside(DungeonTroop enemy, Vector2 from)
    {
        var place = enemy.PlaceAt(world.Now);
        return place + new Vector2(from.X < place.X ? -Reach / 3 : Reach / 3, 0);
    }

    /// <summary>Goes a way turn by turn.</summary>
    void Follow(DungeonTroop troop, List<Vector2> way, Action arrived)
    {
        if (way.Count == 0)
        {
            arrived();
            return;
        }
        var time = troop.Walk(way[0], way[^1], world.Now);
        TellMove(troop);
        troop.Later(world, time, () => Follow(troop, way[1..], arrived));
    }

    void TellMove(DungeonTroop troop) => audience.Binary(MoveOf(troop, PCCOMMAND_GC_DUNTOBJ_TRANSFORMINFO_BIN), troop.Move(world.Now));

    VariableStringPacket_Parameter MoveOf(DungeonTroop troop, int command) => new(command, id, troop.Team, troop.Id);
}
