namespace Larkon.Client;

/// <summary>Shows a kind of skill: at close quarters, from afar, for a friend or for the user. Each step returns its seconds at normal speed.</summary>
public interface IBattleAction
{
    void OnViewAttacked(SkillUSE_TMSG msg, out float time);

    void OnViewUseSkillDirect(SkillUSE_TMSG msg, out float time);

    void OnViewStartMoveFirst(SkillUSE_TMSG msg, out float time);

    void OnViewStartMoveSecond(SkillUSE_TMSG msg, out float time);
}

/// <summary>The implementations by "ASK_RANGETYPE".</summary>
public static class BattleActions
{
    static readonly Dictionary<long, IBattleAction> All = new()
    {
        [1] = new BattleActionForMySelf(),
        [10] = new BattleActionForMyTeamMember(),
        [11] = new BattleActionForMyTeam(),
        [20] = new BattleActionForShort(),
        [21] = new BattleActionForShort(),
        [22] = new BattleActionForShort(),
        [23] = new BattleActionForShort(),
        [30] = new BattleActionForLong(),
        [31] = new BattleActionForLong(),
        [32] = new BattleActionForLong(),
        [33] = new BattleActionForLong(),
    };

    /// <summary>The implementation for a skill; null if its range type is unknown, which is reported once.</summary>
    public static IBattleAction? GetBattleAction(long SkillID)
    {
        var type = CSVDataParser.Instance.GetCSVIntData("Skill_Active", "ASK_RANGETYPE", SkillID);
        if (All.TryGetValue(type, out var action))
            return action;
        Unhandled.Report("range of a skill", $"{type} ({SkillID})");
        return null;
    }
}
