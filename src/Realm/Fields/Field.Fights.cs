using System.Numerics;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

// Fights between troops.
sealed partial class Field
{
    /// <summary>The current fights. Those without players aren't played as battles, but decided after some time.</summary>
    readonly List<FieldBattle> fights = [];

    /// <summary>Lets a player attack a troop or a thing near him.</summary>
    public void Attack(Player lord, long target)
    {
        if (IsOver || TroopOf(lord) is not { State: TroopState.Ready } attacker || troops.Find(one => one.Id == target) is not { } enemy
            || Vector2.Distance(attacker.PlaceAt(world.Now), enemy.PlaceAt(world.Now)) > Aim.Reach(enemy))
            return;
        if (CanFight(attacker, enemy))
            Fight(attacker, enemy);
        else if (enemy is { Lord: null, Army: null })
            Aim.Strike(lord, enemy);
        else if (Aim.AreFoes(attacker, enemy) && (enemy.Foe is not null || Aim.IsLeftInPeace(enemy)))
            lord.Message(enemy.Foe is not null ? "TEXTBOX_Attack_Taken" : "TEXTBOX_Attack_Truce");
    }

    /// <summary>Revives a defeated troop.</summary>
    /// <param name="place">The position; null for its home.</param>
    public void Raise(FieldTroop troop, Vector2? place = null)
    {
        troop.Free(world);
        troop.Put(place ?? troop.Home);
        troop.SeenBy.Binary(MoveOf(troop, PCCOMMAND_GC_WARP_DUNTOBJ_BIN), troop.Move(world.Now));
        troop.Rise();
        GoOn(troop);
    }

    /// <summary>Stops two troops for a fight. <see cref="FieldBattle"/> calls it when its battle begins.</summary>
    internal void BeginFight(FieldBattle battle)
    {
        if (fights.Contains(battle))
            return;
        fights.Add(battle);
        var (one, other) = (battle.LeftTroop, battle.RightTroop);
        (one.Foe, other.Foe) = (other, one);
        one.Prey = other.Prey = null;
        Hold(one);
        Hold(other);
    }

    internal void EndFight(FieldTroop left, FieldTroop right, bool isLeftWinner)
    {
        var (winner, loser) = isLeftWinner ? (left, right) : (right, left);
        fights.RemoveAll(battle => battle.IsOf(left));
        foreach (var troop in (FieldTroop[])[winner, loser])
            (troop.Foe, troop.State) = (null, TroopState.Ready);
        loser.Fall();
        Aim.EndFight(winner, loser);
        LieDown(loser, !IsOver && troops.Contains(loser) ? world.Now + Aim.Recovery(loser) : null);
        Check();
        GoOn(winner, Aim.Courtesy);
        if (Aim.WhenCutOff == Absence.Leaves)
            GoOn(loser);
    }

    /// <summary>Leaves a defeated troop where it is.</summary>
    /// <param name="until">The time at which it is revived; null if that doesn't happen by itself.</param>
    void LieDown(FieldTroop troop, DateTime? until)
    {
        troop.Rises = until;
        if (until is { } time)
            troop.Later(world, time - world.Now, () => Raise(troop));
    }

    bool CanFight(FieldTroop one, FieldTroop other) =>
        other is { State: TroopState.Ready or TroopState.Plunders, IsBeaten: false }
            && (other.Lord is not null || other.Army is not null) && one != other && Aim.AreFoes(one, other) && !Aim.IsLeftInPeace(other);

    /// <summary>Begins a fight: a battle if a player who has joined takes part, otherwise only a waiting time before the decision.</summary>
    void Fight(FieldTroop attacker, FieldTroop enemy)
    {
        var (left, right) = !IsPlayers(attacker) && IsPlayers(enemy) ? (enemy, attacker) : (attacker, enemy);
        var battle = Aim.Meet(left, right);
        var (own, others) = left == attacker ? (battle.Left, battle.Right) : (battle.Right, battle.Left);
        if (own.HasSomebody && !others.HasSomebody)
        {
            // Without soldiers, a player is defeated at once.
            BeginFight(battle);
            EndFight(left, right, isLeftWinner: left == attacker);
            return;
        }
        if (!own.HasSomebody && IsLed(attacker))
        {
            GoOn(attacker, Aim.Courtesy);
            return;
        }
        if (IsPlayers(left))
        {
            if (!BattleRoom.Open(battle) && IsLed(attacker))
                GoOn(attacker, Aim.Courtesy);
            return;
        }
        BeginFight(battle);
        if (left.Lord is not null && right.Lord is not null)
            StepAside(left, right, Begin);
        else
            Begin();

        void Begin() => left.Later(world, Aim.UnseenFight, () => Decide(battle));
    }

    void Decide(FieldBattle battle)
    {
        if (battle.Decide(world) is null)
            BreakOff(battle);
    }

    void DecideAll()
    {
        foreach (var battle in fights.ToList().Where(fights.Contains))
        {
            if (battle.Room is { } room)
                room.EndNow();
            else
                Decide(battle);
        }
    }

    /// <summary>Ends a fight without a result.</summary>
    internal void BreakOff(FieldBattle battle)
    {
        fights.Remove(battle);
        foreach (var troop in (FieldTroop[])[battle.LeftTroop, battle.RightTroop])
        {
            troop.Free(world);
            (troop.Foe, troop.State) = (null, TroopState.Ready);
            GoOn(troop, Aim.Courtesy);
        }
    }

    void Hold(FieldTroop troop)
    {
        troop.State = TroopState.InBattle;
        Halt(troop);
    }
}
