/*
 * Turns the message of an attack skill into scenes on the shared View. Each step reads the
 * commanders and the skill from the message, starts at most one scene and returns its seconds.
 * BattleActions picks the class by range type: 20 to 23 for close quarters, 30 to 33 for afar.
 * Neither class keeps state; whether a skill was avoided comes from the manager, so that result
 * must be set before the steps run.
 */
namespace Larkon.Client;

/// <summary>Skills at close quarters: the attackers run to the enemy, strike and come back.</summary>
public sealed class BattleActionForShort : BattleActionBase, IBattleAction
{
    /// <summary>
    /// Values of ASK_DIRECTTYPE; any other value gets the plain strike and hit.
    /// </summary>
    const long Charge = 3;
    const long Breakthrough = 4;

    public void OnViewAttacked(SkillUSE_TMSG msg, out float time)
    {
        var (attacker, target, skill) = Read(msg);
        time = StepTime;
        // An avoided skill counts as 0, which matches no case, so even a charge (3) is shown as
        // the plain strike.
        switch (IsAvoided ? 0 : DirectType(skill))
        {
            case Charge:
                View.BSMeleeAtk_Type2(attacker, target, StepTime);
                break;
            case Breakthrough:
                View.BSMeleeAtk_Type3(attacker, target, StepTime);
                break;
            default:
                View.BSMeleeAtk_Type1(attacker, StepTime);
                break;
        }
    }

    public void OnViewUseSkillDirect(SkillUSE_TMSG msg, out float time)
    {
        var (attacker, target, skill) = Read(msg);
        time = StepTime;
        if (IsAvoided)
            Avoid(target);
        else if (DirectType(skill) is Charge or Breakthrough)
            View.BSMeleeHit_Type2(attacker, target, skill, StepTime);
        else
            View.BSMeleeHit_Type1(attacker, target, skill, StepTime);
    }

    public void OnViewStartMoveFirst(SkillUSE_TMSG msg, out float time) => View.BSMeleeMove1st_Type1(Read(msg).Attacker, out time);

    public void OnViewStartMoveSecond(SkillUSE_TMSG msg, out float time) => View.BSMeleeMove2nd_Type1(Read(msg).Attacker, out time);
}

/// <summary>Skills from afar: the attackers stay in place and send missiles or magic.</summary>
public sealed class BattleActionForLong : BattleActionBase, IBattleAction
{
    /// <summary>
    /// Starts no scene and takes no time.
    /// </summary>
    public void OnViewAttacked(SkillUSE_TMSG msg, out float time) => time = 0;

    public void OnViewUseSkillDirect(SkillUSE_TMSG msg, out float time)
    {
        var (attacker, target, skill) = Read(msg);
        // Holds for an avoided skill only; otherwise the View replaces it with the length of its
        // own scene.
        time = StepTime;
        if (IsAvoided)
            Avoid(target);
        else
            View.BSRangeHit_Type1(attacker, target, skill, out time);
    }

    public void OnViewStartMoveFirst(SkillUSE_TMSG msg, out float time)
    {
        var (attacker, target, skill) = Read(msg);
        View.BSRangeMove1st_Type1(attacker, target, skill, out time);
    }

    public void OnViewStartMoveSecond(SkillUSE_TMSG msg, out float time)
    {
        var (attacker, target, skill) = Read(msg);
        View.BSRangeMove2nd_Type1(attacker, target, skill, out time);
    }
}
