/*
 * Runs scripted talks in a whole client and reads from the screen who speaks, what is said and
 * when a talk ends. Apart from the test of faulty script texts, which builds its own
 * ScriptLibrary, the tests start in AtHome. They begin a talk directly with OpenESS or
 * MakeQuestESS, through a timer, or by a button in a window, and IsBusy of CSEventController tells
 * whether it is still running. A click on a text that is still being written completes it, and the
 * next click goes on, so the tests either wait first or click twice for a line.
 */
using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>Dialogs and lessons from scripts.</summary>
public sealed class ScriptTests
{
    [Fact]
    public void Every_script_leads_from_its_first_step_to_its_last()
    {
        using var game = AtHome();
        Assert.NotEmpty(ScriptLibrary.Instance.Names);
        foreach (var name in ScriptLibrary.Instance.Names)
        {
            // Lets a talk that is still running end first, so that the clicks below count for the
            // script under test.
            game.Until(() => !CSEventController.Instance.IsBusy);
            Assert.True(CSEventController.Instance.OpenESS(name), name);
            game.Step();
            for (var clicks = 0; CSEventController.Instance.IsBusy; clicks++)
            {
                // The limit turns a script that runs in a circle into a failure with its name and
                // the screen, instead of a test that hangs.
                Assert.True(clicks < 60, $"{name} does not end.\n{game.Screen}");
                Assert.NotEqual("", game.Text("5460_LBL_TutorialSpeech"));
                game.Click("5460_BTN_Skip");
            }
            // The player has to be released too: IsESSOpened is a second state beside IsBusy, and
            // both must be off after the last step.
            Assert.False(CSPlayer.Instance.IsESSOpened);
            while (game.Sees("5460_BTN_Skip"))
                game.Click("5460_BTN_Skip");
        }
    }

    [Theory]
    [InlineData("A\n  sing 55 SCSYS_Opening1", "line 2: 'sing 55 SCSYS_Opening1'")]
    [InlineData("A\n  say 55 NoSuchMessage", "no message 'NoSuchMessage'")]
    [InlineData("A\n  say 999999 SCSYS_Opening1", "no speaker '999999'")]
    [InlineData("A\n  say 55 SCSYS_Opening1 king", "not 'king'")]
    [InlineData("A\n  finish 999999", "'finish 999999'")]
    [InlineData("A\n  picture Img/icons/nothing 10 10", "no picture 'Img/icons/nothing'")]
    [InlineData("A\n  close\nA", "two scripts 'A'")]
    [InlineData("  close", "before the first script")]
    public void What_the_game_does_not_know_is_named_and_left_out_of_a_script(string text, string reason)
    {
        using var game = new TestGame();
        var told = new List<string>();
        // Script B is appended to each faulty text. Exactly one complaint and the single step of B
        // show that one bad line doesn't spoil the scripts after it.
        var scripts = new ScriptLibrary(text + "\nB\n  close", CSVDataParser.Instance, told.Add);
        Assert.Contains(reason, Assert.Single(told), StringComparison.Ordinal);
        Assert.Single(scripts.Find("B")!);
    }

    [Fact]
    public void One_talk_waits_for_the_other_and_one_about_a_mission_for_nobody()
    {
        using var game = AtHome();
        // Both talks are due at once, so one has to wait until the other has been clicked through.
        KXTimer.ReserveFunctions(0, "CallESS", ("ESSName", "TPhase_Castle_009"));
        KXTimer.ReserveFunctions(0, "CallESS", ("ESSName", "TPhase_Castle_014"));
        game.Wait(1);
        // The first click completes the text, so that the whole of it is kept for the comparison.
        // The second click leaves it.
        game.Click("5460_BTN_Skip");
        var first = game.Text("5460_LBL_TutorialSpeech");
        game.Click("5460_BTN_Skip");
        game.Until(() => game.Sees("5460_LBL_TutorialSpeech") && game.Text("5460_LBL_TutorialSpeech") != first);

        // This talk is expected on the screen at once, without a step or a wait, and in the one
        // TutorialUI window that is open.
        CSEventController.Instance.MakeQuestESS("QSYS_10005_Fin");
        Assert.Equal("Pelluk", game.Text("5460_LBL_Speaker"));
        Assert.Single(GUIManager.Instance.OpenWindows, window => window.Contains("TutorialUI"));
        game.Click("5460_BTN_SkipAll");
        Assert.False(game.Sees("5460_BTN_SkipAll"));
    }

