using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Whether fronts, floors of the gem mine and their positions are open to the player.</summary>
public static partial class CSUtilManager
{
    static CSVDataParser Data => CSVDataParser.Instance;

    /// <summary>The difficulty of a front as a word.</summary>
    public static string GetNationMode(long nation) => Data.GetCSVIntData("Nation", "NAT_MODE_CLASS", nation) is >= 0 and <= 2 and var mode
        ? CSUtils.GetLocalString($"CSUtilManager__{mode + 1}") ?? ""
        : "";

    /// <summary>Whether a position is open. The first one opens together with its nation, the others after the previous one is won.</summary>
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

    /// <summary>The first nation of a group, or 0.</summary>
    public static long GetFirstNationTIDByNationGID(long group) => NationsOf(group).DefaultIfEmpty().Min();

    /// <summary>The first position of a group, or 0.</summary>
    public static long GetFirstTposIDByNationGID(long group) => PositionsOf(GetFirstNationTIDByNationGID(group)).DefaultIfEmpty().Min();

    /// <summary>The last position of a group, or 0. A player who has won it has completed the group.</summary>
    public static long GetLastTposIDByNationGID(long group) => PositionsOf(NationsOf(group).DefaultIfEmpty().Max()).DefaultIfEmpty().Max();

    static IEnumerable<long> NationsOf(long group) => Keys("Nation", "NAT_INDEX", group);

    static IEnumerable<long> PositionsOf(long nation) => Keys("TroopsPosition", "TPOS_NAT", nation);

    static IEnumerable<long> Keys(string table, string column, long value) =>
        Data.Tables.Rows(table).Where(row => row.Number(column) == value).Select(row => row.ID);

    static bool IsWon(long position) => Data.Host.GetPlayerData(_FIN_TROOPS_POS_WIN, position) > 0;
}
