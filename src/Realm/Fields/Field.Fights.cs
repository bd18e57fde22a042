using System.Numerics;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

// Who fights whom, and what becomes of them.
sealed partial class Field
{
    /// <summary>Fights that nobody watches, until their time is over.</summary>
    readonly List<FieldBattle> unseen = [];

    /// <summary>A lord attacks somebody who stands near him.</summary>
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

    /// <summary>A beaten troop gets up, and goes on if nobody leads it.</summary>
    /// <param name="place">Where, if not at its home.</param>
    public void Raise(FieldTroop troop, Vector2? place = null)
    {
        troop.Free(world);
        troop.Put(place ?? troop.Home);
        troop.SeenBy.Binary(MoveOf(troop, PCCOMMAND_GC_WARP_DUNTOBJ_BIN), troop.Move(world.Now));
        troop.Rise();
        GoOn(troop);
    }

    /// <summary>Two troops stand still and fight. <see cref="FieldBattle"/> calls it when its battle begins.</summary>
    internal void BeginFight(FieldTroop one, FieldTroop other)
    {
        if (one.Foe == other)
            return;
        (one.Foe, other.Foe) = (other, one);
        one.Prey = other.Prey = null;
        Hold(one);
        Hold(other);
    }

    internal void EndFight(FieldTroop left, FieldTroop right, bool isLeftWinner)
    {
        var (winner, loser) = isLeftWinner ? (left, right) : (right, left);
        foreach (var troop in (FieldTroop[])[winner, loser])
            (troop.Foe, troop.FightsUnseen, troop.State) = (null, false, TroopState.Ready);
        loser.Fall();
        Aim.EndFight(winner, loser);
        var rest = !IsOver && troops.Contains(loser) ? Aim.Recovery(loser) : null;
        loser.Rises = world.Now + rest;
        if (rest is { } time)
            loser.Later(world, time, () => Raise(loser));
        Check();
        GoOn(winner, Aim.Courtesy);
        if (Aim.WhenCutOff == Absence.Leaves)
            GoOn(loser);
    }

    bool CanFight(FieldTroop one, FieldTroop other) =>
        other is { State: TroopState.Ready or TroopState.Plunders, IsBeaten: false }
            && (other.Lord is not null || other.Army is not null) && one != other && Aim.AreFoes(one, other) && !Aim.IsLeftInPeace(other);

    /// <summary>Begins a fight. A lord who plays sees it; otherwise it only takes its time.</summary>
    void Fight(FieldTroop attacker, FieldTroop enemy)
    {
        var (left, right) = IsLed(attacker) && !IsLed(enemy) ? (enemy, attacker) : (attacker, enemy);
        var battle = Aim.Meet(left, right);
        var (own, others) = left == attacker ? (battle.Left, battle.Right) : (battle.Right, battle.Left);
        if (own.HasSomebody && !others.HasSomebody)
        {
            // A lord without soldiers is beaten by whoever finds him.
            BeginFight(left, right);
            EndFight(left, right, isLeftWinner: left == attacker);
            return;
        }
        if (!own.HasSomebody && IsLed(attacker))
            return;
        if (!IsLed(left))
        {
            if (!BattleRoom.Open(battle) && IsLed(attacker))
                GoOn(attacker, Aim.Courtesy);
            return;
        }
        BeginFight(left, right);
        left.FightsUnseen = right.FightsUnseen = true;
        unseen.Add(battle);
        if (left.Lord is not null && right.Lord is not null)
            StepAside(left, right, Begin);
        else
            Begin();

        void Begin() => left.Later(world, Aim.UnseenFight, () => Decide(battle));
    }

    void Decide(FieldBattle battle)
    {
        unseen.Remove(battle);
        if (battle.Decide(world) is null)
            Release(battle.LeftTroop);
    }

    void DecideAll()
    {
        foreach (var room in troops.Where(troop => troop.Foe is not null).Select(troop => troop.Lord?.Battle).OfType<BattleRoom>().Distinct().ToList())
            room.EndNow();
        foreach (var battle in unseen.ToList())
            Decide(battle);
    }

    /// <summary>Takes a troop and its foe out of a fight that nobody will decide.</summary>
    void Release(FieldTroop troop)
    {
        if (troop.Foe is not { } foe)
            return;
        unseen.RemoveAll(battle => battle.LeftTroop == troop || battle.RightTroop == troop);
        foreach (var one in (FieldTroop[])[troop, foe])
        {
            one.Free(world);
            (one.Foe, one.FightsUnseen, one.State) = (null, false, TroopState.Ready);
            GoOn(one, Aim.Courtesy);
        }
    }

    void Hold(FieldTroop troop)
    {
        troop.State = TroopState.InBattle;
        Halt(troop);
    }
}
