/*
 * Checks the arithmetic for items: silver for strengthening, the highest level and plus values,
 * shop prices and competition returns. Most cases go through one shared ItemRules over a table
 * with a weapon (1) and a helmet (2), and nothing in it depends on a player. Only the purchase
 * test sets up a TestPlayer, since it needs gold and a bag.
 */
using Larkon.Shared;
using ZPGUIManager;

namespace Larkon.Client.Tests;

public class ItemRulesTests
{
    static readonly ItemRules Rules = new(Tables());

    static GameTables Tables()
    {
        var tables = new GameTables();
        // Tables are split at tabs, so the commas, which are easier to read here, are replaced.
        // Null tells the loader that there is no table of that name.
        tables.Load(name => name == "Item" ? """
            ITEM_ID,ITEM_TYPE,ITEM_GRADE,ITEM_REQ_UP_LV,ITEM_LIMIT_ENCHANT,ITEM_REQ_GOLD
            1,10,50,105,15,30
            2,50,50,105,15,30
            """.Replace(',', '\t') : null);
        return tables;
    }

    /// <summary>
    /// ErrorValue stands for a missing value: an item that was never transcended.
    /// </summary>
    static TestRecord Item(long id, long transcended = Sentinel.ErrorValue) =>
        new() { [ENUMLIST._FIN_ITEM_ID] = id, [ENUMLIST._FIN_ITEM_TRANSCEND_LEVEL] = transcended };

    [Theory]
    [InlineData(10, 0, 60)]
    [InlineData(10, 10, 78)]
    [InlineData(70, 0, 2211)]
    [InlineData(70, 9, 2700)]
    public void Silver_for_strengthening(long grade, long level, long silver) =>
        Assert.Equal(silver, Rules.GetStrengthItemSilverValue(grade, level));

    [Fact]
    public void Silver_spent_on_an_item() => Assert.Equal(663, Rules.GetACCReqSilverOnStrengthenItem(10, 10));

    /// <summary>
    /// The limit of 15 comes from ITEM_LIMIT_ENCHANT; the first transcendence adds 7 to it and the
    /// second another 5.
    /// </summary>
    [Theory]
    [InlineData(Sentinel.ErrorValue, 15)]
    [InlineData(1, 22)]
    [InlineData(2, 27)]
    public void Transcended_items_can_be_strengthened_further(long transcended, long level) =>
        Assert.Equal(level, Rules.GetMaxEnchantLevelOfItem(Item(1, transcended)));

    /// <summary>
    /// The first transcendence raises 384 by half to 576. Where a plus effect isn't possible the
    /// answer is 1 and not 0.
    /// </summary>
    [Theory]
    [InlineData(1, ItemPlusProperty.ITEM_EQP_PATK, 0, 384)]
    [InlineData(1, ItemPlusProperty.ITEM_EQP_PATK, 1, 576)]
    [InlineData(1, ItemPlusProperty.ITEM_EQP_PATK, 2, 692)]
    [InlineData(1, ItemPlusProperty.ITEM_EQP_PDEF, 0, 1)]     // weapons can't have it
    [InlineData(2, ItemPlusProperty.ITEM_EQP_PATK, 0, 1)]     // helmets have no plus effects
    public void The_most_that_a_plus_effect_gives(long item, ItemPlusProperty kind, long transcended, float most) =>
        Assert.Equal(most, Rules.GetMaxPlusValueOfItem(Item(item, transcended), 50, kind));

    /// <summary>
    /// Three pieces at 30 gold cost 90 without a sale, which ErrorValue stands for.
    /// </summary>
    [Theory]
    [InlineData(15, 75)]
    [InlineData(Sentinel.ErrorValue, 90)]
    public void The_gold_shop_with_and_without_a_sale(long sale, long price) => Assert.Equal(price, Rules.GetGoldShopPrice(1, 3, sale));

    /// <summary>
    /// The price is 70% rounded down: 7 gives 4.9 and so 4, and a cost of 1 becomes free.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(7, 4)]
    [InlineData(10, 7)]
    public void Gems_of_the_right_material_cost_less(long cost, int price) => Assert.Equal(price, Rules.GetCost_Jewel_Discount(cost));

    /// <summary>
    /// Level 0 brings nothing, and neither does a place after the rewarded ones, such as 11.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(20, 3, 8500)]
    [InlineData(20, 11, 0)]
    public void Returns_of_a_competition(float level, long place, long silver) =>
        Assert.Equal(silver, GameConstants.GetCompeteReturn(level, place));

    /// <summary>
    /// One item costs 30 gold, so 29 is too little. The bag already holds item 900, so with a
    /// single slot there is no room.
    /// </summary>
    [Theory]
    [InlineData(29, 10, false)]
    [InlineData(30, 10, true)]
    [InlineData(30, 1, false)]
    [InlineData(30, 220, true)]       // the client doesn't refuse it, because a bag of this size can't grow, and the server decides
    public void A_purchase_takes_gold_and_room(long gold, long slots, bool isPossible)
    {
        var player = new TestPlayer("Item\nITEM_ID ITEM_REQ_GOLD\n1 30")
        {
            Values = { [ENUMLIST._FIN_PC_GOLD] = gold, [ENUMLIST._FIN_PC_MAX_ITEMSLOT] = slots },
            Items = { [900] = new TestRecord() },
        };

        Assert.Equal(isPossible, SpecialOffers.CheckPurchase_EventStore(1));
    }
}
