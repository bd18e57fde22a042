namespace Larkon.Client;

/// <summary>The steps in which the use of a skill is played.</summary>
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

/// <summary>One step of a scene, with its arguments by name. Steps that belong together share one table.</summary>
public class TMSG(TMSG_ID id, Dictionary<string, object?> args)
{
    public TMSG_ID MsgID { get; set; } = id;

    public Dictionary<string, object?> GetArgs() => args;

    /// <summary>A whole number, or -1.</summary>
    public long GetIntPar(string key) => CSUtils.GetIntPar(key, args);

    /// <summary>A fraction, or -1.</summary>
    public float GetFloatPar(string key) => CSUtils.GetFloatPar(key, args);

    public string? GetStringPar(string key) => CSUtils.GetStringPar(key, args);

    public void DeletePar(string key) => args.Remove(key);
}

/// <summary>A step in which a commander uses a skill.</summary>
/// <remarks>
/// All its arguments are whole numbers: "AttackerID", "TargetID" (who takes the blow), "RealTargetID" (a guard who stepped in, or
/// <see cref="Sentinel.ErrorValue"/>), "SkillID", "enterType", "IsRequestNextSkill", "SuccessType", "Amount", "CURBATTLETURN" and
/// "IsSecondSkill".
/// </remarks>
public sealed class SkillUSE_TMSG(TMSG_ID id, Dictionary<string, object?> args) : TMSG(id, args);
