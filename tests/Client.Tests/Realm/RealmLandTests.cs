/*
 * Sends requests about countries, castles and fields through a connected guest and checks what
 * they did to the lord that the realm keeps for that account. A test usually enters an account,
 * prepares the lord's numbers in the world, asks, and then reads the same Player object or the
 * packets that the guest heard. Most tests that occupy a field ask for the local info first,
 * because that sets the lord's MapInView. The test class is constructed anew for each case, so no
 * case sees the land or gold of another.
 */
using Larkon.Realm;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Requests about land that the client's windows never send, but a forged client can.</summary>
public sealed class RealmLandTests : IDisposable
{
    /// <summary>
    /// These numbers go into the requests as they are: Reedwater is a province, Field and Castle
    /// are kinds of land. Far serves as a spot, a province and an item, whichever number has to lie
    /// beyond what exists.
    /// </summary>
    const long Reedwater = 4, Field = 2, Castle = 1, Far = 99_999;

    /// <summary>
    /// The queue test needs the neighbours: it moves them into one country to fill it.
    /// </summary>
    readonly TestRealm realm = new(hasNeighbours: true);

    public void Dispose() => realm.Dispose();

    /// <summary>
    /// Each row is a command and its numbers. An occupation lists kind, floor, spot, province and a
    /// last 0; giving up lists kind, floor and spot. So [Field, 0, 3, Reedwater, 0] asks for spot 3
    /// on floor 0 of province 4, while the test has opened the map of province 1.
    /// </summary>
    public static TheoryData<int, long[]> Forged => new()
    {
        { PCCOMMAND_CG_SELECT_NATION_PAR1, [2] }, // the player's level is too low
        { PCCOMMAND_CG_FORCE_SELECT_NATION_PAR1, [2] },
        { PCCOMMAND_CG_REQ_MOVE_CITY_PAR1, [Reedwater] },
        { PCCOMMAND_CG_REQ_MOVE_CITY_PAR1, [Far] },
        { PCCOMMAND_CG_REQ_OCCUPATION_PAR5, [Field, 0, 3, Reedwater, 0] }, // in another province
        { PCCOMMAND_CG_REQ_OCCUPATION_PAR5, [Field, 0, Far, 1, 0] },
        { PCCOMMAND_CG_REQ_OCCUPATION_PAR5, [Castle, 0, 0, 1, 0] }, // the player is nobody's vassal
        { PCCOMMAND_CG_REQ_GIVEUP_RESOURCE_PAR3, [Field, 0, 0] }, // it belongs to another player
        { PCCOMMAND_CG_REQ_GIVEUP_RESOURCE_PAR3, [Castle, 0, 0] },
        { PCCOMMAND_CG_REQ_BUY_HALIITEM_PAR0, [] }, // nobody sells one
        { PCCOMMAND_CG_REQ_HALIITEM_MIX_PAR1, [Far] },
        { PCCOMMAND_CG_REQ_RELEASE_COURTIER_PAR1, [1] },
        { PCCOMMAND_CG_REQ_CHANGE_SCENARIO_PAR1, [152] },
        { PCCOMMAND_CG_REQUEST_PLUS_CONQUER_COUNT_PAR2, [1, 100] },
    };

    /// <summary>
    /// The whole state of the world is compared as text, so a change to another lord or to the land
    /// fails the test as well as a change to this one.
    /// </summary>
    [Theory]
    [MemberData(nameof(Forged))]
    public void Nothing_is_given_for_the_asking(int request, long[] numbers)
    {
        var (guest, lord) = (realm.Enter("arden"), default(Player)!);
        realm.Realm.Do(world =>
        {
            lord = world.FindPlayer("Arden")!;
            // With gold in hand, a request that charged for something would show in the compared
            // state.
            lord[_FIN_PC_GOLD] = 1_000;
        });
        // Opening the map comes before the first snapshot, so whatever looking changes is not
        // mistaken for an effect of the request.
        guest.Ask(PCCOMMAND_CG_REQ_LOCALINFO_PAR3, 1, Field, 0);
        var before = State();
        guest.Ask(request, numbers);
        Assert.Equal(before, State());
        Assert.Null(lord.Battle);
        Assert.Empty(realm.Reports);
    }

