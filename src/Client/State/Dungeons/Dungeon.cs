using static Larkon.Client.Dun_ReturnTypes;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

public enum DungeonTeamType { DunTeamType_Left = 1, DunTeamType_Right, DunTeamType_Third }

/// <summary>Which of the two battles of a guild war is on.</summary>
public enum GWarDun_Order { GWarDun_Order_None, GWarDun_Order_One, GWarDun_Order_Two }

public enum GWarDun_BattleState { DunState_None, DunState_Before, DunState_Ing, DunState_After }

/// <summary>A card that is offered at the end of a dungeon.</summary>
/// <param name="TO_ID">The troop that took it.</param>
/// <param name="Par1">An amount, or the item.</param>
/// <param name="AID">The account that took it; 0 for nobody.</param>
public sealed record DunReturnInfo(Dun_ReturnType type, long TO_ID, long Par1, long AID, long ItemCount);

/// <summary>A map on which the troops of several sides move and fight, as the server tells it.</summary>
public sealed partial class Dungeon() : InventoryBase(_FIN_DUN_START, _FIN_DUN_END)
{
    readonly OrderedDictionary<long, DunTeam> m_teamH = [];
    readonly DunReturnInfo[] m_dunReturnList = [Closed, Closed, Closed, Closed, Closed];

    public GWarDun_Order M_GWarDun_Order { get; set; }

    public GWarDun_BattleState M_GWarDun_BattleState { get; set; }

    /// <summary>Whether the player has been told how to move here. He comes back to the map after each battle.</summary>
    public bool IsWayExplained { get; set; }

    /// <summary>Whether the player has had his card.</summary>
    public bool IsAlreadySelect { get; private set; }

    IEnumerable<DunTeam> Teams => m_teamH.Values;

    /// <summary>The row of table "Dungeon".</summary>
    public long GetDunOID() => GetVarValue(_FIN_DUN_OID);

    public DUNGEON_TYPE GetMode() => (DUNGEON_TYPE)CSVDataParser.Instance.GetCSVIntData("Dungeon", "DG_MODE", GetDunOID());

    /// <summary>Whether nothing can be won or lost here any more.</summary>
    public bool IsOver => M_GWarDun_BattleState == GWarDun_BattleState.DunState_After && !IsWaitingSecondGWar();

    public bool IsWaitingSecondGWar() => (M_GWarDun_Order, M_GWarDun_BattleState) == (GWarDun_Order.GWarDun_Order_One, GWarDun_BattleState.DunState_After);

    public DunTeam GetNewDunTeam(long teamID)
    {
        if (!m_teamH.TryGetValue(teamID, out var team))
            m_teamH.Add(teamID, team = new DunTeam(this));
        return team;
    }

    public DunTeam? GetDunTeam(DungeonTeamType teamType) => m_teamH.GetValueOrDefault((long)teamType);

    public DunTeam? GetDunTeamByTO_ID(long TO_ID) => Teams.FirstOrDefault(team => team.GetDunTroopObject(TO_ID) != null);

    /// <summary>The first team in which the player is not.</summary>
    public DunTeam? GetOtherDunTeam() => Teams.FirstOrDefault(team => team.GetDunTroopObject(DungeonManager.Instance.PlayerTOID) is null);

    public DunTroopsObject? GetDunTroopsObject(long TO_ID) => GetDunTeamByTO_ID(TO_ID)?.GetDunTroopObject(TO_ID);

    public List<DunTroopsObject> GetListDunTroopsObject() => [.. Teams.SelectMany(team => team.Troops)];

    /// <summary>The card of a place, none beside the five.</summary>
    public DunReturnInfo? GetDunReturnInfo(int index) => m_dunReturnList.ElementAtOrDefault(index);

    /// <summary>Somebody has turned a card.</summary>
    public void UpdateDunReturnInfo(int index, Dun_ReturnType type, long TO_ID, long par1, long itemCount)
    {
        if (index < 0 || index >= m_dunReturnList.Length)
            return;
        var account = GetDunTroopsObject(TO_ID)?.GetAID() ?? 0;
        m_dunReturnList[index] = new(type, TO_ID, par1, account, itemCount);
        IsAlreadySelect |= account > 0 && account == CSPlayer.Instance.AID;
    }
}

file static class Dun_ReturnTypes
{
    public static readonly DunReturnInfo Closed = new(Dun_ReturnType.DG_DROP_UNIDENTIFY, 0, 0, 0, 0);
}
