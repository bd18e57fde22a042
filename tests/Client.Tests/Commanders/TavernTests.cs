/*
 * Plays through the tavern window against a running realm: free and paid visits of guests, hiring
 * one or several, people on leave, and extra seats. Enter opens the window on a tab; from there a
 * test clicks as a player would and waits with game.Until for the realm's answer. Guests and Hired
 * read the realm's side, so an assertion can compare what the window promised with what the lord
 * really has. Some requests go straight through CSGameConnector, past the window's buttons and
 * questions, to see what the realm itself accepts.
 */
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class TavernTests : CommanderStory
{
    const string Seats = "5555_TXT_PubSlot";

    void Enter(string tab)
    {
        PubWindow.Instance.Open5555_WIN_Pub(tab);
        game.Step();
    }

    /// <summary>
    /// Asks the realm anew at each use and returns an array, so a copy kept in a variable still
    /// holds the earlier guests when it is compared with later ones.
    /// </summary>
    long[] Guests => Ask(lord => lord.Guests.Select(guest => guest[_FIN_CMD_ID]).ToArray());

    /// <summary>
    /// Counts the whole retinue, which starts with three. Two hired guests therefore make 5, not 2.
    /// </summary>
    long Hired => Ask(lord => lord.Retinue.Count());

    [Fact]
    public void Guests_come_for_nothing_once_an_hour_and_for_gold_at_any_time()
    {
        Enter("5555_TAB_Pub");
        Assert.Equal(["A free chair"], game.Texts(Seats, 0));
        game.Click("5555_BTN_FreeInitializationVisit");
        // Seats count from 0, so a filled seat 2 means that the third and last guest has arrived.
        game.Until(() => IsFilled(Seats, 2));
        var first = Guests;
        Assert.Equal(3, first.Length);

        game.Wait(0.5);
        game.Click("5555_BTN_FreeInitializationVisit");
        game.Step();
        Assert.Contains("2 gold", game.Text("160_LBL_Message"));
        Yes();
        game.Until(() => !Guests.Intersect(first).Any());
        // The lord starts with 1,000 gold, so 998 shows that only the second visit was paid for.
        // The visit count is 1 for the same reason: the free visit is not counted. It also raises
        // the next price from 2 to 4 gold.
        Assert.Equal((3, 998L, 1L), (Guests.Length, Ask(lord => lord[_FIN_PC_GOLD]), Ask(lord => lord[_FIN_PC_TAVERN_VISIT_COUNT])));
        game.Until(() => game.Text("5555_BTN_FreeInitializationVisit").Contains("4 gold"));
    }

    /// <summary>Each player gets three volunteers, and the hunter by a mission. They never come as guests.</summary>
    [Fact]
    public void Guests_are_strangers_and_without_one_no_gold_is_taken()
    {
        // Letting somebody go gives HasJustLeft below a person to find; otherwise that part of the
        // check would have nothing to exclude.
        Change(lord =>
        {
            lord.Build(GameConstants.TavernBuildingID, 1);
            lord.LetGo(lord.Retinue.Last()[_FIN_CMD_ID]);
        });
        var seen = new HashSet<long>();
        for (var visit = 0; visit < 3; visit++)
        {
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_FORCE_VISITTAVERN);
            game.Wait(0.2);
            var guests = Ask(lord => lord.Guests.Select(guest => guest[_FIN_ORIGIN_ID]).ToArray());
            Assert.Equal(3, guests.Length);
            Assert.DoesNotContain(guests, guest => Ask(lord => lord.Knows(guest) || lord.HasJustLeft(guest) || lord.World.Cell("Commander", "CMD_GRADE", guest) > 2));
            seen.UnionWith(guests);
        }
        // Three visits of three guests show nine people at most. More than five different ones
        // proves that the guests change between visits.
        Assert.True(seen.Count > 5);

        // Hires whoever in the Tavern table is still unknown to the lord, so that no stranger is
        // left. The list is completed by ToArray before the first Join, because joining changes
        // what Knows answers.
        foreach (var traveller in Ask(lord => lord.World.Rows("Tavern")
            .Select(row => lord.World.Cell("Tavern", "TAVE_CMD", row)).Where(one => !lord.Knows(one)).ToArray()))
            Join(traveller);
        // Read only after the joins, so the comparison below covers nothing but the refused visit.
        var gold = Ask(lord => lord[_FIN_PC_GOLD]);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_FORCE_VISITTAVERN);
        Assert.StartsWith("Nobody new", Told());
        Assert.Equal(gold, Ask(lord => lord[_FIN_PC_GOLD]));
    }

    [Fact]
    public void Guests_are_hired_for_the_price_on_the_table()
    {
        Change(lord => lord[_FIN_PC_ELEVATECMD_PRO] = 12);
        Enter("5555_TAB_Pub");
        game.Click("5555_BTN_FreeInitializationVisit");
        game.Until(() => IsFilled(Seats, 2));
        // The prices are read from the labels before the clicks, since hiring changes the seats.
        // The labels group thousands with commas, which are removed before parsing.
        var price = Enumerable.Range(0, 2).Sum(seat => long.Parse(In(Seats, seat, "5555_LBL_CostMoney").Text.Replace(",", "")));
        // Slower answers keep the first hire open while the second click arrives; without the
        // delay the two would not overlap.
        game.Delay = 0.6;
        game.Click(In(Seats, 0, "5555_BTN_Promotion"));
        game.Click(In(Seats, 1, "5555_BTN_Promotion")); // while the first one is being hired
        game.Until(() => Hired == 5);
        Assert.Equal((1_000_000 - price, 1), (Ask(lord => lord[_FIN_PC_SILVER]), Guests.Length));
        game.Until(() => game.Sees("5558_WIN_GainGeneral") || game.Sees("5558_LBL_DetailCmdName"));
    }

    [Theory]
    [InlineData(400, false)]
    [InlineData(10_000, true)]
    public void Nobody_is_led_to_a_guest_whom_he_cannot_pay(long silver, bool isLed)
    {
        const long lesson = 28;
        Change(lord =>
        {
            lord.Build(GameConstants.MainBuildingID, 8);
            lord.FinishedQuests.Remove(lesson);
            // The lesson is made active by writing its entry directly, after its removal from the
            // finished ones.
            lord.Quests[lesson] = new() { [_FIN_QUESTING_FLAG] = 1 };
            (lord[_FIN_PC_SILVER], lord[_FIN_PC_SELF_CALL_UP_LEFT]) = (silver, 0);
        });
        HearOut();
        Enter("5555_TAB_Pub");
        game.Click("5555_BTN_FreeInitializationVisit");
        game.Until(() => IsFilled(Seats, 2));
        GUIManager.Instance.DeHighLightControl(GUIManager.Instance.PointedControl); // something else may have been shown first
        // Waits for a pointer in both cases. The poor lord must be led somewhere else, so the test
        // can't pass just because no arrow has appeared yet.
        game.Until(() => GUIManager.Instance.PointedControl != null, seconds: 30);
        Assert.Equal(isLed, GUIManager.Instance.PointedControl?.Name == "5555_BTN_Promotion");
    }

    [Fact]
    public void Whoever_points_at_somebody_reads_what_he_can_do()
    {
        const long wadrin = 17;
        Enter("5555_TAB_Pub");
        game.MoveTo(new(1, 1));
        CommanderTooltips.OpenIDCmdInfo(game.Get(Seats), wadrin);
        game.Until(() => game.Text("5364_LBL_OwnSkillName_1").StartsWith("Wheel About"));
        Assert.StartsWith("Second Wind", game.Text("5364_LBL_OwnSkillName_2"));
    }

    /// <summary>
    /// With 5 beds there is room for two more beside the three commanders, and silver is plentiful.
    /// With 30 beds only silver sets the limit.
    /// </summary>
    [Theory]
    [InlineData(5, false)]
    [InlineData(30, true)]
    public void All_guests_are_hired_as_long_as_there_are_beds_and_silver(int beds, bool isPoor)
    {
        Enter("5555_TAB_Pub");
        game.Click("5555_BTN_FreeInitializationVisit");
        game.Until(() => IsFilled(Seats, 2));
        Change(lord => lord[_FIN_PC_MAX_CMDSLOT] = beds);
        // Sorted by price, so indexes 0 and 1 are the guests who are expected to be hired, and
        // index 2 is the dearest, who stays.
        var byPrice = Ask(lord => lord.Guests.Select(guest => (Id: guest[_FIN_CMD_ID], Price: TavernRules.Silver(guest[_FIN_CMD_GRADE], 0)))
            .OrderBy(guest => guest.Price).ToArray());
        var (stays, price) = (byPrice[2].Id, byPrice[0].Price + byPrice[1].Price);
        // The poor lord lacks one silver for all three. With prices of 500, 600 and 900 he gets
        // 1,999, and after two hires 899 are left for a guest who costs 900.
        var silver = isPoor ? price + byPrice[2].Price - 1 : 1_000_000;
        Change(lord => lord[_FIN_PC_SILVER] = silver);
        // The button names the sum for those who have a bed, even if the silver doesn't reach:
        // three prices for the poor lord, two for the other.
        Assert.Contains(FormattableString.Invariant($"{(isPoor ? price + byPrice[2].Price : price):N0} silver"), game.Text("5555_BTN_AllVisitTavern"));
        game.Click("5555_BTN_AllVisitTavern");
        game.Until(() => Hired == 5);
        game.Wait(0.5);
        Assert.Equal((stays, silver - price), (Assert.Single(Guests), Ask(lord => lord[_FIN_PC_SILVER])));
    }

    [Fact]
    public void Nobody_is_hired_without_silver_or_without_a_bed()
    {
        Enter("5555_TAB_Pub");
        game.Click("5555_BTN_FreeInitializationVisit");
        game.Until(() => IsFilled(Seats, 2));
        Change(lord => lord[_FIN_PC_SILVER] = 499);
        game.Click(In(Seats, 0, "5555_BTN_Promotion"));
        Assert.Contains("silver", Told());

        // Three beds for three commanders leave none free, while silver is no longer the obstacle.
        Change(lord => (lord[_FIN_PC_SILVER], lord[_FIN_PC_MAX_CMDSLOT]) = (1_000_000, 3));
        game.Click(In(Seats, 0, "5555_BTN_Promotion"));
        game.Until(() => game.Sees("160_LBL_Message"));
        Assert.Contains("20", game.Text("160_LBL_Message"));
        Yes();
        game.Until(() => Ask(lord => lord[_FIN_PC_MAX_CMDSLOT]) == 8);
        // Agreeing buys five beds for 20 gold, from 3 to 8, but hires nobody: the retinue still
        // counts three.
        Assert.Equal((3L, 980L), (Hired, Ask(lord => lord[_FIN_PC_GOLD])));
    }

    [Fact]
    public void Somebody_on_leave_serves_only_once_and_only_in_a_large_castle()
    {
        Enter("5555_TAB_OutOfOffice");
        // The button stays disabled until somebody in the list is chosen.
        Assert.False(game.Get("5555_BTN_Employ").Enabled);
        game.Click("5555_TXT_OfficePubSlot", 0);
        Assert.Equal("10,000", game.Text("5555_LBL_EmplyCostConts"));
        game.Click("5555_BTN_Employ");
        Yes();
        game.Until(() => Hired == 4);
        var (origin, silver) = (TavernRules.OnLeave[0], Ask(lord => lord[_FIN_PC_SILVER]));
        // Sends the same person again and then the last one on the list. Neither may change the
        // retinue or the silver, which was read after the first hire.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_HIRE_PAR1, origin);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_HIRE_PAR1, TavernRules.OnLeave[^1]);
        // A refusal changes nothing that could be waited for, so a fixed time passes before the
        // check.
        game.Wait(0.5);
        Assert.Equal((4, silver), (Hired, Ask(lord => lord[_FIN_PC_SILVER])));
    }

    [Fact]
    public void More_seats_are_bought_until_the_room_is_full()
    {
        Enter("5555_TAB_Pub");
        // Starts from five seats, so one purchase for 400 gold makes six. The next click is
        // answered with a message instead of a question.
        Change(lord => lord[_FIN_PC_MAX_TAVERN_CMDCOUNT] = 5);
        game.Click("5555_BTN_SlotAdd");
        Yes();
        game.Until(() => Ask(lord => lord[_FIN_PC_MAX_TAVERN_CMDCOUNT]) == 6);
        Assert.Equal(600, Ask(lord => lord[_FIN_PC_GOLD]));
        game.Click("5555_BTN_SlotAdd");
        Told();
    }
}
