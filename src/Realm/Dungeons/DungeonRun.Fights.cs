/*
 * Carries a dungeon's fights from challenge to outcome. A lord's attack opens a battle room and
 * holds both troops still; when the battle ends, its result is written into their records, and the
 * loser is either out for good or back after a pause. Troop states and the set of fighting lords,
 * shared with the rest of the run, decide when the dungeon may end.
 */
using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

// Who fights whom, and what becomes of them.
sealed partial class DungeonRun
{
    /// <summary>Kinds of troops, as clients know them.</summary>
    const long Native = 1, NoTarget = 2;

    /// <summary>Clients ask for a fight from very near; their troops may be a little ahead of ours.</summary>
    const float Reach = 90;

    /// <summary>As long as clients count down.</summary>
    static readonly TimeSpan Recovery = TimeSpan.FromSeconds(19);

    /// <summary>A lord attacks somebody who stands before him.</summary>
    public void Attack(Player lord, long target)
    {
        if (isOver || TroopOf(lord) is not { State: TroopState.Ready } attacker || troops.Find(one => one.Id == target) is not { State: TroopState.Ready } enemy
            || enemy.Army is null || enemy.IsBeaten || Vector2.Distance(attacker.PlaceAt(world.Now), enemy.PlaceAt(world.Now)) > Reach)
            return;
        // Nothing has changed yet, so if no room opens, both troops simply stay as they were.
        if (!BattleRoom.Open(new BattleOnMap(this, attacker, enemy)))
            return;
        fighting.Add(lord);
        BeginFight(attacker, enemy);
    }

    void BeginFight(DungeonTroop attacker, DungeonTroop enemy)
    {
        foreach (var troop in (DungeonTroop[])[attacker, enemy])
        {
            troop.Free(world);
            troop.Stop(world.Now);
            troop.State = TroopState.InBattle;
            TellMove(troop);
        }
    }

    public void EndFight(DungeonTroop attacker, DungeonTroop enemy, bool isWon, long killed, long lost)
    {
        // The battle must already have written its survivors into these records. People who fell
        // earlier still count in the full strength.
        var (men, most) = (enemy.Army!.People.Values.Sum(one => one[_FIN_CUR_FORCE]), enemy.Army.People.Values.Sum(one => one[_FIN_MAX_FORCE]));
        // With 300 of 1200 men left, a quarter of Whole remains. An unbeaten enemy keeps at least
        // 1, even if the division gives 0.
        enemy.Record[_FIN_TROOPOBJ_HP] = isWon ? 0 : Math.Max(1, Whole * men / Math.Max(1, most));
        attacker.Record[_FIN_TROOPOBJ_KILLTROOPS] += killed;
        attacker.Record[_FIN_TROOPOBJ_DEADTROOPS] += lost;
        attacker.Record[isWon ? _FIN_TROOPOBJ_WINCOUNT : _FIN_TROOPOBJ_LOSECOUNT]++;
        attacker.FightsAlone = false;
        attacker.State = isWon ? TroopState.Ready : TroopState.Down;
        if (isWon)
        {
            enemy.Record[_FIN_TROOPOBJ_CLEAR] = 1;
            enemy.Record[_FIN_TROOPOBJ_TYPE] = NoTarget;
            enemy.State = TroopState.Down;
        }
        else
        {
            enemy.State = TroopState.Ready;
            GoOn(enemy);
            attacker.Later(world, Recovery, () => Rise(attacker));
        }
        // This comes before the next lead, so that nobody is sent on once the dungeon is over.
        CheckEnd();
        if (isWon && !isOver && IsLed(attacker))
            attacker.Later(world, Patience, () => Lead(attacker));
    }

    /// <summary>Whoever was beaten gathers his people where they came in.</summary>
    void Rise(DungeonTroop troop)
    {
        // The starting place depends on the troop's position among those with a lord.
        troop.Put(Start(troops.FindAll(one => one.Lord is not null).IndexOf(troop)));
        audience.Binary(MoveOf(troop, PCCOMMAND_GC_WARP_DUNTOBJ_BIN), troop.Move(world.Now));
        troop.State = TroopState.Ready;
        if (IsLed(troop))
            Lead(troop);
    }

    void CheckEnd()
    {
        if (isOver || fighting.Count > 0 || troops.Exists(one => one.State == TroopState.InBattle))
            return;
        // Victory is checked first, so beating the last enemy wins even when it is late. Without a
        // stronghold, only lateness loses.
        if (Enemies.All(one => one.IsBeaten))
            Finish(isWon: true);
        else if (isLate || stronghold?.Record[_FIN_TROOPOBJ_HP] <= 0)
            Finish(isWon: false);
    }
}
