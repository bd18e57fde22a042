using static Larkon.Client.CSBattleObjectMgr;
using static Larkon.Client.TMSG_ID;

namespace Larkon.Client;

/// <summary>
/// Plays the use of a skill step by step. Each step asks the stage how long it takes, and books what follows it.
/// </summary>
public static class KXTimerHandler
{
    /// <summary>A guard steps in so many seconds before the blow.</summary>
    const double GuardFirst = 0.8;

    /// <inheritdoc cref="GuardFirst"/>
    const double GuardSecond = 0.5;

    const string Step = "skill step";

    static CSBattleObjectMgr Manager => CSBattleObjectMgr.Instance;

    static BattleViewForDesign View => BattleViewForDesign.Instance;

    static float Pace => Manager.BattleAccParameter;

    /// <summary>Books a step. Without a delay it is played before this returns.</summary>
    public static void LaunchTimer(double seconds, SkillUSE_TMSG msg) => Game.Current.Calls.Book(seconds, Step, () => OnMsg(msg));

    /// <summary>Nothing of a battle that is over reaches into the next one.</summary>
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
                LetGuardIn(msg, time - GuardFirst * Pace);
                break;
            case SKILLUSE_MoveSecond:
                View.OnViewStartMoveSecond(msg, out time);
                LaunchTimer(time * Pace, new(SKILLUSE_USE_SECOND, msg.GetArgs()));
                LetGuardIn(msg, time - GuardSecond * Pace);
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

    static void LetGuardIn(SkillUSE_TMSG msg, double delay)
    {
        if (msg.EnterType == EnterBattleObjectType.UpDown)
            LaunchTimer(delay, new(SKILLUSE_OtherSpriteEnter, msg.GetArgs()));
    }

    /// <summary>Half-way through the blow the fallen are counted, at its end the server hears that it was seen.</summary>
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
