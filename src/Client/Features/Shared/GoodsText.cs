using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Texts for prices and rewards.</summary>
static class GoodsText
{
    const long InGold = 5367955;
    const long InVouchers = 5367956;
    const long InBoth = 5367957;

    /// <summary>A price in gold, and how much of it is paid in vouchers, which are used first.</summary>
    [TextFunction("FUN_STR_GOLD:xxx")]
    public static string OfPurse(long gold)
    {
        var vouchers = Math.Min(gold, CSPlayer.Instance.Amount(_FIN_PC_SILVERCHECK));
        var words = GUIManager.Text(vouchers <= 0 ? InGold : vouchers == gold ? InVouchers : InBoth);
        return StringManager.Instance.MakeString(words, [gold, vouchers]) ?? "";
    }

    /// <summary>The text of a button that has a coin on its left: first the price, then what the button does.</summary>
    public static string DeedForGold(long gold, string? deed) => $"{{C FFC85A}}{gold}{{C ?}}  ·  {deed}";

    /// <summary>For example "1,200 silver, 40 fame".</summary>
    public static string InWords(this Goods goods) => string.Join(", ", GoodsLook.Vars
        .Where(var => goods[var] > 0)
        .Select(var => $"{CSUtils.GetString_Currency(goods[var])} {GUIManager.Text(GoodsLook.NameOf(var))?.Trim().ToLowerInvariant()}"));
}
