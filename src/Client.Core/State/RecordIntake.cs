using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Reports that a record about another player has arrived.</summary>
public sealed record OtherPlayerChanged;

/// <summary>
/// Stores the records that the game server sends. Once the player is in the game, changes of the player's own records and the server's values are
/// reported.
/// </summary>
static class RecordIntake
{
    static CSPlayer Player => CSPlayer.Instance;

    [OnRecord(_FIN_GLOBAL_START), OnRecord(_FIN_GLOVAR_START)]
    static void OfServer(CategoryRecord record)
    {
        Update(GlobalInfo.Instance, record, 0);
        Tell(record, _FIN_GLOBAL_START, 0, 0, isNew: false);
    }

    [OnRecord(_FIN_PC_ID)]
    static void OfAccount(CategoryRecord record)
    {
        Player.UpdateNormalData(record.OwnerID, record.Fields);
        Tell(record, _FIN_PC_ID, 0, record.OwnerID, isNew: false);
    }

    [OnRecord(_FIN_NAT_ID)]
    static void OfNation(CategoryRecord record)
    {
        var (kind, key) = record.Sub;
        var nation = Player.GetPlayerInfo(record.OwnerID).AddNewNation(record.Category.Value);
        if (FindOrAdd(nation, record, out var isNew) is not { } found)
        {
            Unhandled.Report("record of a nation", $"{kind}");
            return;
        }
        // An item's key is its row id, which is not unique. A nation has its id already.
        if (kind is not (_FIN_NAT_ID or _FIN_ITEM_ID))
            found.Update(kind, key);
        Update(found, record, key);
        if (found is ItemComponent thing)
            Player.EnsureItemID(thing);
        if (kind == _FIN_PBUF_ID && Player.IsMe(record.OwnerID) && Nation.TypeOf(key) == BuffType.BuffType_Offece)
            CSStipendInfo.Instance.UpdateStipendByBuffID(key, isReset: false);
        Tell(record, kind, nation.NationID, key, isNew, (found as ItemComponent)?.Index ?? 0);
    }

    /// <summary>Receives the items that a commander wears.</summary>
    [OnRecord(_FIN_CMD_ID)]
    static void OfCommander(CategoryRecord record)
    {
        var (kind, key) = record.Sub;
        var account = Player.GetPlayerInfo(record.OwnerID);
        if (kind != _FIN_ITEM_ID)
        {
            Unhandled.Report("record of a commander", $"{kind}");
            return;
        }
        if (account.GetCommander(record.Category.Value) is not { } commander)
        {
            Unhandled.Warn("The server sends gear for a commander who is not there.");
            return;
        }
        var item = commander.AddNewItem(key, out var isNew);
        Update(item, record, key);
        Player.EnsureItemID(item);
        Tell(record, kind, account.GetNationIDByCommander(commander.CMDID), key, isNew, item.Index, commander.CMDID);
    }

    static InventoryBase? FindOrAdd(Nation nation, CategoryRecord record, out bool isNew)
    {
        var key = record.Sub.Value;
        isNew = false;
        return record.Sub.Var switch
        {
            _FIN_NAT_ID => nation,
            _FIN_ITEM_ID => nation.AddNewItem(key, record.GetValue(_FIN_ITEM_INDEX), record.GetValue(_FIN_ITEM_EID), out isNew),
            // The last digit of the id is only the layout.
            _FIN_POS_UNIQID => nation.Formations.FindOrAdd(key / 10 * 10, out isNew),
            var kind => nation.Records.FirstOrDefault(records => records.Kind == kind)?.FindOrAdd(key, out isNew),
        };
    }

    /// <summary>Whether changes of a record are reported: it is the server's or the player's own, and the player is in the game.</summary>
    static bool IsWaitedFor(CategoryRecord record) =>
        Player.IsDBDataDownLoaded && (record.Category.Var is _FIN_GLOBAL_START or _FIN_GLOVAR_START || Player.IsMe(record.OwnerID));

    static void Update(InventoryBase found, CategoryRecord record, long key)
    {
        if (IsWaitedFor(record))
            CSObserverProcess.Instance.Update(found, record.Fields, key);
        else
            found.UpdateDataPair(record.Fields);
    }

    static void Tell(CategoryRecord record, long kind, long nation, long key, bool isNew, long index = 0, long commander = 0)
    {
        var type = isNew ? ListDataUpdateType.ADD : ListDataUpdateType.CONTENTS;
        if (IsWaitedFor(record))
            CSObserverProcess.Instance.RecordChanged(kind, nation, key, type, index, commander);
        else if (Player.IsDBDataDownLoaded)
            News.Tell(new OtherPlayerChanged());
    }
}
