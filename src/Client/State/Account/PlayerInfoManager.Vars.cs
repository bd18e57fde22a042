using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Every value of the state by its var: the var tells the kind of record, the key which one.</summary>
public sealed partial class PlayerInfoManager
{
    /// <summary>
    /// A value, or <see cref="Sentinel.ErrorValue"/> when there is none. For the account's and the server's own values the key does
    /// not matter. Items have no single key: see <see cref="GetPlayerItemData"/>.
    /// </summary>
    public long GetPlayerData(long key, long var) => FindRecord(key, var)?.GetVarValue(var) ?? Sentinel.ErrorValue;

    /// <summary>A value of an item in the bag, or -1.</summary>
    public long GetPlayerItemData(long itemID, long var, long itemIndex) =>
        var is >= _FIN_ITEM_START and <= _FIN_ITEM_END && MyNation?.GetItem(itemID, itemIndex) is { } item && item.GetData(var, out var value)
            ? value
            : Sentinel.NonSelectedValue;

    InventoryBase? FindRecord(long key, long var) => HomeOf(var) switch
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

    /// <summary>The var itself, or the one whose value of before it holds.</summary>
    static long HomeOf(long var) => var is >= 30000 and < 40000 ? var - InventoryBase._OLD_VAR_DIFF : var;
}
