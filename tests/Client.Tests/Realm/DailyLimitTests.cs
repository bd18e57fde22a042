/*
 * Checks daily counters, prices and rewards against a TestRealm whose clock the tests move by
 * hand. A test usually writes the starting values straight into the Player, sends requests through
 * the Guest as a client would, and then reads the Player again. Midnight is crossed by adding a
 * day and letting the realm settle, which resets the counters. Limits are mostly shown by asking
 * more often than allowed and finding that the surplus requests change neither gold nor goods.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>What a player can do or buy only some times a day, and the rising prices.</summary>
public sealed class DailyLimitTests : IDisposable
{
    readonly TestRealm realm = new();
    /// <summary>
    /// The guest is the client's side of the connection and the lord is the realm's own record of
    /// the same player, so a request sent by one shows in the other.
    /// </summary>
    readonly Guest guest;
    readonly Player lord;

    public DailyLimitTests()
    {
        guest = realm.Enter("corunne");
        lord = realm.Lord("Corunne");
        (lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK]) = (1_000, 0);
    }

    public void Dispose() => realm.Dispose();

    /// <summary>
    /// Settling after the clock has moved lets the realm act on the new time before the test looks
    /// at the result.
    /// </summary>
    void Pass(TimeSpan time)
    {
        realm.Clock.Now += time;
        realm.Settle();
    }

    [Fact]
    public void Taxes_are_collected_as_often_as_the_day_has_rounds()
    {
        // One round is left, so the first request pays and the second does not.
        lord[_FIN_PC_COLLECT_TAX] = 1;
        foreach (var isPaid in (bool[])[true, false])
        {
            var before = lord[_FIN_PC_SILVER];
            // Ends the rest between two levies, so that the second refusal can come only from the
            // used-up round.
            lord.EndRest(GameConstants.COMMAND_ID_LEVY);
            guest.Ask(PCCOMMAND_CG_REQ_GAINTAX);
            Assert.Equal(isPaid, lord[_FIN_PC_SILVER] > before);
        }
    }

    [Fact]
    public void Taxes_for_gold_get_dearer_and_never_exceed_the_highest_percentage()
    {
        var silver = lord[_FIN_PC_SILVER];
        // Far above any sensible percentage, so the expected amount below is worked out with
        // Taxes.HighestPercent instead.
        lord[_FIN_PC_TAX_PRO] = 10_000;

        for (var time = 0; time < 7; time++)
            guest.Ask(PCCOMMAND_CG_REQ_FORCE_GAINTAX);

        // The price rises by one up to 5 and stays there: seven times cost 25 gold and leave 975.
        Assert.Equal(1_000 - (1 + 2 + 3 + 4 + 5 + 5 + 5), lord[_FIN_PC_GOLD]);
        var round = Taxes.Amount(Taxes.People(lord.BuildingLevel, Math.Max(0, lord[_FIN_PC_CIVILIAN_PRO])), Taxes.HighestPercent);
        Assert.Equal(silver + 7 * round, lord[_FIN_PC_SILVER]);

        // A new day sets the price back to 1, hence 10 - 1 = 9.
        Pass(TimeSpan.FromDays(1));
        lord[_FIN_PC_GOLD] = 10;
        guest.Ask(PCCOMMAND_CG_REQ_FORCE_GAINTAX);
        Assert.Equal(9, lord[_FIN_PC_GOLD]);
    }

    [Fact]
    public void Five_lots_are_free_five_more_cost_gold_and_then_the_urn_is_closed()
    {
        lord.Build(GameConstants.MainBuildingID, 36);
        var missions = lord.Quests.Count;

        // Two requests more than there are free lots: five missions are added, and the surplus two
        // neither draw nor take gold.
        for (var time = 0; time < 7; time++)
            guest.Serialized(PCCOMMAND_CG_CHOOSE_LOTTERYQUEST_VAR1, 0);
        Assert.Equal((missions + 5, 1_000), (lord.Quests.Count, lord[_FIN_PC_GOLD]));
        // The parameter 1 agrees to pay. Five lots cost 150 gold together, 1,000 - 850, and the
        // last two requests find the urn closed.
        for (var time = 0; time < 7; time++)
            guest.Serialized(PCCOMMAND_CG_CHOOSE_LOTTERYQUEST_VAR1, 1);

        Assert.Equal((missions + 10, 850), (lord.Quests.Count, lord[_FIN_PC_GOLD]));
    }

    [Fact]
    public void A_lot_that_was_drawn_stays_out_of_the_urn_until_midnight()
    {
        const long rarest = 70;
        lord.Build(GameConstants.MainBuildingID, 36);
        // Marks every lot of these grades as drawn, which leaves only the rarest grade in the urn.
        foreach (var (grade, all) in new[] { (50, 3), (40, 10), (30, 30) })
            lord.Lots[grade] = all;
        var missions = lord.Quests.Keys.ToHashSet();

        for (var time = 0; time < 2; time++)
            guest.Serialized(PCCOMMAND_CG_CHOOSE_LOTTERYQUEST_VAR1, 0);
        // Single holds both halves of the rule: it fails if the two requests brought no mission,
        // and also if they brought two.
        Assert.Equal(rarest, lord.World.Cell("Quest", "QUEST_GRADE", lord.Quests.Keys.Single(one => !missions.Contains(one))));

        Pass(TimeSpan.FromDays(1));
        guest.Serialized(PCCOMMAND_CG_CHOOSE_LOTTERYQUEST_VAR1, 0);
        Assert.Equal(missions.Count + 2, lord.Quests.Count);
    }

    [Fact]
    public void Whoever_has_all_the_tasks_of_the_urn_is_told_and_pays_nothing()
    {
        lord.Build(GameConstants.MainBuildingID, 36);
        foreach (var task in lord.World.Rows("Quest").Where(row => lord.World.Cell("Quest", "QUEST_TYPE", row) == MissionRules.Drawn))
            Missions.Begin(lord.World, lord, task);
        // With the free lots used up, the next one would cost gold, so the unchanged 1,000 shows
        // that nothing was taken.
        lord[_FIN_PC_LOTTERY_TODAY_COUNT] = Limits.FreeLotsEachDay;
        guest.Serialized(PCCOMMAND_CG_CHOOSE_LOTTERYQUEST_VAR1, 1);
        Assert.Equal(("NSYS_LOTTERY_ALL_HELD", 1_000), (guest.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii, lord[_FIN_PC_GOLD]));
    }

    [Fact]
    public void Free_duels_come_back_at_midnight()
    {
        long[] daily =
        [
            _FIN_PC_COMPE_PRESENT, _FIN_PC_DUN_PLAYLEFTCOUNT, _FIN_PC_PDUN_PLAYLEFTCOUNT, _FIN_PC_SELF_CALL_UP_LEFT, _FIN_PC_LOTTERY_TODAY_COUNT,
            _FIN_PC_LEFTCOUNT_OTHERGAGIT_ENTER, _FIN_PC_TAVERN_VISIT_COUNT, _FIN_PC_BUYORD_COUNT, _FIN_PC_VIP_GRADE,
        ];
        // The first midnight puts the counters at their daily values. Reading them before it could
        // pick up values from the player's creation, which need not be the same.
        Pass(TimeSpan.FromDays(1));
        var initial = Array.ConvertAll(daily, one => lord[one]);
        // 99 stands for any used-up or changed value; the next midnight has to overwrite it in
        // every counter of the list.
        Array.ForEach(daily, one => lord[one] = 99);
        (lord[_FIN_PC_MANTOMAN_TODAY_COUNT], lord[_FIN_PC_GOLD]) = (Limits.DuelsEachDay, 0);
        guest.Ask(PCCOMMAND_CG_REQ_MANTOMAN_PAR0);
        // The free duels are spent and there is no gold to buy one, so no battle begins.
        Assert.Null(lord.Battle);

        Pass(TimeSpan.FromDays(1));
        Assert.Equal(initial, Array.ConvertAll(daily, one => lord[one]));
        guest.Ask(PCCOMMAND_CG_REQ_MANTOMAN_PAR0);
        Assert.NotNull(lord.Battle);
    }

    [Fact]
    public void Orders_gather_while_the_realm_sleeps()
    {
        realm.Realm.Do(world =>
        {
            lord[_FIN_PC_ORDER] = 10;
            // Starts the gathering of orders before the realm is killed; the 70 minutes until the
            // player returns are then worth 3 orders.
            Orders.Rest(world, lord);
        });
        using var next = realm.AfterKill();
        next.Clock.Now += TimeSpan.FromMinutes(70);
        next.Enter("corunne");
        // The lord field belongs to the realm that was killed, so the player is looked up afresh
        // in the new one.
        next.Realm.Do(world => Assert.Equal(10 + 3, world.FindPlayer("Corunne")![_FIN_PC_ORDER]));
    }

    [Fact]
    public void New_opponents_of_the_ladder_cost_gold_until_an_hour_has_passed()
    {
        // The refresh costs 10 gold, and asking for the list right after it costs nothing more.
        guest.Ask(PCCOMMAND_CG_REQ_REFRESH_COMPETE_PAR0);
        guest.Ask(PCCOMMAND_CG_COMPETE_LIST_PAR0);
        Assert.Equal(990, lord[_FIN_PC_GOLD]);

        realm.Clock.Now += TimeSpan.FromHours(1);
        guest.Ask(PCCOMMAND_CG_COMPETE_LIST_PAR0);
        Assert.Equal(990, lord[_FIN_PC_GOLD]);
    }

    [Fact]
    public void More_fights_for_a_position_cost_gold()
    {
        const long front = 130, position = 10101;
        // Enough for one purchase at 5 gold, which adds three fights. The 2 left over do not pay
        // for the second request, so it changes nothing.
        lord[_FIN_PC_GOLD] = 7;

        guest.Ask(PCCOMMAND_CG_REQUEST_PLUS_CONQUER_COUNT_PAR2, position, front);
        guest.Ask(PCCOMMAND_CG_REQUEST_PLUS_CONQUER_COUNT_PAR2, position, front);

        Assert.Equal((5 + 3, 2), (lord.TroopPositions[front][position][_FIN_TROOPS_POS_TODAY_LEFT], lord[_FIN_PC_GOLD]));
    }

    [Theory]
    [InlineData(7, false, 0)]
    [InlineData(8, false, 52820)]
    [InlineData(8, true, 52819)]
    public void A_full_day_brings_a_box_and_patrons_a_better_one(long duels, bool isPatron, long box)
    {
        const long patronage = 40141;
        // Removes whatever the player starts with, so that isPatron alone decides about the
        // patronage.
        lord.Buffs.Clear();
        if (isPatron)
            lord.Buffs[patronage] = new();
        (lord[_FIN_PC_MANTOMAN_TODAY_COUNT], lord[_FIN_PC_DUN_GOT_REWARDCOUNT], lord[_FIN_PC_COMPE_PRESENT]) = (duels, 5, 0);
        FullDays.Check(lord);
        var before = lord.Bag.Keys.ToHashSet();
        lord[_FIN_PC_MAX_ITEMSLOT] = 0; // without room for the reward, the mission stays open
        guest.Ask(PCCOMMAND_CG_REQ_FINISH_QUEST_PAR1, FullDayRules.Mission);
        lord[_FIN_PC_MAX_ITEMSLOT] = 200;

        guest.Ask(PCCOMMAND_CG_REQ_FINISH_QUEST_PAR1, FullDayRules.Mission);
        // Asked twice on purpose: the reward may be given only once, and a second box would break
        // the comparison below.
        guest.Ask(PCCOMMAND_CG_REQ_FINISH_QUEST_PAR1, FullDayRules.Mission);

        Assert.Equal(box == 0 ? [] : [box], lord.Bag.Where(one => !before.Contains(one.Key)).Select(one => one.Value[_FIN_ITEM_ID]));
    }

    [Fact]
    public void A_box_that_was_left_standing_comes_by_letter()
    {
        // Done but not collected, so midnight has to send the box in a letter.
        lord.Quests[FullDayRules.Mission][_FIN_QUESTING_FLAG] = MissionFlag.Done;
        Pass(TimeSpan.FromDays(1));
        Assert.Equal([52820], realm.Look(world => world.State.LettersTo(lord.Id).SelectMany(letter => letter.Parcel.Things.Values).Select(one => one[_FIN_ITEM_ID]).ToList()));
        Pass(TimeSpan.FromDays(1));
        // The second midnight finds nothing left to send, so there is still one letter and not
        // two.
        Assert.Single(realm.Look(world => world.State.LettersTo(lord.Id).ToList()));
    }

    /// <summary>
    /// Without a house the 12 feuds left do not count. With one they keep the day from being full
    /// until none is left.
    /// </summary>
    [Theory]
    [InlineData(false, 12, true)]
    [InlineData(true, 12, false)]
    [InlineData(true, 0, true)]
    public void Feuds_belong_to_a_full_day_once_the_guild_has_a_house(bool hasHouse, long feudsLeft, bool isFull)
    {
        realm.Realm.Do(world =>
        {
            var guild = Realm.Guild.Found(world, lord, "Quiet Ones", "Q");
            if (hasHouse)
                guild.Settle();
        });
        (lord[_FIN_PC_MANTOMAN_TODAY_COUNT], lord[_FIN_PC_DUN_GOT_REWARDCOUNT], lord[_FIN_PC_COMPE_PRESENT]) = (8, 5, 0);
        lord[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT] = feudsLeft;
        FullDays.Check(lord);
        var before = lord.Bag.Count;

        guest.Ask(PCCOMMAND_CG_REQ_FINISH_QUEST_PAR1, FullDayRules.Mission);

        Assert.Equal(isFull, lord.Bag.Count > before);
    }

    [Fact]
    public void The_later_places_for_supporters_are_not_sold_for_vouchers()
    {
        lord.Build(GameConstants.MainBuildingID, 81);
        (lord[_FIN_PC_CHEER_COUNT], lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK]) = (3, 999, 1_999);

        // One gold short of the price, each kind of payment is tried in turn, and none of them may
        // take anything or add a place.
        foreach (var payment in Enum.GetValues<SupporterPayment>())
            guest.Ask(PCCOMMAND_CG_REQ_CHANGE_CHEEREUP_SLOT_PAR1, (long)payment);
        Assert.Equal((3, 999, 1_999), (lord[_FIN_PC_CHEER_COUNT], lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK]));

        lord[_FIN_PC_GOLD] = 1_000;
        guest.Ask(PCCOMMAND_CG_REQ_CHANGE_CHEEREUP_SLOT_PAR1, (long)SupporterPayment.Gold);
        // Exactly 1,000 gold buys the fourth place and leaves 0, while the silver checks stay as
        // they were.
        Assert.Equal((4, 0, 1_999), (lord[_FIN_PC_CHEER_COUNT], lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK]));
    }
}
