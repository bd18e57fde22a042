/*
 * Sends guild house requests to a running realm as the player Corunne and compares the realm's
 * state before and after them. The constructor has to lead the player into the guild's yard first,
 * because appointments are refused outside it. Change alters the world directly, Look reads from
 * it, and Everything turns the whole state into text, so that two equal texts show that a request
 * had no effect. Where a kill matters, the same questions are put to a second realm from
 * AfterKill.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>What players can do in a guild house apart from work.</summary>
public sealed class HouseHallTests : IDisposable
{
    const long Omuk = 308, Ostrel = 570;
    const long Mare = 30501, Cape = 45501;
    /// <summary>
    /// Both the yield of a butchered mount and the price of a better one are counted in this item,
    /// which the mount test asserts before it relies on it.
    /// </summary>
    const long Tack = 60071;

    readonly TestRealm realm = new(hasNeighbours: true);
    readonly Guest corunne;

    public HouseHallTests()
    {
        corunne = realm.Enter("corunne");
        Change(lord =>
        {
            // The tests count what is in the bag, so it has to begin empty.
            lord.Bag.Clear();
            lord[_FIN_PC_MAX_CMDSLOT] = 100;
            lord.Guild!.House[(long)GUILDAGIT_MAIN_BLDG][_FIN_GCBLD_LV] = 20;
        });
        corunne.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, Look(lord => lord.Guild!.Id), 0);
    }

    public void Dispose() => realm.Dispose();

    void Change(Action<Player> change) => realm.Realm.Do(world => change(world.FindPlayer("Corunne")!));

    T Look<T>(Func<Player, T> look) => Look(realm, look);

    static T Look<T>(TestRealm realm, Func<Player, T> look) => realm.Look(world => look(world.FindPlayer("Corunne")!));

    string Everything => Look(lord => TestRealm.Text(lord.World.State));

    static long Count(Player lord, long item) => ((ILord)lord).CountOf(item);

    /// <summary>Gives the player the commanders who have to retire for this one, and the seal. Returns their ids.</summary>
    long[] Prepare(long origin) => Look(lord =>
    {
        // Seats that name a commander get that one; the others get the first commander whose grade
        // equals the seat's stars. The last argument falls with the seat: 15, 14, 13, 12. The ids
        // keep the order of the seats, which a request must keep too. This goes through Look,
        // although it changes the world, because it has to return a value.
        var recipe = lord.World.Tables.Rows("GAResolution").Select(CSGaResolution.Recipe).Single(one => one.TargetID == origin);
        lord.Receive(recipe.Seal);
        return Enumerable.Range(1, Seat.Count).Select(number => Seat.OfCouncil(recipe, number)).Select((seat, index) => lord.World.Supply.Commander(
            lord, seat.Commander > 0 ? seat.Commander : lord.World.Rows("Commander").First(row => lord.World.Cell("Commander", "CMD_GRADE", row) == seat.Stars),
            15 - index)[_FIN_CMD_ID]).ToArray();
    });

    [Theory]
    [InlineData(Omuk, 0)]
    [InlineData(Ostrel, 1)]
    public void Four_retire_and_one_is_appointed_whenever_the_realm_is_killed(long origin, long kind)
    {
        var retiring = Prepare(origin);
        var before = Look(lord => lord.Commanders.Count);
        // The commanders from Prepare must already outlast a kill, or the comparison after the
        // request would prove nothing.
        using (var earlier = realm.AfterKill())
            Assert.Equal((before, true), Look(earlier, lord => (lord.Commanders.Count, retiring.All(lord.Commanders.ContainsKey))));
        corunne.Ask(PCCOMMAND_CG_REQ_CMDUNITE_PAR5, [origin, .. retiring]);
        var appointed = corunne.Last(PCCOMMAND_GC_REQ_CMDUNITE_PAR2).Numbers[0];

        using var next = realm.AfterKill();
        foreach (var one in (TestRealm[])[realm, next])
        {
            Assert.Equal((before - 3, false), Look(one, lord => (lord.Commanders.Count, retiring.Any(lord.Commanders.ContainsKey))));
            Assert.Equal((origin, kind, 12),
                Look(one, lord => (lord.Commanders[appointed][_FIN_ORIGIN_ID], lord.Commanders[appointed][_FIN_CMD_TYPE], lord.Commanders[appointed][_FIN_LV])));
        }
        var after = Everything;
        // The same request again names four commanders who are gone, so it must fail and leave the
        // state alone.
        corunne.Ask(PCCOMMAND_CG_REQ_CMDUNITE_PAR5, [origin, .. retiring]);
        Assert.Equal((after, PCCOMMAND_GC_CMDUNITE_FAILED_PAR0), (Everything, corunne.Heard[^1].Command));
    }

    /// <summary>The reason why the appointment is refused. Nothing may change then.</summary>
    [Theory]
    [InlineData("nobody is in the yard")]
    [InlineData("the keep is too low")]
    [InlineData("one comes twice")]
    [InlineData("one stands in a formation")]
    [InlineData("the seats are mixed up")]
    [InlineData("nothing goes along")]
    public void Nobody_retires_where(string isInTheWay)
    {
        var retiring = Prepare(Omuk);
        switch (isInTheWay)
        {
            case "nobody is in the yard":
                corunne.Ask(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
                break;
            case "the keep is too low":
                Change(lord => lord.Guild!.House[(long)GUILDAGIT_MAIN_BLDG][_FIN_GCBLD_LV] = 3);
                break;
            case "one comes twice":
                // The first commander gets the grade of the fourth before he takes that place too,
                // so a wrong grade can't be the reason for the refusal, only the repeated id.
                var stars = Look(lord => lord.Commanders[retiring[3]][_FIN_CMD_GRADE]);
                Change(lord => lord.Commanders[retiring[0]][_FIN_CMD_GRADE] = stars);
                retiring[3] = retiring[0];
                break;
            case "one stands in a formation":
                Change(lord => lord.Formations.Values.First()[_FIN_POS_CMD_ID9] = retiring[1]);
                break;
            case "the seats are mixed up":
                Array.Reverse(retiring);
                break;
            case "nothing goes along":
                Change(lord => lord.Bag.Clear());
                break;
        }
        // Taken after the obstacle is in place, so that only the effect of the request is
        // compared.
        var before = Everything;
        corunne.Ask(PCCOMMAND_CG_REQ_CMDUNITE_PAR5, [Omuk, .. retiring]);
        Assert.Equal(before, Everything);
        Assert.Contains(corunne.Heard, one => one.Command == PCCOMMAND_GC_CMDUNITE_FAILED_PAR0);
    }

    [Fact]
    public void The_first_appointment_of_somebody_brings_gifts_once()
    {
        const long recipe = 1;
        // Nobody has been appointed yet, so asking for the gifts must leave the bag empty.
        corunne.Ask(PCCOMMAND_CG_REQ_RESOLUTION_REWARD_PAR1, recipe);
        Assert.Equal(0, Look(lord => lord.Bag.Count));
        // The second round appoints the same commander again. The amounts are still 40, 80 and 1
        // after it, so neither a repeated request nor a repeated appointment pays twice.
        foreach (var _ in Enumerable.Range(0, 2))
        {
            corunne.Ask(PCCOMMAND_CG_REQ_CMDUNITE_PAR5, [Omuk, .. Prepare(Omuk)]);
            corunne.Ask(PCCOMMAND_CG_REQ_RESOLUTION_REWARD_PAR1, recipe);
            corunne.Ask(PCCOMMAND_CG_REQ_RESOLUTION_REWARD_PAR1, recipe);
            Assert.Equal((40, 80, 1), Look(lord => (Count(lord, 60031), Count(lord, 60019), Count(lord, 60123))));
        }
        using var next = realm.AfterKill();
        Assert.Equal([recipe, 2], next.Enter("corunne").Last(PCCOMMAND_GC_RESOLUTION_REWARD_RESULT_PAR2).Numbers[..2]);
    }

    [Fact]
    public void A_turn_of_the_wheels_pays_once_and_into_the_guilds_stores()
    {
        const int turns = 30;
        long[] Stores(TestRealm at) => Look(at, lord => WheelRules.Goods.Select(one => lord.Guild![one.Store]).ToArray());
        Change(lord => lord.World.Supply.Items(lord, WheelRules.Token, turns));
        var silver = Look(lord => lord[_FIN_PC_SILVER]);
        for (var turn = 1; turn <= turns; turn++)
        {
            var before = Stores(realm);
            corunne.Ask(PCCOMMAND_CG_START_GUILD_JOB_PAR3, (long)JOB_TYPE.JOBTYPE_ROULETTE, 0, 0);
            // The payment is in the stores as soon as the request has been handled, before the
            // clock moves on.
            var paid = Stores(realm).Zip(before, (now, then) => now - then).ToArray();
            // On the last turn the realm is killed between the payment and the message. A minute
            // later the next realm must hold the same stores and no token, so settling doesn't pay
            // again.
            if (turn == turns)
            {
                using var next = realm.AfterKill();
                next.Clock.Now = realm.Clock.Now.AddMinutes(1);
                next.Settle();
                Assert.Equal((0L, true), (Look(next, lord => Count(lord, WheelRules.Token)), Stores(next).SequenceEqual(Stores(realm))));
            }
            realm.Clock.Now = realm.Clock.Now.AddSeconds(3);
            realm.Settle();
            corunne.Listen();
            // The second and third numbers are indexes into Goods and Luck.
            var (goods, luck) = corunne.Last(PCCOMMAND_GC_UPDATE_STATUS_GUILD_JOB_BIN).Numbers is [_, var one, var other, ..] ? ((int)one, (int)other) : default;
            var won = 20 * WheelRules.Goods[goods].Amount * WheelRules.Luck[luck].Times;
            // The gain of the one store equals the sum of all differences, so the other stores
            // haven't changed.
            Assert.Equal((won, won, won), (paid[goods], paid.Sum(), corunne.Heard.Last(one => one.Ascii == "USERLOG_GaRoulette_GetLog").Numbers[2]));
        }
        var after = Everything;
        // The thirty tokens are spent, so one more turn is refused.
        corunne.Ask(PCCOMMAND_CG_START_GUILD_JOB_PAR3, (long)JOB_TYPE.JOBTYPE_ROULETTE, 0, 0);
        Assert.Equal((after, silver), (Everything, Look(lord => lord[_FIN_PC_SILVER])));
    }

    [Fact]
    public void On_Sunday_a_tenth_of_the_stores_goes_to_those_who_have_earned_it()
    {
        realm.Clock.Now = realm.Clock.Now.Date.AddDays(1).AddMinutes(-1); // the last minute of the week, in which nobody raids a house
        realm.Settle();
        Change(lord =>
        {
            var guild = lord.Guild!;
            // Older merit would change the shares. Now the two credits below make up the whole, 75
            // and 25 of 100.
            guild.MeritOfWeek.Clear();
            (guild[_FIN_GLD_SILVER], guild[_FIN_GLD_IRON], guild[_FIN_GLD_SPIRIT]) = (100_000, 1_000, 100);
            guild.Credit(lord, 75);
            guild.Credit(guild.Lords().First(one => one != lord), 25);
        });
        realm.Clock.Now += TimeSpan.FromMinutes(1);
        realm.Settle();
        // A tenth of the silver is 10,000, of which 75 of 100 merit bring 7,500. A tenth of the
        // spirit is 10, and three quarters of it, 7.5, are rounded down to 7. Single also demands
        // that there is just one such letter with one thing in it.
        Assert.Equal([7_500, 7], Look(lord => lord.World.State.LettersTo(lord.Id).Single(letter => letter.Text == "TEXTBOX_GuildShare").Parcel is var parcel
            ? new[] { parcel.Money[_FIN_PC_SILVER], parcel.Things.Values.Single()[_FIN_ITEM_VAL] } : []));
        Assert.Equal((90_000, 900, 90), Look(lord => (lord.Guild![_FIN_GLD_SILVER], lord.Guild[_FIN_GLD_IRON], lord.Guild[_FIN_GLD_SPIRIT])));
    }

    [Fact]
    public void Old_mounts_and_capes_become_better_ones()
    {
        Change(lord =>
        {
            (lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK]) = (1_000, 0);
            lord.World.Supply.Items(lord, Mare, 3);
            lord.World.Supply.Items(lord, Cape, 1);
        });
        // Looked up anew for each request, because a mount that has been used up takes its key
        // with it.
        long First(long item) => Look(lord => lord.Bag.First(one => one.Value[_FIN_ITEM_ID] == item).Key);
        var (target, price, yield) = Look(lord =>
            (StableRules.TargetOf(lord.World.Tables, Mare), StableRules.PriceOf(lord.World.Tables, StableRules.TargetOf(lord.World.Tables, Mare)).All[0],
            StableRules.Yield(lord.World.Tables, Mare).All[0]));
        Assert.Equal((Tack, Tack), (price.Id, yield.Id));

        corunne.Ask(PCCOMMAND_CG_BUTCHERY_PAR2, First(Mare), 0);
        Assert.Equal((yield.Amount, 2), Look(lord => (Count(lord, Tack), Count(lord, Mare))));
        // With 1 the pasture costs gold and yields three times as much, which makes four yields
        // together with the first.
        corunne.Ask(PCCOMMAND_CG_BUTCHERY_PAR2, First(Mare), 1);
        Assert.Equal((4 * yield.Amount, 1_000 - StableRules.PastureGold(50)), Look(lord => (Count(lord, Tack), lord[_FIN_PC_GOLD])));

        // Refused: without enough tack, for a result that isn't possible, and with a cape.
        Change(lord => lord.Pay(Goods.Thing(Tack, Count(lord, Tack))));
        var before = Everything;
        corunne.Ask(PCCOMMAND_CG_REQ_CARVE_HORSE_PAR2, First(Mare), target);
        Assert.Equal(before, Everything);
        // Exactly the price, so that the next refusals can't come from a lack of tack, and the
        // success after them leaves none.
        Change(lord => lord.World.Supply.Items(lord, Tack, price.Amount));
        before = Everything;
        corunne.Ask(PCCOMMAND_CG_REQ_CARVE_HORSE_PAR2, First(Mare), 60052);
        corunne.Ask(PCCOMMAND_CG_REQ_CARVE_HORSE_PAR2, First(Cape), target);
        corunne.Ask(PCCOMMAND_CG_REQ_CHANGE_HORSE_PAR1, First(Mare));
        Assert.Equal(before, Everything);

        corunne.Ask(PCCOMMAND_CG_REQ_CARVE_HORSE_PAR2, First(Mare), target);
        var made = corunne.Last(PCCOMMAND_GC_ACK_CARVE_HORSE_PAR2).Numbers[0];
        Assert.Equal((0, 70), Look(lord => (Count(lord, Tack), lord.World.Cell("Item", "ITEM_GRADE", lord.Bag[made][_FIN_ITEM_ID]))));
        var gold = Look(lord => lord[_FIN_PC_GOLD]);
        corunne.Ask(PCCOMMAND_CG_REQ_CHANGE_HORSE_PAR1, made);
        Assert.Equal(gold - 200, Look(lord => lord[_FIN_PC_GOLD]));
        Assert.Equal(made, corunne.Last(PCCOMMAND_GC_ACK_CHANGE_HORSE_PAR1).Numbers[0]);
    }
}
