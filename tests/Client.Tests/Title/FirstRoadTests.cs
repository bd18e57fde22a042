/*
 * Plays the road from the login window over the list of servers to the castle, along with its
 * detours: wrong passwords, new names, lost connections, a change of server and being sent away.
 * Each test acts on the screen through TestGame and on the realm through game.Realm. Until steps
 * the game until something is visible, and the label of the silver serves as the sign that the
 * castle is open. Checks that something does not appear come after a Wait, which gives it the time
 * to do so.
 */
using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>The way of every player from the start over the login and the list of servers into the castle, and the logout.</summary>
public sealed class FirstRoadTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so no login or setting is carried from one to the
    /// next.
    /// </summary>
    readonly TestGame game = TestGame.Started();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_ready_account_leads_into_the_castle_and_another_one_sees_only_its_own()
    {
        game.Until(() => game.Sees("5152_BTN_Select"));
        // Nothing is typed: the login window already holds an account, which is Arden's, as the
        // change of his silver shows.
        game.Click("5152_BTN_Select");
        game.Until(() => game.Sees("5150_TXT_ServerList"));
        Assert.Contains("Ferra", game.Texts("5150_TXT_ServerList", 0));
        game.Click("5150_BTN_Confirm");
        game.Until(() => game.Sees("5133_LBL_Silver"));
        Assert.Equal("5,000", game.Text("5133_LBL_Silver"));

        // The silver is changed in the realm alone, so the label can follow only if the realm
        // tells the client.
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")![ENUMLIST._FIN_PC_SILVER] = 1_234_567);
        game.Until(() => game.Text("5133_LBL_Silver") == "1,234,567");

        SceneRoads.ReturnToTitle();
        game.Enter("corunne");
        game.Until(() => game.Sees("5133_LBL_Silver"));
        // The state of the first account must not survive the logout.
        Assert.NotEqual("1,234,567", game.Text("5133_LBL_Silver"));
        Assert.Equal("Corunne", CSUsersInfo.Instance.GetPlayerName(CSPlayer.Instance.AID));
    }

    [Fact]
    public void What_happened_while_a_lord_was_away_is_told_at_home()
    {
        // This is written before Arden logs in, so the message has to wait for him in the realm.
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")!.Write("NSYS_DUNGEON_ABANDONED"));
        game.EnterRealm();
        game.Until(() => game.Sees("5133_LBL_Silver") && game.Sees("140_BTN_Confirm"));
    }

    [Fact]
    public void A_wrong_password_gets_its_message_and_a_new_try()
    {
        game.LogIn("arden", "lamp");
        game.Answer("140_BTN_Confirm");
        // Neither the name nor a click is needed again: the name is kept, and the typing goes into
        // the password field.
        game.Type("lamplight");
        game.Press(Key.Enter);
        game.Until(() => game.Sees("5150_BTN_Confirm"));
    }

    [Fact]
    public void Who_goes_back_while_a_server_is_still_being_called_is_not_told_that_it_is_closed()
    {
        game.LogIn("arden");
        game.Until(() => game.Sees("5150_BTN_Confirm"));
        ZPGUIManager.ServerListWindow.RequestSelectServer();
        // The call is broken off at once, before a frame of the game has run.
        CSGameConnector.Instance.Disconnect();
        // A wrong message could come late, so the game gets some time before the check.
        game.Wait(1);
        Assert.False(MsgSystem.Instance.IsMSGDialogOpend);
        Assert.True(game.Get("5150_BTN_Confirm").Enabled);
    }

    [Fact]
    public void A_new_lord_gets_a_name_that_nobody_has()
    {
        game.Enter("newcomer");
        game.Until(() => game.Sees("5151_TXF_NameInput"));
        // Going back must not use up the chance: the next try at the server asks for the name
        // again.
        game.Click("5151_BTN_Back");
        game.Until(() => game.Sees("5150_BTN_Confirm"));
        game.Click("5150_BTN_Confirm");
        game.Until(() => game.Sees("5151_TXF_NameInput"));

        var problems = new List<string>();
        foreach (var name in new[] { "two words", "a;b", "Arden" })
        {
            game.Get<PnxTextField>("5151_TXF_NameInput").Text = name;
            game.Click("5151_BTN_Confirm");
            // The first two names are refused before the question whether the player is sure.
            // "Arden" is well formed, so it gets that far, and the refusal follows the answer.
            if (name == "Arden")
                game.Answer("160_BTN_Select");
            game.Until(() => game.Text("5151_LBL_NotName").Length > 0 && game.Get("5151_BTN_Confirm").Enabled);
            problems.Add(game.Text("5151_LBL_NotName"));
        }
        // Three different texts prove that the player is told the reason: a space, a forbidden
        // sign or a name that is taken.
        Assert.Equal(3, problems.Distinct().Count());

        game.Get<PnxTextField>("5151_TXF_NameInput").Text = "Wetboots";
        game.Press(Engine.Key.Enter);
        game.Answer("160_BTN_Select");
        game.Until(() => game.Sees("5133_LBL_Silver"));
    }

    [Fact]
    public void The_arrows_choose_a_realm_without_a_click()
    {
        game.LogIn("arden");
        game.Until(() => game.Sees("5150_TXT_ServerList"));
        game.Press(Key.Down);
        Assert.Equal(1, game.Get<PnxTextureTable>("5150_TXT_ServerList").FirstSelected);
    }

    [Fact]
    public void Enter_after_the_name_leads_on_to_the_password()
    {
        game.Until(() => game.Sees("5152_PWF_PWIn"));
        // The field is emptied so that its text at the end can come only from what is typed after
        // Enter.
        game.Get<PnxPasswordField>("5152_PWF_PWIn").Text = "";
        game.Click("5152_TXF_IDIn");
        game.Type("corunne");
        game.Press(Key.Enter);
        game.Type("seagull");
        Assert.Equal("seagull", game.Text("5152_PWF_PWIn"));
    }

    /// <summary>A key can be pressed and released within one frame.</summary>
    [Fact]
    public void Enter_at_the_refusal_of_a_password_does_not_send_the_empty_field()
    {
        game.Until(() => game.Sees("5152_PWF_PWIn"));
        game.Click("5152_PWF_PWIn");
        game.Type("seagull");
        game.Press(Key.Enter);
        game.Until(() => game.Sees("140_BTN_Confirm"));
        game.Wait(1);
        // Both events are queued before the game steps again, so they arrive in the same frame.
        game.Host.Put(new InputEvent(InputKind.KeyDown) { Key = Key.Enter });
        game.Host.Put(new InputEvent(InputKind.KeyUp) { Key = Key.Enter });
        game.Wait(1);
        Assert.False(game.Sees("140_BTN_Confirm"));
        // A login under way would have disabled the button, so this shows that Enter closed the
        // message and did no more.
        Assert.True(game.Get("5152_BTN_Select").Enabled);
    }

    /// <summary>A player who clicks the buttons that he sees gets in, whatever had arrived when the connection broke.</summary>
    [Theory]
    [InlineData("5152_BTN_Select", 0)]
    [InlineData("5152_BTN_Select", 1)] // without the list of servers
    [InlineData("5150_BTN_Confirm", 0)]
    public void Wherever_the_line_breaks_after_a_click_the_player_gets_in(string button, int quickLogin)
    {
        CSSecuritySocketPolicy.Instance.QuickLoginServerID = quickLogin;
        // The first button that is visible and enabled is clicked, so the messages come before the
        // windows that they may cover.
        string[] waysOn = ["140_BTN_Confirm", "141_BTN_Confirm", "5152_BTN_Select", "5150_BTN_Confirm"];
        // The line breaks 0, 1, 2 and 3 steps after the click, to catch the login at different
        // stages.
        for (var steps = 0; steps < 4; steps++)
        {
            game.Until(() => game.Sees("5152_BTN_Select"));
            if (button != "5152_BTN_Select")
                game.Click("5152_BTN_Select");
            game.Until(() => game.Sees(button));
            game.Click(button);
            for (var step = 0; step < steps; step++)
                game.Step();
            game.Realm.Realm.Drop();
            // The game does not step during this wait. It learns of the loss only in the loop
            // below, when both connections are closed for certain.
            Assert.True(SpinWait.SpinUntil(() => !CSLoginConnector.Instance.IsOpen && !CSGameConnector.Instance.IsOpen, TestRealm.Patience));
            for (var clicks = 0; !game.Sees("5133_LBL_Silver"); clicks++)
            {
                // Six rounds are allowed, including those in which there was nothing to click.
                // After that the screen is printed to show where the player is stuck.
                Assert.True(clicks < 6, $"After {steps} steps there was no way in:\n{game.Screen}");
                game.Wait(1);
                if (Array.Find(waysOn, way => game.Sees(way) && game.Get(way).Enabled) is { } next)
                    game.Click(next);
            }
            SceneRoads.ReturnToTitle();
        }
    }

    [Fact]
    public void A_connection_lost_at_the_gate_leaves_a_way_in()
    {
        game.Enter("arden");
        // Enter is not followed by a wait for the castle, so the line breaks while the client is
        // still on its way in.
        game.Realm.Realm.Drop();
        // If the connection broke before the client knew that it was established, the list of servers is still open.
        game.Until(() => game.Sees("140_BTN_Confirm") || game.Sees("141_BTN_Confirm"));
        // With the first message the login still holds and a click on the server is enough; with
        // the other one the player has to log in again.
        if (game.Sees("140_BTN_Confirm"))
        {
            game.Answer("140_BTN_Confirm");
            game.Click("5150_BTN_Confirm");
        }
        else
        {
            game.Answer("141_BTN_Confirm");
            game.Enter("arden");
        }
        game.Until(() => game.Sees("5133_LBL_Silver"));
    }

    [Fact]
    public void A_connection_lost_in_the_castle_leads_back_to_a_login_that_works()
    {
        game.Enter("arden");
        game.Until(() => game.Sees("5133_LBL_Silver"));
        game.Realm.Realm.Drop();
        game.Answer("141_BTN_Confirm");
        game.Enter("arden");
        game.Until(() => game.Sees("5133_LBL_Silver"));
    }

    [Fact]
    public void The_sea_gate_leads_to_the_server_where_all_meet_and_home_again()
    {
        game.Enter("arden");
        game.Until(() => game.Sees("5133_LBL_Silver"));
        // The same request leads to server 3 and, from there, back to server 1.
        foreach (var server in (long[])[3, 1])
        {
            CSPlayer.Instance.ReqChangeGameServer();
            game.Until(() => GlobalConfig.Instance.CurGameServerID == server);
            // The label of the old castle might still be visible, so the end of the change has to
            // be waited for as well.
            game.Until(() => game.Sees("5133_LBL_Silver") && !GlobalConfig.Instance.ReqChangeServerState);
            Assert.Equal("5,000", game.Text("5133_LBL_Silver"));
        }
    }

    [Theory]
    [InlineData(true, "Your visit has been ended.")]
    [InlineData(false, "Your account has entered from another place.")]
    public void Whoever_is_sent_away_on_his_way_through_the_sea_gate_reads_why(bool isPutOut, string reason)
    {
        game.Enter("arden");
        game.Until(() => game.Sees("5133_LBL_Silver"));
        CSPlayer.Instance.ReqChangeGameServer();
        // From here on Arden has left the first server, so what happens next meets him between the
        // two.
        game.Until(() => game.Realm.Lord("Arden").Client is null);
        if (isPutOut)
            game.Realm.Realm.Do(world => world.State.Accounts.Values.First(account => account.Name == "arden").IsBlocked = true);
        else
            game.Realm.Enter("arden");
        game.Until(() => game.Sees("141_LBL_Message") && game.Text("141_LBL_Message").StartsWith(reason, StringComparison.Ordinal));
        // The lost connection could bring a message of its own a little later. It must neither
        // replace the reason nor open beside it.
        game.Wait(2);
        Assert.StartsWith(reason, game.Text("141_LBL_Message"));
        Assert.False(game.Sees("140_LBL_Message"));
    }

    [Fact]
    public void A_realm_that_cannot_keep_anything_says_so_at_the_door()
    {
        // This is set before the login, since the realm gives the warning when the account comes
        // in.
        game.Realm.Realm.Do(world => world.IsForgetful = true);
        game.Until(() => game.Sees("5152_BTN_Select"));
        game.Click("5152_BTN_Select");
        game.Until(() => game.Sees("140_LBL_Message"));
        Assert.StartsWith("Nothing will be kept today.", game.Text("140_LBL_Message"));
        game.Click("140_BTN_Confirm");
        // The message is a warning and no refusal: the way to the servers stays open.
        game.Until(() => game.Sees("5150_BTN_Confirm"));
    }
}
