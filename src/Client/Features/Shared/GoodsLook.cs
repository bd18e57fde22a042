using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>
/// The names and pictures of goods that are only amounts, such as silver. Each kind is identified by the var that contains the player's amount.
/// </summary>
static class GoodsLook
{
    /// <summary>In the order in which prices list them.</summary>
    static readonly (long Var, long Name, string Picture)[] All =
    [
        (_FIN_PC_SILVER, 3900054, "silver"), (_FIN_PC_FAME, 3900056, "fame"), (_FIN_PC_IRON, 3900187, "iron"), (_FIN_PC_GOLD, 3900189, "gold"),
        (_FIN_PC_JUSTICE, 3900132, "laurels"), (_FIN_PC_SILVERCHECK, 3900475, "vouchers"), (_FIN_PC_FOOD, 3900185, "food"),
        (_FIN_PC_ORDER, 3900186, "orders"), (_FIN_PC_TROOPS, 3900188, "soldiers"), (_FIN_PC_KEEPSAKE, 3900437, "trophies"),
        (_FIN_PC_COMPETE_MONEY, 3900487, "medals"), (_FIN_PC_GOLD_MILEAGE, 3900488, "tallies"), (_FIN_PC_CASHPOINT, 3901077, "credit"),
        (_FIN_GMEM_CONTRI, 3901082, "guild"),
    ];

    public static IEnumerable<long> Vars => All.Select(one => one.Var);

    /// <summary>The text id of the name; 0 for other vars.</summary>
    public static long NameOf(long var) => Array.Find(All, one => one.Var == var).Name;

    /// <summary>The path of the picture below "Img"; empty for other vars.</summary>
    public static string PictureOf(long var) => Array.Find(All, one => one.Var == var) is { Picture: { } picture } ? "icons/" + picture : "";
}
