/*
 * Checks the numbers and permissions that CSPlayer works out from the player's data: taxes, limits
 * of troops and stores, free slots, places of commanders, and states of war and chat. The lord
 * field loads tables for two buildings and three messages, and the tests send values with
 * lord.Has, lord.Owns and Build before they read the properties. Some of these questions also show
 * a line to the player, and the constructor collects such lines in told. Several questions change
 * what the next one answers, so the order of calls within a test matters.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>The castle's income, prices, and warnings to the player.</summary>
public sealed class LordQueryTests : IDisposable
{
    const string Tables = """
        BldIronStorage
        ID BLD_IRON_MAX_IRON
        3 500
        """;

    /// <summary>
    /// A message leads to its text by MSGS_STRING: MSYS_ITEM_FULL has 5, and String row 5 is
    /// "items", the text that told receives.
    /// </summary>
    readonly Lord lord = new(
        Tables,
        "BldBarracks\nID BLD_BARC_MAX_TROOPS\n2 6000",
        "MsgSystem\nID MSGS_NUM MSGS_TYPE MSGS_PREFAB MSGS_STRING\n" +
        "MSYS_ITEM_FULL 1 3 - 5\nMSYS_COMMANDER_FULL 2 3 - 6\nMSYS_COMMANDER_FORMATION 3 3 - 7",
        "String\nID STR_STRING_KR\n5 items\n6 commanders\n7 placed");

    readonly List<string> told = [];

    /// <summary>
    /// Field initialisers run before this body, so the game of lord already exists when the
    /// listener is added.
    /// </summary>
    public LordQueryTests() => MessageLines.Instance.Listen(line => told.Add(line.Text));

    CSPlayer Player => lord.Player;

    public void Dispose() => lord.Dispose();

    [Fact]
    public void People_pay_taxes()
    {
        // Without houses there are 250 people, and each pays 15.
        Assert.Equal((250, 250 * 15), (Player.PeopleCount, Player.CollectTaxAmount));
        foreach (var (house, level) in ((long, long)[])[(12, 3), (13, 2), (14, 0), (15, 5)])
            Build(house, level);
        Assert.Equal(515, Player.PeopleCount);
        Build(GameConstants.AccountHall_BID, 10);
        lord.Has((_FIN_PC_TAX_PRO, 90), (_FIN_PC_CIVILIAN_PRO, -5));
        // A bonus of 100 percent doubles the tax of 515 people, 15 * 1030. The -5 doesn't lower
        // it.
        Assert.Equal((100, 15 * 1030), (Player.PlusTaxPercent, Player.CollectTaxAmount));
        lord.Has((_FIN_PC_TAX_PRO, 900));
        // The percentage has an upper limit: 900 comes out as 350.
        Assert.Equal(350, Player.PlusTaxPercent);
    }

    [Fact]
    public void Troops_need_room_and_food()
    {
        lord.Has((_FIN_PC_TROOPS, 3_000), (_FIN_PC_FOOD, 10));
        // There is room for 1,000 more, but one food feeds 30 troops, so 10 food allow only 300.
        Assert.Equal((4_000, 300), (Player.MaxCallUpCount, Player.PossibleCallUpCount));
        lord.Has((_FIN_PC_FOOD, 1_000));
        // Now the room is the limit. Food is rounded up: 101 troops need more than 3, so 4.
        Assert.Equal((1_000, 4), (Player.PossibleCallUpCount, Player.GetFoodOfTroops(101)));
        Build(GameConstants.CallUPBuildingID, 2);
        Build(GameConstants.CONST_IronStorage_BID, 3);
        Assert.Equal((6_000, 6_500, 5_000), (Player.MaxCallUpCount, Player.MaxIron, Player.MaxFood));
        lord.Owns(_FIN_PBUF_ID, 40143, (_FIN_PBUF_LTIME, 1));
        // With this buff the limits are five, two and three times as high as before.
        Assert.Equal((30_000, 13_000, 15_000), (Player.MaxCallUpCount, Player.MaxIron, Player.MaxFood));
    }

    /// <summary>
    /// The levels 3 and 4, and also 100 and 101, stand on both sides of a step: the upper level of
    /// a step still belongs to it.
    /// </summary>
    [Theory]
    [InlineData(3, 1), InlineData(4, 2), InlineData(10, 2), InlineData(100, 7), InlineData(101, 8)]
    public void The_training_ground_allows_so_many_formations(long level, int formations) =>
        Assert.Equal(formations, Player.GetDispositionMaxNumber(level));

    [Fact]
    public void A_poor_training_ground_is_told_once_when_it_is_half_way_up()
    {
        lord.Has((_FIN_PC_LEVEL, 30));
        Build(GameConstants.TrainingBuildingID, 3);
        // At level 3 the answer stays true when asked again. At level 12 the first question uses
        // it up, and the second gets false.
        Assert.Equal((true, true), (Player.IsUniquPositionByLackTraningGroundBldLv(), Player.IsUniquPositionByLackTraningGroundBldLv()));
        Build(GameConstants.TrainingBuildingID, 12);
        Assert.Equal((true, false), (Player.IsUniquPositionByLackTraningGroundBldLv(), Player.IsUniquPositionByLackTraningGroundBldLv()));
    }

    [Fact]
    public void A_full_bag_takes_nothing_more()
    {
        lord.Has((_FIN_PC_MAX_ITEMSLOT, 2), (_FIN_PC_MAX_CMDSLOT, 1));
        lord.Owns(_FIN_CMD_ID, 40, (_FIN_CMD_USESTATE, 0));
        lord.Owns(_FIN_ITEM_ID, 900, (_FIN_ITEM_INDEX, 1));
        // The second argument counts items. One is in the bag and there are two slots, so one more
        // fits and two don't.
        Assert.Equal((true, true, false), (Player.CheckSlotCount(0, 0), Player.CheckSlotCount(0, 1), Player.CheckSlotCount(0, 2)));
        // Both counts are too high here, but only the line about commanders is shown.
        Assert.False(Player.CheckSlotCount(1, 2));
        // The category is commander 40 and not the nation, so he wears this item. Taking it off
        // below shows the third line.
        lord.Receive((_FIN_CMD_ID, 40), (_FIN_ITEM_ID, 901), Lord.AID, (_FIN_ITEM_EID, 1));
        Player.EquipCancelAll(40);
        Assert.Equal(["items", "commanders", "items"], told);
    }

    [Fact]
    public void A_commander_with_a_place_stays()
    {
        lord.Owns(_FIN_CMD_ID, 40, (_FIN_CMD_USESTATE, 0));
        Assert.Equal((true, true), (Player.IsIdleCommander(40), Player.IsAttachableCommander(40)));
        lord.Owns(_FIN_POS_UNIQID, 10, (_FIN_POS_ID, 11), (_FIN_POS_CMD_ID1, 40));
        // The place at _FIN_POS_CMD_ID1 keeps commander 40 from both. Commander 41 isn't owned,
        // and the three refusals show one line in all.
        Assert.Equal((false, false, false), (Player.IsIdleCommander(40), Player.IsAttachableCommander(40), Player.IsAttachableCommander(41)));
        Assert.Equal(["placed"], told);
    }

    /// <summary>
    /// The state counts down from 3, by one for each further flag that is set.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 3), InlineData(1, 0, 0, 2), InlineData(1, 1, 0, 1), InlineData(1, 1, 1, 0)]
    public void The_war_of_the_countries_has_four_states(long isOn, long isJoined, long isMatched, long state)
    {
        // Whether the war is on is a global value with owner 0, while joining and matching belong
        // to the player.
        lord.Receive((_FIN_GLOBAL_START, 0), (_FIN_GLOBAL_START, 0), 0, (_FIN_GLO_CWARING, isOn));
        lord.Has((_FIN_PC_CWAR_JOINING, isJoined), (_FIN_PC_CWAR_MATCHING, isMatched));
        Assert.Equal(state, (long)Player.CWaringState);
    }

    [Fact]
    public void Fame_is_won_from_strong_lords()
    {
        lord.Has((_FIN_PC_CURRENT_POWER, 1_000_000));
        lord.Receive((_FIN_PC_ID, 8), (_FIN_PC_ID, 8), 8, (_FIN_PC_ATTACK_POWER, 1_000_000));
        // Lord 8 has as much attack power as the player has power. Of lord 9 nothing was received,
        // which gives 100, and the account 0 gives 0.
        Assert.Equal((919, 100, 0), (Player.GetStealPopularPoint(8), Player.GetStealPopularPoint(9), Player.GetStealPopularPoint(0)));
    }

    [Fact]
    public void Only_patrons_let_attacks_in_dungeons_follow_by_themselves()
    {
        lord.Owns(_FIN_PBUF_ID, 40143, (_FIN_PBUF_LTIME, 1));
        PlayerPrefsInfo.Instance.AutoBattleOptionInDungeon = true;
        Assert.True(Player.CanAutoBattleInDungeon());
        Player.MyNation!.PlayerBufs.Remove(40143);
        // Without the buff the option reads false as well, although it was set above.
        Assert.Equal((false, false), (Player.CanAutoBattleInDungeon(), PlayerPrefsInfo.Instance.AutoBattleOptionInDungeon));
    }

    [Fact]
    public void Whoever_leaves_a_room_talks_to_everybody_again()
    {
        CSDungeonChannelMgr.Instance.CurDunChannelID = 5;
        Assert.True(Player.SetCheckChatChannel(ChatChannel.DUNGEON));
        // A channel id of 0 means that the player is in no room, so his chat can't stay in
        // DUNGEON.
        CSDungeonChannelMgr.Instance.CurDunChannelID = 0;
        Assert.Equal(ChatChannel.WORLD, Player.CurChatChannel);
    }

    /// <summary>
    /// A second record of the same building replaces its level, as the training ground needs above.
    /// </summary>
    void Build(long building, long level) => lord.Owns(_FIN_PC_BLD_ID, building, (_FIN_PC_BLD_LV, level));
}
