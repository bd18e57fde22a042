/*
 * Plays quick clicks and drags against a running game and checks what is left at the end. ClickOn
 * presses at the place where PointAt has put the pointer, and its pause decides what the clicks
 * mean: 0.15 seconds makes a double click on the menu buttons, 0.35 seconds makes separate clicks.
 * Other tests set game.Delay, so that several requests are under way before the first answer
 * arrives. Change and Ask work on the lord in the realm, while game.Sees and game.Text read what
 * the player has on the screen.
 */
using Larkon.Engine;
using Larkon.Realm;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>A player who clicks and drags very quickly. No intended click may be lost, and the last one decides.</summary>
public sealed class QuickHandTests : CommanderStory
{
    /// <summary>Clicks several times without moving the pointer. The seconds are the pause after each click.</summary>
    void ClickOn(int clicks, double seconds)
    {
        for (var click = 0; click < clicks; click++)
        {
            game.Press();
            game.Release();
            game.Wait(seconds);
        }
    }

    [Theory]
    [InlineData("5115_BTN_HUDBOTTOM_General", "5554_WIN_Troops")]
    [InlineData("5118_BTN_HUDBOTTOM_Reinforce", "5202_WIN_Gear")]
    [InlineData("5137_BTN_HUDBOTTOM_Store", "5367_WIN_Store")]
    [InlineData("5116_BTN_HUDBOTTOM_Guild", "5540_WIN_Guild")]
    [InlineData("5113_BTN_HUDBOTTOM_PVP", "5325_WIN_Compete")]
    [InlineData("5133_BTN_Letter", "5557_WIN_MailBox")]
    [InlineData("5121_TGL_CoolStrengthen", "5149_WIN_StrengtheningBtn")]
    public void A_double_click_opens_a_window_and_the_next_one_closes_it(string button, string window)
    {
        game.PointAt(game.Get(button));
        // If both clicks counted, the second one would close the window again. The two together
        // must therefore act as one.
        ClickOn(2, 0.15);
        game.Wait(1);
        Assert.True(game.Sees(window));
        game.PointAt(game.Get(button));
        ClickOn(2, 0.15);
        game.Wait(1);
        Assert.False(game.Sees(window));
    }

    [Fact]
    public void A_double_tap_opens_a_window_on_phones_too()
    {
        // The game is already running when these switches change, so the menu has to be built
        // again to take them up.
        GlobalConfig.Instance.IsTestTolmiUI = game.Game.Router.IsFinger = true;
        HudMenu.Instance.InitHUDMenu();
        game.Step();
        game.PointAt(game.Get("5127_BTN_Levy"));
        ClickOn(2, 0.15);
        game.Wait(1);
        Assert.True(game.Sees("5561_WIN_Collect"));
    }

    [Fact]
    public void Each_click_that_is_no_double_click_raises_a_building()
    {
        Change(lord =>
        {
            // The main building is raised far above the store, so that it doesn't limit the four
            // steps.
            lord.Build(GameConstants.MainBuildingID, 30);
            lord.Build(GameConstants.StoreBuildingID, 5);
        });
        HearOut();
        BuildingWindow.Open_5129_WIN_Building(GameConstants.StoreBuildingID);
        game.Wait(1);
        game.PointAt(game.Get("5129_BTN_Promotion"));
        ClickOn(4, 0.35);
        game.Wait(1);
        // Each of the four clicks counts: 5 + 4 = 9.
        Assert.Equal(9, Ask(lord => lord.BuildingLevel(GameConstants.StoreBuildingID)));
    }

    [Fact]
    public void Quick_clicks_on_an_arrow_each_lead_on()
    {
        Change(lord =>
        {
            // Each pair marks every position of one front as won and opens the next, in this
            // order. Two more fronts can then be reached, one for each click on the arrow.
            foreach (var (won, next) in ((long, long)[])[(120, 130), (130, 131)])
            {
                foreach (var position in lord.TroopPositions[won].Values)
                    position[_FIN_TROOPS_POS_WIN] = 1;
                Fronts.Open(lord.World, lord, next);
            }
        });
        game.Click("5133_BTN_GoToWar");
        game.Until(() => game.Sees("5293_BTN_Right"));
        game.Wait(1);
        game.PointAt(game.Get("5293_BTN_Right"));
        ClickOn(2, 0.35);
        Assert.Equal("Ninepins", game.Text("5293_LBL_Main"));

        game.Click("5133_BTN_Castle");
        game.Wait(2);
        game.Click("5137_BTN_HUDBOTTOM_Store");
        game.Until(() => game.Sees("5367_BTN_ArrowRight"));
        game.Wait(1);
        game.PointAt(game.Get("5367_BTN_ArrowRight"));
        // With this pause a menu button would see one double click. The arrow has to count both
        // clicks and reach page 3.
        ClickOn(2, 0.15);
        Assert.Equal(3, StoreItemsInven.Instance.BuyInven.CurPageNumber);
    }

    [Fact]
    public void Of_two_windows_the_last_one_that_was_asked_for_stays()
    {
        // The pause is long enough for the second click to come before the first answer. The late
        // answer must not bring its window back.
        game.Delay = 0.6;
        game.Click("5113_BTN_HUDBOTTOM_PVP");
        game.Click("5116_BTN_HUDBOTTOM_Guild");
        game.Wait(3);
        Assert.Equal((false, true), (game.Sees("5325_WIN_Compete"), game.Sees("5540_WIN_Guild")));

        // This click closes the guild window, so the second round starts without it. The last wish
        // is now a window of another kind, the options.
        game.Click("5116_BTN_HUDBOTTOM_Guild");
        game.Wait(1);
        game.Click("5113_BTN_HUDBOTTOM_PVP");
        game.Click("5133_BTN_Option");
        game.Wait(3);
        Assert.Equal((false, true), (game.Sees("5325_WIN_Compete"), game.Sees("5148_BTN_LogOut")));
    }

    [Fact]
    public void Of_several_maps_the_last_one_that_was_asked_for_stays()
    {
        game.Delay = 0.4;
        // All three requests are sent before the answers are in. The castle comes last, so it has
        // to win whatever the other answers do.
        foreach (var button in (string[])["5133_BTN_Farmland", "5133_BTN_GoToWar", "5133_BTN_Castle"])
            game.Click(button);
        game.Wait(3);
        Assert.Equal(BGMapState.BGMapS_MYCity, CSPlayer.Instance.CurBGMapState);
    }

    [Fact]
    public void Two_drags_on_a_slow_line_both_count()
    {
        const string places = "5554_TST_Disposition";
        Change(lord => lord.Build(GameConstants.MainBuildingID, 30));
        Open("5554_TAB_Disposition");
        game.Delay = 0.6;
        // Places count from 0 and the fields from 1, so place 6 is read from _FIN_POS_CMD_ID7 and
        // place 0 from _FIN_POS_CMD_ID1. The second drag starts before the first is answered and
        // must not undo it.
        foreach (var (commander, place) in new[] { (Mine[1], 6), (Mine[2], 0) })
            game.Drag(Line(commander), game.Get(places, place));
        game.Wait(3);
        Assert.Equal((Mine[2], Mine[1]), Ask(lord => (lord.Formations.First().Value[_FIN_POS_CMD_ID1], lord.Formations.First().Value[_FIN_POS_CMD_ID7])));
    }
}
