using static Larkon.Client.CSBattleObjectMgr;

namespace Larkon.Client;

/// <summary>The base of all ways to show a skill.</summary>
public abstract class BattleActionBase
{
    /// <summary>Seconds for a step without a movement of its own.</summary>
    protected const float StepTime = 1.5f;

    protected static BattleView View => BattleViewForDesign.Instance;

    protected static float Pace => CSBattleObjectMgr.Instance.BattleAccParameter;

    protected static bool IsAvoided => CSBattleObjectMgr.Instance.CurSkillSuccessType == USESKILL_RESULT_TYPE.AVOID;

    protected static (long Attacker, long Target, long Skill) Read(SkillUSE_TMSG msg) =>
        (msg.Attacker, msg.Target, msg.Skill);

    /// <summary>The variant in which a skill is shown.</summary>
    protected static long DirectType(long skill) => CSVDataParser.Instance.GetCSVIntData("Skill_Active", "ASK_DIRECTTYPE", skill);

    protected static void Avoid(long target) => View.BSAvoid(target, 0.5f * Pace);

    protected static void MoveToSupport(SkillUSE_TMSG msg, out float time)
    {
        var (attacker, target, skill) = Read(msg);
        View.BSSuportMove1st_Type1(attacker, target, skill, out time);
    }
}
