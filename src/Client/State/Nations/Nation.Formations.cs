using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>
/// Where the commanders of the realm stand. A formation has a unique id that ends in 0; the last digit of its other id says how it
/// is laid out, and both ids find it.
/// </summary>
public sealed partial class Nation
{
    const long LastOwn = 1000;

    public FormationPos? GetFormationPosByUNIQ(long id) => Formations[id / 10 * 10];

    /// <summary>How many stand in a formation's main positions.</summary>
    public int GetCountCMDOnFormation(long id) => GetFormationPosByUNIQ(id)?.Count(FormationPos.Main) ?? 0;

    /// <summary>How many stand in a formation, supporters included.</summary>
    public int GetTotalCountCMDOnFormation(long id) => GetFormationPosByUNIQ(id)?.Count(FormationPos.All) ?? 0;

    /// <summary>Whether a commander of this row stands in a formation's main positions.</summary>
    public bool IsCmdInDisposition(long id, long originID) =>
        GetFormationPosByUNIQ(id)?.Commanders(FormationPos.Main).Any(one => GetCommander(one)?.OriginCMDID == originID) == true;

    /// <summary>The place of a commander in a formation, counted from 1; 0 when there is none.</summary>
    public int GetPosIndexOfCommander(long id, long cmdID) => GetFormationPosByUNIQ(id)?.PositionOf(cmdID) + 1 ?? 0;

    /// <summary>Who stands in the main positions of the formation that is being arranged; 0 for an empty one.</summary>
    public List<long> GetSelectedDisPositionCmdIdList() => Selected(0, FormationPos.Main);

    /// <summary>The same for the first three supporters.</summary>
    public List<long> GetSelectedSupporterCmdIdList() => Selected(FormationPos.Main, 3);

    /// <summary>The formations that have a layout.</summary>
    /// <param name="option">1 for ordinary ones alone, 2 for those of special abilities, else all.</param>
    public List<long> GetDisposIDList(long option)
    {
        var list = new List<long>();
        foreach (var (_, formation) in Formations)
        {
            var id = formation.GetVarValue(_FIN_POS_ID);
            if (id % 10 >= 1 && !(option == 1 && id > LastOwn) && !(option == 2 && id < LastOwn))
                list.Add(id);
        }
        return list;
    }

    /// <summary>Whether a commander stands anywhere.</summary>
    public bool IsCMDInAllPos(long cmdID)
    {
        foreach (var (_, formation) in Formations)
        {
            if (formation.IsHavingAllCommander(cmdID) && formation.GetVarValue(_FIN_POS_ID) % 10 >= 1)
                return true;
        }
        return false;
    }

    /// <summary>
    /// The formations that a commander can leave. The last one in a formation for attack or defence has to stay.
    /// </summary>
    /// <param name="isMessage">Whether that kept him somewhere.</param>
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
        ? [.. Enumerable.Range(first, count).Select(position => formation[position]).Where(one => one >= 0)]
        : [];
}
