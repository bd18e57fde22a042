/*
 * Schedules the movements, animations, effects and camera shakes of a blow, with separate methods
 * for attackers and targets. The methods return at once, and After runs the later steps. Times are
 * passed at normal speed: After, CommanderMoveTo and ShakeView multiply them by
 * BattleAccParameter, so scaling them earlier would count it twice. How a hit looks depends on the
 * Manager's CurSkillSuccessType and CurGuardState, which must still belong to this skill when the
 * delayed steps read them.
 */
using static Larkon.Client.CSBattleObjectMgr;

namespace Larkon.Client;

/// <summary>Shows how a skill hits: the blow, and its effect on the target.</summary>
public partial class BattleView
{
    const float Shake = 1.1f;

    /// <summary>An ordinary blow. Afterwards the attackers walk back.</summary>
    public void BSMeleeAtk_Type1(long attacker, float playTime)
    {
        var isLeft = Manager.IsLeftCommander(attacker);
        // The running sound is a loop, so it would go on during the blow if it were not stopped
        // here.
        DeleteLastMoveEffectSound();
        CommanderMoveTo(attacker, isLeft ? 805 : 61, 0.25f, "easeOutQuad");
        PlayAnimation(attacker, "MeleeAtkCast_01");
        After(0.25f, () =>
        {
            CommanderMoveTo(attacker, isLeft ? 810 : 56, 0.2f, "easeOutQuad");
            PlayAnimation(attacker, "MeleeAtkAct_01");
        });
        // WalkBack takes 0.25 seconds, so this start makes it end exactly at playTime.
        WalkBack(attacker, playTime - 0.25f);
    }

    /// <summary>A charge. It goes the farther, the more soldiers the enemy loses.</summary>
    public void BSMeleeAtk_Type2(long attacker, long target, float playTime)
    {
        // With a quarter of the soldiers lost the ratio is 16 and the depth 32, so attackers from
        // the left run to 892 instead of 860.
        var depth = 2 * BSEtcDamageRatio(target);
        DeleteLastMoveEffectSound();
        CommanderMoveTo(attacker, Manager.IsLeftCommander(attacker) ? 860 + depth : 40 - depth, 1.25f, "easeOutQuad");
        PlayAnimation(attacker, "SplashAtkInst_01");
        WalkBack(attacker, playTime - 0.25f);
    }

    /// <summary>A charge right through the enemy's lines. Afterwards the attackers appear in front of them again.</summary>
    public void BSMeleeAtk_Type3(long attacker, long target, float playTime)
    {
        var isLeft = Manager.IsLeftCommander(attacker);
        DeleteLastMoveEffectSound();
        CommanderMoveTo(attacker, isLeft ? 1145 : -250, 1.25f, "easeOutQuad");
        PlayAnimation(attacker, "SplashAtkInst_01");
        After(playTime - 0.1f, () => CommanderMoveTo(attacker, isLeft ? 695 : 200, 0, "linear"));
    }

    /// <summary>
    /// The dodge starts after 0.2 seconds and so ends at 0.2 + moveTime.
    /// </summary>
    public void BSAvoid(long target, float moveTime) => After(0.2f, () =>
    {
        CSSoundController.Instance.AddAudioSource(null, "CompulsorySound/BattleSound/EFT_Miss");
        CommanderMoveTo(target, Manager.IsLeftCommander(target) ? 0 : 895, moveTime, "easeOutQuad");
        PlayAnimation(target, "Avoid_01");
    });

    public void BSMeleeHit_Type1(long attacker, long target, long skill, float playTime)
    {
        // Read before the delays, so that the throw uses the losses known at the call. A ratio of
        // 16 puts a right target at 841, and a left one at 4.
        var ratio = BSEtcDamageRatio(target);
        After(0.2f, () => PlayAnimation(target, Pose));
        After(0.25f, () => ShowHit(skill, target));
        After(0.3f, () =>
        {
            CommanderMoveTo(target, Manager.IsLeftCommander(target) ? 20 - ratio : 825 + ratio, 0.5f, "easeOutQuad");
            ShakeView(playTime - 0.25f);
        });
    }

    /// <summary>
    /// Starts sooner than the first type and throws the target twice as far per ratio, with the
    /// same depth as the charge of BSMeleeAtk_Type2.
    /// </summary>
    public void BSMeleeHit_Type2(long attacker, long target, long skill, float playTime)
    {
        var depth = 2 * BSEtcDamageRatio(target);
        After(0.05f, () => PlayAnimation(target, Pose));
        After(0.1f, () => ShowHit(skill, target));
        After(0.15f, () =>
        {
            CommanderMoveTo(target, Manager.IsLeftCommander(target) ? 20 - depth : 825 + depth, 0.75f, "linear");
            ShakeView(playTime - 0.25f);
        });
    }

