/*
 * Checks single windows without going through a whole login. Each test makes its own TestGame,
 * bare or already showing the named windows, then sets the client's shared objects directly: the
 * configuration, the list of servers, the lords of the account. Where a window belongs to a step
 * of the connection, PacketRouter.OnStep brings it up, so the data must be in place before that
 * call. The tests then click and read the controls by name.
 */
using Larkon.Shared;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>Windows before the list of servers or right after it.</summary>
public sealed class TitleWindowTests
{
    [Fact]
    public void A_link_in_the_terms_leads_to_a_paper_and_back()
    {
        using var game = new TestGame();
        TermsWindow.Open_5181_WIN_TermsOfUse();
        game.Step();
        var text = game.Get<PnxLabel>("5181_TXO_Desc_01");
        var place = text.CurViewPosition;
        // The place of the link inside the text is not known, so the loop presses every 10 units
        // downwards, 20 in from the left edge. It stops as soon as a press has led away from the
        // first paper; if none does, the assertion below fails.
        for (var y = place.Y; game.Sees("5181_TXO_Desc_01") && y < place.Bottom; y += 10)
        {
            game.MoveTo(new(place.X + 20, y));
            game.Press();
            game.Release();
        }
        Assert.True(game.Sees("5181_TXO_Desc_02"));
        Assert.False(game.Sees("5181_TXO_Desc_03"));

        game.Click("5181_BTN_Back");
        Assert.True(game.Sees("5181_TXO_Desc_01"));
        // Called while the window is open, the same method closes it.
        TermsWindow.Open_5181_WIN_TermsOfUse();
        Assert.False(game.Sees("5181_LBL_Title"));
    }

    [Fact]
    public void Where_accounts_are_checked_elsewhere_the_login_window_asks_there()
    {
        using var game = TestGame.Showing("5152_WIN_Login");
        var config = GlobalConfig.Instance;
        (config.ServerType, config.Settings) = (ServerType.CHINA, config.Settings with { Passport = "http://127.0.0.1:1/" });
        game.Click("5152_BTN_Select");
        Assert.False(game.Get("5152_BTN_Select").Enabled);
        // The check runs beside the game, so this waits in real time without stepping it. The
        // steps that follow bring the message and unlock the button, which was locked to prevent a
        // second request.
        Assert.True(SpinWait.SpinUntil(() => !game.Game.IsWaitingForWork, TestRealm.Patience));
        game.Until(() => game.Sees("140_BTN_Confirm"));
        Assert.True(game.Get("5152_BTN_Select").Enabled);
    }

    [Fact]
    public void Beside_the_groups_stand_the_realms_of_the_chosen_one()
    {
        using var game = new TestGame();
        const ServerRoleType home = ServerRoleType.GameServerType;
        // The name holds both parts: "Ferra (North)" gives the realm "Ferra" and the group
        // "North". Of the four servers two groups remain, and the first shows one realm: Workshop,
        // with flag 7, and Sea Gate, of the shared type, are left out.
        CSGlobalGameServerInfo.Instance.SetServerDataList(
        [
            new() { ServerID = 1, ServerGroupIndex = 1, ServerName = "Ferra (North)", ServerType = home, playerLv = 30, leadingCountryID = 2 },
            new() { ServerID = 2, ServerGroupIndex = 2, ServerName = "Summerford (South)", ServerType = home, ServerFlag = 2 },
            new() { ServerID = 3, ServerGroupIndex = 1, ServerName = "Workshop (North)", ServerType = home, ServerFlag = 7 },
            new() { ServerID = 4, ServerGroupIndex = 4, ServerName = "Sea Gate", ServerType = ServerRoleType.ShareGameServerType },
        ]);
        PacketRouter.Instance.OnStep(ConnectionStep.ChooseServer);

        Assert.Equal(["North", "In the lead:", "Reed"], game.Texts("5150_TXT_ServerTypeList", 0).Take(3));
        Assert.Equal(["Ferra", "(Lv 30)"], game.Texts("5150_TXT_ServerList", 0));
        Assert.Equal((2, 1), (game.Get<PnxTextureTable>("5150_TXT_ServerTypeList").SlotCount, game.Get<PnxTextureTable>("5150_TXT_ServerList").SlotCount));
        game.Click("5150_TXT_ServerTypeList", 1);
        // The key of a row is the ServerID, not its position: Summerford stands in row 0 with key
        // 2.
        Assert.Equal((2, "Summerford"), (game.Get<PnxTextureTable>("5150_TXT_ServerList").SelectedKey, game.Texts("5150_TXT_ServerList", 0)[0]));
    }