    [Fact]
    public void A_lesson_and_a_talk_about_a_mission_follow_each_other_when_a_message_has_been_read()
    {
        using var game = AtHome();
        // The message stays in front until it is confirmed. Both talks are asked for behind it,
        // and neither may show a button before that.
        MsgSystem.OnMsg("NSYS_COACH_LEFT");
        KXTimer.ReserveFunctions(0, "CallESS", ("ESSName", "TPhase_Castle_009"));
        CSEventController.Instance.MakeQuestESS("QSYS_10005_Fin");
        game.Wait(1);
        Assert.False(game.Sees("5460_BTN_Skip"));
        game.Click("140_BTN_Confirm");
        game.Wait(1);
        Assert.Equal((true, false), (game.Sees("5460_BTN_SkipAll"), game.Sees("5460_LBL_Speaker"))); // nobody in particular teaches this lesson
        game.Click("5460_BTN_SkipAll");
        game.Until(() => game.Sees("5460_LBL_Speaker"));
        Assert.Equal("Pelluk", game.Text("5460_LBL_Speaker"));
    }

    [Theory]
    [InlineData("Quest_00195_Ing", "Dushkel Cheldar")]
    [InlineData("TPhase_Training_018", "Venshi")] // the lines mention Cheldar
    [InlineData("TPhase_Training_004", "Venshi Cheldar")]
    public void The_leader_speaks_for_the_lord_unless_that_would_be_to_himself_or_of_himself(string talk, string speakers)
    {
        const long cheldar = 90;
        using var game = AtHome();
        game.Realm.Realm.Do(world => world.Supply.Commander(world.FindPlayer("Arden")!, cheldar, 5));
        Commander? leader = null;
        // The new commander reaches the client some steps later. He is searched by OriginCMDID,
        // which is the 90 given above, while the request for a leader needs his own CMDID.
        game.Until(() => (leader = CSPlayer.Instance.MyNation!.UsableCommanders.FirstOrDefault(one => one.OriginCMDID == cheldar)) != null);
        CSPlayer.Instance.RequestLeaderCommander(leader!.CMDID);
        CSEventController.Instance.OpenESS(talk);
        game.Step();
        // Collects each name once. The expected text relies on the names being listed in the order
        // in which they were first heard, as in "Venshi Cheldar".
        var heard = new HashSet<string>();
        while (CSEventController.Instance.IsBusy)
        {
            // A line may have no speaker, and then there is no label to read.
            if (game.Sees("5460_LBL_Speaker"))
                heard.Add(game.Text("5460_LBL_Speaker"));
            game.Click("5460_BTN_Skip");
        }
        Assert.Equal(speakers, string.Join(' ', heard));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("5460_BTN_Skip")] // a click on the button counts only once
    public void A_talk_goes_on_with_a_click_anywhere(string? next)
    {
        using var game = AtHome();
        game.Open("9020_WIN_Signs");
        game.Click("9020_BTN_Ask");
        // Five seconds let the first text be written to its end. So the first Click(next) already
        // leads to the second text, the next one completes that, and the third ends the talk.
        game.Wait(5);
        var first = game.Text("5460_LBL_TutorialSpeech");
        MsgSystem.OnMsg("NSYS_COACH_LEFT");
        game.Step();
        Click("140_BTN_Confirm"); // closes the message in front of the talk, and nothing else
        Assert.Equal((first, false), (game.Text("5460_LBL_TutorialSpeech"), game.Sees("140_BTN_Confirm")));
        Click(next);
        Assert.NotEqual(first, game.Text("5460_LBL_TutorialSpeech"));
        Click(next); // shows the whole text at once
        Assert.True(CSEventController.Instance.IsBusy);
        Click(next);
        Assert.False(CSEventController.Instance.IsBusy);

        void Click(string? button)
        {
            // Without a button the pointer goes to a place near the left edge. Moving, pressing
            // and releasing by hand sends the click through the pointer, so whatever lies in front
            // gets it.
            game.MoveTo(button is null ? new Vector2(3, 300) : game.Get(button).CurViewPosition.Centre);
            game.Press();
            game.Release();
        }
    }

    [Fact]
    public void A_talk_can_show_something_and_end_with_a_question()
    {
        using var game = AtHome();
        game.Open("9020_WIN_Signs");
        // The camera is moved away before the talk begins. The picture must still appear at the
        // same place on the screen, so it can't have a fixed place in the world.
        CSCameraManager.Instance.MainCamera!.Owner.WorldPosition += new Vector3(20, 10, 0);
        game.Click("9020_BTN_Ask");
        game.Wait(0.1);
        Assert.Equal(new Vector2(128, 364), Round(CSCameraManager.Instance.MainCamera!.WorldToScreen(game.Game.Scene.Find("Img/Item/seal")!.WorldPosition)));
        game.Click("5460_BTN_SkipAll");
        game.Wait(0.1);
        // Skipping the talk removes its picture as well, but the question at its end is still
        // asked, and the next line answers it.
        Assert.Null(game.Game.Scene.Find("Img/Item/seal"));
        game.Click("160_BTN_Select");
        game.Until(() => game.Sees("5460_LBL_TutorialSpeech") && game.Text("5460_LBL_TutorialSpeech").StartsWith("You are number 41"));
    }

