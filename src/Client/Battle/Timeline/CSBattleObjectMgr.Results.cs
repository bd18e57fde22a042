/*
 * Turns the server's result for a skill into a played scene. OnResultAttack clears the player's
 * selection and tooltips, then PlayUseSkill3 brings the sprites on stage and launches the first
 * step, from which KXTimerHandler books the later ones. The steps share one set of arguments,
 * filled here once. Half-way through a blow KXTimerHandler books CheckDead by name, which in turn
 * books the removal of commanders.
 */
using ZPGUIManager;
using static Larkon.Client.CSBattleObjectMgr.USESKILL_RESULT_TYPE;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Plays the scene for a result from the server.</summary>
public sealed partial class CSBattleObjectMgr
{
    [DelayedCall("ResultAttackFromServer")]
    public void OnResultAttack(long attackerID, long targetID, long skillID, long intIsSucceed, long isRequestNextSkill, long isSecondSkill, long amount)
    {
        var type = (USESKILL_RESULT_TYPE)intIsSucceed;
        // These two results play no scene, so they leave before the turn count, the countdown or
        // the player's choices are touched.
        if (type is REATTACK or STOP)
            return;
        CurSkillSuccessType = type;
        StopCountDown();
        ClearSkillTooltipOnBattleField();
        GUI.DeleteAllToolTip();
        ClearSkillList();
        PlayerAttackTurn = false;
        PlayUseSkill3(attackerID, targetID, skillID, type, isRequestNextSkill, isSecondSkill, amount);
    }

    /// <summary>Brings the commanders onto the stage and starts the first step of the scene.</summary>
    void PlayUseSkill3(long attacker, long target, long skill, USESKILL_RESULT_TYPE success, long isRequestNextSkill, long isSecondSkill, long amount)
    {
        CurbattleTurn++;
        // A guard changes who is hit before he is seen. The step's Target is the guard, but the
        // original target still enters below and gets the icon, until ShowGuard replaces him
        // shortly before the blow.
        var isGuarded = Battledata.PopVarValue(SystemVarInProgram.USED_GUARDSKILL, out var guard);
        CurGuardState = isGuarded ? Player.GetPlayerData(guard, _FIN_BTL_CMD_STAT) : 0;
        var enterType = isGuarded ? EnterBattleObjectType.UpDown : EnterBattleObjectType.Side;
        var firstStep = new SkillUSE_TMSG(
            success == CASTING ? TMSG_ID.SKILLUSE_RequestNextAttack : isSecondSkill != 0 ? TMSG_ID.SKILLUSE_MoveSecond : TMSG_ID.SKILLUSE_MoveFirst, [])
        {
            Attacker = attacker,
            Target = isGuarded ? guard : target,
            Guard = guard,
            Skill = skill,
            EnterType = enterType,
            IsRequestNextSkill = isRequestNextSkill,
            SuccessType = success,
            Amount = amount,
            Turn = CurbattleTurn,
            IsSecondSkill = isSecondSkill,
        };
        if (success == CASTING || isSecondSkill == 0)
            BattleCard.Update_InBattle_GRP_CmdBact(attacker, skill, isPrevious: success != CASTING && isRequestNextSkill == 1);
        // Must come before LaunchTimer, which plays a step of 0 seconds before it returns and so
        // needs the sprites in place.
        if (success != CASTING)
            BringOnStage(attacker, target, Data.GetCSVIntData("Skill_Active", "ASK_TARGET", skill), enterType);
        KXTimerHandler.LaunchTimer(0, firstStep);
        CurEnemyID = 0;
        DeleteAllBattleTargetIcon();
        SetBattleTargetIcon(target);
        ShowSkillNameUI(skill, isAnimation: false);
        if (isRequestNextSkill != 0 && GetBattleObject(attacker) is { } acting)
        {
            IsNewTurn = true;
            acting.BactPreViewCount = 0;
        }
    }

    void BringOnStage(long attacker, long target, long targetType, EnterBattleObjectType enterType)
    {
        // A skill for the own team that is used on oneself, or has target 0, adds no second
        // sprite.
        if (!CSBattleData.IsMyTeamTargetType(targetType))
            MakeOtherSprites(target, enterType);
        else if (target != attacker && target != 0)
            MakeMyTeamSprites(target, enterType);
    }

    /// <summary>Removes commanders who have fallen or withdrawn.</summary>
    [DelayedCall("CheckDeadBattleObject")]
    public void CheckDead(long attackerID, long targetID, long skillID, float reserveTime)
    {
        // Finish passes half the blow's time, and calls this after that half. A blow of 2 seconds
        // at a BattleAccParameter of 1 is checked after 1 second, and its dead are removed after
        // 2.
        var delay = BattleAccParameter * reserveTime;
        var target = GetBattleObject(targetID);
        if (GetBattleObject(attackerID)?.IsDead == true || skillID == BattleSkill.Withdraw)
            RemoveLater(attackerID, delay);
        // A dead commander who was his own target is already booked above, hence the comparison of
        // the ids.
        if ((targetID != attackerID && target?.IsDead == true) || (skillID != BattleSkill.Withdraw && target?.IsWithDraw == true))
            RemoveLater(targetID, delay);
    }

    static void RemoveLater(long commander, double delay) => KXTimer.ReserveFunctions(delay, "ResvDeleteBattleObject", ("CMDID", commander));
}
