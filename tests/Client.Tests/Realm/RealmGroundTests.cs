/*
 * Plays short scenes against a test realm and compares two views of it: the state the world holds
 * and the messages the guests were sent. Most scenes let a guest enter through the inherited
 * realm, change the world inside Do, and then read Heard, Know or Last, so what a Do causes has to
 * have arrived when it returns. Heard keeps growing during a scene, which is why exact counts need
 * it cleared first. The nested types are a battle that counts its endings and handlers that are
 * unfit on purpose.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using Record = Larkon.Realm.Record;

namespace Larkon.Client.Tests;

/// <summary>The basis of all features: which clients get which records, and that failed requests change nothing.</summary>
public sealed class RealmGroundTests : RealmStory
{
    /// <summary>
    /// Handed out inside the attempt that fails; a commander count still at 3 afterwards shows that
    /// this person was taken back too.
    /// </summary>
    const int EnemyArmy = 30;

    [Fact]
    public void Both_sides_of_a_battle_hear_the_same_and_only_their_own_commanders_are_theirs()
    {
        var (arden, corunne) = (realm.Enter("arden"), realm.Enter("corunne"));
        // Slot 8 holds the player's id: it names the right side of the battle here, and another
        // test uses it to look up _FIN_PC_ID.
        var id = corunne.Slots[8];
        // Declared outside the lambda because the later Do calls must change the very objects that
        // the audience keeps.
        Audience battle = null!;
        Record state = null!, fighter = null!;
        Do(world =>
        {
            var (left, right) = (world.FindPlayer("Arden")!, world.FindPlayer("Corunne")!);
            fighter = right.Commanders.Values.First();
            battle = new Audience(world.Changes);
            battle.Keep(RecordKind.Battle, state = new Record { [_FIN_BTL_ID] = 4, [_FIN_BTL_RIGHT_AID] = id });
            // The account is Corunne's, yet Arden hears of this commander as well, as the loop
            // over both guests checks.
            battle.Keep(new Records(RecordKind.Commander, new(_FIN_NAT_ID, 1)) { { fighter[_FIN_CMD_ID], fighter } }, account: id);
            battle.Join(left);
            battle.Join(right);
        });
        Assert.Equal(id, arden.Know(_FIN_BTL_ID, 4, _FIN_BTL_RIGHT_AID));

        // Drops what entering and joining sent, so the exact sequences and the counts of 3 and 4
        // below start from nothing.
        arden.Heard.Clear();
        corunne.Heard.Clear();
        Do(_ =>
        {
            // This commander belongs to Corunne and is also kept by the audience, so she could be
            // told of the change by two ways; the test demands a single record.
            fighter[_FIN_CUR_FORCE] = 12;
            state[_FIN_BTL_ASPE] = 480;
            battle.Command(PacketCommandID.PCCOMMAND_GC_BATTLE_END_PAR1, 1);
        });
        foreach (var guest in (Guest[])[arden, corunne])
        {
            // Each record arrives once, the commander first, and both before the command.
            Assert.Equal([0, 0, PacketCommandID.PCCOMMAND_GC_BATTLE_END_PAR1], guest.Heard.Select(one => one.Command));
            // The last entry of each record is the field that changed.
            Assert.Equal([_FIN_CUR_FORCE, _FIN_BTL_ASPE], guest.Records.Select(record => (long)record[^1].Var));
        }

        // Once the battle has ended, a change to the fighter reaches only its owner: Arden stays
        // at 3 messages, Corunne goes from 3 to 4.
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
            // Makes room in the bag for the gear that comes off the leader.
            lord[_FIN_PC_MAX_ITEMSLOT] = 200;
            leader = lord[_FIN_PC_LEADER_CMDID];
            piece = lord.Gear[leader].Keys.First();
            // A training with an hour left that is tied to the leader; letting the leader go has
            // to end it early.
            lord.Rest(GameConstants.Training_TimeLine_UNIQUEID + 1, world.Now.AddHours(1))[_FIN_COMMAND_COUNT] = leader;

            Assert.True(lord.LetGo(leader));

            Assert.Empty(lord.Gear[leader]);
            Assert.Contains(piece, lord.Bag.Keys);
            Assert.NotEqual(leader, lord[_FIN_PC_LEADER_CMDID]);
            Assert.Contains(lord[_FIN_PC_LEADER_CMDID], lord.Commanders.Keys);
            Assert.False(lord.IsResting(GameConstants.Training_TimeLine_UNIQUEID + 1));
            // The 15 places of a formation are consecutive fields, so adding 0 to 14 to the first
            // one visits each place.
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
            // Succeed is not called on this outer attempt, so leaving the block undoes everything
            // done within it.
            using (Attempt.Begin())
            {
                using (var part = Attempt.Begin())
                {
                    Assert.True(lord.Pay(Goods.Silver(100)));
                    // Success of the inner part counts only within the outer attempt: the 100
                    // silver are given back as well, and the total returns to 5,000.
                    part.Succeed();
                }
                Assert.True(lord.Receive(Goods.Thing(60019, 3) + Goods.Person(EnemyArmy)));
                // Changed and then removed, so the undo has to restore both the item and its
                // former value of 1.
                lord.Bag[thing][_FIN_ITEM_VAL] = 7;
                lord.Bag.Remove(thing);
                lord.LetGo(first);
                // Due at once, so it would fail the test when run if the undo left it scheduled.
                world.At(world.Now, () => Assert.Fail("This was taken back."));
                world.Happened(lord, Deed.CollectTaxes);
            }
            Assert.Equal((5_000, 2, 3), (lord[_FIN_PC_SILVER], lord.Bag.Count, lord.Commanders.Count));
            Assert.Equal((1, first), (lord.Bag[thing][_FIN_ITEM_VAL], lord[_FIN_PC_LEADER_CMDID]));
            Assert.Equal(0, lord.Done.GetValueOrDefault((long)Deed.CollectTaxes));
        });
        // The client must not be left with the 4,900 silver of the attempt.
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
                // The running battle fails on its own first. That must free the lord, or the Open
                // below would be refused; undoing the outer attempt must then not bring this
                // battle back.
                if (hasBegun)
                    lord.Battle!.Try(Fail);
                Assert.True(BattleRoom.Open(battle));
                Fail();
            },
            "A battle"));
        realm.Pass(300);
        // Time passes first, so a battle that was still running could play on and be counted; zero
        // shows that failing is not a regular end.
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

        /// <summary>
        /// Lets the battle reach its end by the passing of time alone, with no guest giving orders.
        /// </summary>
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
            // With 100 gold these 3 make 103 to spend, so a price of 104 is refused. A price of 5
            // uses up the 3 first and takes 2 gold, leaving 98.
            lord[_FIN_PC_SILVERCHECK] = 3;
            Assert.False(lord.Pay(Goods.Silver(10) + Goods.Gold(104)));
            Assert.True(lord.Pay(Goods.Silver(10) + Goods.Gold(5)));
            Assert.Equal((4_990, 0, 98), (lord[_FIN_PC_SILVER], lord[_FIN_PC_SILVERCHECK], lord[_FIN_PC_GOLD]));

            lord.Earn(Goods.Food(999_999));
            Assert.Equal(Stores.Food(world.Tables, lord), lord[_FIN_PC_FOOD]);
            // Receive may go over the limit of the stores, while Earn above it adds nothing and
            // cuts nothing off, so the 10 extra stay.
            lord.Receive(Goods.Food(10));
            lord.Earn(Goods.Food(10));
            Assert.Equal(Stores.Food(world.Tables, lord) + 10, lord[_FIN_PC_FOOD]);

            Assert.True(lord.Receive(Goods.Thing(60019, 5)));
            Assert.True(lord.Pay(Goods.Thing(60019, 4)));
            Assert.False(lord.Pay(Goods.Thing(60019, 2)));
            // The things do not fit, so the one silver that came with them is refused too.
            Assert.False(lord.Receive(Goods.Silver(1) + Goods.Thing(lord.Bag.Values.First()[_FIN_ITEM_ID], 99)));
            Assert.Equal(4_990, lord[_FIN_PC_SILVER]);
        });
        Assert.Equal("MSYS_ITEM_FULL", arden.Last(404).Ascii);
    }

    [Fact]
    public void Only_game_masters_speak_for_the_realm()
    {
        var (arden, corunne) = (realm.Enter("arden"), realm.Enter("corunne"));
        arden.Words(new(PacketCommandID.PCOMMANDID_CHC_CHATTING, 1000, 0, 1), "The war is over.");
        // The words still arrive, but as ordinary chat and not as a notice.
        Assert.EndsWith("The war is over.", corunne.Last(PacketCommandID.PCOMMANDID_CHC_CHATTING).Text, StringComparison.Ordinal);
        Assert.DoesNotContain(corunne.Heard, one => one.Command == PacketCommandID.PCCOMMAND_GC_GMNOTICE_BIN);
    }

    /// <summary>
    /// An empty list still sends one packet, so the client gets an answer; 1,000 rows of 12 bytes
    /// are 12,000 bytes and need three.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(100, 1)]
    [InlineData(1_000, 3)]
    public void A_long_list_comes_in_several_packets_and_no_row_is_torn(int rows, int packets)
    {
        var arden = realm.Enter("arden");
        var list = new byte[rows * 12];
        // Random content makes a lost or swapped row show up when the joined bodies are compared
        // with the list.
        Random.Shared.NextBytes(list);

        Do(world => world.FindPlayer("Arden")!.Rows(new(PacketCommandID.PCCOMMAND_GC_RANK_FAME_LIST), list, 12));

        var heard = arden.Heard.Where(one => one.Command == PacketCommandID.PCCOMMAND_GC_RANK_FAME_LIST).ToList();
        Assert.Equal(packets, heard.Count);
        Assert.All(heard, one => Assert.Equal(0, one.Body.Length % 12));
        Assert.Equal(list, heard.SelectMany(one => one.Body));
    }

    /// <summary>
    /// Building the table is enough to raise the error, and its message has to name the method at
    /// fault; for a request claimed twice, that is the second one.
    /// </summary>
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
        // A realm of its own, since the neighbours have to be asked for when it is created.
        using var inhabited = new TestRealm(hasNeighbours: true);
        inhabited.Realm.Do(world =>
        {
            var lords = world.State.Players.Values.Where(lord => lord.Name is not ("Arden" or "Corunne" or "Oruna")).ToList();
            Assert.NotEmpty(lords);
            Assert.All(lords, lord =>
            {
                Assert.Contains(lord[_FIN_PC_LEADER_CMDID], lord.Commanders.Keys);
                Assert.True(lord[_FIN_PC_ATTACK_POWER] > 0, lord.Name);
                Assert.Equal(lord.Best.Sum(one => one[_FIN_ATTACK_POWER]), lord.Strength);
                Assert.InRange(lord.BuildingLevel(GameConstants.MainBuildingID), 1, BuildingRules.HighestLevel(world.Tables, lord, GameConstants.MainBuildingID));
            });
            // Land, province, floor and spot together make up a place, so two estates may share
            // some of these but not all four.
            Assert.Distinct(world.State.Estates.Values.Select(one => (one.Land, one.Province, one.Floor, one.Spot)));
            Assert.Equal(world.State.Players.Count, world.State.Estates.Values.Count(one => one.Land == Land.Castle));
            Assert.Contains(world.State.Estates.Values, one => one.Land == Land.Farm);
        });
    }
}
