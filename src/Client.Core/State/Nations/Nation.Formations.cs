using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>
/// The nation's formations. The unique id of a formation ends in 0. Its other id differs in the last digit, which tells the layout. Formations are
/// found by either id.
/// </summary>
public sealed partial class Nation
{
    const long LastOrdinary = 1000;

    public FormationPos? GetFormationPosByUNIQ(long id) => Formations[id / 10 * 10];

    /// <summary>The number of commanders in a formation's main positions.</summary>
    public int GetCountCMDOnFormation(long id) => GetFormationPosByUNIQ(id)?.Count(FormationPos.Main) ?? 0;

    /// <summary>The number of commanders in a formation, supporters included.</summary>
    public int GetTotalCountCMDOnFormation(long id) => GetFormationPosByUNIQ(id)?.Count(FormationPos.All) ?? 0;

    /// <summary>Whether a commander with this row id is in a formation's main positions.</summary>
    public bool IsCmdInDisposition(long id, long originID) =>
        GetFormationPosByUNIQ(id)?.Commanders(FormationPos.Main).Any(commander => GetCommander(commander)?.OriginCMDID == originID) == true;

    /// <summary>The position of a commander in a formation, from 1; 0 if he is not in it.</summary>
    public int GetPosIndexOfCommander(long id, long cmdID) => GetFormationPosByUNIQ(id)?.PositionOf(cmdID) + 1 ?? 0;

    /// <summary>The commanders in the main positions of the formation that the player is editing; 0 for an empty position.</summary>
    public List<long> GetSelectedDisPositionCmdIdList() => Selected(0, FormationPos.Main);

    /// <summary>The commanders in the first three support positions of the formation that the player is editing; 0 for an empty position.</summary>
    public List<long> GetSelectedSupporterCmdIdList() => Selected(FormationPos.Main, 3);

    /// <summary>The ids of the formations that have a layout.</summary>
    /// <param name="option">1 returns only ordinary formations, 2 only those of formation drills, any other number all.</param>
    public List<long> GetDisposIDList(long option)
    {
        var list = new List<long>();
        foreach (var (_, formation) in Formations)
        {
            var id = formation.GetVarValue(_FIN_POS_ID);
            if (id % 10 >= 1 && !(option == 1 && id > LastOrdinary) && !(option == 2 && id < LastOrdinary))
                list.Add(id);
        }
        return list;
    }

    /// <summary>Whether a commander is in any formation.</summary>
    public bool IsCMDInAllPos(long cmdID)
    {
        foreach (var (_, formation) in Formations)
        {
            if (formation.IsHavingAllCommander(cmdID) && formation.GetVarValue(_FIN_POS_ID) % 10 >= 1)
                return true;
        }
        return false;
    }

    /// <summary>The formations that a commander can leave. The last commander can't leave the formation for attack or for defence.</summary>
    /// <param name="isMessage">Whether there is a formation that he can't leave, so that the player should be told.</param>
    public List<long> GettCmdInDisposIDList(long cmdID, long offenseID, long defenseID, out bool isMessage)
    {
        isMessage = false;
        var list = new List<long>();
        foreach (var (id, formation) in Formations)
        {
            var position = formation.PositionOf(cmdID);
            if (position < 0)
                continue;
            var isLast = formation.Count(FormationPos.Main) + (position < FormationPos.Main ? 0 : 1) <= 1;
            if (isLast && (id == offenseID || id == defenseID))
                isMessage = true;
            else
                list.Add(id);
        }
        return list;
    }

    List<long> Selected(int first, int count) => GetFormationPosByUNIQ(CSPlayer.Instance.CurSelectedFormationID) is { } formation
        ? [.. Enumerable.Range(first, count).Select(position => formation[position]).Where(commander => commander >= 0)]
        : [];
}
