using static Larkon.Client.CSBattleObjectMgr;

namespace Larkon.Client;

/// <summary>Plays the steps of a skill on the stage, and shows its result in words and numbers.</summary>
public sealed partial class BattleViewForDesign
{
    double quietAt;

    /// <summary>Seconds for which an effect before a turn is still shown. The next result waits for its end.</summary>
    public double SecondsUntilQuiet => Math.Max(0, quietAt - Game.Current.Time.Now);

    public override void OnViewAttacked(SkillUSE_TMSG msg, out float time)
    {
        base.OnViewAttacked(msg, out time);
        var action = ActionOf(msg);
        // The result must not be seen before the blow.
        After(action switch { BattleActionForShort => 0.25f, BattleActionForLong => 0.2f, _ => 0 }, () => OnViewAttackedLetterEffect(msg));
        ShowDeadEffectOfMOS(msg.Target);
        ShowDeadEffectOfMOS(msg.Attacker);
        action?.OnViewAttacked(msg, out time);
    }

    public override void OnViewUseSkillDirect(SkillUSE_TMSG msg, out float time)
    {
        base.OnViewUseSkillDirect(msg, out time);
        ActionOf(msg)?.OnViewUseSkillDirect(msg, out time);
        if (Manager.GetCurForceOrHp(msg.Target) == 0)
            time = Math.Max(time, FallenCommanderFor);
    }

    public override void OnViewStartMoveFirst(SkillUSE_TMSG msg, out float time)
    {
        base.OnViewStartMoveFirst(msg, out time);
        ActionOf(msg)?.OnViewStartMoveFirst(msg, out time);
    }

    public override void OnViewStartMoveSecond(SkillUSE_TMSG msg, out float time)
    {
        base.OnViewStartMoveSecond(msg, out time);
        ActionOf(msg)?.OnViewStartMoveSecond(msg, out time);
    }

    public override void OnSkillUseAniComplete(SkillUSE_TMSG msg, out float time)
    {
        CatchUp();
        base.OnSkillUseAniComplete(msg, out time);
    }

    public override void ProcessBattleCameraOnNewTurn(bool isLeft, long cmd_id)
    {
        const float arrives = 0.5f, seen = 1.25f;
        EndAnnouncement();
        // Losses by skills have been shown by now. What is left was lost between two turns, by burning.
        if (Lost(cmd_id) is > 0 and var burned)
        {
            quietAt = Game.Current.Time.Now + (arrives + seen) * Manager.BattleAccParameter;
            After(arrives, () =>
            {
                ShowEffectAt("Hit/Burn_01", PlaceOf(isLeft), isLeft);
                Manager.ShowArithmeticEffect(cmd_id, burned, isDamage: true);
                ShowDeadEffectOfMOS(cmd_id, seen);
            });
        }
        var (x, background) = isLeft ? LeftView : RightView;
        CSCameraManager.Instance.Move_ProcessBattleCameraOnNewTurn(ViewAt(x), background);
    }

    /// <summary>Shows the result of a skill: dodged, blocked or critical, and the soldiers lost or regained.</summary>
    static void OnViewAttackedLetterEffect(SkillUSE_TMSG msg)
    {
        var (target, amount) = (msg.Target, msg.Amount);
        switch (msg.SuccessType)
        {
            case USESKILL_RESULT_TYPE.AVOID:
                Manager.ShowDodgeEffect();
                return;
            case USESKILL_RESULT_TYPE.DefenceBox:
                for (var i = 0; i < Math.Max(1, amount); i++)
                    KXTimer.ReserveFunctions((0.3 * i + 0.1) * Manager.BattleAccParameter, "ShowDefenceBoxEffect", ("Amount", (long)i));
                return;
            case USESKILL_RESULT_TYPE.CRITICAL:
                Manager.ShowCriticalEffect();
                break;
        }
        if (amount != 0)
            Manager.ShowArithmeticEffect(target, Math.Abs(Math.Min(amount, Manager.GetMaxForceOrHp(target))), isDamage: amount < 0);
    }

    static IBattleAction? ActionOf(SkillUSE_TMSG msg) => BattleActions.GetBattleAction(msg.Skill);
}
