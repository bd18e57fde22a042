namespace Larkon.Client;

/// <summary>Finds commanders by place, and moves them to other places.</summary>
public sealed partial class CSBattleData
{
    const int MaxReach = 3;

    public static void IndexToPoint(long index, out long row, out long column) =>
        (row, column) = (index / CSBattleMap.MAX_CELL_W, index % CSBattleMap.MAX_CELL_W);

    /// <summary>Row and column, from 0, of a position, which counts from 1.</summary>
    public static void GetMapIndex(long position, out long row, out long column) => IndexToPoint(position - 1, out row, out column);

    /// <summary>Whether skills with this "ASK_TARGET" are for the user's own side.</summary>
    public static bool IsMyTeamTargetType(long target) => target is 1 or 6 or 7 or 8 or 9;

    public List<long> GetSameRowBOList(long position, KXTarget type, long reach = MaxReach) =>
        Where(one => one.BOType == type && CSBattleMap.GetRowNumber(one.Position) == CSBattleMap.GetRowNumber(position) && IsInReach(one, reach));

    public List<long> GetSameColumnBOList(long position, KXTarget type) =>
        Where(one => one.BOType == type && CSBattleMap.GetColumnLineNumber(one.Position) == CSBattleMap.GetColumnLineNumber(position));

    /// <summary>All enemies in reach.</summary>
    public List<long> GetOtherBOList(long reach) => Where(one => one.BOType == KXTarget.ANOTHER_01 && IsInReach(one, reach));

    public List<long> GetPlayerBOList() => Where(one => one.BOType == KXTarget.HIMSELF);

    public List<long> GetPlayerBOListExceptCMDID(long except) => GetPlayerBOList().FindAll(id => id != except);

    /// <summary>The commander of a side on a position, or 0.</summary>
    public long GetCommanderAt(KXDirection direction, long position)
    {
        foreach (var (id, one) in objects)
        {
            if (one.Position <= 9 && one.Position == position && GetDirection_Commander(id) == direction)
                return id;
        }
        return 0;
    }

    /// <summary>Moves a commander's icon to another place. A supporter or a revived commander gets an icon first.</summary>
    public void UpdateBattleIconPosition(long commander, long oldPosition, long newPosition)
    {
        const int firstSupporter = 10;
        // A fallen commander's icon stays until the scene is over.
        if (newPosition is < 1 or >= firstSupporter)
            return;
        var moveTime = CSBattleObjectMgr.BattleIconMovingTime * Manager.BattleAccParameter;
        var delay = 0f;
        if (oldPosition == GlobalVar.CONST_DEAD_COMANDER_POSITION)
        {
            Manager.MakeRevivalBattleIcon(commander);
            delay = 1 - moveTime;
        }
        else if (oldPosition >= firstSupporter)
        {
            Manager.SetSupporterIntrudeinbattle(commander, oldPosition);
            delay = 1.2f - moveTime;
        }
        if (oldPosition != newPosition)
            Manager.ClearSkillList(commander);
        var side = GetDirection_Commander(commander);
        if (GetBattleObject(commander)?.BattleWindow is { } icon)
        {
            var place = Manager.GetBattleIconLocation(newPosition, side);
            UIController.MoveTo(icon, moveTime, delay, place.X, place.Y, "easeOutCubic");
            Get_BattleMap(side).SetMapInfoInit(oldPosition);
            GetMapIndex(newPosition, out var row, out var column);
            Get_BattleMap(side).SetMapInfoRed(row, column, commander);
        }
        Manager.DeleteBattleTargetIcon(commander);
    }

    /// <summary>Reads which skills are forbidden in this battle.</summary>
    public void InitTroopsBanSkillIDList()
    {
        const int most = 15;
        banned.Clear();
        var set = Data.GetCSVIntData("TroopsPosition", "TPOS_BATTLE_BANSKILL", GetVarValue(ENUMLIST._FIN_BTL_ID));
        for (var i = 1; set > 0 && i <= most; i++)
        {
            if (Data.GetCSVIntData("BanSkill", $"BS_{i}", set) is > 0 and var skill)
                banned.Add(skill / 10);
        }
    }

    /// <summary>Whether a skill is allowed in this battle. Against other players all are.</summary>
    public bool IsSkillUsableOnThisTroopPos(long skill) => GetVarValue(ENUMLIST._FIN_BTL_RIGHT_AID) >= 1 || !banned.Contains(skill / 10);

    static bool IsInReach(CSBattleObject one, long reach) =>
        (one.Position % CSBattleMap.MAX_CELL_W) switch { 0 => reach >= 1, 2 => reach >= 2, 1 => reach >= 3, _ => false };

    List<long> Where(Func<CSBattleObject, bool> isMeant) => [.. objects.Where(pair => isMeant(pair.Value)).Select(pair => pair.Key)];
}