    /// <summary>
    /// Three rows miss one condition each: level 19 instead of 20, a front not won, country 9
    /// instead of 3. The last row meets them all. The lord owns exactly the price, so success
    /// leaves (3, 0) and a refusal leaves (0, 70).
    /// </summary>
    [Theory]
    [InlineData(19, true, 3, false)]
    [InlineData(20, false, 3, false)]
    [InlineData(20, true, 9, false)]
    [InlineData(20, true, 3, true)]
    public void A_country_takes_grown_lords_who_have_won_their_front_and_its_price(long level, bool hasWon, long country, bool isTaken)
    {
        // Entry 131 of the lord's nations is the front whose _FIN_NAT_CLEAR must be 1 here. The
        // queue test sets the same entry before it asks for country 2.
        const long frontBefore = 131, price = 70;
        var (guest, lord) = (realm.Enter("corunne"), default(Player)!);
        realm.Realm.Do(world =>
        {
            lord = world.FindPlayer("Corunne")!;
            (lord[_FIN_PC_COUNTRY], lord[_FIN_PC_LEVEL], lord[_FIN_PC_SILVERCHECK], lord[_FIN_PC_GOLD]) = (0, level, 0, price);
            lord.Nations[frontBefore][_FIN_NAT_CLEAR] = hasWon ? 1 : 0;
        });

        guest.Ask(PCCOMMAND_CG_FORCE_SELECT_NATION_PAR1, country);

        Assert.Equal(isTaken ? (country, 0) : (0, price), (lord[_FIN_PC_COUNTRY], lord[_FIN_PC_GOLD]));
    }

    /// <summary>
    /// Level 40 and the won front rule out the other grounds for refusal, so the full country is
    /// what keeps the lord at country 0.
    /// </summary>
    [Fact]
    public void Whoever_chooses_a_country_that_others_have_filled_meanwhile_hears_of_the_queue()
    {
        const long reed = 2;
        var (guest, lord) = (realm.Enter("corunne"), realm.Lord("Corunne"));
        realm.Realm.Do(world =>
        {
            (lord[_FIN_PC_COUNTRY], lord[_FIN_PC_LEVEL]) = (0, 40);
            lord.Nations[131][_FIN_NAT_CLEAR] = 1;
            foreach (var other in world.Neighbours)
                other[_FIN_PC_COUNTRY] = reed;
        });
        guest.Ask(PCCOMMAND_CG_SELECT_NATION_PAR1, reed);
        Assert.Equal((0, "NSYS_COUNTRY_QUEUE"), (lord[_FIN_PC_COUNTRY], guest.Last(404).Ascii));
    }

    /// <summary>
    /// The same request is sent twice and only _FIN_AUTO_BAT_LEFTTURN changes in between, from 1 to
    /// 0. That shows the turn left to fight, and nothing else, held the castle back.
    /// </summary>
    [Fact]
    public void A_castle_stays_where_it_is_until_its_lord_has_fought()
    {
        const long reed = 2, next = 7;
        var (guest, lord) = (realm.Enter("corunne"), realm.Lord("Corunne"));
        (lord[_FIN_PC_COUNTRY], lord[_FIN_PC_LEVEL], lord[_FIN_AUTO_BAT_LEFTTURN]) = (reed, 40, 1);

        guest.Ask(PCCOMMAND_CG_REQ_MOVE_CITY_PAR1, next);
        Assert.Equal((Reedwater, "NSYS_COMMANDERS_AWAY"), (lord[_FIN_PC_PROVINCEID], guest.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii));
        lord[_FIN_AUTO_BAT_LEFTTURN] = 0;
        guest.Ask(PCCOMMAND_CG_REQ_MOVE_CITY_PAR1, next);
        Assert.Equal(next, lord[_FIN_PC_PROVINCEID]);
    }

