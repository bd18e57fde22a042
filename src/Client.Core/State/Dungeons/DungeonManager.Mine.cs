using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>A reward of a battle.</summary>
/// <param name="type">1 for a commander, 2 for an item, 3 for money.</param>
/// <param name="tid">The row id of the commander or item, or the kind of money.</param>
public sealed record DropItemData(long type, long tid, long amount);

/// <summary>The gem mine: the player's floor, the latest rewards, and the requests to the server.</summary>
public sealed partial class DungeonManager
{
    /// <summary>The floor that the player is on: a row id of the table "Nation"; 0 outside the mine.</summary>
    public long JewelNationTID { get; private set; }

    /// <summary>The gallery that the player is in; 0 outside the mine.</summary>
    public long JewelNationGID => JewelNationTID > 0 ? Cell("NAT_INDEX", JewelNationTID) : 0;

    /// <summary>The rewards of the last battle.</summary>
    public List<DropItemData> DropItemList { get; } = [];

    /// <summary>Whether the rewards were received but not shown yet.</summary>
    public bool IsRewardAct { get; set; }

    /// <summary>Whether to ask the player if the defeated troop should be rallied, as soon as the map is shown again.</summary>
    public bool IsOpenReviveUI { get; set; }

    /// <summary>The troop id of the guild boss that the player attacked last; 0 if the last attack was on another troop.</summary>
    public long CurRaidBossToID { get; set; }

    /// <summary>The guild boss that the player attacked last, if the player is in a guild house and the boss was called there; otherwise null.</summary>
    public DunTroopsObject? RaidBossInYard =>
        CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_House ? GetDunTroopsObject(CurRaidBossToID) : null;

    public static void RequestEnterJewelDun(long nation, long temp) => CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, nation, temp);

    /// <summary>Leaves the mine. The server expects the number of the exit, and there is only one.</summary>
    public static void RequestLeaveJewelDun() => CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_REQ_LEAVE_JEWELDUN_VAR1, 1);

    public static void RequestSummonRaid(long nationGID) => CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_SUMMON_RAID_BIN_VAR1, nationGID);

    public static void RequestRevive() => CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_REQUEST_USE_REVIVAL_ITEM_VAR0);

    public static void RequestBuyJewelOrder() => CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_BUY_JEWELORDER_CMD_VAR0);

    public bool IsSummonRaidByNationGID(long nationGID) => GetForeman(nationGID) is not null;

    /// <summary>The boss of a gallery, if it is on the player's floor and not defeated; otherwise null.</summary>
    public DunTroopsObject? GetForeman(long nationGID) => GetListDunObjectByNationiGID(nationGID).Find(troop =>
        !troop.IsClear && Cell("NAT_TYPE", troop.GetVarValue(ENUMLIST._FIN_TROOPOBJ_NID)) == MineRules.ForemansFloor);

    /// <summary>All troops of the current dungeon that belong to a gallery, in the order of their teams.</summary>
    public List<DunTroopsObject> GetListDunObjectByNationiGID(long nationGID) =>
        (GetDefaultDungeon()?.GetListDunTroopsObject() ?? []).FindAll(troop => Cell("NAT_INDEX", troop.GetVarValue(ENUMLIST._FIN_TROOPOBJ_NID)) == nationGID);

    /// <summary>The row id of a gallery's boss in the table "TroopsPosition"; 0 if there is none.</summary>
    public static long GetJewelRaidBossTposID(long nationGID)
    {
        var tables = CSVDataParser.Instance.Tables;
        var floor = tables.Rows("Nation")
            .Where(row => row.Number("NAT_INDEX") == nationGID && row.Number("NAT_TYPE") == MineRules.ForemansFloor).Select(row => row.ID).FirstOrDefault();
        return floor == 0 ? 0 : tables.Rows("TroopsPosition").Where(row => row.Number("TPOS_NAT") == floor).Select(row => row.ID).FirstOrDefault();
    }

    [OnSerialized(PCOMMANDID_GC_ENTER_JEWELDUN_VAR1)]
    void OnEnteredFloor(long nation) => JewelNationTID = nation;

    public void ForgetFloor() => (JewelNationTID, IsOpenReviveUI) = (0, false);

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
