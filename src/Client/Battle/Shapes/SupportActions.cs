/*
 * Shows skills without an enemy at the other end: range type 1 for the user, 10 for one friend and
 * 11 for the whole side. The user's skills start no movement, while the other two share the first
 * move and the hit scene. They differ in the length of the hit and in the second move, where only
 * the skill for the side starts a scene.
 */
namespace Larkon.Client;

/// <summary>Skills that a commander uses on himself: nobody changes place.</summary>
public sealed class BattleActionForMySelf : BattleActionBase, IBattleAction
{
    /// <summary>
    /// Values of ASK_DIRECTTYPE that have scenes of their own; the rest share the first self scene.
    /// </summary>
    const long Retreat = 1;
    const long Guard = 5;

    /// <summary>
    /// Starts nothing on the View, but still takes 1.5 seconds, unlike the two moves below.
    /// </summary>
    public void OnViewAttacked(SkillUSE_TMSG msg, out float time) => time = StepTime;

    public void OnViewUseSkillDirect(SkillUSE_TMSG msg, out float time)
    {
        var (attacker, target, skill) = Read(msg);
        time = StepTime;
        // Tested before the type, so an avoided retreat or guard shows only the avoidance.
        if (IsAvoided)
            Avoid(target);
        else if (DirectType(skill) == Guard)
            View.BSSelfHit_Type2(attacker, target, skill, StepTime);
        else if (DirectType(skill) == Retreat)
            View.BSRetreat(attacker, StepTime);
        else
            View.BSSelfHit_Type1(attacker, target, skill, StepTime);
    }

    public void OnViewStartMoveFirst(SkillUSE_TMSG msg, out float time) => time = 0;

    public void OnViewStartMoveSecond(SkillUSE_TMSG msg, out float time) => time = 0;
}

/// <summary>Skills for the whole side.</summary>
public sealed class BattleActionForMyTeam : BattleActionBase, IBattleAction
{
    const float HitTime = 0.9f;

    public void OnViewAttacked(SkillUSE_TMSG msg, out float time) => time = StepTime;

    public void OnViewUseSkillDirect(SkillUSE_TMSG msg, out float time)
    {
        var (attacker, target, skill) = Read(msg);
        // An avoided skill takes 1.5 seconds, a hit 0.9. The View gets the same HitTime below, so
        // change both together.
        time = IsAvoided ? StepTime : HitTime;
        if (IsAvoided)
            Avoid(target);
        else
            View.BSSuportHit_Type1(attacker, target, skill, HitTime);
    }

    public void OnViewStartMoveFirst(SkillUSE_TMSG msg, out float time) => MoveToSupport(msg, out time);

    public void OnViewStartMoveSecond(SkillUSE_TMSG msg, out float time) => View.BSSuportMove2nd_Type1(Read(msg).Attacker, out time);
}

/// <summary>Skills for one friend.</summary>
public sealed class BattleActionForMyTeamMember : BattleActionBase, IBattleAction
{
    public void OnViewAttacked(SkillUSE_TMSG msg, out float time) => time = StepTime;

    public void OnViewUseSkillDirect(SkillUSE_TMSG msg, out float time)
    {
        var (attacker, target, skill) = Read(msg);
        // Both branches take the full step here, not the shorter hit of a skill for the side.
        time = StepTime;
        if (IsAvoided)
            Avoid(target);
        else
            View.BSSuportHit_Type1(attacker, target, skill, StepTime);
    }

    public void OnViewStartMoveFirst(SkillUSE_TMSG msg, out float time) => MoveToSupport(msg, out time);

    public void OnViewStartMoveSecond(SkillUSE_TMSG msg, out float time) => time = StepTime * Pace;
}