    /// <summary>
    /// The view is on Reedwater, so the occupation names the province that is being looked at. What
    /// remains to refuse it is the lord's own province, which the first assertion shows to be
    /// another one.
    /// </summary>
    [Fact]
    public void Fields_of_other_provinces_can_only_be_looked_at()
    {
        var (guest, lord) = (realm.Enter("arden"), realm.Lord("Arden"));
        Assert.NotEqual(Reedwater, lord[_FIN_PC_PROVINCEID]);
        guest.Ask(PCCOMMAND_CG_REQ_LOCALINFO_PAR3, Reedwater, Field, 0);

        guest.Ask(PCCOMMAND_CG_REQ_OCCUPATION_PAR5, Field, 0, 9, Reedwater, 0);

        Assert.Equal(Reedwater, lord.MapInView?.Province);
        Assert.Null(lord.Battle);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_vassal_marches_against_his_lord_only_so_often_a_day(long left, bool isFighting)
    {
        var (guest, lord, castle) = (realm.Enter("corunne"), realm.Lord("Corunne"), default(Estate)!);
        realm.Realm.Do(world =>
        {
            var master = world.FindPlayer("Oruna")!;
            // Bind takes the master first and the vassal second; swapped, Corunne would be
            // marching against his own vassal.
            Vassalage.Bind(master, lord);
            castle = world.EstateOf(master, Land.Castle)!;
        });
        // Set after Bind, so the count that the request meets is the one under test: 0 refuses the
        // march and 1 allows it.
        lord[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT] = left;

        guest.Ask(PCCOMMAND_CG_REQ_OCCUPATION_PAR5, Castle, castle.Floor, castle.Spot, castle.Province, 0);

        Assert.Equal(isFighting, lord.Battle is not null);
    }

    /// <summary>
    /// The three ways of losing a field share the preparation and the checks. The second guest
    /// looks at the field's own floor, because the news of a freed spot is expected by those who
    /// have that map open.
    /// </summary>
    [Theory]
    [InlineData("gives it up")]
    [InlineData("moves away")]
    [InlineData("loses it")]
    public void Whoever_leaves_a_field_takes_its_harvest_along_and_others_see_that_it_is_free(string how)
    {
        const long next = 7;
        var (guest, other, lord) = (realm.Enter("corunne"), realm.Enter("arden"), realm.Lord("Corunne"));
        (lord[_FIN_PC_COUNTRY], lord[_FIN_PC_LEVEL], lord[_FIN_PC_FOOD]) = (2, 40, 0);
        var field = realm.Look(world => world.Settle(lord, Land.Farm, Reedwater));
        other.Ask(PCCOMMAND_CG_REQ_LOCALINFO_PAR3, Reedwater, Field, field.Floor);
        // Plots are harvested at every full hour. The field's own hour ends later, at 22:30.
        foreach (var minutes in (int[])[35, 40])
        {
            // The field's hour ends at 22:30, so it began at 21:30, and the steps lead to 22:05
            // and 22:45. At 22:00 the hour was not yet full, and at 22:45 the next full hour is
            // still to come. The harvest is therefore due but not paid, and food is still 0.
            realm.Clock.Now += TimeSpan.FromMinutes(minutes);
            realm.Settle();
        }
        Assert.Equal(0, lord[_FIN_PC_FOOD]);
        // Without clearing, the answer to the look above would satisfy the last assertion.
        other.Heard.Clear();

        if (how == "gives it up")
            guest.Ask(PCCOMMAND_CG_REQ_GIVEUP_RESOURCE_PAR3, Field, field.Floor, field.Spot);
        else if (how == "moves away")
            guest.Ask(PCCOMMAND_CG_REQ_MOVE_CITY_PAR1, next);
        else
            realm.Realm.Do(world => Plots.HandOver(world, world.FindPlayer("Arden")!, new MapInView(Reedwater, Land.Farm, field.Floor), field.Spot));
        realm.Settle();

        Assert.True(lord[_FIN_PC_FOOD] > 0);
        Assert.Contains(other.Heard, packet => packet.Command == PCCOMMAND_GC_SENDCOMPLETE_LOCALINFO_PAR3);
    }

    /// <summary>
    /// Corunne's castle stands in Reedwater, so distance is no obstacle. Spot 9 is asked for twice:
    /// refused while spot 3 is held, granted once it is given up.
    /// </summary>
    [Fact]
    public void Nobody_holds_two_fields()
    {
        var (guest, lord) = (realm.Enter("corunne"), default(Player)!);
        realm.Realm.Do(world =>
        {
            lord = world.FindPlayer("Corunne")!;
            world.Settle(lord, Land.Farm, Reedwater, 0, 3);
        });
        guest.Ask(PCCOMMAND_CG_REQ_LOCALINFO_PAR3, Reedwater, Field, 0);

        guest.Ask(PCCOMMAND_CG_REQ_OCCUPATION_PAR5, Field, 0, 9, Reedwater, 0);
        Assert.Null(lord.Battle);
        guest.Ask(PCCOMMAND_CG_REQ_GIVEUP_RESOURCE_PAR3, Field, 0, 3);
        guest.Ask(PCCOMMAND_CG_REQ_OCCUPATION_PAR5, Field, 0, 9, Reedwater, 0);
        Assert.NotNull(lord.Battle);
    }

    [Fact]
    public void Only_the_first_field_and_the_first_mine_of_a_day_bring_fame()
    {
        realm.Enter("corunne");
        var lord = realm.Lord("Corunne");
        // Select calls BringsFame in the order of the array, and the order matters: the second
        // farm fails because of the first, while the mine in between has a first time of its own.
        Assert.Equal([true, false, true, false], new[] { Land.Farm, Land.Farm, Land.SilverMine, Land.Farm }.Select(BringsFame));
        realm.Clock.Now += TimeSpan.FromDays(1);
        realm.Settle();
        Assert.True(BringsFame(Land.Farm));

        // Wins a battle without a holder on the first free spot and compares the fame before and
        // after. The plot is abandoned again because a lord who kept it could not take the next
        // one. First throws if no spot on floor 0 is free.
        bool BringsFame(Land land) => realm.Look(world =>
        {
            var before = lord[_FIN_PC_FAME];
            var free = world.Spots(land).First(spot => world.EstateAt(land, Reedwater, 0, spot) is null);
            new PlotBattle(lord, new MapInView(Reedwater, land, Floor: 0), free, holder: null).Decide(world);
            world.Abandon(world.EstateOf(lord, land)!); // gives up the plot that the player has won
            return lord[_FIN_PC_FAME] > before;
        });
    }

    [Fact]
    public void A_lord_stands_up_for_the_field_of_his_vassal()
    {
        var (guest, helper, master) = (realm.Enter("corunne"), realm.Enter("oruna"), 0L);
        realm.Realm.Do(world =>
        {
            var (vassal, lord) = (world.FindPlayer("Arden")!, world.FindPlayer("Oruna")!);
            master = lord.Id;
            Vassalage.Bind(lord, vassal);
            // A neighbour may already live on spot 3, and it has to leave before the vassal can be
            // settled there.
            if (world.EstateAt(Land.Farm, Reedwater, 0, 3) is { } neighbours)
                world.Abandon(neighbours);
            world.Settle(vassal, Land.Farm, Reedwater, 0, 3);
        });
        guest.Ask(PCCOMMAND_CG_REQ_LOCALINFO_PAR3, Reedwater, Field, 0);
        guest.Ask(PCCOMMAND_CG_REQ_OCCUPATION_PAR5, Field, 0, 3, Reedwater, 0);

        Assert.Equal("TEXTBOX_MASTER_DEFENCE", guest.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
        Assert.Equal("USERLOG_VASSAL_DEFENDED", helper.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
        // The attacker's own client is told who helps: the aid on the right side of the battle is
        // the id of the vassal's lord, not of the vassal.
        Assert.Equal(master, guest.Know(_FIN_BTL_ID, 0, _FIN_BTL_RIGHT_AID));
    }

    /// <summary>
    /// The text is made inside Do from the state at that moment, so two calls give two independent
    /// snapshots and not two references to one changing object.
    /// </summary>
    string State()
    {
        var state = "";
        realm.Realm.Do(world => state = TestRealm.Text(world.State));
        return state;
    }
}
