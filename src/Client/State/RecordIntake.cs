/*
 * Routes server records by category to the state they belong to, where UpdateDataPair writes their
 * fields. Server-wide values go to GlobalInfo and account values to the player's NormalData. A
 * nation's record first passes through Find, which turns the sub key into the nation itself or one
 * of its children; FindOrAdd makes a child that is missing.
 */
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Puts the records that the game server sends into their places.</summary>
static class RecordIntake
{
    [OnRecord(_FIN_GLOBAL_START), OnRecord(_FIN_GLOVAR_START)]
    static void OfServer(CategoryRecord record) => GlobalInfo.Instance.UpdateDataPair(record.Fields);

    [OnRecord(_FIN_PC_ID)]
    static void OfAccount(CategoryRecord record) => CSPlayer.Instance.GetPlayerInfo(record.OwnerID).NormalData.UpdateDataPair(record.Fields);

    [OnRecord(_FIN_NAT_ID)]
    static void OfNation(CategoryRecord record)
    {
        var nation = CSPlayer.Instance.GetPlayerInfo(record.OwnerID).AddNewNation(record.Category.Value);
        if (Find(nation, record) is not { } found)
        {
            // A sub key that Find does not list is reported and its fields are dropped.
            Unhandled.Report("record in a nation", $"{record.Sub.Var}");
            return;
        }
        // An item's key is the row of its kind, which it knows already; a nation has none.
        if (record.Sub.Var is not (_FIN_NAT_ID or _FIN_ITEM_ID))
            found.Update(record.Sub.Var, record.Sub.Value);
        // Written after the key, so a field with the same var has the last word.
        found.UpdateDataPair(record.Fields);
    }

    /// <summary>What a commander wears.</summary>
    [OnRecord(_FIN_CMD_ID)]
    static void OfCommander(CategoryRecord record)
    {
        // Nothing is created for a commander who isn't found: the null check skips AddNewItem and
        // the fields. Other sub keys are passed over without a report.
        if (record.Sub.Var == _FIN_ITEM_ID)
            CSPlayer.Instance.GetPlayerInfo(record.OwnerID).GetCommander(record.Category.Value)?.AddNewItem(record.Sub.Value, out _).UpdateDataPair(record.Fields);
    }

    /// <summary>
    /// Formation ids are cut to the ten below, so 1230 to 1239 share one record: 1234 / 10 * 10 is
    /// 1230.
    /// </summary>
    static InventoryBase? Find(Nation nation, CategoryRecord record) => record.Sub.Var switch
    {
        _FIN_NAT_ID => nation,
        _FIN_CMD_ID => nation.Commanders.FindOrAdd(record.Sub.Value, out _),
        _FIN_ITEM_ID => nation.AddNewItem(record.Sub.Value, record.GetValue(_FIN_ITEM_INDEX), out _),
        _FIN_TROOPS_POS_ID => nation.TroopsPositions.FindOrAdd(record.Sub.Value, out _),
        _FIN_HALIDOM_ID => nation.Halidoms.FindOrAdd(record.Sub.Value, out _),
        _FIN_POS_UNIQID => nation.Formations.FindOrAdd(record.Sub.Value / 10 * 10, out _),
        _FIN_PC_BLD_ID => nation.Buildings.FindOrAdd(record.Sub.Value, out _),
        _FIN_COMMAND_ID => nation.UserCommands.FindOrAdd(record.Sub.Value, out _),
        _FIN_QUESTING_ID => nation.QuestIngs.FindOrAdd(record.Sub.Value, out _),
        _FIN_QUESTCOM_ID => nation.QuestComs.FindOrAdd(record.Sub.Value, out _),
        _FIN_PBUF_ID => nation.PlayerBufs.FindOrAdd(record.Sub.Value, out _),
        _FIN_REPUTE_ID => nation.Reputations.FindOrAdd(record.Sub.Value, out _),
        _ => null,
    };
}
