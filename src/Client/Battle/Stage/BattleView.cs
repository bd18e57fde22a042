namespace Larkon.Client;

/// <summary>
/// Plays the steps of a skill. Each returns its duration in seconds at normal speed. This base
/// class updates the board; <see cref="BattleViewForDesign"/> adds what is seen on the stage.
/// </summary>
public partial class BattleView : Behaviour
{
    protected static CSBattleObjectMgr Manager => CSBattleObjectMgr.Instance;

    /// <summary>Shows what happens to the target, at the same time as <see cref="OnViewUseSkill"/>.</summary>
    public virtual void OnViewAttacked(SkillUSE_TMSG msg, out float time)
    {
        UpdateValueOnSkillUseResult(msg.Target, msg.Skill);
        time = 3 * Manager.BattleAccParameter;
    }

    public virtual void OnViewUseSkillDirect(SkillUSE_TMSG msg, out float time)
    {
        var (attacker, target, skill) = (msg.Attacker, msg.Target, msg.Skill);
        time = 3 * Manager.BattleAccParameter;
        UpdateValueOnSkillUseResult(attacker, skill);
        Manager.UpdateBattleIconUI(attacker, msg.IsRequestNextSkill == 0 ? skill : 0);
        if (attacker != target)
            Manager.UpdateBattleIconUI(target, 0);
    }

    public virtual void OnViewUseSkill(SkillUSE_TMSG msg, out float time) => OnViewUseSkillDirect(msg, out time);

    public virtual void OnViewReUseSkill(SkillUSE_TMSG msg, out float time)
    {
        OnViewAttacked(msg, out _);
        OnViewUseSkillDirect(msg, out time);
    }

    public virtual void OnViewStartMoveFirst(SkillUSE_TMSG msg, out float time) => time = 0;

    public virtual void OnViewStartMoveSecond(SkillUSE_TMSG msg, out float time) => time = 0;

    public virtual void OnSkillUseAniComplete(SkillUSE_TMSG msg, out float time)
    {
        time = 0;
        RequestNextAttack(msg);
    }

    public virtual void ProcessBattleCameraOnNewTurn(bool isLeft, long cmd_id) { }

    /// <summary>Clears the stage after a skill, and tells the server that the scene is over.</summary>
    public void RequestNextAttack(SkillUSE_TMSG msg)
    {
        var (attacker, target) = (msg.Attacker, msg.Target);
        if (msg.IsRequestNextSkill != 0)
        {
            Manager.ResetSprite(attacker);
            Manager.ResetSprite(Manager.MyTeamCmdIDByMouserOver);
        }
        if (msg.Turn == Manager.CurbattleTurn && attacker != target)
            Manager.ResetSprite(target);
        if (!Manager.IsPVP() || Manager.IsMyCMD(attacker))
            Manager.SendAniCompleteToServer(msg.Skill, msg.IsSecondSkill);
        Manager.DeleteSkillNameUI(attacker, 0);
    }

    /// <summary>Whether a skill makes its user a guard, who protects his neighbours.</summary>
    public static bool IsDefenceSkill(long SkillID) =>
        IsDefenceBuf(Tables.GetCSVIntData("Skill_Active", "ASK_CAE", SkillID)) || IsDefenceBuf(Tables.GetCSVIntData("Skill_Active", "ASK_CAE_2", SkillID));

    /// <summary>Whether an effect is that of a guard.</summary>
    public static bool IsDefenceBuf(long ask_cae) => ask_cae is (>= 5841 and <= 5849) or (>= 5851 and <= 5859) or (>= 5861 and <= 5869);

    /// <summary>Updates a commander's gauges after a skill. The number for a new guard is shown together with its mark.</summary>
    public void UpdateValueOnSkillUseResult(long cmd_id, long SkillID)
    {
        Run(Manager.StartUpdateASPE());
        Manager.UpdateHP(cmd_id, 1.25f * Manager.BattleAccParameter);
        if (!IsDefenceSkill(SkillID))
            Manager.UpdateCurGrdVal(cmd_id, 0);
    }
}
