using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using Record = Larkon.Realm.Record;

namespace Larkon.Client.Tests;

/// <summary>What all features of the realm stand on: who hears of records, what time it is, and that nothing is done by half.</summary>
public sealed class RealmGroundTests : IDisposable
{
    const int EnemyArmy = 30;

    readonly TestRealm realm = new();

    public void Dispose() => realm.Dispose();

    /// <summary>Changes the world, and lets everybody hear of it.</summary>
    void Do(Action<World> change)
    {
        realm.Realm.Do(change);
        realm.Settle();
    }

    [Fact]
    public void Both_sides_of_a_battle_hear_the_same_and_only_their_own_commanders_are_theirs()
    {
        var (arden, corunne) = (realm.Enter("arden"), realm.Enter("corunne"));
        var id = corunne.Slots[8];
        Audience battle = null!;
        Record state = null!, fighter = null!;
        Do(world =>
        {
            var (left, right) = (world.FindPlayer("Arden")!, world.FindPlayer("Corunne")!);
            fighter = right.Commanders.Values.First();
            battle = new Audience(world.Changes);
            battle.Keep(RecordKind.Battle, state = new Record { [_FIN_BTL_ID] = 4, [_FIN_BTL_RIGHT_AID] = id });
            battle.Keep(new Records(RecordKind.Commander, new(_FIN_NAT_ID, 1)) { { fighter[_FIN_CMD_ID], fighter } }, account: id);
            battle.Join(left);
            battle.Join(right);
        });
        Assert.Equal(id, arden.Know(_FIN_BTL_ID, 4, _FIN_BTL_RIGHT_AID));

        arden.Heard.Clear();
        corunne.Heard.Clear();
        Do(_ =>
        {
            fighter[_FIN_CUR_FORCE] = 12;
            state[_FIN_BTL_ASPE] = 480;
            battle.Command(PacketCommandID.PCCOMMAND_GC_BATTLE_END_PAR1, 1);
        });
        foreach (var guest in (Guest[])[arden, corunne])
        {
            // Once each, the commander first, and both before the command.
            Assert.Equal([0, 0, PacketCommandID.PCCOMMAND_GC_BATTLE_END_PAR1], guest.Heard.Select(one => one.Command));
            Assert.Equal([_FIN_CUR_FORCE, _FIN_BTL_ASPE], guest.Records.Select(record => (long)record[^1].Var));
        }

        Do(_ => battle.End());
        Do(_ => fighter[_FIN_CUR_FORCE] = 13);
        Assert.Equal(3, arden.Heard.Count);
        Assert.Equal(4, corunne.Heard.Count);
    }

    [Fact]
    public void Whatever_is_taken_out_is_taken_back_from_the_client()
    {
        var corunne = realm.Enter("corunne");
        long leader = 0, piece = 0;
        Do(world =>
        {
            var lord = world.FindPlayer("Corunne")!;
            lord[_FIN_PC_MAX_ITEMSLOT] = 200;
            leader = lord[_FIN_PC_LEADER_CMDID];
            piece = lord.Gear[leader].Keys.First();
            lord.Rest(GameConstants.Training_TimeLine_UNIQUEID + 1, world.Now.AddHours(1))[_FIN_COMMAND_COUNT] = leader;

            Assert.True(lord.LetGo(leader));

            Assert.Empty(lord.Gear[leader]);
            Assert.Contains(piece, lord.Bag.Keys);
            Assert.NotEqual(leader, lord[_FIN_PC_LEADER_CMDID]);
            Assert.Contains(lord[_FIN_PC_LEADER_CMDID], lord.Commanders.Keys);
            Assert.False(lord.IsResting(GameConstants.Training_TimeLine_UNIQUEID + 1));
            Assert.DoesNotContain(lord.Formations.Values, formation =>
                Enumerable.Range(0, 15).Any(place => formation[_FIN_POS_CMD_ID1 + place] == leader));
        });
        Assert.Equal([1, leader], corunne.Last(PacketCommandID.PCCOMMAND_GC_DELETE_COMMANDER_PAR2).Numbers);
        Assert.Contains(corunne.Heard, one => one.Command == PacketCommandID.PCCOMMAND_GC_REQ_DELETEITEM_ONEQUIPLIST_PAR2);
    }

