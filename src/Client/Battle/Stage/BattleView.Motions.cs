namespace Larkon.Client;

/// <summary>
/// Shows how a skill begins: the attackers run to the enemy, or stay and send something. Each method returns its
/// duration in seconds at normal speed. Positions are in world units, with separate values for the right side.
/// </summary>
public partial class BattleView
{
    /// <summary>The camera's position for either side, and that of the background's camera.</summary>
    protected static readonly (float X, float Background) LeftView = (70, 4.5f), LeftViewOfBlow = (75, 4.5f), RightView = (790, -4.5f);

    public void BSMeleeMove1st_Type1(long mover, out float time)
    {
        var isLeft = Manager.IsLeftCommander(mover);
        KeepOnStage(mover);
        PlayAnimation(mover, "Move_01");
        PlayEffectSoundMelee(mover);
        After(0.3f, () =>
        {
            CommanderMoveTo(mover, isLeft ? 755 : 90, 1.5f, "easeInQuad");
            RaiseDust(mover, 1.5f);
        });
        var (x, background) = isLeft ? RightView : LeftViewOfBlow;
        CSCameraManager.Instance.Move_BSMeleeMove1st_Type1(ViewAt(x), background, 1.5, 0.3, Manager.BattleAccParameter);
        time = 1.8f;
    }

    /// <summary>The way to the enemy for a counter-attack or a second attack.</summary>
    public void BSMeleeMove2nd_Type1(long mover, out float time)
    {
        var isLeft = Manager.IsLeftCommander(mover);
        KeepOnStage(mover);
        PlayAnimation(mover, "Move_01");
        PlayEffectSoundMelee(mover);
        After(0.2f, () => RaiseDust(mover, 0.5f));
        After(0.3f, () => CommanderMoveTo(mover, isLeft ? 775 : 90, 0.3f, "linear"));
        var (x, background) = isLeft ? RightView : LeftViewOfBlow;
        CSCameraManager.Instance.Move_BSMeleeMove2nd_Type1(ViewAt(x), background, Manager.BattleAccParameter);
        time = 0.6f;
    }

    public void BSRangeMove1st_Type1(long attacker, long target, long skill, out float time)
    {
        const float arrives = 1.8f;
        Shoot(attacker, skill, gathers: 0.55f, arrives);
        time = arrives + 0.25f;
    }

    /// <summary>A second shot or a counter-attack. The target is still on the stage, and the camera follows the missiles.</summary>
    public void BSRangeMove2nd_Type1(long attacker, long target, long skill, out float time)
    {
        time = 0.6f;
        Shoot(attacker, skill, gathers: 0.2f, arrives: time);
    }

    public void BSSuportMove1st_Type1(long attacker, long target, long skill, out float time)
    {
        var isLeft = Manager.IsLeftCommander(attacker);
        KeepOnStage(attacker);
        PlayAnimation(attacker, "TacticAtkCast_01");
        ShowSkillEffect(skill, Launch, PlaceOf(isLeft), isLeft);
        After(1.65f, () => PlayAnimation(attacker, "TacticAtkAct_01"));
        time = 1.75f;
    }

    public void BSSuportMove2nd_Type1(long attacker, out float time)
    {
        KeepOnStage(attacker);
        After(0.25f, () => PlayAnimation(attacker, "TacticAtkAct_01"));
        time = 0.5f;
    }

    /// <param name="arrives">When the camera reaches the target.</param>
    void Shoot(long attacker, long skill, float gathers, float arrives)
    {
        var isLeft = Manager.IsLeftCommander(attacker);
        var way = Tables.GetCSVIntData("Skill_Active", "ASK_PROJECTILE", skill) == 1 ? "Range" : "Tactic";
        KeepOnStage(attacker);
        PlayAnimation(attacker, way + "AtkCast_01");
        After(gathers, () =>
        {
            ShowSkillEffect(skill, Launch, PlaceOf(isLeft), isLeft);
            PlayAnimation(attacker, way + "AtkAct_01");
        });
        var (x, background) = isLeft ? RightView : LeftView;
        CSCameraManager.Instance.Move_BSRangeMove1st_Type1(ViewAt(x), background, arrives, Manager.BattleAccParameter);
    }

    protected static System.Numerics.Vector3 ViewAt(float x) => new(x, -18, -10);
}
