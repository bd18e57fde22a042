using static Larkon.Client.CSBattleObjectMgr;

namespace Larkon.Client;

/// <summary>The steps of a skill's scene.</summary>
public enum TMSG_ID
{
    SKILLUSE_USE,
    SKILLUSE_USE_SECOND,
    SKILLUSE_ATTACKED,
    SKILLUSE_DEAD,
    SKILLUSE_OtherSpriteEnter,
    SKILLUSE_MoveFirst,
    SKILLUSE_MoveSecond,
    SKILLUSE_AttackAni_Complete,
    SKILLUSE_DeadDialog_Complete,
    SKILLUSE_RequestNextAttack,
    SKILLUSE_DirectUseSkill,
    /// <summary>A delayed call by name, which <see cref="KXTimer.ReserveFunctions"/> books.</summary>
    RESERVED_FUNCTIONS,
    TMSGID_NONE,
}

/// <summary>A step of a scene, with its arguments by name. Steps of the same scene share the arguments.</summary>
public class TMSG(TMSG_ID id, Dictionary<string, object?> args)
{
    public TMSG_ID MsgID { get; set; } = id;

    public Dictionary<string, object?> GetArgs() => args;

    /// <summary>An argument as a whole number; -1 if it is missing.</summary>
    public long GetIntPar(string key) => CSUtils.GetIntPar(key, args);

    /// <summary>An argument as a fraction; -1 if it is missing.</summary>
    public float GetFloatPar(string key) => CSUtils.GetFloatPar(key, args);

    public string? GetStringPar(string key) => CSUtils.GetStringPar(key, args);

    public void DeletePar(string key) => args.Remove(key);
}

/// <summary>A step of a skill's scene. All arguments are whole numbers.</summary>
public sealed class SkillUSE_TMSG(TMSG_ID id, Dictionary<string, object?> args) : TMSG(id, args)
{
    public long Attacker { get => GetIntPar("AttackerID"); init => GetArgs()["AttackerID"] = value; }

    /// <summary>The commander who is hit: the guard, if one has stepped in.</summary>
    public long Target { get => GetIntPar("TargetID"); init => GetArgs()["TargetID"] = value; }

    /// <summary>The guard who has stepped in, or <see cref="Sentinel.ErrorValue"/>.</summary>
    public long Guard { get => GetIntPar("RealTargetID"); init => GetArgs()["RealTargetID"] = value; }

    public long Skill { get => GetIntPar("SkillID"); init => GetArgs()["SkillID"] = value; }

    public EnterBattleObjectType EnterType { get => (EnterBattleObjectType)GetIntPar("enterType"); init => GetArgs()["enterType"] = (long)value; }

    public long IsRequestNextSkill { get => GetIntPar("IsRequestNextSkill"); init => GetArgs()["IsRequestNextSkill"] = value; }

    public USESKILL_RESULT_TYPE SuccessType { get => (USESKILL_RESULT_TYPE)GetIntPar("SuccessType"); init => GetArgs()["SuccessType"] = (long)value; }

    public long Amount { get => GetIntPar("Amount"); init => GetArgs()["Amount"] = value; }

    public long Turn { get => GetIntPar("CURBATTLETURN"); init => GetArgs()["CURBATTLETURN"] = value; }

    public long IsSecondSkill { get => GetIntPar("IsSecondSkill"); init => GetArgs()["IsSecondSkill"] = value; }
}
