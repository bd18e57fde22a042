using static Larkon.Client.Dun_ReturnTypes;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

public enum DungeonTeamType { DunTeamType_Left = 1, DunTeamType_Right, DunTeamType_Third }

/// <summary>Which of the two matches of a guild war is played.</summary>
public enum GWarDun_Order { GWarDun_Order_None, GWarDun_Order_One, GWarDun_Order_Two }

public enum GWarDun_BattleState { DunState_None, DunState_Before, DunState_Ing, DunState_After }

/// <summary>A reward card that is offered at the end of a dungeon.</summary>
/// <param name="TO_ID">The troop of the player who took it.</param>
/// <param name="Par1">An amount, or the id of an item, depending on the type.</param>
/// <param name="AID">The account that took it; 0 if nobody has.</param>
public sealed record DunReturnInfo(Dun_ReturnType type, long TO_ID, long Par1, long AID, long ItemCount);

/// <summary>A map on which the troops of several teams move and fight. The server controls it.</summary>
public sealed partial class Dungeon() : InventoryBase(_FIN_DUN_START, _FIN_DUN_END)
{
    readonly OrderedDictionary<long, DunTeam> m_teamH = [];
    readonly DunReturnInfo[] m_dunReturnList = [Closed, Closed, Closed, Closed, Closed];

    public GWarDun_Order M_GWarDun_Order { get; set; }

    public GWarDun_BattleState M_GWarDun_BattleState { get; set; }

    /// <summary>Whether the player was told on this map how to move. The map is shown again after each battle, but the hint only once.</summary>
    public bool IsWayExplained { get; set; }

    /// <summary>Whether the player has taken a card.</summary>
    public bool IsAlreadySelect { get; private set; }

    IEnumerable<DunTeam> Teams => m_teamH.Values;

    /// <summary>The dungeon's row id in the table "Dungeon".</summary>
    public long GetDunOID() => GetVarValue(_FIN_DUN_OID);

    public DUNGEON_TYPE GetMode() => (DUNGEON_TYPE)CSVDataParser.Instance.GetCSVIntData("Dungeon", "DG_MODE", GetDunOID());

    /// <summary>Whether the expedition, trial or guild war on this map is over. Between its two matches a guild war isn't.</summary>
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

    /// <summary>The first team that the player isn't in.</summary>
    public DunTeam? GetOtherDunTeam() => Teams.FirstOrDefault(team => team.GetDunTroopObject(DungeonManager.Instance.PlayerTOID) is null);

    public DunTroopsObject? GetDunTroopsObject(long TO_ID) => GetDunTeamByTO_ID(TO_ID)?.GetDunTroopObject(TO_ID);

    public List<DunTroopsObject> GetListDunTroopsObject() => [.. Teams.SelectMany(team => team.Troops)];

    /// <summary>The card at an index from 0 to 4; null for any other index.</summary>
    public DunReturnInfo? GetDunReturnInfo(int index) => m_dunReturnList.ElementAtOrDefault(index);

    /// <summary>Stores the content of a card that a player has taken.</summary>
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
