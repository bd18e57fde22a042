using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Decides which skills can be used on whom, and which others they hit. The server checks it again.</summary>
public sealed partial class CSBattleObjectMgr
{
    const int OutOfReach = 1;
    const int ForbiddenByGround = 2;
    const int ForbiddenHere = 3;

    /// <summary>The reason why a skill can't be used on a commander now; 0 if it can.</summary>
    int WhyNot(long attackerID, long targetID, long skill)
    {
        var target = Data.GetCSVIntData("Skill_Active", "ASK_TARGET", skill);
        return !CSBattleData.IsMyTeamTargetType(target) && !IsInSkillRange(GetBattleObject(attackerID)!, GetBattleObject(targetID)!, skill, target) ? OutOfReach
            : !IsSkillUsableETC(Player.GetCommander(attackerID), skill) ? ForbiddenByGround
            : !Battledata.IsSkillUsableOnThisTroopPos(skill) ? ForbiddenHere
            : 0;
    }

    /// <summary>Whether the target type of a skill ("ASK_TARGET") allows this commander: the user, an enemy or a friend.</summary>
    public bool IsRightTarget(CSBattleObject attacker, CSBattleObject target, long targetType)
    {
        var isSameSide = IsLeftCommander(attacker.GetID_Cmd()) == IsLeftCommander(target.GetID_Cmd());
        return targetType switch
        {
            1 => attacker == target,
            >= 2 and <= 5 => !isSameSide,
            6 or 7 => isSameSide,
            8 or 9 => isSameSide && attacker != target,
            _ => false,
        };
    }

    /// <summary>Whether the target is within reach. The distance is counted from the front lines of both sides.</summary>
    public bool IsInSkillRange(CSBattleObject attacker, CSBattleObject target, long skillID, long targetType)
    {
        if (targetType is < 2 or > 5)
            return targetType is 1 or 6 or 7;
        return BattleSkill.Of(Data.Tables, skillID)?.Reaches(attacker.Position, target.Position) == true;
    }

    /// <summary>Whether the weather and the ground allow a skill.</summary>
    public bool IsSkillUsableETC(Commander? commander, long skillID) => BattleSkill.Of(Data.Tables, skillID)?.Suits(
        Data.GetCSVIntData("Base", "BASE_TYPE", VarValue(_FIN_BTL_BASE_ID)), VarValue(_FIN_BTL_RAIN_STAT) == 1, commander?.GetCount(_FIN_TPSK_SP) ?? 0) == true;

    /// <summary>Marks all commanders whom a skill hits if it is used on this target.</summary>
    /// <returns>All but the target itself.</returns>
    public IReadOnlyList<long> OnSplashSkill(long AttackerID, long TargetID, long SkillID)
    {
        if (GetBattleObject(TargetID) is not { } target || GetBattleObject(AttackerID) is not { } attacker)
            return [];
        ClearSkillListExcept(TargetID);
        var reach = Data.GetCSVIntData("Skill_Active", "ASK_MAX_DIST", SkillID) - CSBattleMap.GetColumnLineNumber(attacker.Position) + 1;
        List<long> reached = Data.GetCSVIntData("Skill_Active", "ASK_TARGET", SkillID) switch
        {
            3 => Battledata.GetSameRowBOList(target.Position, target.BOType, SkillID is >= 570 and <= 589 ? 3 : reach),
            4 => Battledata.GetSameColumnBOList(target.Position, target.BOType),
            5 => Battledata.GetOtherBOList(reach),
            7 => Battledata.GetPlayerBOList(),
            9 => Battledata.GetPlayerBOListExceptCMDID(AttackerID),
            _ => [],
        };
        reached.Remove(TargetID);
        reached.ForEach(SetBattleTargetIcon);
        return reached;
    }
}
