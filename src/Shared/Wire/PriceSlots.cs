namespace Larkon.Shared;

/// <summary>
/// The price that a player has agreed to goes before his request, in the last of the slots that requests have for their numbers: for each amount its
/// kind and how much, from the end on. No request has so many numbers, and a server that knows nothing of this doesn't look there.
/// </summary>
public static class PriceSlots
{
    const int Most = 3;

    public static VarDataPair[] Write(Goods price)
    {
        var slot = VarTypeDef.VTD_LOCALVAR_16;
        return [.. price.All.Where(good => good.Kind == GoodKind.Amount).DefaultIfEmpty(new Good(GoodKind.Amount, ENUMLIST._FIN_PC_GOLD, 0)).Take(Most)
            .SelectMany(good => (VarDataPair[])[new(slot--, good.Id), new(slot--, good.Amount)])];
    }

    /// <summary>Takes the price out of what a client has sent before its request. None when it has named none.</summary>
    /// <param name="numbers">All slots from <see cref="VarTypeDef.VTD_LOCALVAR_1"/> on.</param>
    public static Goods? Take(Span<long?> numbers)
    {
        Goods? price = null;
        for (var slot = numbers.Length - 1; slot >= numbers.Length - 2 * Most && numbers[slot] is { } kind && numbers[slot - 1] is { } amount; slot -= 2)
        {
            price = (price ?? Goods.None) + Goods.Of(kind, amount);
            numbers[slot] = numbers[slot - 1] = null;
        }
        return price;
    }
}
