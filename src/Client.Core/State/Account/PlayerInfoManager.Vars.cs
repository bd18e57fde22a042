using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Reads any value of the state by its var and a key. The var tells the kind of record, the key is the record's id.</summary>
public sealed partial class PlayerInfoManager
{
    /// <summary>
    /// Reads a value. Returns <see cref="Sentinel.ErrorValue"/> if there is none. The key is ignored for values of the account and of the server.
    /// Items have no single key: use <see cref="GetPlayerItemData"/>.
    /// </summary>
    public long GetPlayerData(long key, long var) => FindRecord(key, var)?.GetVarValue(var) ?? Sentinel.ErrorValue;

    /// <summary>Reads a value of an item in the bag. Returns -1 if there is none.</summary>
    public long GetPlayerItemData(long itemID, long var, long itemIndex) =>
        var is >= _FIN_ITEM_START and <= _FIN_ITEM_END && MyNation?.GetItem(itemID, itemIndex) is { } item && item.GetData(var, out var value)
            ? value
            : Sentinel.NonSelectedValue;

    InventoryBase? FindRecord(long key, long var) => CurrentVarOf(var) switch
    {
        >= _FIN_PC_START and <= _FIN_PC_END => NormalData,
        >= _FIN_CMD_START and <= _FIN_CMD_END => MyNation?.GetCommander(key) ?? CSPlayer.Instance.GetCommander(key),
        >= _FIN_GLOBAL_START and <= _FIN_GLOBAL_END or >= _FIN_GLOVAR_START and <= _FIN_GLOVAR_END => GlobalInfo.Instance,
        >= _FIN_NAT_START and < _FIN_NAT_END => GetNation(key == 0 ? GlobalVar.CONST_PLAYERNATIONID : key),
        >= _FIN_POS_START and <= _FIN_POS_END => MyNation?.GetFormationPosByUNIQ(key),
        >= _FIN_TROOPS_START and <= _FIN_TROOPS_END => GetTroopsPos(CSVDataParser.Instance.GetCSVIntData("TroopsPosition", "TPOS_NAT", key), key),
        >= _FIN_BTL_START and <= _FIN_BTL_END => Elsewhere.Find(Sought.Battle, key),
        >= _FIN_BTL_OBJECT_START and <= _FIN_BTL_OBJECT_END => Elsewhere.Find(Sought.BattleObject, key),
        var other => MyNation?.Records.FirstOrDefault(records => records.Holds(other))?.Find(key),
    };

    /// <summary>Converts the var of a previous value (see <see cref="InventoryBase"/>) to that of the current value. Other vars stay the same.</summary>
    static long CurrentVarOf(long var) => var is >= 30000 and < 40000 ? var - InventoryBase._OLD_VAR_DIFF : var;
}