    static Vector2 Round(Vector2 place) => new(MathF.Round(place.X), MathF.Round(place.Y));

    [Fact]
    public void Whoever_is_called_away_from_a_talk_can_act_again()
    {
        using var game = AtHome();
        CSEventController.Instance.OpenESS("TPhase_Castle_009");
        game.Until(() => game.Sees("5460_BTN_Skip"));
        // The battle state alone has to end the talk and release the player, with no click on the
        // talk.
        CSBattleObjectMgr.Instance.OnSetBattleState();
        game.Wait(0.1);
        Assert.False(CSPlayer.Instance.IsESSOpened);
        Assert.False(game.Sees("5460_BTN_Skip"));
    }

    [Theory]
    [InlineData("TPhase_Castle_009")]
    [InlineData("QSYS_10005_Fin")] // about a mission
    public void A_talk_that_a_battle_interrupts_begins_again_when_its_result_has_been_read(string talk)
    {
        using var game = AtHome();
        // The first letter chooses the way in: names with T are lessons and go through CallESS,
        // the other one is about a mission.
        KXTimer.ReserveFunctions(0, talk[0] == 'T' ? "CallESS" : "MakeQuestESS", ("ESSName", talk));
        game.Until(() => game.Sees("5460_BTN_Skip"));
        game.Wait(4);
        var first = game.Text("5460_LBL_TutorialSpeech");
        // Goes on from the first text, since otherwise a talk that begins again would look the
        // same as one that continues.
        game.Click("5460_BTN_Skip");
        game.Wait(0.2);
        var lord = game.Realm.Lord("Arden");
        game.Realm.Realm.Do(_ => Realm.BattleRoom.Open(new Realm.CampaignBattle(lord, lord.TroopPositions.First().Value.Keys.First()))); // as a war does
        game.Pass(2);
        game.Realm.Realm.Do(_ => lord.Battle!.EndNow());
        game.BothUntil(() => game.Sees("5322_BTN_ResultOccupation"));
        // The talk has to stay away while the result is open, however long the player reads it.
        game.Pass(3);
        Assert.False(game.Sees("5460_BTN_Skip"));
        game.Click("5322_BTN_ResultOccupation");
        game.Until(() => game.Sees("5460_BTN_Skip"));
        // The same wait as before the battle, so that both texts are compared when they are fully
        // written.
        game.Wait(4);
        Assert.Equal(first, game.Text("5460_LBL_TutorialSpeech"));
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(4, 1)] // the granary has this level already
    public void Nobody_asks_for_what_is_there(long granary, int lines)
    {
        using var game = AtHome();
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")!.Build(5, granary));
        // Gives the new level time to reach the client before the script is opened.
        game.Wait(0.5);
        CSEventController.Instance.OpenESS("TPhase_Castle_005");
        game.Step();
        // Two clicks for each line, one to complete it and one to go on. With level 1 the talk
        // ends after four clicks, with level 4 after two, because one line is left out.
        for (var line = 0; line < lines; line++)
        {
            Assert.True(CSEventController.Instance.IsBusy);
            game.Click("5460_BTN_Skip");
            game.Click("5460_BTN_Skip");
        }
        Assert.False(CSEventController.Instance.IsBusy);
    }

    [Fact]
    public void A_lesson_goes_on_where_it_was_left()
    {
        using var game = AtHome();
        game.Until(() => Pointed() == "5133_BTN_Mission");
        game.Click("5133_BTN_Option");
        game.Click("5148_BTN_LogOut");
        game.Click("160_BTN_Select");
        game.EnterRealm();
        // The lesson must point at the same button again after the logout and the new login.
        game.Until(() => Pointed() == "5133_BTN_Mission", 30);
    }

    /// <summary>
    /// Gives the name of the control that the first highlight frame in an open window points at, or
    /// null if there is no such frame.
    /// </summary>
    static string? Pointed() => GUIManager.Instance.OpenWindows.Select(GUIManager.Instance.FindGUIWindow)
        .Select(window => window?.GetControlByType<HighlightFrame>()).FirstOrDefault(frame => frame != null)?.Target.Name;

    /// <summary>The castle of a new player, before any dialog.</summary>
    static TestGame AtHome()
    {
        var game = TestGame.Started();
        game.EnterAs("arden");
        return game;
    }
}