    /// <summary>
    /// Sets the duration itself. The target is not moved, so it only has to return to its standing
    /// pose, 0.25 seconds before the end.
    /// </summary>
    public void BSRangeHit_Type1(long attacker, long target, long skill, out float time)
    {
        time = 1.5f;
        ShowHit(skill, target);
        PlayAnimation(target, Pose);
        After(0.25f, () => ShakeView(1.25f));
        After(time - 0.25f, () => PlayAnimation(target, "Stand_01"));
    }

    public void BSSelfHit_Type1(long attacker, long target, long skill, float playTime) => HelpOneself(attacker, skill, "TacticAtkAct_01");

    public void BSSelfHit_Type2(long attacker, long target, long skill, float playTime) => HelpOneself(attacker, skill, "Guard_01");

    /// <summary>Shows help for a friend, who stands opposite the helper. A helper who is the target himself is at his own place.</summary>
    public void BSSuportHit_Type1(long attacker, long target, long skill, float playTime)
    {
        var isLeft = Manager.IsLeftCommander(target);
        ShowSkillEffect(skill, Arrival, attacker == target ? PlaceOf(isLeft) : isLeft ? 114 : 721, isLeft);
    }

    /// <summary>Lets a commander walk off the battlefield with all soldiers.</summary>
    public void BSRetreat(long target, float playTime)
    {
        // Must come first: a hidden or leaving troop is brought back, so that its retreat can be
        // seen.
        KeepOnStage(target);
        After(0.25f, () =>
        {
            TroopOf(target)?.Turn(isBack: true);
            PlayAnimation(target, "Move_01");
            CommanderMoveTo(target, Manager.IsLeftCommander(target) ? -200 : 1095, 0.75f, "easeInQuad");
        });
    }

    /// <summary>How much a commander has lost by the last result: 1 to 61 by the part of his soldiers, and 0 for nothing.</summary>
    protected long BSEtcDamageRatio(long cmd_id)
    {
        var (old, now) = (Player.GetPlayerData(cmd_id, ENUMLIST._FIN_CUR_FORCE + InventoryBase._OLD_VAR_DIFF), Manager.GetCurForceOrHp(cmd_id));
        // Multiplying before the integer division keeps small parts: 250 of 1000 gives 15 + 1 =
        // 16. The added 1 makes even a loss of 1 in 1000 count. Regained soldiers give 0.
        return old > now ? (old - now) * 60 / old + 1 : 0;
    }

    /// <summary>
    /// Evaluated at each use, so the delayed steps of the melee hits see the guard state of that
    /// moment.
    /// </summary>
    static string Pose => Manager.CurGuardState is 3 or 4 or 5 ? "Guard_01" : "Damage_01";

    void ShowHit(long skill, long target)
    {
        var isLeft = Manager.IsLeftCommander(target);
        ShowSkillEffect(skill, Arrival, PlaceOf(isLeft), isLeft);
        // The mark of a critical hit comes on top of the skill's own effect, and is shown even if
        // the skill has none.
        if (Manager.CurSkillSuccessType == USESKILL_RESULT_TYPE.CRITICAL)
            After(0.03f, () => ShowEffectAt("Hit/Critical_01", PlaceOf(isLeft), isLeft));
    }

    static void ShakeView(float seconds)
    {
        // Results other than these two, such as a dodge, give 0 and leave the camera still.
        var strength = Manager.CurSkillSuccessType switch
        {
            USESKILL_RESULT_TYPE.SUCCEED => Shake,
            USESKILL_RESULT_TYPE.CRITICAL => 2 * Shake,
            _ => 0,
        };
        if (strength > 0)
            CSCameraManager.Instance.Move_Shake(strength, seconds * Manager.BattleAccParameter, "easeOutQuad");
    }

    /// <summary>
    /// The effect and the act start together at 0.5 seconds, and the commander stands again at
    /// 1.25.
    /// </summary>
    void HelpOneself(long commander, long skill, string act)
    {
        var isLeft = Manager.IsLeftCommander(commander);
        KeepOnStage(commander);
        PlayAnimation(commander, "TacticAtkCast_01");
        After(0.5f, () =>
        {
            ShowSkillEffect(skill, Arrival, PlaceOf(isLeft), isLeft);
            PlayAnimation(commander, act);
        });
        After(1.25f, () => PlayAnimation(commander, "Stand_01"));
    }

    void WalkBack(long cmd_id, float delay)
    {
        // Callers subtract this same duration from playTime, so change them together. The walk
        // ends at 595 or 300, well before the troop's own place at -1 or 849.
        const float seconds = 0.25f;
        After(delay, () =>
        {
            TroopOf(cmd_id)?.Turn(isBack: true);
            PlayAnimation(cmd_id, "Move_01");
            CommanderMoveTo(cmd_id, Manager.IsLeftCommander(cmd_id) ? 595 : 300, seconds, "linear");
        });
        // Turns the troop to the front again when the walk ends. It is looked up anew, because it
        // may be gone by then.
        After(delay + seconds, () => TroopOf(cmd_id)?.Turn(isBack: false));
    }
}
