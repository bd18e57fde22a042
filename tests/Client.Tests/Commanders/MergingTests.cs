/*
 * Covers how two commanders become one, and how a commander leaves by dismissal or by writing a
 * book. Merges start either from the cards in the window, which also shows the forecast and can be
 * closed in time, or from Merge, which sends the bare request and so tests the realm's own rules.
 * The stories wait until one of the pair has left Mine and then look at the last commander,
 * because a new one is added at the end. Random results are repeated or narrowed down to one
 * candidate, so that chance doesn't decide a test.
 */
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class MergingTests : CommanderStory
{
    const long Ferrane = 49;    // two stars
    const long Wadrin = 17;     // four stars

    /// <summary>
    /// The request names the second commander first. Rules that must hold in both directions
    /// therefore need two calls with the arguments exchanged.
    /// </summary>
    static void Merge(long one, long other) => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_MIX_CMD_PAR4, other, one, 0, 0);

    /// <summary>
    /// Needs the merge tab to be open and both commanders' lines to be in the list.
    /// </summary>
    void PutOnCards(long one, long other)
    {
        game.Drag(Line(one), game.Get("5554_PIC_Card_CMD_1"));
        game.Drag(Line(other), game.Get("5554_PIC_Card_CMD_2"));
    }

    [Fact]
    public void Two_of_equal_stars_become_one_who_has_more()
    {
        // Different levels show which one counts: the result takes the higher, 7, and not 5 or the
        // sum.
        var (one, other) = (Join(Ferrane, 7), Join(Ferrane, 5));
        Open("5554_TAB_Mix");
        // Before a merge the result card is empty, so pointing at it must not open any details.
        game.PointAt(game.Get("5554_PIC_Card_CMD_Result"));
        Assert.False(game.Sees("5374_LBL_DetailCmdName"));
        PutOnCards(one, other);
        Assert.StartsWith("One more star, for certain.", game.Text("5554_LBL_OptionDesc"));
        game.Click("5554_BTN_Mix");
        game.Until(() => !Mine.Contains(one));
        var made = Mine[^1];
        // Three commanders at the start, plus two, less the pair, plus the new one make four. Two
        // stars become three, and level 7 brings 6 growth points.
        Assert.Equal((4, 3L, 7L, 6L), Ask(lord =>
            (lord.Commanders.Count, lord.Commanders[made][_FIN_CMD_GRADE], lord.Commanders[made][_FIN_LV], lord.Commanders[made][_FIN_GROW_POINT])));
        game.Until(() => game.Text("5554_LBL_MixInGreade") == "3★");
        game.PointAt(game.Get("5554_PIC_Card_CMD_Result"));
        Assert.True(game.Sees("5374_LBL_DetailCmdName"));
    }

    [Fact]
    public void Closing_the_window_stops_a_merge_and_says_so()
    {
        var (one, other) = (Join(Ferrane), Join(Ferrane));
        Open("5554_TAB_Mix");
        PutOnCards(one, other);
        game.Click("5554_BTN_Mix");
        // Closes the window before the merge has been sent. The wait below is long enough for a
        // merge that wasn't stopped to show itself.
        game.Click("5554_BTN_End");
        Assert.Equal("Not merged. Both are still here.", game.Text("Kelvo_LBL_Text"));
        game.Wait(4);
        Assert.Contains(one, Mine);

        Merge(one, other); // like a request that was sent just before the window closed
        game.Until(() => game.Sees("5558_LBL_Joined"));
    }

    [Fact]
    public void A_result_empties_the_cards_even_if_the_request_counts_as_done()
    {
        var (one, other) = (Join(Ferrane), Join(Ferrane));
        Open("5554_TAB_Mix");
        PutOnCards(one, other);
        Assert.Equal((one, other), CSPlayer.Instance.OnMergeCards);
        // Goes past the button, so the window doesn't know of a merge under way. The cards must
        // still be emptied by the result, or they would name commanders who are gone.
        Merge(one, other);
        game.Until(() => !Mine.Contains(one));
        game.Wait(0.1);
        Assert.Equal((0, 0), CSPlayer.Instance.OnMergeCards);
    }

    [Fact]
    public void An_author_can_lead_through_a_merge_and_a_change_of_troops_by_the_names_of_their_steps()
    {
        var (one, other) = (Join(Ferrane), Join(Ferrane));
        Change(lord => lord.Build(GameConstants.TavernBuildingID, 21));
        Open("5554_TAB_Mix");
        // Steps are called by name, with a delay and named values. The second card follows the
        // first, and the wait of 0.3 seconds covers both.
        KXTimer.ReserveFunctions(0.1, "AddCmdToLeftMix", ("CMDID", one));
        KXTimer.ReserveFunctions(0.2, "AddCmdToRightMix", ("CMDID", other));
        game.Wait(0.3);
        Assert.StartsWith("One more star, for certain.", game.Text("5554_LBL_OptionDesc"));
        KXTimer.ReserveFunctions(0.1, "RequestMixCommander");
        game.Until(() => !Mine.Contains(one));

        var made = Mine[^1];
        KXTimer.ReserveFunctions(0, "StartRequestInitMos", ("CMDID", made), ("TicketType", 0L));
        game.Wait(0.3);
        // Without its window the step does nothing. The same call counts as one change of troops
        // once the window is open.
        Assert.Equal(0, Of(made, _FIN_TASK_CMD3));
        ResetWindow.Open_5589_WIN_ResetMos(made);
        KXTimer.ReserveFunctions(0, "StartRequestInitMos", ("CMDID", made), ("TicketType", 0L));
        game.Until(() => Of(made, _FIN_TASK_CMD3) == 1);
    }

    [Fact]
    public void An_errand_leads_through_the_whole_merge_although_somebody_could_grow()
    {
        const long mergeTwo = 10497;
        // Single throws if more than one commander fights, so the story relies on a formation with
        // one fighter.
        var leader = ArmyPointers.WhoFights().Single();
        var one = Join(Ferrane, level: 15);
        for (var number = 0; number < 12; number++) // they push the other one out of view
            Join(Ferrane, level: 2);
        var other = Join(Ferrane);
        Change(lord =>
        {
            lord.Bag.Clear();
            lord.Build(GlobalVar.TrainingBuildingID, 1); // the formation has only one place
            (lord.Commanders[leader][_FIN_CMD_GRADE], lord.Commanders[leader][_FIN_GROW_POINT]) = (5, 2);
            lord.FinishedQuests.Remove(mergeTwo);
            lord.Quests[mergeTwo] = new() { [_FIN_QUESTING_FLAG] = MissionFlag.UnderWay };
        });
        Open(TroopsWindow.MergeTab);
        game.Click("5472_BTN_End");
        game.Wait(0.5);
        game.Click(Line(one));
        // After the first choice, the pointer must find the partner by itself, even though he is
        // far down the list.
        game.Until(() => (GUIManager.Instance.PointedControl as PnxSlot)?.Data.KeyValue == other);

        // Back to the top, where the leader's line can be clicked again.
        game.Get<PnxTextureTable>("5554_TXT_General").ScrollPosition = default;
        game.Click(Line(leader).GetControl("5554_BTN_GeneralBuildUp")!);
        game.Wait(0.5);
        Assert.Equal((true, false), (game.Sees("5201_BTN_End"), game.Sees("140_LBL_Message"))); // nobody has tried to put him on a card
    }

    [Fact]
    public void Nobody_merges_with_himself_or_with_other_stars_or_while_busy()
    {
        // Two pairs differ in stars, one names the same commander twice, and the last has a
        // partner who wears something.
        var (two, four, fresh) = (Join(Ferrane), Join(Wadrin), Join(Ferrane));
        var before = Mine;
        Merge(two, two);
        Merge(two, four);
        Merge(four, two);
        // Equipment alone makes him unfit for a merge, although his stars are right.
        Ask(lord => lord.Gear[fresh][900_001] = new() { [_FIN_ITEM_ID] = 1 });
        Merge(two, fresh);
        game.Wait(0.5);
        // The four requests share one wait, so a single merge among them would change the list.
        Assert.Equal(before, Mine);
    }

    /// <summary>The window doesn't offer these commanders, but a forged request can name them.</summary>
    [Theory]
    [InlineData("trains")]
    [InlineData("stands in a formation")]
    [InlineData("watches a battle")]
    [InlineData("serves another lord")]
    [InlineData("is a guest in the tavern")]
    public void Nobody_is_merged_or_dismissed_who(string busy)
    {
        var (one, other) = (Join(Ferrane), Join(Ferrane));
        // Makes one commander unavailable in the given way and returns the ID to ask for. It is
        // his own commander except in the case of the other lord, where it is one of hers.
        var asked = Ask(lord =>
        {
            switch (busy)
            {
                case "trains":
                    DrillYard.Teach(lord.World, lord, one, GameConstants.Training_TimeLine_UNIQUEID + 1, lord.World.Now.AddHours(1));
                    break;
                case "stands in a formation":
                    lord.Formations.Last().Value[_FIN_POS_CMD_ID15] = one;
                    break;
                case "watches a battle":
                    // The battle doesn't name the commander. That his lord is in one is enough to
                    // hold him.
                    BattleRoom.Open(new SparringBattle(lord, lord.World.FindPlayer("Corunne")!));
                    break;
                case "serves another lord":
                    return lord.World.FindPlayer("Corunne")!.Retinue.Last()[_FIN_CMD_ID];
                default:
                    // Reached by the guest in the tavern, the one case without a label of its own.
                    lord.Commanders[one][_FIN_CMD_USESTATE] = 1;
                    break;
            }
            return one;
        });
        var before = Everybody();
        Merge(asked, other);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_FIRE_PAR1, asked);
        game.Wait(0.3);
        Assert.Equal(before, Everybody());

        // Counts both lords' commanders, so that a loss on Corunne's side would show as well.
        long[] Everybody() => Ask(lord => (long[])[.. lord.Commanders.Keys, .. lord.World.FindPlayer("Corunne")!.Commanders.Keys]);
    }

    [Fact]
    public void Nobody_comes_whom_the_story_still_brings()
    {
        const long oneStar = 4, sulbai = 205, quorin = 212, betterFood = 10311;
        // Commanders whom the lord already has are not made again. These five leave two possible
        // results for a pair of one star: Quorin and Sulbai.
        foreach (var known in new long[] { 15, Ferrane, 55, 90, 113 })
            Join(known);
        Ask(lord => lord.FinishedQuests.Remove(betterFood));
        // While the errand is unfinished, Sulbai is held back and Quorin must come each time. Four
        // rounds make a lucky result unlikely.
        for (var pair = 0; pair < 4; pair++)
        {
            var (one, other) = (Join(oneStar), Join(oneStar));
            Merge(one, other);
            game.Until(() => !Mine.Contains(one));
            Assert.Equal(quorin, Ask(lord => lord.Commanders.Values.Last()[_FIN_ORIGIN_ID]));
            // Quorin has to go again, or he would count as known in the next round.
            Change(lord => lord.LetGo(lord.Commanders.Keys.Last()));
        }
        Ask(lord => lord.FinishedQuests[betterFood] = new());
        // Now Quorin is known and the errand is finished, so Sulbai is the one who is left.
        Join(quorin);
        var (first, second) = (Join(oneStar), Join(oneStar));
        Merge(first, second);
        game.Until(() => !Mine.Contains(first));
        Assert.Equal(sulbai, Ask(lord => lord.Commanders.Values.Last()[_FIN_ORIGIN_ID]));
    }

    [Fact]
    public void All_of_a_grade_merge_one_pair_after_the_other()
    {
        for (var joined = 0; joined < 5; joined++)
            Join(Ferrane);
        var master = Join(Ferrane);
        // An enchanted commander is spared when a whole grade is merged, although his stars match.
        Change(lord => lord.Commanders[master][_FIN_CMD_ENCHANT_LV] = 3);
        Open("5554_TAB_Mix");
        game.Choose("5554_DDL_MixGradeList", "2★");
        game.Click("5554_BTN_MixGrade");
        Yes();
        game.Click("5554_TAB_General");
        // The filter stays locked while pairs are still being merged, and opens after the last
        // one.
        Assert.False(game.Get("5554_DDL_GeneralFilterList").Enabled);
        game.Until(() => Mine.Length == 7, 30);
        // Nine commanders lose one with each of two merges. Of the six with two stars, four become
        // two with three stars, the fifth finds no partner, and the enchanted one stays.
        Assert.Equal([1, 1, 1, 2, 2, 3, 3], Ask(lord => lord.Commanders.Values.Select(one => one[_FIN_CMD_GRADE]).ToArray()));
        game.Until(() => game.Get("5554_DDL_GeneralFilterList").Enabled, 20);
        Assert.Contains(master, Mine);
    }

    [Fact]
    public void A_pair_that_may_not_merge_does_not_hold_up_the_rest()
    {
        var joined = new[] { Join(Ferrane), Join(Ferrane), Join(Ferrane), Join(Ferrane) };
        Change(lord => lord.Commanders[joined[0]][_FIN_CMD_USESTATE] = 1);
        CSPlayer.Instance.GetCommander(joined[0])!.Update(_FIN_CMD_USESTATE, 0); // the client doesn't know about the change yet
        Open("5554_TAB_Mix");
        game.Choose("5554_DDL_MixGradeList", "2★");
        game.Click("5554_BTN_MixGrade");
        Yes();
        // One pair is refused and stays, the other merges, so two of the four are left. The button
        // opens again only when the run is over.
        game.Until(() => joined.Count(Mine.Contains) == 2, 20);
        game.Until(() => game.Get("5554_BTN_MixGrade").Enabled, 20);
        Assert.Contains(joined[0], Mine);
    }

    [Fact]
    public void Bad_luck_ends_after_five_times()
    {
        // The counters for each number of stars lie next to each other, so four after the one for
        // 4 stars is the one for 8.
        const long eightStars = 60, failures = _FIN_PC_MIX_FCOUNT_4 + 4;
        // By chance alone, this would happen in two of five merges.
        for (var pair = 0; pair < 5; pair++)
        {
            // Set to the limit before each merge, because the success that follows puts it back to
            // 0.
            Ask(lord => lord[failures] = MergeRules.FailuresForLuck);
            var (one, other) = (Join(eightStars), Join(eightStars));
            Merge(one, other);
            game.Until(() => !Mine.Contains(one));
            Assert.Equal((9L, 0L), Ask(lord => (lord.Commanders.Values.Last()[_FIN_CMD_GRADE], lord[failures])));
        }
    }

    [Fact]
    public void Some_pairs_make_somebody_who_cannot_be_had_otherwise()
    {
        // This pair has a fixed result, so one merge is enough and the exact origin can be
        // checked.
        var (one, other) = (Join(298), Join(60));
        Merge(one, other);
        game.Until(() => !Mine.Contains(one));
        Assert.Equal((2L, 2L), Ask(lord => (lord.Commanders.Values.Last()[_FIN_ORIGIN_ID], lord.Commanders.Values.Last()[_FIN_CMD_TYPE])));
    }

    [Theory]
    [InlineData(PacketCommandID.PCCOMMAND_CG_REQ_FIRE_PAR1)]
    [InlineData(PacketCommandID.PCCOMMAND_CG_REQUEST_WRITING_PAR1)]
    public void The_last_one_neither_is_dismissed_nor_writes_a_book_and_leaves(int request)
    {
        const long author = 167;
        var last = Join(author);
        Change(lord =>
        {
            foreach (var other in lord.Commanders.Keys.Where(one => one != last).ToList())
                lord.LetGo(other);
        });
        CSGameConnector.Instance.Request(request, last);
        // Both requests must give the same refusal, since either would leave the lord without
        // anybody.
        Assert.Equal("It takes at least one commander. Place somebody first.", Told());
        Assert.Equal([last], Mine);
    }

    [Fact]
    public void Whoever_is_dismissed_leaves_for_good_once_the_word_is_typed()
    {
        const long sorane = 581;
        var (leaving, missed) = (Join(TavernRules.OnLeave[0]), Join(sorane));
        Open("5554_TAB_General");
        game.Click(Line(missed));
        game.Click("5554_BTN_Dismiss");
        Assert.StartsWith("Sorane leaves for good, and nobody else completes White Court.", game.Text("5590_LBL_Explain"));
        game.Click("5590_BTN_Cancel");
        // He was only needed for the warning. Without him, the count at the end is again the three
        // from the start.
        Change(lord => lord.LetGo(missed));
        game.Click(Line(leaving));
        game.Click("5554_BTN_Dismiss");
        game.Click("5590_TXF_InputText");
        // A wrong word brings a message and changes nothing. The dialog has to be opened anew for
        // the right one.
        game.Type("go");
        game.Click("5590_BTN_Confirm");
        Told();
        Assert.Contains(leaving, Mine);

        game.Click("5554_BTN_Dismiss");
        game.Click("5590_TXF_InputText");
        game.Type("dismiss");
        game.Click("5590_BTN_Confirm");
        game.Until(() => !Mine.Contains(leaving));

        // The leader can't be dismissed, because he is in a formation.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_FIRE_PAR1, Mine[0]);
        Told();
        Assert.Equal(3, Mine.Length);
    }
}