    [Fact]
    public void Whoever_has_several_lords_chooses_one_or_goes_back_to_the_servers()
    {
        using var game = TestGame.Showing("5150_WIN_GServer_List");
        var servers = CSGlobalGameServerInfo.Instance;
        servers.SetServerDataList(
            [new GameServerData { ServerID = 1, ServerName = "Ferra" }, new GameServerData { ServerID = 2, ServerName = "Summerford" }]);
        servers.AddUserCharacterData(new UserCharacterData(1, 1001, 34, "Arden"));
        servers.AddUserCharacterData(new UserCharacterData(2, 1002, 7, "Wetboots"));
        PacketRouter.Instance.OnStep(ConnectionStep.ChooseCharacter);
        game.Step();

        Assert.False(game.Sees("5150_BTN_Confirm"));
        // Wetboots was added last but stands first, so Arden is row 1 in the click below.
        Assert.Equal(["Wetboots", "Summerford", "7"], game.Texts("5158_TXT_AccountList", 0));
        game.PointAt(game.Get("5158_BOX_Question"));
        Assert.True(game.Sees("5387_LBL_Explain"));
        game.Click("5158_TXT_AccountList", 1);
        game.Click("5158_BTN_Select");
        Assert.Equal((false, false), (game.Get("5158_BTN_Select").Enabled, game.Get("5158_BTN_End").Enabled));
        // Choosing a lord locks both buttons. With no answer from a server they have to come free
        // by themselves within these 11 seconds, or the way back would stay shut.
        game.Wait(11);
        game.Click("5158_BTN_End");
        Assert.True(game.Get("5150_BTN_Confirm").Enabled);
    }

    /// <summary>
    /// The names after the season are the effects expected, in their order. On Android there are
    /// none, and the comparison also accepts that no "Effects" node exists.
    /// </summary>
    [Theory]
    [InlineData(HostPlatform.WindowsPlayer, 0, "FXRain", "TitleAllEffect")]
    [InlineData(HostPlatform.WindowsPlayer, 4, "Snow")]
    [InlineData(HostPlatform.AndroidPlayer, 0)]
    public void Over_the_servers_of_a_desktop_it_rains_or_snows(HostPlatform platform, long season, params string[] weather)
    {
        using var game = new TestGame();
        GlobalConfig.Instance.Platform = platform;
        // The season is read when the step builds the scene, so it is set first. The repeated step
        // must not add the effects a second time.
        GlobalInfo.Instance.UpdateVar(ENUMLIST._FIN_SUN, season);
        PacketRouter.Instance.OnStep(ConnectionStep.ChooseServer);
        PacketRouter.Instance.OnStep(ConnectionStep.ChooseServer); // after a change of account
        Assert.Equal(weather, BattleViewForDesign.Instance.Owner.Child("Effects")?.Children.Select(effect => effect.Name.Split('/').Last()) ?? []);
    }

    [Fact]
    public void Downloads_that_the_game_waits_for_are_counted_before_everything()
    {
        using var game = TestGame.Showing("9000_WIN_Sample");
        // Two downloads begin here and neither ends. While they block, a click on the window below
        // throws; clearing all windows must drop the whole count, not just one of the two.
        LoadingStateWindow.Instance.BlockingState = true;
        LoadingStateWindow.Instance.BlockingState = true;
        game.Step();
        Assert.Equal("(RMerror )", game.Text("5105_LBL_LoadingState"));
        Assert.Throws<InvalidOperationException>(() => game.Click("9000_BTN_Send"));

        GUIManager.Instance.AllClearGUIInventory();
        Assert.False(LoadingStateWindow.Instance.BlockingState);
    }

    [Fact]
    public void What_lies_around_the_map_rests_while_something_else_has_the_players_attention()
    {
        using var game = TestGame.Showing("5133_WIN_MainDeco_Top", "9000_WIN_Sample");
        // Only the windows around the map are switched off; the sample window keeps working.
        CSUtils.Instance.IsDisalbeDisPlay = true;
        Assert.False(game.Get("5133_BTN_Option").Enabled);
        Assert.True(game.Get("9000_BTN_Train").Enabled);
        CSUtils.Instance.IsDisalbeDisPlay = false;
        Assert.True(game.Get("5133_BTN_Option").Enabled);

        CSUtils.Instance.IsHUDMainBtnState = true;
        // The flag falls back by itself: it still holds after 0.7 seconds and is gone after 0.9.
        game.Wait(0.7);
        Assert.True(CSUtils.Instance.IsHUDMainBtnState);
        game.Wait(0.2);
        Assert.False(CSUtils.Instance.IsHUDMainBtnState);
    }
}
