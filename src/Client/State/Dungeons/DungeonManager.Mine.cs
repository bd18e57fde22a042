using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>Something that was won.</summary>
/// <param name="type">1 for somebody, 2 for a thing, 3 for money.</param>
/// <param name="tid">The commander, the thing's row, or the kind of money.</param>
public sealed record DropItemData(long type, long tid, long amount);

/// <summary>The gem mine: on which floor the player is, what he has just won there, and what he asks for.</summary>
public sealed partial class DungeonManager
{
    /// <summary>The row of "Nation" for the floor on which the player is; 0 outside of the mine.</summary>
    public long JewelNationTID { get; private set; }

    /// <summary>The gallery of that floor, or 0.</summary>
    public long JewelNationGID => JewelNationTID > 0 ? Cell("NAT_INDEX", JewelNationTID) : 0;

    /// <summary>What the last battle has brought.</summary>
    public List<DropItemData> DropItemList { get; } = [];

    /// <summary>Whether the player has not seen yet what he has won.</summary>
    public bool IsRewardAct { get; set; }

    /// <summary>Whether the player has to say if his beaten troop shall be rallied.</summary>
    public bool IsOpenReviveUI { get; set; }

    /// <summary>The enemy of the whole guild whom the player has attacked last, or 0.</summary>
    public long CurRaidBossToID { get; set; }

    /// <summary>The same, while both are in the guild's house: somebody whom its bell has called.</summary>
    public DunTroopsObject? RaidBossInYard =>
        CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_House ? GetDunTroopsObject(CurRaidBossToID) : null;

    public static void RequestEnterJewelDun(long nation, long temp) => CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, nation, temp);

    /// <summary>There is one way to leave, and the server wants to hear its number.</summary>
    public static void RequestLeaveJewelDun() => CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_REQ_LEAVE_JEWELDUN_VAR1, 1);

    public static void RequestSummonRaid(long nationGID) => CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_SUMMON_RAID_BIN_VAR1, nationGID);

    public static void RequestRevive() => CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_REQUEST_USE_REVIVAL_ITEM_VAR0);

    public static void RequestBuyJewelOrder() => CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_BUY_JEWELORDER_CMD_VAR0);

    public bool IsSummonRaidByNationGID(long nationGID) => GetForeman(nationGID) is not null;

    /// <summary>The foreman of a gallery, while he stands on the present floor.</summary>
    public DunTroopsObject? GetForeman(long nationGID) => GetListDunObjectByNationiGID(nationGID).Find(troop =>
        !troop.IsClear && Cell("NAT_TYPE", troop.GetVarValue(ENUMLIST._FIN_TROOPOBJ_NID)) == MineRules.ForemansFloor);

    /// <summary>All troops of the present dungeon that belong to a gallery, in the order of their teams.</summary>
    public List<DunTroopsObject> GetListDunObjectByNationiGID(long nationGID) =>
        (GetDefaultDungeon()?.GetListDunTroopsObject() ?? []).FindAll(troop => Cell("NAT_INDEX", troop.GetVarValue(ENUMLIST._FIN_TROOPOBJ_NID)) == nationGID);

    /// <summary>The foreman of a gallery: a row of "TroopsPosition", or 0.</summary>
    public static long GetJewelRaidBossTposID(long nationGID)
    {
        var tables = CSVDataParser.Instance.Tables;
        var home = tables.Rows("Nation").Where(row => row.Number("NAT_INDEX") == nationGID && row.Number("NAT_TYPE") == MineRules.ForemansFloor).Select(row => row.ID).FirstOrDefault();
        return home == 0 ? 0 : tables.Rows("TroopsPosition").Where(row => row.Number("TPOS_NAT") == home).Select(row => row.ID).FirstOrDefault();
    }

    [OnSerialized(PCOMMANDID_GC_ENTER_JEWELDUN_VAR1)]
    void OnEnteredFloor(long nation) => JewelNationTID = nation;

    internal void ForgetFloor() => (JewelNationTID, IsOpenReviveUI) = (0, false);

    [OnSerialized(PCCOMMAND_GC_PVE_GAINITEMLIST_BIN_VAR)]
    void ReceiveDropList(Packet packet)
    {
        var body = new CInputBuffer(packet.Body);
        body.ReadVarint64();
        DropItemList.Clear();
        for (var left = body.ReadVarint64(); left > 0; left--)
            DropItemList.Add(new(body.ReadVarint64(), body.ReadVarint64(), body.ReadVarint64()));
        IsRewardAct = true;
    }

    static long Cell(string column, long nation) => CSVDataParser.Instance.GetCSVIntData("Nation", column, nation);
}
