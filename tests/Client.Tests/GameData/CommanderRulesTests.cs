/*
 * Checks the rules about commanders: what changing troops or skills costs, their colours in texts,
 * the buffs of supporters and the sets they form. The price rules are plain calculations on
 * arguments, while the singletons read tables and values of the TestPlayer created before them.
 * Values that a test needs are therefore set on the player first.
 */
using Larkon.Shared;

namespace Larkon.Client.Tests;

public class CommanderRulesTests
{
    /// <summary>
    /// For grade 9 the discount halves 250 to 125. Results are whole numbers.
    /// </summary>
    [Theory]
    [InlineData(9, 7, false, 250)]
    [InlineData(9, 7, true, 125)]
    [InlineData(3, 0, false, 5)]
    [InlineData(3, 5, false, 2)]
    [InlineData(6, 0, true, 50)]      // lower grades get no discount
    public void Gold_for_other_troops(long grade, long changed, bool isDiscount, long gold) =>
        Assert.Equal(gold, new CommanderRules().GetReqGoldOfInitCMDMOS_Kor(grade, changed, isDiscount));

    [Fact]
    public void A_discount_that_was_never_announced_does_not_run()
    {
        var player = new TestPlayer();
        // The discount value is missing here, and a missing value must not count as switched on.
        // Set to 1, it halves 350 to 175.
        Assert.Equal(350, CSCMDBasicInfo.Instance.GetReqGold_InitCmdSkill(9));

        player.Values[ENUMLIST._FIN_GLO_CHANGECMD_DISCOUNT] = 1;
        Assert.Equal(175, CSCMDBasicInfo.Instance.GetReqGold_InitCmdSkill(9));
    }

    [Fact]
    public void Texts_tell_the_chance_of_better_values()
    {
        _ = new TestPlayer();
        Assert.Equal(
            "{C 63B553FF}45%{C A79A77FF}(10{C 5B8254FF}+35{C A79A77FF})",
            StringManager.Instance.MakeString("@FUN[FUN_STR_USETICKET2:xxx]@", [25]));
    }

    [Theory]
    [InlineData(0, 5, "<color=#377eeaff>")]
    [InlineData(1, 5, "<color=#b05beaff>")]   // noble commanders have one colour for all grades
    [InlineData(2, 5, "<color=#ff28beff>")]
    public void Long_texts_know_noble_commanders_by_their_colour(long type, long grade, string tag) =>
        Assert.Equal(tag, new CSCMDBasicInfo().GetString_Color_ComplexCmd(type, grade));

    [Fact]
    public void Supporters_give_what_their_position_asks_for()
    {
        // The three abilities differ, so a position that reads the wrong one gives another number.
        var commander = new TestRecord
        {
            [ENUMLIST._FIN_CMD_GRADE] = 5, [ENUMLIST._FIN_CMD_STR] = 100, [ENUMLIST._FIN_CMD_INT] = 80, [ENUMLIST._FIN_CMD_WIL] = 60,
            [ENUMLIST._FIN_CMD_ENCHANT_LV] = 3, [ENUMLIST._FIN_LV] = 30,
        };

        Assert.Equal(new SupportBuff(4001, ENUMLIST._CAE_PDEF, 363, ENUMLIST._CAE_TDEF, 363), SupportBuff.Of(10, commander));
        Assert.Equal(new SupportBuff(4051, ENUMLIST._CAE_MAX_FORCE, 436), SupportBuff.Of(13, commander));
        Assert.Equal(new SupportBuff(4061, ENUMLIST._CAE_CRI, 143, ENUMLIST._CAE_CCRI, 120), SupportBuff.Of(14, commander));
        // Position 16 gives no support, and the result is the default value, not an exception.
        Assert.Equal(default, SupportBuff.Of(16, commander));
    }

    [Fact]
    public void A_set_is_complete_when_all_its_members_are_placed_somewhere()
    {
        // Formation 2453 counts the places of formation 10 as well.
        var player = new TestPlayer(
            """
            CommanderSetInfo
            CSI_ID CSI_CMD1 CSI_CMD2 CSI_CMD3 CSI_CMD4 CSI_CMD5 CSI_CMD6
            1 100 200 0 0 0 0
            2 300 0 0 0 0 0
            3 100 400 0 0 0 0
            """,
            """
            Commander
            CMD_ID CMD_FORM_ID
            100 100
            200 200
            300 300
            400 400
            """);
        // Set 1 needs 100 and 200. The first stands in formation 2453 and the second in 10, so the
        // set is complete only for 2453; formation 10 alone lacks commander 100.
        player.Formations[2453] = [100];
        player.Formations[10] = [200];
        player.Supports[2453] = [300];

        var sets = CSCMDSetBufInfo.Instance;
        Assert.Equal([1], sets.GetCMDSetBufListOnFormation(2453));
        Assert.Empty(sets.GetCMDSetBufListOnFormation(10));
        // Supporters count here too: 300 has no place in a formation, only a supporting one. Set 3
        // stays incomplete, as 400 is placed nowhere.
        Assert.True(sets.IsBuffCmdInDisposition(2, 2453));
        Assert.False(sets.IsBuffCmdInDisposition(3, 2453));
        // This asks which sets name commander 100, whether they are complete or not.
        Assert.Equal([1, 3], sets.GetCMDSetBufList(100)!);
    }
}
