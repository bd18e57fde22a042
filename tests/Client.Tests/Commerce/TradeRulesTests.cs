/*
 * Pins down the numbers behind an offer, its charge in silver and its least price in gold, and the
 * bytes of an item search. Both tests call the shared code directly, without realm or window.
 */
using Larkon.Shared;
using static Larkon.Shared.TRADE_TYPE;

namespace Larkon.Client.Tests;

public class TradeRulesTests
{
    [Theory]
    [InlineData(TRADE_TYPE_ITEM, 0, 70, 0, 0, 50_000, 200)]
    [InlineData(TRADE_TYPE_ITEM, 0, 70, 3, 0, 300_000, 200)]
    [InlineData(TRADE_TYPE_ITEM, 12_345, 80, 0, 0, 10_000, 105)]        // the square root is 111, and counts as 110
    [InlineData(TRADE_TYPE_ITEM, 1_000_000, 30, 1, 0, 6_000, 505)]
    [InlineData(TRADE_TYPE_COMMANDER, 13, 7, 0, 0, 10_000, 1125)]
    [InlineData(TRADE_TYPE_COMMANDER, 13, 7, 2, 20, 40_000, 900)]
    [InlineData(TRADE_TYPE_COMMANDER, 0, 1, 0, 50, 1_000, 10)]          // at least 10
    [InlineData(TRADE_TYPE_COMMANDER, 0, 12, 0, 0, 30_000, 1000)]
    [InlineData(TRADE_TYPE_COMMANDER, -1, 0, 0, 0, 1_000, 10)]
    public void What_an_offer_costs_and_the_least_price(TRADE_TYPE type, long putIn, long grade, long period, long lowered, long silver, long gold) =>
        Assert.Equal((silver, gold), TradeRules.GetTradeChargeAndMinPrice(type, putIn, grade, period, lowered));

    /// <summary>
    /// A body has 72 bytes and 8 more for each named item: three make 72 + 24 = 96. The test turns
    /// an empty found list into null, which puts no limit on names and is written as count 0; null
    /// becomes an empty list, a name that fits nothing, written as -1.
    /// </summary>
    [Theory]
    [InlineData(new long[0], 72, 0)]
    [InlineData(null, 72, -1)]
    [InlineData(new long[] { 7, 8, 9 }, 96, 3)]
    public void A_search_names_what_fits(long[]? found, int length, long count)
    {
        var search = new ItemSearch { Named = found is [] ? null : [.. found ?? []], MaxEnchant = 4, Grade = 20, Page = 2, Order = 1 };

        var body = search.ToBytes();

        Assert.Equal(length, body.Length);
        Assert.Equal([4, count], [BitConverter.ToInt64(body, 24), BitConverter.ToInt64(body, 32)]);
        Assert.Equal([20, 500, 2, 1], Enumerable.Range(0, 4).Select(number => BitConverter.ToInt64(body, length - 32 + 8 * number)));
        Assert.Equal(found ?? [], ItemSearch.Read(body).Named ?? []);
    }
}
