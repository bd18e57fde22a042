using Larkon.Shared;

namespace Larkon.Realm;

// Damage: how many soldiers an attack kills.
sealed partial class Battle
{
    /// <summary>The share of its soldiers that an army of equal strength loses to a normal attack.</summary>
    public const double PlainBlow = 0.25;

    const double LossPerLineBetween = 0.15;
    const double ShotFromTheFirstLine = 0.6;
    const long MostBreach = 800;
    const long MostGuard = 80;
    const long ShieldRoofSkill = 47;

    /// <summary>The soldiers that an attack kills if it hits, without luck and critical hits.</summary>
    public double Loss(Fighter striker, BattleSkill skill, Fighter target)
    {
        var (pass, padding, damage) = skill.IsRuse
            ? (AE_Field.CAE_TPASS, AE_Field.CAE_CTPASS, AE_Field.CAE_TDMG_COR)
            : (AE_Field.CAE_PPASS, AE_Field.CAE_CPPASS, AE_Field.CAE_PDMG_COR);
        var breach = Math.Clamp(striker[pass] + OwnEffect(skill, pass) - target[padding], 0, MostBreach);
        return PlainBlow * striker.Most * book.StrengthOf(striker.Men, striker.Most) * skill.Strike / 100
            * striker.AttackBy(skill.IsRuse) / Math.Max(1, target.DefenceAgainst(skill.IsRuse) * (1 - breach / 1000.0))
            * DistanceFactor(striker, skill, target) * UpperHandFactor(striker.Side)
            * (1 + striker[damage] / 1000.0) * (100 - Math.Min(MostGuard, target[AE_Field.CAE_GRD])) / 100;
    }

    /// <summary>The probability that an attack hits, and the probability that a hit is critical.</summary>
    public (double Hits, double Critical) Odds(Fighter striker, BattleSkill skill, Fighter target)
    {
        var dodge = target[skill.IsRuse ? AE_Field.CAE_TDOD : AE_Field.CAE_PDOD];
        var critical = striker[AE_Field.CAE_CRI] + skill.Critical - target[AE_Field.CAE_CCRI];
        return (Math.Clamp(striker[AE_Field.CAE_HIT] - dodge, 200, 1000) / 1000.0, Math.Clamp(critical, 0, 1000) / 1000.0);
    }

    /// <summary>The bonus of a skill for its own attack. Only effects without rounds are such bonuses.</summary>
    long OwnEffect(BattleSkill skill, AE_Field field) => book.Effect(skill.Effect) is { Rounds: 0 } effect ? effect.Values[field] : 0;

    static double DistanceFactor(Fighter striker, BattleSkill skill, Fighter target)
    {
        var between = striker.Line + target.Line - 2;
        return !skill.IsShot ? 1 - LossPerLineBetween * between : between == 0 ? ShotFromTheFirstLine : 1;
    }

    double UpperHandFactor(BattleSide side) => 1 + (side == BattleSide.Left ? 1 : -1) * (UpperHand - Even) / 2500;

    /// <summary>Carries out one attack, without the skill's effects.</summary>
    /// <returns>The result, and the number of soldiers killed.</returns>
    (Success Success, long Fallen) Strike(Fighter striker, BattleSkill skill, Fighter target)
    {
        var (hits, critical) = Odds(striker, skill, target);
        if (chance.NextDouble() >= hits)
            return (skill.IsShot && target.Bears(ShieldRoofSkill) ? Success.Covered : Success.Missed, 0);
        var luck = 0.95 + 0.1 * chance.NextDouble();
        var isCritical = chance.NextDouble() < critical;
        var fallen = Lose(target, Loss(striker, skill, target) * luck * (isCritical ? 1.5 : 1));
        return (isCritical ? Success.Critical : Success.Hit, fallen);
    }

    /// <summary>Removes soldiers from a fighter, at least one. His side loses some of the upper hand.</summary>
    long Lose(Fighter fighter, double men)
    {
        var fallen = Math.Min(fighter.Men, Math.Max(1, (long)men));
        fighter.Men -= fallen;
        var moved = (double)Even * fallen / initialMen[fighter.Side] * (1 - Math.Min(80, fighter[AE_Field.CAE_REF_ASPE]) / 100.0);
        UpperHand = Math.Clamp(UpperHand + (fighter.Side == BattleSide.Left ? -moved : moved), 0, 2 * Even);
        return fallen;
    }

    /// <summary>Lets a fire kill a share of the fighter's soldiers, but never the last one.</summary>
    void Burn(Fighter fighter)
    {
        if ((long)(fighter.Men * fighter.Burns / 100.0) is var burned and > 0 && fighter.Men > 1)
        {
            Lose(fighter, Math.Min(burned, fighter.Men - 1));
            Watcher?.Invoke(new Burned(fighter, fighter.Men, (long)UpperHand));
        }
    }
}
