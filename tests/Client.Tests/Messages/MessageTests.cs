/*
 * Sends messages into the client's message system and checks what the player gets to see, when,
 * and what his answer does. Most enter through MsgSystem.OnMsg and come out as a line of text or
 * as a box: controls beginning with 140 belong to a message that is confirmed, those with 160 to a
 * question with Select and Cancel. Boxes and looked-up names need some steps of the game to
 * arrive, so the tests wait with game.Until. A check placed directly after OnMsg shows that
 * something has not happened yet.
 */
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>Messages and questions to a player in his castle.</summary>
public sealed class MessageTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test and disposes of it afterwards, so no test sees
    /// the windows or lines of another through these fields.
    /// </summary>
    readonly TestGame game = TestGame.Started();
    readonly List<string> told = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_another_lord_does_is_told_when_his_name_is_known()
    {
        game.EnterAs("arden");
        MessageLines.Instance.Listen(line => told.Add(line.Text));
        var corunne = game.Realm.Lord("Corunne").Id;
        foreach (var (message, line) in ((string, string)[])
            [("USERLOG_Defence_Success", "Corunne has been sent home."), ("CHATLOG_Duel_Busy", "Corunne is busy elsewhere. Ask again later.")])
        {
            told.Clear();
            // Without this the second round would find the name known from the first, and the
            // check for an empty list would fail.
            Forget();
            MsgSystem.OnMsg(message, corunne);
            Assert.Empty(told);
            game.Until(() => told.Count > 0);
            Assert.Equal(line, Assert.Single(told));
        }

        var guild = 0L;
        // The guild is founded only now, so the client can't have met its name before. The message
        // has to wait for it just as for a lord's name.
        game.Realm.Realm.Do(world => guild = Realm.Guild.Found(world, world.FindPlayer("Corunne")!, "Wetfeet", "W").Id);
        told.Clear();
        MsgSystem.OnMsg("TEXTBOX_Guild_Refused", guild);
        Assert.Empty(told);
        game.Until(() => told.Count > 0);
        Assert.Equal("The guild Wetfeet has turned you down. There are others.", Assert.Single(told));

        Forget();
        MsgSystem.OnMsg("NSYS_LETTER_UNWANTED", corunne);
        game.Until(() => game.Text("140_LBL_Message") == "Corunne does not want to hear from you.");

        // The name arrives after another message of this kind.
        Forget();
        MsgSystem.OnMsg("NSYS_LETTER_UNWANTED", corunne);
        MsgSystem.OnMsg("NSYS_LETTER_UNWANTED", CSPlayer.Instance.AID);
        game.Wait(1);
        // The player's own name is known at once, so the second message overtakes the first.
        // Corunne's name, arriving late, must not overwrite the newer text.
        Assert.Equal("Arden does not want to hear from you.", game.Text("140_LBL_Message"));

        // Does nothing if the client has no entry for her yet, since the assignment is skipped on
        // null.
        void Forget() => CSUsersInfo.Instance.GetUserInfo(corunne)?.PlayerName = null;
    }

    [Fact]
    public void All_that_has_happened_meanwhile_is_told_in_the_chat()
    {
        string[] news = ["Your taxes are in.", "Your field is lost."];
        // The lines are added before the player enters, so the chat has to pick up what was there
        // before it.
        foreach (var one in news)
            MessageLines.Instance.Add(new("", one));
        game.EnterAs("arden");
        Assert.All(news, one => Assert.Contains(one, CSChatManager.Instance.GetChatString(ChatType.ALL)));
    }

    [Fact]
    public void One_question_follows_the_other()
    {
        game.EnterAs("arden");
        game.Wait(3);
        // While the system is switched off both questions are held back, and no dialog opens.
        MsgSystem.Instance.IsMsgSystemEnable = false;
        MsgSystem.OnMsg("SYS_Exit_Game");
        MsgSystem.OnMsg("SYS_GAME_LOGOUT");
        Assert.False(MsgSystem.Instance.IsMSGDialogOpend);

        MapArrows.PointAtMainBuilding();
        Assert.True(MapArrows.IsHavingArrowBtns());
        // Switches the system on again by the function's name after half a second, which lets the
        // first held question appear.
        KXTimer.ReserveFunctions(0.5, "SetMsgSystemEnable");
        game.Until(() => game.Sees("160_BTN_Cancel"));
        Assert.False(MapArrows.IsHavingArrowBtns(), "the question comes first");
        var first = game.Text("160_LBL_Message");
        game.Click("160_BTN_Cancel");
        // The button has the same name in both questions, so only the changed text proves that the
        // second one is open.
        game.Until(() => game.Sees("160_BTN_Cancel") && game.Text("160_LBL_Message") != first);
        game.Answer("160_BTN_Cancel");

        // The same question about another guild replaces the first one.
        foreach (var guild in (long[])[5, 7])
            MsgSystem.OnMsgSetCmd("GAWSYS_ATTACK_WAITING_TIME", guild, 10);
        // Guild 5 was asked about first and 7 second. The window carries the key of the later one.
        Assert.Equal(7, game.Get("160_BTN_Select").ParentWindow!.VarKeyValue);
    }

    [Fact]
    public void The_end_of_the_connection_is_told_in_front_of_everything()
    {
        game.EnterAs("arden");
        game.Open("5578_WIN_BlockingState");
        string[] ends = ["SYS_LogOut_Double", "SYS_Connect_CloseServer"];
        foreach (var end in ends)
            MsgSystem.OnMsg(end);
        game.Step();
        // Compares the last two forms with the messages in the order they were sent. Both must
        // come after the blocking window opened before, with the later message at the very end.
        Assert.All(PnxFormsManager.Instance.Forms.TakeLast(2).Zip(ends), one => Assert.EndsWith(one.Second, one.First.Owner.Name, StringComparison.Ordinal));
    }

    /// <summary>The server can ask before the client shows the map, and the matter can be settled before the player has answered.</summary>
    [Fact]
    public void What_was_asked_at_the_door_takes_effect_on_the_map_until_it_is_settled()
    {
        game.EnterAs("arden");
        game.Wait(3);
        // This only puts the question into the queue. Its effect on the display begins when the
        // queue is checked, which is why the flag is read before and after.
        MsgSystem.Instance.AddMsgFromServer("GWARSYS_REENTRY_WARNING", 0);
        Assert.False(CSUtils.Instance.IsDisalbeDisPlay);
        MsgSystem.Instance.CheckMsgSystemQueue();
        Assert.True(CSUtils.Instance.IsDisalbeDisPlay);
        game.Answer("160_BTN_Cancel");

        MsgSystem.OnMsg("DSYS_DUNGEON_REENTRY");
        game.Until(() => game.Sees("160_BTN_Select"));
        // The dungeon is won while the question about returning to it is still open. Once the news
        // is confirmed, that question must be gone too.
        MsgSystem.OnMsg("NSYS_DUNGEON_WON_WITHOUT");
        game.Answer("140_BTN_Confirm");
        Assert.False(game.Sees("160_BTN_Select"));
    }

    [Fact]
    public void What_a_battle_takes_away_unread_is_there_again_afterwards()
    {
        game.EnterAs("corunne");
        MsgSystem.OnMsg("NSYS_BATTLE_LOST_WITHOUT");
        game.Until(() => game.Sees("140_BTN_Confirm"));
        var lord = game.Realm.Lord("Corunne");
        game.Realm.Realm.Do(_ => Realm.BattleRoom.Open(new Realm.CampaignBattle(lord, lord.TroopPositions.First().Value.Keys.First()))); // as a war does
        game.Pass(2);
        // The box vanished with the battle's start without having been confirmed, so it counts as
        // unread.
        Assert.False(game.Sees("140_BTN_Confirm"));

        game.Realm.Realm.Do(_ => lord.Battle!.EndNow());
        game.BothUntil(() => game.Sees("140_BTN_Confirm"));
        Assert.StartsWith("You left in the middle", game.Text("140_LBL_Message"));
        game.Answer("140_BTN_Confirm");
        game.Pass(2);
        // Once confirmed, the message must not return a second time.
        Assert.False(game.Sees("140_BTN_Confirm"));
    }

    [Fact]
    public void A_question_that_slides_away_hears_no_second_answer()
    {
        game.EnterAs("corunne");
        var places = CSPlayer.Instance.GetPlayerData(0, ENUMLIST._FIN_PC_MAX_ITEMSLOT);
        MsgSystem.OnMsg("NSYS_ADDSLOT_ITEM_USINGGOLD", BagRules.GoldForPlaces, BagRules.NewPlaces);
        game.Until(() => game.Sees("160_BTN_Select"));
        var question = game.Get("160_BTN_Select").ParentWindow!;
        MsgSystem.Instance.MsgUIButtonClicked(MSGButtonClickType.Select, question);
        // The window is still held here although it has been answered. Were the second call heard,
        // the places would grow by twice BagRules.NewPlaces.
        MsgSystem.Instance.MsgUIButtonClicked(MSGButtonClickType.Select, question);
        game.Wait(1);
        Assert.Equal(places + BagRules.NewPlaces, CSPlayer.Instance.GetPlayerData(0, ENUMLIST._FIN_PC_MAX_ITEMSLOT));
    }

    [Fact]
    public void That_nothing_is_saved_is_not_said_any_longer_than_it_is_so()
    {
        game.EnterAs("arden");
        MsgSystem.OnMsg("SYS_Realm_NotSaved");
        game.Until(() => game.Sees("140_BTN_Confirm"));
        MsgSystem.OnMsg("SYS_Realm_SavedAgain");
        // Nobody clicks here: the second message itself takes the first one's box away.
        game.Until(() => !game.Sees("140_BTN_Confirm"));
    }

    [Fact]
    public void A_server_out_of_reach_is_explained_at_the_title()
    {
        game.EnterAs("arden");
        PacketRouter.Instance.OnStep(ConnectionStep.ServerChangeFailed);
        // The castle's silver label must disappear and the explanation must be visible, both at
        // once. Confirming it then leads to the title.
        game.Until(() => !game.Sees("5133_LBL_Silver") && game.Sees("140_LBL_Message"));
        game.Click("140_BTN_Confirm");
        game.Until(() => game.Sees("5152_BTN_Select"));
    }

    [Fact]
    public void Each_question_is_declined_at_the_left()
    {
        game.EnterAs("arden");
        var (declining, others) = (0, new List<string>());
        foreach (var file in Directory.EnumerateFiles(Path.Combine(TestRealm.Content, "GUI"), "*_WIN_*.xml", SearchOption.AllDirectories))
        {
            // A window is known by its path below the content folder, without extension and with
            // forward slashes: GUI\A\1_WIN_B.xml becomes GUI/A/1_WIN_B. Files that yield no window
            // are skipped.
            if (GUIManager.Instance.AddGUIObject(Path.GetRelativePath(TestRealm.Content, file)[..^".xml".Length].Replace('\\', '/')) is not { } window)
                continue;
            var buttons = window.GetControlByTypes<PnxButton>();
            if (window.Frame == WindowFrame.Framed && buttons.Find(button => button.Name.EndsWith("_BTN_Cancel")) is { } no)
            {
                declining++;
                // Collects buttons that begin further left than Cancel. Those that end above its
                // upper edge don't count, as they are not in its row.
                others.AddRange(from button in buttons where button.Rect.Bottom > no.Rect.Y && button.Rect.X < no.Rect.X select button.Name);
            }
            GUIManager.Instance.DeleteGUIObject(window);
        }
        Assert.Empty(others);
        // Without a minimum the test would also pass if no question had been found at all.
        Assert.True(declining > 15, $"{declining} questions");
    }

    [Fact]
    public void Keys_answer_messages_and_close_windows()
    {
        game.EnterAs("arden");
        game.Click("5133_BTN_Mission");
        game.Step();
        MsgSystem.OnMsg("SYS_GAME_LOGOUT");
        game.Until(() => game.Sees("160_BTN_Cancel"));

        game.Press(Key.Escape);
        game.Until(() => !game.Sees("160_BTN_Cancel"));
        Assert.True(game.Sees("5521_LST_MissionList"), "one stroke closes one window");
        // A key can be pressed and released within one frame.
        game.Host.Put(new InputEvent(InputKind.KeyDown) { Key = Key.Escape });
        // Both events are put in before the next step, so a check of which keys are down at that
        // moment would miss the stroke.
        game.Host.Put(new InputEvent(InputKind.KeyUp) { Key = Key.Escape });
        game.Step();
        Assert.False(game.Sees("5521_LST_MissionList"));

        BuildingWindow.Open_5129_WIN_Building(GameConstants.MainBuildingID);
        game.Step();
        Assert.True(game.Sees("5129_BTN_BuildingEnd"));
        game.Press(Key.Escape);
        Assert.False(game.Sees("5129_BTN_BuildingEnd"));

        MsgSystem.OnMsg("NSYS_WARNING_NOCMDSTATE");
        game.Until(() => game.Sees("160_BTN_Cancel"));
        game.Press(Key.Escape);
        game.Until(() => !game.Sees("160_BTN_Cancel"));
        Assert.False(game.Sees("5554_WIN_Troops"), "whoever leaves a question has not said no");

        MsgSystem.OnMsg("QSYS_QUESTING_REQDELETE");
        game.Until(() => game.Sees("160_BTN_Select"));
        game.Press(Key.Enter);
        // The next question follows directly on the Enter that answered the one before.
        MsgSystem.OnMsg("SYS_GAME_LOGOUT");
        game.Until(() => game.Sees("160_BTN_Select"));
        game.Press(Key.Enter);
        // The wait does two things: it gives the question time to close if the early stroke had
        // counted, and lets enough time go by for the next Enter to be accepted.
        game.Wait(0.5);
        Assert.True(game.Sees("160_BTN_Select"), "whoever hurries has not read the next question");
        game.Press(Key.Enter);
        game.Until(() => game.Sees("5152_BTN_Select"));
    }
}