    [Fact]
    public void An_answer_that_fails_half_way_leaves_nothing_behind()
    {
        var arden = realm.Enter("arden");
        Do(world =>
        {
            var lord = world.FindPlayer("Arden")!;
            var (thing, first) = (lord.Bag.Keys.First(), lord.Commanders.Keys.First());
            using (Attempt.Begin())
            {
                using (var part = Attempt.Begin())
                {
                    Assert.True(lord.Pay(Goods.Silver(100)));
                    part.Succeed();
                }
                Assert.True(lord.Receive(Goods.Thing(60019, 3) + Goods.Person(EnemyArmy)));
                lord.Bag[thing][_FIN_ITEM_VAL] = 7;
                lord.Bag.Remove(thing);
                lord.LetGo(first);
                world.At(world.Now, () => Assert.Fail("This was taken back."));
                world.Happened(lord, Deed.CollectTaxes);
            }
            Assert.Equal((5_000, 2, 3), (lord[_FIN_PC_SILVER], lord.Bag.Count, lord.Commanders.Count));
            Assert.Equal((1, first), (lord.Bag[thing][_FIN_ITEM_VAL], lord[_FIN_PC_LEADER_CMDID]));
            Assert.Equal(0, lord.Done.GetValueOrDefault((long)Deed.CollectTaxes));
        });
        Assert.Equal(5_000, arden.Know(_FIN_PC_ID, arden.Slots[8], _FIN_PC_SILVER));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_battle_that_fails_is_over_and_lets_its_lords_go(bool hasBegun)
    {
        realm.Enter("corunne");
        var (lord, other) = (realm.Lord("corunne"), realm.Lord("arden"));
        var battle = new CountedBattle(lord, other);
        if (hasBegun)
            Do(_ => Assert.True(BattleRoom.Open(battle)));
        Do(world => world.Try(
            () =>
            {
                if (hasBegun)
                    lord.Battle!.Try(Fail);
                Assert.True(BattleRoom.Open(battle));
                Fail();
            },
            "A battle"));
        realm.Pass(300);
        Assert.Equal((null, 0), (lord.Battle, battle.Ends));
        Do(_ => Assert.True(BattleRoom.Open(battle)));
        realm.Pass(300);
        Assert.Equal((null, 1), (lord.Battle, battle.Ends));

        static void Fail() => throw new TimeoutException("This is part of the test.");
    }

    sealed class CountedBattle(Player lord, Player other) : BattleOfLords(lord, other)
    {
        public int Ends { get; private set; }

        public override BattleDetailType Kind => BattleDetailType.BattleDetailType_Duel;

        public override bool PlaysItself => true;

        public override void End(Battle battle) => Ends++;
    }

    [Fact]
    public void A_price_is_paid_wholly_or_not_and_income_stops_at_the_walls()
    {
        var arden = realm.Enter("arden");
        Do(world =>
        {
            var lord = world.FindPlayer("Arden")!;
            lord[_FIN_PC_SILVERCHECK] = 3;
            Assert.False(lord.Pay(Goods.Silver(10) + Goods.Gold(104)));
            Assert.True(lord.Pay(Goods.Silver(10) + Goods.Gold(5)));
            Assert.Equal((4_990, 0, 98), (lord[_FIN_PC_SILVER], lord[_FIN_PC_SILVERCHECK], lord[_FIN_PC_GOLD]));

            lord.Earn(Goods.Food(999_999));
            Assert.Equal(Stores.Food(world.Tables, lord), lord[_FIN_PC_FOOD]);
            lord.Receive(Goods.Food(10));
            lord.Earn(Goods.Food(10));
            Assert.Equal(Stores.Food(world.Tables, lord) + 10, lord[_FIN_PC_FOOD]);

            Assert.True(lord.Receive(Goods.Thing(60019, 5)));
            Assert.True(lord.Pay(Goods.Thing(60019, 4)));
            Assert.False(lord.Pay(Goods.Thing(60019, 2)));
            Assert.False(lord.Receive(Goods.Silver(1) + Goods.Thing(lord.Bag.Values.First()[_FIN_ITEM_ID], 99)));
            Assert.Equal(4_990, lord[_FIN_PC_SILVER]);
        });
        Assert.Equal("MSYS_ITEM_FULL", arden.Last(404).Ascii);
    }

    [Fact]
    public void Things_happen_in_the_order_of_time_and_a_failure_stops_no_other()
    {
        var order = new List<int>();
        Do(world =>
        {
            world.At(world.Now.AddSeconds(2), () => order.Add(2));
            world.At(world.Now.AddSeconds(1), () => throw new InvalidOperationException("a broken feature"));
            world.At(world.Now.AddSeconds(1), () => order.Add(1));
            world.Cancel(world.At(world.Now.AddSeconds(1), () => order.Add(9)));
            Assert.Throws<ArgumentException>(() => world.At(world.Now, "Nobody"));
        });
        realm.Clock.Now += TimeSpan.FromSeconds(1);
        realm.Settle();
        Assert.Equal([1], order);
        realm.Clock.Now += TimeSpan.FromMinutes(1);
        realm.Settle();
        Assert.Equal([1, 2], order);
        Assert.Contains(realm.Reports, report => report.Contains("a broken feature", StringComparison.Ordinal));
    }

    [Fact]
    public void Nobody_waits_for_a_date_that_a_wrong_clock_has_shown()
    {
        realm.Enter("arden");
        var lord = realm.Lord("Arden");
        var hasHappened = false;
        var before = realm.Look(world => world.Now);
        realm.Clock.Now += TimeSpan.FromDays(365);
        realm.Settle();
        Do(world =>
        {
            Assert.Equal(before, world.Now);
            lord[_FIN_PC_ORDER] = 1;
            Orders.Rest(world, lord);
            world.At(world.Now.AddSeconds(5), () => hasHappened = true);
        });

        realm.Clock.Now -= TimeSpan.FromDays(365);
        realm.Pass(6);
        Assert.True(hasHappened);
        Do(world => Orders.Rest(world, lord));
        realm.Clock.Now += TimeSpan.FromMinutes(21);
        realm.Settle();
        Assert.Equal(2, lord[_FIN_PC_ORDER]);
    }

    [Fact]
    public void A_new_day_comes_at_midnight_and_not_by_turning_the_clock_back()
    {
        var arden = realm.Enter("arden");
        Use();
        realm.Clock.Now -= TimeSpan.FromDays(2);
        realm.Enter("corunne");
        arden.Ask(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER);
        Assert.Equal((0, 1), Left());

        realm.Clock.Now += TimeSpan.FromDays(3);
        realm.Settle();
        Assert.Equal((15, 0), Left());

        void Use() => Do(world =>
        {
            var lord = world.FindPlayer("Arden")!;
            (lord[_FIN_PC_COLLECT_TAX], lord[_FIN_PC_STIPEND_COUNT]) = (0, 1);
        });

        (long Rounds, long Salaries) Left() =>
            (arden.Know(_FIN_PC_ID, arden.Slots[8], _FIN_PC_COLLECT_TAX), arden.Know(_FIN_PC_ID, arden.Slots[8], _FIN_PC_STIPEND_COUNT));
    }

    [Theory]
    [InlineData(2, 1, 11)]
    [InlineData(3, 2, 11)]
    [InlineData(11, 4, 11)]
    [InlineData(12, 1, 12)]
    public void Seasons_turn_and_years_go_by(int days, long season, long year)
    {
        realm.Enter("arden");
        realm.Clock.Now += TimeSpan.FromDays(days);
        realm.Settle();
        Do(world => Assert.Equal((season, year), (world.State.Globals[_FIN_SUN], world.State.Globals[_FIN_YEAR])));
    }

    [Fact]
    public void A_growing_castle_brings_its_lord_and_his_sponsor_one_gift_each()
    {
        const long forNewLord = 53065, forSponsor = 53059;
        Do(world =>
        {
            var arden = world.FindPlayer("Arden")!;
            arden[_FIN_PC_RECOMMAND_AID] = world.FindPlayer("Corunne")!.Id;
            arden.Build(GameConstants.MainBuildingID, 15);
        });
        realm.Enter("arden").Socket.Close();
        realm.Settle();
        realm.Enter("arden");
        Assert.Equal((1, 1), (Count("Arden", forNewLord), Count("Corunne", forSponsor)));

        int Count(string lord, long item)
        {
            var count = 0;
            realm.Realm.Do(world => count = world.FindPlayer(lord)!.Bag.Values.Count(thing => thing[_FIN_ITEM_ID] == item));
            return count;
        }
    }

    [Fact]
    public void An_office_pays_its_salary_once_a_day()
    {
        var corunne = realm.Enter("corunne");
        var before = Silver();
        corunne.Ask(PacketCommandID.PCCOMMAND_CG_REQ_STIPEND);
        var after = Silver();
        corunne.Ask(PacketCommandID.PCCOMMAND_CG_REQ_STIPEND);

        var salary = after - before;
        Assert.True(salary > 0);
        Assert.Equal(after, Silver());

        realm.Lord("Corunne")[_FIN_PC_STIPEND_PRO] = 50;
        realm.Clock.Now += TimeSpan.FromDays(1);
        realm.Settle();
        after = Silver();
        corunne.Ask(PacketCommandID.PCCOMMAND_CG_REQ_STIPEND);
        Assert.Equal(salary * 3 / 2, Silver() - after);

        long Silver() => corunne.Know(_FIN_PC_ID, corunne.Slots[8], _FIN_PC_SILVER);
    }

    [Fact]
    public void The_contest_of_the_week_pays_each_place_its_own_reward()
    {
        realm.Clock.Now = new(2031, 5, 25, 23, 59, 59, TimeSpan.Zero); // a Sunday at the end of a week of duels
        realm.Lord("Arden").Build(GameConstants.MainBuildingID, 20); // the age at which letters come
        Do(world => (world.FindPlayer("Corunne")![_FIN_COMPE_RP], world.FindPlayer("Arden")![_FIN_COMPE_RP]) = (2_000, 1_000));
        realm.Clock.Now += TimeSpan.FromSeconds(2);
        realm.Settle();
        Assert.Equal((465_000, 105_000), (Paid("Corunne"), Paid("Arden"))); // larger castles need more

        long Paid(string name) => realm.Lord(name) is var lord
            ? lord.World.State.LettersTo(lord.Id).Where(letter => letter.Title == "MSYSM_LadderTitle")
                .Sum(letter => letter.Parcel.Money.GetValueOrDefault(_FIN_PC_SILVER))
            : 0;
    }

    [Fact]
    public void Orders_are_sold_so_many_times_a_day()
    {
        var arden = realm.Enter("arden");
        Do(world => (world.FindPlayer("Arden")![_FIN_PC_GOLD], world.FindPlayer("Arden")![_FIN_PC_BUYORD_COUNT]) = (1_000, MoreOrders.MostPurchases - 1));

        var before = arden.Know(_FIN_PC_ID, arden.Slots[8], _FIN_PC_ORDER);
        foreach (var count in (long[])[1_000, -MoreOrders.Count, MoreOrders.Count, MoreOrders.Count, MoreOrders.Count])
            arden.Ask(PacketCommandID.PCCOMMAND_CG_BUY_BATTLE_CMD_PAR1, count);

        Assert.Equal(1_000 - MoreOrders.Price, arden.Know(_FIN_PC_ID, arden.Slots[8], _FIN_PC_GOLD));
        Assert.Equal(before + MoreOrders.Count, arden.Know(_FIN_PC_ID, arden.Slots[8], _FIN_PC_ORDER));
    }

    [Theory]
    [InlineData(1_499, 50, 20, 2)]
    [InlineData(1_500, 49, 20, 2)]
    [InlineData(1_500, 50, 19, 2)]
    [InlineData(1_500, 50, 20, 3)]
    public void A_higher_office_needs_a_good_name_and_a_castle(long fame, long justice, long castle, long office)
    {
        var corunne = realm.Enter("corunne");
        Do(world =>
        {
            var lord = world.FindPlayer("Corunne")!;
            (lord[_FIN_PC_PUBLIC_OFFICE], lord[_FIN_PC_FAME], lord[_FIN_PC_JUSTICE]) = (2, fame, justice);
            lord.Build(GameConstants.MainBuildingID, castle);
        });
        corunne.Ask(PacketCommandID.PCCOMMAND_CG_REQ_PROMOTION);
        Assert.Equal(office, corunne.Know(_FIN_PC_ID, corunne.Slots[8], _FIN_PC_PUBLIC_OFFICE));
    }

    [Fact]
    public void Only_game_masters_speak_for_the_realm()
    {
        var (arden, corunne) = (realm.Enter("arden"), realm.Enter("corunne"));
        arden.Words(new(PacketCommandID.PCOMMANDID_CHC_CHATTING, 1000, 0, 1), "The war is over.");
        Assert.EndsWith("The war is over.", corunne.Last(PacketCommandID.PCOMMANDID_CHC_CHATTING).Text, StringComparison.Ordinal);
        Assert.DoesNotContain(corunne.Heard, one => one.Command == PacketCommandID.PCCOMMAND_GC_GMNOTICE_BIN);
    }

    [Fact]
    public void Missions_count_what_was_done_before_too_and_are_done_once()
    {
        var arden = realm.Enter("arden");
        Do(world =>
        {
            var lord = world.FindPlayer("Arden")!;
            lord.FinishedQuests[2] = new Record();
            Missions.Begin(world, lord, 402);
        });
        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_GAINTAX);
        Assert.Equal("NSYS_NO_REQLV_USEITEM", arden.Last(404).Ascii);
        Do(world => world.FindPlayer("Arden")!.Build(GameConstants.MainBuildingID, 2));
        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_GAINTAX);

        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_ACCEPT_QUEST_PAR1, 4);

        Assert.Equal(2, arden.Know(_FIN_QUESTING_ID, 4, _FIN_QUESTING_FLAG));
        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_UPDATE_QUESTCOMPLETE_PAR1, 402); // a client may say so
        Assert.Equal((1, 1), (arden.Know(_FIN_QUESTING_ID, 402, _FIN_QUESTING_COUNT), arden.Know(_FIN_QUESTING_ID, 402, _FIN_QUESTING_FLAG))); // the fourth of these would be its goal

        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_FINISH_QUEST_PAR1, 4);
        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_ACCEPT_QUEST_PAR1, 4);
        Do(world => Assert.True(world.FindPlayer("Arden")!.HasFinished(4) && !world.FindPlayer("Arden")!.Quests.ContainsKey(4)));
    }

    [Fact]
    public void The_locked_pages_of_the_book_of_deeds_can_be_bought()
    {
        var corunne = realm.Enter("corunne");
        corunne.Ask(PacketCommandID.PCCOMMAND_CG_REQ_ACHIEVE_PAGE_UNLOCK_PAR0);
        Assert.Equal(1, corunne.Know(_FIN_PC_ID, corunne.Slots[8], _FIN_PC_ACHIEVE_PAGE_UNLOCK));
        Assert.Equal(500, corunne.Know(_FIN_PC_ID, corunne.Slots[8], _FIN_PC_GOLD)); // and all vouchers
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(100, 1)]
    [InlineData(1_000, 3)]
    public void A_long_list_comes_in_several_packets_and_no_row_is_torn(int rows, int packets)
    {
        var arden = realm.Enter("arden");
        var list = new byte[rows * 12];
        Random.Shared.NextBytes(list);

        Do(world => world.FindPlayer("Arden")!.Rows(new(PacketCommandID.PCCOMMAND_GC_RANK_FAME_LIST), list, 12));

        var heard = arden.Heard.Where(one => one.Command == PacketCommandID.PCCOMMAND_GC_RANK_FAME_LIST).ToList();
        Assert.Equal(packets, heard.Count);
        Assert.All(heard, one => Assert.Equal(0, one.Body.Length % 12));
        Assert.Equal(list, heard.SelectMany(one => one.Body));
    }

    [Theory]
    [InlineData(typeof(WantsTooMuch), "WantsTooMuch.Tell has to take a player")]
    [InlineData(typeof(AnswersAgain), "AnswersAgain.Two")]
    [InlineData(typeof(WantsText), "WantsText.Do has to take numbers")]
    public void A_method_that_can_never_serve_is_refused_at_the_start(Type feature, string reason) => Do(world =>
        Assert.Contains(reason, Assert.Throws<InvalidOperationException>(() => new RequestTable(world, [feature])).Message));

    static class WantsTooMuch
    {
        [OnEnter]
        static void Tell(Player player, long number) => player.Command((int)number);
    }

    static class AnswersAgain
    {
        [Request(1)]
        static void One(Player player) => player.Command(1);

        [Request(1)]
        static void Two(Player player) => player.Command(2);
    }

    static class WantsText
    {
        [OnTime("Test")]
        static void Do(string text) => Assert.Fail(text);
    }

    [Fact]
    public void The_island_is_inhabited_and_nobody_stands_on_anothers_ground()
    {
        using var inhabited = new TestRealm(hasNeighbours: true);
        inhabited.Realm.Do(world =>
        {
            var lords = world.State.Players.Values.Where(lord => lord.Name is not ("Arden" or "Corunne" or "Oruna")).ToList();
            Assert.NotEmpty(lords);
            Assert.All(lords, lord =>
            {
                Assert.Contains(lord[_FIN_PC_LEADER_CMDID], lord.Commanders.Keys);
                Assert.True(lord[_FIN_PC_ATTACK_POWER] > 0, lord.Name);
                Assert.InRange(lord.BuildingLevel(GameConstants.MainBuildingID), 1, BuildingRules.HighestLevel(world.Tables, lord, GameConstants.MainBuildingID));
            });
            Assert.Distinct(world.State.Estates.Values.Select(one => (one.Land, one.Province, one.Floor, one.Spot)));
            Assert.Equal(world.State.Players.Count, world.State.Estates.Values.Count(one => one.Land == Land.Castle));
            Assert.Contains(world.State.Estates.Values, one => one.Land == Land.Farm);
        });
    }
}
