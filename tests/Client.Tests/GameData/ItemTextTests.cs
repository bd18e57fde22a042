/*
 * Checks the texts that describe an item or compare two. The tables give the sword its basic
 * values and the words for them, the record adds what the player has made of it, and
 * CSItemBasicInfo puts both together with colour tags. A label is passed along, so each call needs
 * one in a scene object.
 */
using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

public class ItemTextTests
{
    /// <summary>
    /// 55 hits are tenths of a percent and shown as 5.5%. ITEM_ADD_ENCHANT is the attack gained
    /// with each level.
    /// </summary>
    const string Tables = """
        Item
        ITEM_ID ITEM_TYPE ITEM_GRADE ITEM_REQ_UP_LV ITEM_ADD_ENCHANT ITEM_EQP_PATK ITEM_EQP_HIT ITEM_DESC ITEM_SKILLBOOK
        1 10 50 105 8 120 55 9 0
        """;

    readonly TestPlayer player = new(
        Tables,
        "ItemPlusProperty\nIPP_ID IPP_KORNAME\n1 1\n2 2",
        "String\nSTR_ID STR_STRING_KR\n1 Attack\n2 Hits\n3900348 +\n9 Old\\nsteel\n3900206 Nothing\n3900472 Now:");

    /// <summary>
    /// At level 3 the sword has 120 + 3 × 8 = 144 attack. Its plus effect is of type 2, hits, with
    /// 40 tenths: +4.0%.
    /// </summary>
    readonly TestRecord sword = new()
    {
        [ENUMLIST._FIN_ITEM_ID] = 1, [ENUMLIST._FIN_ITEM_CUR_ENCHANT] = 3,
        [ENUMLIST._FIN_ITEM_PLUS_TYPE1] = 2, [ENUMLIST._FIN_ITEM_PLUS_MOUNT1] = 40,
    };

    static PnxLabel Label() => new SceneObject("Label").Add(new PnxLabel { Rect = new Rect(0, 10, 200, 20) });

    [Fact]
    public void A_tooltip_tells_what_the_item_gives()
    {
        player.Items[900] = sword;

        Assert.Equal(
            """
            Attack: <color=#63b553ff>144</color><color=#a79a77ff>(120</color><color=#5b8254ff> +24</color>) / <color=#5b8254ff>+8</color>
            Hits: 5.5%

            <color=#63b553ff>Hits: +4.0%</color><color=#d2b4f0ff>  (Max: 19.1%)</color>

            Old
            steel
            """,
            CSItemBasicInfo.Instance.GetStringOfitemAbility(Label(), 900, ItemDescType.EID_ALL));
    }

    /// <summary>
    /// The ID types take a row of the item table and so show 120 without strengthening; the EID
    /// types take an item of the player. An id that isn't found gives null, and so does asking for
    /// the trade value of an item that is his own.
    /// </summary>
    [Theory]
    [InlineData(ItemDescType.ID_VALUEFIRST, 1, "Attack: 120 / <color=#5b8254ff>+8</color>")]
    [InlineData(ItemDescType.ID_VALUESECOND, 1, "Hits: 5.5%")]
    [InlineData(ItemDescType.ID_VALUE, 0, null)]
    [InlineData(ItemDescType.EID_VALUE, 901, null)]
    [InlineData(ItemDescType.EID_VALUE | ItemDescType.TRADE_VALUE, 900, null)]
    public void Parts_of_a_tooltip(ItemDescType type, long id, string? text)
    {
        player.Items[900] = sword;
        Assert.Equal(text, CSItemBasicInfo.Instance.GetStringOfitemAbility(Label(), id, type));
    }

    [Fact]
    public void A_comparison_tells_gains_and_losses()
    {
        var text = CSItemBasicInfo.Instance.GetStringOfPropertyVariation(Label(), null, sword);

        // Giving up the sword for nothing loses its whole 144 attack and 5.5 + 4.0 = 9.5% hits.
        // Spaces are taken out first, so only words, numbers and colours are compared.
        Assert.Equal(["Attack<color=#f05c5cff>-144</color>", "<color=#63b553ff>Hits</color><color=#f05c5cff>-9.5%</color>"], text.Replace(" ", "").Split('\n'));
        Assert.Equal("<color=#f05c5cff>Nothing</color>", CSItemBasicInfo.Instance.GetStringOfPropertyVariation(Label(), null, null));
    }
}
