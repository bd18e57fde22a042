/*
 * Follows commanders into formations and out again, mostly by dragging rows of the list to places
 * in the window, and then waits until the realm's data show the result. Standing reads the first
 * formation from those data, so a test sees what the server accepted and not just what the client
 * draws. Where the client itself would stop a move, tests send the request directly to check that
 * the server refuses it, too. Other tests write formations straight into the data and look at what
 * follows, such as the bonus of a circle in battle.
 */
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class FormationStoryTests : CommanderStory
{
    const string Places = "5554_TST_Disposition";
    const string Tab = "5554_TAB_Disposition";

    /// <summary>
    /// All 15 places of the first formation, with 0 for an empty one. The index starts at 0 but
    /// places in requests start at 1: place 11 is Standing[10]. The indices from 9 on belong to
    /// supporters.
    /// </summary>
    long[] Standing => Ask(lord => Enumerable.Range(0, 15).Select(place => lord.Formations.First().Value[_FIN_POS_CMD_ID1 + place]).ToArray());

    [Fact]
    public void Commanders_are_dragged_to_their_places_as_long_as_there_is_room()
    {
        var (a, b, c) = (Mine[0], Mine[1], Mine[2]);
        Change(lord =>
        {
            // Goes down from the 20 of the common setup, so that there is room for two only. The
            // third commander is then turned away with a message.
            lord.Build(GameConstants.TrainingBuildingID, 4);
            lord.Build(GameConstants.MainBuildingID, 30);
        });
        Open(Tab);
        var first = Array.IndexOf(Standing, a);
        var power = Ask(lord => lord[_FIN_PC_CURRENT_POWER]);
        Assert.Equal([a], Standing.Where(one => one > 0));

        game.Drag(Line(b), game.Get(Places, 0));
        game.Until(() => Standing[0] == b);
        Assert.True(Ask(lord => lord[_FIN_PC_CURRENT_POWER]) > power);
        game.Drag(Line(c), game.Get(Places, 8));
        Assert.Contains("full", Told());

        // A drag from one taken place to another lets the two change places.
        game.Drag(game.Get(Places, 0), game.Get(Places, first));
        game.Until(() => Standing[first] == b);
        Assert.Equal(a, Standing[0]);
        // Dropping somebody on a taken place replaces whoever stands there. The number stays at
        // two, so this works even though the formation is full.
        game.Drag(Line(c), game.Get(Places, 0));
        game.Until(() => Standing[0] == c);
        Assert.DoesNotContain(a, Standing);
    }

    [Fact]
    public void Whoever_can_be_sold_until_he_has_had_a_place_is_placed_only_after_a_question()
    {
        Change(lord => lord.Build(GameConstants.MainBuildingID, 30));
        // Picks a commander with a value above 0 in CMD_BIND, because only for such a one is the
        // question asked.
        var commander = Join(Ask(lord => lord.World.Rows("Commander").First(row => lord.World.Cell("Commander", "CMD_BIND", row) > 0)));
        Open(Tab);
        game.Drag(Line(commander), game.Get(Places, 0));
        Assert.StartsWith($"Swear {CSVDataParser.Instance.GetKoreanName("Commander", "CMD_STRING", commander)} in?", game.Text("161_LBL_Message"));
        game.Click("161_BTN_Cancel");
        Assert.DoesNotContain(commander, Standing);

        game.Drag(Line(commander), game.Get(Places, 0));
        game.Click("161_BTN_Select");
        game.Until(() => Standing[0] == commander);
        // Now that he has had a place, he moves without a question. If one came up, nobody would
        // answer it and the wait would fail.
        game.Drag(game.Get(Places, 0), game.Get(Places, 1));
        game.Until(() => Standing[1] == commander);
    }

    [Fact]
    public void Cheldar_is_in_front_when_he_is_there_himself_and_anybody_will_do_once_he_has_gone()
    {
        // The flag is 1 while the task is open and 2 once it is fulfilled. While the player has
        // Cheldar, only Cheldar himself in front fulfils it: somebody else at place 6 leaves it at
        // 1, and so does Cheldar at place 4.
        const long lesson = 22, cheldar = 90, back = 4, front = 6;
        Change(lord => lord.Build(GameConstants.TrainingBuildingID, 11));
        var joined = Join(cheldar);
        var formation = Ask(lord => lord.Formations.Keys.First());

        Begin();
        Assert.Equal(1, After(Mine[1], front));
        Assert.Equal(1, After(joined, back));
        Assert.Equal(1, After(Mine[1], back)); // before two change places, the client moves the other one
        Assert.Equal(2, After(joined, front));
        // He is still in front from the step before, so the lesson is fulfilled as soon as it
        // begins again.
        Begin();
        Assert.Equal(2, Flag);

        // Without Cheldar the lesson could never be fulfilled, so anybody in front is enough now.
        Change(lord => lord.LetGo(joined));
        Begin();
        Assert.Equal(2, After(Mine[0], 3));

        void Begin() => Change(lord => Missions.Begin(lord.World, lord, lesson));

        long After(long commander, long place)
        {
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_CONFIRM_CMDPOS_PAR3, place, commander, formation);
            game.Wait(0.2);
            return Flag;
        }
    }

    /// <summary>
    /// A lesson that is no longer among the quests counts as fulfilled, hence the 2 for a missing
    /// one.
    /// </summary>
    long Flag => Ask(lord => lord.Quests.GetValueOrDefault(22)?[_FIN_QUESTING_FLAG] ?? 2);

    [Fact]
    public void A_row_tells_who_it_is_and_a_sign_in_it_what_that_stands_for()
    {
        Open(Tab);
        var leader = Line(Mine.Single(one => one == CSPlayer.Instance.LeaderCommander));
        game.PointAt(leader);
        Assert.True(game.Sees("5374_TLT_EIDCmdInfo"));

        // The sign lies inside the row. Its own hint must replace the card of the commander, and
        // the card must come back when the pointer returns to the rest of the row.
        game.MoveTo(leader.GetControl("5554_PIC_GeneralLeader")!.CurViewPosition.Centre);
        game.Step();
        Assert.Equal("Your leader.", game.Text("5131_LBL_Tip"));
        Assert.False(game.Sees("5374_TLT_EIDCmdInfo"));

        game.PointAt(leader);
        game.Step();
        Assert.True(game.Sees("5374_TLT_EIDCmdInfo"));
        Assert.False(game.Sees("5131_LBL_Tip"));
    }

    [Fact]
    public void Somebody_stays_in_a_formation_that_fights()
    {
        Open(Tab);
        var last = Array.FindIndex(Standing, one => one > 0);
        game.Click(Places, last);
        game.Click("5554_BTN_DispositionCancel");
        Told();
        // The place -1 takes a commander out. The window has already refused this with a message,
        // so the request goes past it to ask the server as well.
        CSGameConnector.Instance.RequestConfirmCMDPOS(-1, Standing[last], Ask(lord => lord[_FIN_PC_POS_UNIQID]));
        game.Wait(0.3);
        Assert.True(Standing[last] > 0);
    }

    [Fact]
    public void Whoever_is_clicked_in_the_formation_leaves_it_even_if_the_list_does_not_show_him()
    {
        var (hidden, shown) = (Mine[1], Join(4));
        Change(lord =>
        {
            lord.Build(GameConstants.TrainingBuildingID, 11);
            // Written directly into the data, because he needs a place before the list is
            // filtered.
            lord.Formations.First().Value[_FIN_POS_CMD_ID1] = hidden;
        });
        Open(Tab);
        game.Choose("5554_DDL_GeneralFilterList", "Can be merged");
        Assert.Throws<KeyNotFoundException>(() => Line(hidden));
        game.Click(Line(shown));
        // The commander chosen in the list has no place, so there is nothing he could leave.
        Assert.False(game.Get("5554_BTN_DispositionCancel").Enabled);

        // A click on the place chooses its commander although the list has no row for him.
        // Otherwise the button would stay disabled.
        game.Click(Places, 0);
        game.Click("5554_BTN_DispositionCancel");
        game.Until(() => Standing[0] == 0);
    }

    [Fact]
    public void What_lies_beside_the_commanders_makes_way_for_the_next()
    {
        Open(Tab);
        BagWindow.Open_5202_WIN_Gear();
        game.Click("5554_BTN_FomationChange");
        game.Wait(0.5);
        // In this order: the bag has closed, the list of formations has opened, and its
        // explanation waits for the tab of advanced ones.
        Assert.Equal((false, true, false), (game.Sees("5202_BTN_End"), game.Sees("5573_BTN_End"), game.Sees("5573_BOX_FormQuestion")));
        game.Click("5573_TAB_Advance");
        Assert.True(game.Sees("5573_BOX_FormQuestion"));

        BagWindow.Open_5202_WIN_Gear();
        game.Wait(0.5);
        Assert.Equal((true, false), (game.Sees("5202_BTN_End"), game.Sees("5573_BTN_End")));
        game.Click("5554_BTN_ViewBuff");
        game.Wait(0.5);
        Assert.Equal((false, true), (game.Sees("5202_BTN_End"), game.Sees("5559_BTN_End")));
    }

    [Fact]
    public void An_empty_formation_cannot_fight_and_another_can()
    {
        // Relies on the last formation being empty at the start.
        var (now, next) = Ask(lord => (lord[_FIN_PC_POS_UNIQID], lord.Formations.Keys.Last()));
        CSGameConnector.Instance.RequestUseDispositionOffense(next);
        game.Wait(0.3);
        Assert.Equal(now, Ask(lord => lord[_FIN_PC_POS_UNIQID]));

        // Both requests go out without a pause. The commander has to be placed first, or the
        // formation would be refused again for being empty.
        CSGameConnector.Instance.RequestConfirmCMDPOS(5, Mine[0], next);
        CSGameConnector.Instance.RequestUseDispositionOffense(next);
        game.Wait(0.3);
        Assert.Equal((next, now), Ask(lord => (lord[_FIN_PC_POS_UNIQID], lord[_FIN_PC_DEFPOS_UNIQID])));
    }

    /// <summary>
    /// Runs once for attack and once for defence. The chosen button must change its own field and
    /// leave the other one alone.
    /// </summary>
    [Theory]
    [InlineData("5554_BTN_Offense", _FIN_PC_POS_UNIQID, _FIN_PC_DEFPOS_UNIQID)]
    [InlineData("5554_BTN_Defense", _FIN_PC_DEFPOS_UNIQID, _FIN_PC_POS_UNIQID)]
    public void Another_formation_is_chosen_filled_and_sent_out_or_left_at_home(string button, long task, long otherTask)
    {
        var (old, next) = Ask(lord => (lord[otherTask], lord.Formations.Keys.ElementAt(1)));
        Open(Tab);
        game.Click("5554_BTN_FomationChange");
        game.Click("5573_TAB_Advance");
        Assert.StartsWith("These formations take special drills.", game.Text("5573_LBL_Empty"));
        game.Click("5573_TAB_Normal");
        var list = game.Get<PnxTextureTable>("5573_TXT_FormationList");
        // Rows have the ID with the step as their key, while the player's formations are kept
        // under the ID without it. Rounding down to tens leads from one to the other: 2451 becomes
        // 2450.
        var line = Enumerable.Range(0, list.SlotCount).Select(list.GetSlot).First(one => one!.Data.KeyValue / 10 * 10 == next)!;
        var name = line.GetControl("5573_LBL_InName")!.Text;
        game.Click(line);
        game.Click("5573_BTN_Select");
        Assert.Equal(name, game.Text("5554_LBL_SubFormationName"));
        game.Drag(Line(Mine[1]), game.Get(Places, 4));
        game.Until(() => Ask(lord => lord.Formations[next][_FIN_POS_CMD_ID5]) == Mine[1]);
        game.Click(button);
        game.Until(() => Ask(lord => lord[task]) == next);
        Assert.Equal(old, Ask(lord => lord[otherTask]));
    }

    [Fact]
    public void Somebody_leaves_all_formations_at_once_but_for_one_that_would_be_empty()
    {
        // Exactly one commander stands in the first formation at the start, and Single fails if
        // that changes.
        var (last, second) = (Standing.Single(one => one > 0), Mine[1]);
        Change(lord =>
        {
            foreach (var formation in lord.Formations.Values.Take(2))
                formation[_FIN_POS_CMD_ID9] = second;
            lord.Formations.Values.Last()[_FIN_POS_CMD_ID15] = last;
        });
        Open(Tab);
        game.Click(Line(second));
        game.Click("5554_BTN_AllDispositionCancel");
        game.Until(() => !Placed(second));
        // Both buttons go out once he has no place left, which shows that the window has followed
        // the data.
        game.Until(() => !game.Get("5554_BTN_DispositionCancel").Enabled && !game.Get("5554_BTN_AllDispositionCancel").Enabled);

        game.Click(Line(last));
        game.Click("5554_BTN_AllDispositionCancel");
        Told();
        // He has left the last formation, but the first one, where nobody else is left, keeps him.
        Assert.Equal(0, Ask(lord => lord.Formations.Values.Last()[_FIN_POS_CMD_ID15]));
        Assert.Contains(last, Standing);

        bool Placed(long commander) => Ask(lord => lord.Formations.Values.Any(formation => Realm.Player.PlaceIn(formation, commander) > 0));
    }

    [Fact]
    public void A_circle_helps_once_all_of_it_stand_together()
    {
        long[] circle = [Join(60), Join(167), Join(177)];
        Change(lord =>
        {
            lord.Build(GameConstants.MainBuildingID, 30);
            lord.Build(GameConstants.TrainingBuildingID, 30);
            // Two of the three members stand at places 1 and 2, which must not bring any bonus
            // yet.
            foreach (var (place, member) in circle[..2].Index())
                lord.Formations.First().Value[_FIN_POS_CMD_ID1 + place] = member;
        });
        HearOut();
        Open(Tab);
        game.Click("5554_BTN_ViewBuff");
        Assert.Equal(0, game.Get<PnxSlotList>("5559_TXT_BufProperty").SlotCount);
        game.Click("5559_BTN_End");
        game.Wait(0.5);
        game.Drag(Line(circle[2]), game.Get(Places, 2));
        game.Until(() => Standing[2] == circle[2]);
        game.Click("5554_BTN_ViewBuff");
        game.Until(() => IsFilled("5559_TXT_BufProperty", 0));
    }

    /// <summary>
    /// Each row has the members of a circle and what it adds: men for the first fighter, upper
    /// hand, or experience.
    /// </summary>
    [Theory]
    [InlineData(new long[] { 49, 112, 172, 222 }, 400, 0, 0)]
    [InlineData(new long[] { 201, 14505 }, 0, 25, 0)]
    [InlineData(new long[] { 113, 306, 307, 308, 10705, 10718 }, 0, 0, 12)]
    public void A_circle_brings_its_side_what_it_names_and_counts_people_of_the_paired_formation(long[] circle, long men, long upperHand, long lessons)
    {
        const long formation = 2450, pair = 10;
        var people = Array.ConvertAll(circle, member => Join(member));
        // The last member is missing from the fighting formation and can complete the circle only
        // from the paired one. For comparison the first member stands there, who is in the fight
        // anyway, so both battles have a filled pair and differ only in the circle.
        var (alone, together) = (Battle(people[0]), Battle(people[^1]));

        Assert.Equal(men, together.Fighters[0].Men - alone.Fighters[0].Men);
        Assert.Equal(upperHand, together.UpperHand - alone.UpperHand);
        Assert.Equal(lessons, together.Sum(BattleSide.Left, AE_Field.CAE_DROP_EXP_PRO) - alone.Sum(BattleSide.Left, AE_Field.CAE_DROP_EXP_PRO));

        Battle Battle(long paired) => Ask(lord =>
        {
            lord[_FIN_PC_POS_UNIQID] = formation;
            lord.Formations[formation] = new() { [_FIN_POS_ID] = formation + 1 };
            foreach (var (place, member) in people[..^1].Index())
                lord.Formations[formation][_FIN_POS_CMD_ID1 + place] = member;
            lord.Formations[pair] = new() { [_FIN_POS_ID] = pair + 1, [_FIN_POS_CMD_ID1] = paired };
            // The same seed for both battles keeps chance out of the difference.
            return new CampaignBattle(lord, 4).Prepare(lord.World.Book, new Random(1));
        });
    }

    [Fact]
    public void A_place_for_a_supporter_is_bought_and_filled()
    {
        Open(Tab);
        Assert.False(game.Sees("5554_TXT_DispositionSupport"), "nobody sells a place that is good for nothing yet");
        game.Click("5554_BTN_End");
        Change(lord =>
        {
            // The level must be set before the update, which opens what the level allows.
            lord.Build(GameConstants.MainBuildingID, SupporterPlaces.FirstLevel);
            Realm.Openings.Update(lord.World, lord);
        });
        game.Until(() => game.Sees("5460_BTN_SkipAll"));
        game.Click("5460_BTN_SkipAll");
        Open(Tab);
        game.Drag(Line(Mine[1]), game.Get("5554_TXT_DispositionSupport", 0));
        game.Until(() => Standing[9] == Mine[1]);
        // Place 11 is the second one for supporters, which hasn't been bought yet, so the server
        // must leave it empty.
        CSGameConnector.Instance.RequestConfirmCMDPOS(11, Mine[2], Ask(lord => lord[_FIN_PC_POS_UNIQID]));
        game.Wait(0.3);
        Assert.Equal(0, Standing[10]);

        game.Click("5554_BTN_InSupportorActive");
        Assert.Equal("500", game.Text("5204_LBL_Money"));
        game.Click("5204_BTN_Use_02");
        Yes();
        game.Until(() => Ask(lord => lord[_FIN_PC_CHEER_COUNT]) == 2);
        // Half of the 1,000 gold from the common setup is left after the price of 500.
        Assert.Equal(500, Ask(lord => lord[_FIN_PC_GOLD]));
        game.Drag(Line(Mine[2]), game.Get("5554_TXT_DispositionSupport", 1));
        game.Until(() => Standing[10] == Mine[2]);

        // Finds the first taken place, which belongs to a fighter as long as one is left, since
        // supporters come after them.
        var front = Array.FindIndex(Standing, one => one > 0);
        game.Drag(game.Get("5554_TXT_DispositionSupport", 1), game.Get(Places, front));
        game.Until(() => Standing[front] == Mine[2]);
        Assert.Equal(Mine[0], Standing[10]); // the only fighter has changed places with the supporter
    }
}
