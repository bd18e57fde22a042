using static Larkon.Client.CSBattleObjectMgr;
using static Larkon.Client.TMSG_ID;

namespace Larkon.Client;

/// <summary>Plays the steps of a skill. Each step returns its duration, and books the steps that follow it.</summary>
public static class KXTimerHandler
{
    /// <summary>Seconds before the blow at which a guard steps in; <see cref="GuardSecond"/> is for a second attack.</summary>
    const double GuardFirst = 0.8;

    const double GuardSecond = 0.5;

    const string Step = "skill step";

    static CSBattleObjectMgr Manager => CSBattleObjectMgr.Instance;

    static BattleViewForDesign View => BattleViewForDesign.Instance;

    static float Pace => Manager.BattleAccParameter;

    /// <summary>Books a step. With 0 seconds it is played before the method returns.</summary>
    public static void LaunchTimer(double seconds, SkillUSE_TMSG msg) => Game.Current.Calls.Book(seconds, Step, () => OnMsg(msg));

    /// <summary>Cancels all booked steps, which would otherwise run in the next battle.</summary>
    public static void CancelAll()
    {
        foreach (var name in new[] { Step, "ResultAttackFromServer", "CheckDeadBattleObject", "ResvDeleteBattleObject", "LeftTimeOfSelectTarget" })
        {
            while (Game.Current.Calls.Count(name) > 0)
                KXTimer.CancelReserveFunctions(name);
        }
    }

    static void OnMsg(SkillUSE_TMSG msg)
    {
        float time;
        switch (msg.MsgID)
        {
            case SKILLUSE_MoveFirst:
                View.OnViewStartMoveFirst(msg, out time);
                LaunchTimer(time * Pace, new(SKILLUSE_USE, msg.GetArgs()));
                LaunchTimer(time * Pace, new(SKILLUSE_ATTACKED, msg.GetArgs()));
                BookGuard(msg, time - GuardFirst * Pace);
                break;
            case SKILLUSE_MoveSecond:
                View.OnViewStartMoveSecond(msg, out time);
                LaunchTimer(time * Pace, new(SKILLUSE_USE_SECOND, msg.GetArgs()));
                BookGuard(msg, time - GuardSecond * Pace);
                break;
            case SKILLUSE_USE:
                View.OnViewUseSkill(msg, out time);
                Finish(msg, time);
                break;
            case SKILLUSE_USE_SECOND:
                View.OnViewReUseSkill(msg, out time);
                Finish(msg, time);
                break;
            case SKILLUSE_ATTACKED:
                View.OnViewAttacked(msg, out _);
                break;
            case SKILLUSE_OtherSpriteEnter:
                ShowGuard(msg.Guard);
                break;
            case SKILLUSE_AttackAni_Complete:
                View.OnSkillUseAniComplete(msg, out _);
                break;
            case SKILLUSE_RequestNextAttack:
                View.RequestNextAttack(msg);
                break;
        }
    }

    static void BookGuard(SkillUSE_TMSG msg, double delay)
    {
        if (msg.EnterType == EnterBattleObjectType.UpDown)
            LaunchTimer(delay, new(SKILLUSE_OtherSpriteEnter, msg.GetArgs()));
    }

    /// <summary>Books what follows a blow: half-way the fallen are removed, and at its end the server is told that the scene is over.</summary>
    static void Finish(SkillUSE_TMSG msg, float time)
    {
        KXTimer.ReserveFunctions(0.5 * time * Pace, "CheckDeadBattleObject", ("RESERVETIME", 0.5f * time),
            ("AttackerID", msg.Attacker), ("TargetID", msg.Target), ("SkillID", msg.Skill));
        LaunchTimer(time * Pace, new(SKILLUSE_AttackAni_Complete, new(msg.GetArgs())));
    }

    static void ShowGuard(long guard)
    {
        var isLeft = Manager.IsLeftCommander(guard);
        Manager.ResetSprite(isLeft ? Manager.LeftCommanderID : Manager.RightCommanderID);
        KXTimer.ReserveFunctions(0.6 * Pace, "ShowDefenceEffect", ("IsLeft", isLeft ? 1L : 0L));
        Manager.DeleteAllBattleTargetIcon();
        Manager.SetBattleTargetIcon(guard);
        Manager.MakeOtherSprites(guard, EnterBattleObjectType.UpDown);
    }
}
