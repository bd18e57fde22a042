using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Which fronts, which floors of the gem mine, and which positions there are open to the player.</summary>
public static partial class CSUtilManager
{
    static CSVDataParser Data => CSVDataParser.Instance;

    /// <summary>How hard a front is, in a word.</summary>
    public static string GetNationMode(long nation) => Data.GetCSVIntData("Nation", "NAT_MODE_CLASS", nation) is >= 0 and <= 2 and var mode
        ? CSUtils.GetLocalString($"CSUtilManager__{mode + 1}") ?? ""
        : "";

    /// <summary>The first position of a nation opens with the nation, each other one with the position before it.</summary>
    public static bool IsOpenableTroopsTID(long position)
    {
        var required = Data.GetCSVIntData("TroopsPosition", "TPOS_REQ_ATK", position);
        return required < 1 || (Data.GetCSVIntData("TroopsPosition", "TPOS_NUM", position) == 1
            ? IsOpenableNationTID(Data.GetCSVIntData("TroopsPosition", "TPOS_NAT", position))
            : IsWon(required));
    }

    public static bool IsOpenableNationTID(long nation) => nation >= FrontRules.Ternholm
        && Data.GetCSVIntData("Nation", "NAT_REQ_SPAWN_TROOP", nation) is >= 0 and var required && (required == 0 || IsWon(required));

    public static bool IsOpenableNationGID(long group) =>
        Data.GetCSVIntData("NationGroup", "NATG_REQ_SPAWN_TROOP", group) is var required && (required < 1 || IsWon(required));

    /// <summary>The nation with which a group begins, or 0.</summary>
    public static long GetFirstNationTIDByNationGID(long group) => NationsOf(group).DefaultIfEmpty().Min();

    /// <summary>The position with which a group begins, or 0.</summary>
    public static long GetFirstTposIDByNationGID(long group) => PositionsOf(GetFirstNationTIDByNationGID(group)).DefaultIfEmpty().Min();

    /// <summary>The position with which a group ends, or 0: whoever has won it has cleared the group.</summary>
    public static long GetLastTposIDByNationGID(long group) => PositionsOf(NationsOf(group).DefaultIfEmpty().Max()).DefaultIfEmpty().Max();

    static IEnumerable<long> NationsOf(long group) => Keys("Nation", "NAT_INDEX", group);

    static IEnumerable<long> PositionsOf(long nation) => Keys("TroopsPosition", "TPOS_NAT", nation);

    static IEnumerable<long> Keys(string table, string column, long value) =>
        Data.Tables.Rows(table).Where(row => row.Number(column) == value).Select(row => row.ID);

    static bool IsWon(long position) => Data.Host.GetPlayerData(_FIN_TROOPS_POS_WIN, position) > 0;
}
