/*
 * Checks which windows stay, go or replace each other when the GUIManager opens and closes them.
 * Most tests write tiny templates whose attributes, such as isToggled or staysOpen, carry the rule
 * in question, then compare the list of open windows after each step. That list is in opening
 * order, and the comparisons depend on it. A click on a button whose name ends in _BTN_End closes
 * its window without further code, which the tests use to find out whether a window still takes
 * clicks.
 */
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Client.Tests;

public sealed class OpeningTests
{
    const string Big = "isToggled='true'";
    const string Result = "GUI/CompulsoryGUI/PVPUI/5322_WIN_PVE_Result";

    static GUIManager Manager => GUIManager.Instance;

    [Fact]
    public void Big_windows_take_each_others_place()
    {
        // The two mission windows share one toggledWith value, so they may stand side by side
        // although both are big.
        using var game = new WrittenWindows(
            ("GUI/Map", Big, ""), ("GUI/Store", Big, ""), ("GUI/Chat", "staysOpen='true'", ""), ("GUI/Hint", "", ""),
            ("GUI/MissionLeft", $"{Big} toggledWith='missions'", ""), ("GUI/MissionRight", $"{Big} toggledWith='missions'", ""));
        foreach (var path in (string[])["GUI/Chat", "GUI/Map", "GUI/Hint", "GUI/MissionLeft", "GUI/MissionRight"])
            Manager.AddGUIObject(path);
        // The map had to go when the first mission window came. The chat and the hint aren't big,
        // so nothing pushes them out.
        Assert.Equal(["GUI/Chat", "GUI/Hint", "GUI/MissionLeft", "GUI/MissionRight"], game.Open);

        // Adding an object that is already built, with a position, doesn't push the mission
        // windows out. The next call then removes the store but spares them.
        Manager.AddGUIObject("GUI/Store", GUIManager.BuildGUI("GUI/Store")!, 0, 0);
        Manager.DeleteToggledUINoMission();
        Assert.Equal(["GUI/Chat", "GUI/Hint", "GUI/MissionLeft", "GUI/MissionRight"], game.Open);

        // Opened by its path, the same store does take the place of both mission windows.
        Manager.AddGUIObject("GUI/Store");
        Assert.Equal(["GUI/Chat", "GUI/Hint", "GUI/Store"], game.Open);

        // The chat isn't named here and still stays, because of staysOpen. It even outlives the
        // call that deletes all.
        Manager.DeleteExceptAllGUIObject("GUI/Hint");
        Assert.Equal(["GUI/Chat", "GUI/Hint"], game.Open);
        Manager.DeleteAllGUIObject();
        Assert.Equal(["GUI/Chat"], game.Open);
    }

    [Theory]
    [InlineData("5500_WIN_MyRanking", "5500_TXT_Ranking_01")]
    [InlineData("5518_WIN_RaidRank", "5518_LBL_NobodyStruck")]
    public void Developers_can_also_begin_with_a_window_that_needs_an_answer(string window, string content)
    {
        using var game = TestGame.Started();
        // The wish must be set before the player enters, since the window is expected without any
        // click afterwards.
        game.Game.Singletons.Set(new ShownWindow { Wanted = window });
        game.EnterAs("corunne");
        // Seeing a table isn't enough, as it can be open and still empty before the answer. Its
        // first place must have texts too. For a label, being seen is enough.
        game.Until(() => game.Sees(content) && (game.Get(content) is not PnxTextureTable list || game.Texts(list.Name, 0).Length > 0));
    }

    [Fact]
    public void A_window_goes_with_the_last_of_its_maps_or_with_the_place_that_it_is_about()
    {
        using var game = new WrittenWindows(("GUI/Ranking", "maps='BGMapS_Guild_City; BGMapS_Guild_Chaos'", ""), ("GUI/Estate", "isAboutPlace='true'", ""));
        Manager.AddGUIObject("GUI/Ranking");
        Manager.AddGUIObject("GUI/Estate");
        // The arguments are the map that is left and the one that is entered. The ranking names
        // both maps, so it stays on this way and goes only on the next one, which leads to a map
        // it doesn't name.
        Manager.DeleteWindowsOfMap(BGMapState.BGMapS_Guild_City, BGMapState.BGMapS_Guild_Chaos);
        Assert.Equal(["GUI/Ranking", "GUI/Estate"], game.Open);
        Manager.DeleteWindowsOfMap(BGMapState.BGMapS_Guild_Chaos, BGMapState.BGMapS_MYCity);
        Assert.Equal(["GUI/Estate"], game.Open);
        Manager.DeleteResourceSubInfoWindow();
        Assert.Empty(game.Open);
    }

    [Fact]
    public void All_windows_can_be_laid_to_rest_at_once()
    {
        using var game = new WrittenWindows(("GUI/Bar", "", "<PnxButton name='9_BTN_End' rect='0 0 50 20' />"), ("GUI/Map", Big, ""));
        Manager.AddGUIObject("GUI/Map");
        Manager.AddGUIObject("GUI/Bar");
        Manager.DisableAllUI();
        game.Click("9_BTN_End");
        Assert.Equal(["GUI/Map", "GUI/Bar"], game.Open);
        // Only the bar wakes up again. The same click that did nothing before now closes it, and
        // the map isn't touched.
        Manager.SetWindowEnable("GUI/Bar", true);
        game.Click("9_BTN_End");
        Assert.Equal(["GUI/Map"], game.Open);
    }

    /// <summary>
    /// The limit lies between 2.5 and 3.5 seconds after the click. With null there is no click at
    /// all, and the result stays.
    /// </summary>
    [Theory]
    [InlineData(2.5, false)]
    [InlineData(3.5, true)]
    [InlineData(null, true)]
    public void A_big_window_right_after_a_click_takes_the_result_of_a_battle_away(double? secondsAfterClick, bool stays)
    {
        using var game = new WrittenWindows(
            (Result, "isBattleResult='true'", ""), ("GUI/Bar", "", "<PnxButton name='9_BTN_End' rect='0 0 50 20' />"), ("GUI/Map", Big, ""));
        Manager.AddGUIObject("GUI/Bar");
        // The result is moved away from the corner where the button of the bar lies, so that the
        // click below can reach the button.
        Manager.AddGUIObject(Result)!.ForceSetPosition(600, 400);
        game.Wait(1);
        if (secondsAfterClick is { } seconds)
        {
            game.Click("9_BTN_End");
            game.Wait(seconds);
        }
        Manager.AddGUIObject("GUI/Map");
        Assert.Equal(stays, Manager.IsOpened(Result));
    }

    [Fact]
    public void Who_wants_a_window_that_is_sliding_out_gets_a_new_one()
    {
        using var game = new WrittenWindows(("GUI/Advice", "", "<KXWindowAction startPosition='0 0' endPosition='0 0' duration='1' />"));
        var first = Manager.AddGUIObject("GUI/Advice");
        game.Wait(2);
        // False means that the window isn't gone yet: its action lasts one second. The new request
        // comes after half of that time.
        Assert.False(Manager.DeleteGUIObject("GUI/Advice"));
        game.Wait(0.5);

        var second = Manager.AddGUIObject("GUI/Advice");
        Assert.NotSame(first, second);
        // The wait goes past the end of the first window's action. Its removal must not take the
        // second window along, though both have the same path.
        game.Wait(2);
        Assert.Same(second, Manager.FindGUIWindow("GUI/Advice"));
    }

    [Fact]
    public void A_phone_has_the_common_windows_where_it_has_none_of_its_own()
    {
        using var game = new WrittenWindows(("GUI/Mail", "enabled='false'", ""));
        // The only template lies under GUI, yet the window opens under its GUIMobile path. It also
        // has to come out enabled, although the template says otherwise.
        GlobalConfig.Instance.IsTestTolmiUI = true;
        Assert.True(Manager.AddGUIObject(UIPathInfo.GetGUIPath("GUI/Mail"))?.Enabled);
        Assert.Equal(["GUIMobile/Mail"], game.Open);
    }

    [Fact]
    public void Windows_go_on_working_when_the_account_is_forgotten()
    {
        using var game = new WrittenWindows(("GUI/Login", "", "<PnxButton name='9_BTN_End' rect='0 0 50 20' />"));
        var before = Manager;
        Manager.AddGUIObject("GUI/Login");
        // Clearing the account replaces the manager. The window was opened through the old one,
        // and its button must still work with the new one.
        AccountState.Clear();
        Assert.NotSame(before, Manager);

        game.Click("9_BTN_End");
        Assert.Empty(game.Open);
    }

    [Fact]
    public void A_window_can_be_made_without_a_template_and_wait_for_an_answer()
    {
        using var game = new WrittenWindows(("GUI/Hint", "", "<PnxButton name='9_BTN_End' rect='0 0 50 20' />"));
        Manager.AddGUIObject("GUI/Hint");
        var form = new SceneObject("question").Add<PnxForm>();
        var window = form.AddWindow();
        window.ForceSetSize(1000, 600);
        // This button lies far from the one of the hint at 0, 0, so a click there is held back by
        // the modal form and not by a control on top.
        window.AddControl<PnxButton>("8_BTN_End", new Rect(600, 500, 50, 20));
        Manager.AddGUIObject("GUI/Question", form.Owner, 0, 0);
        form.ShowModal();

        game.Click("9_BTN_End");
        Assert.Equal(["GUI/Hint", "GUI/Question"], game.Open);
        // Closing the question also ends its hold on the others, so the next click reaches the
        // hint.
        game.Click("8_BTN_End");
        game.Click("9_BTN_End");
        Assert.Empty(game.Open);
    }

    [Fact]
    public void A_window_goes_back_to_where_it_was_made()
    {
        using var game = new WrittenWindows(("GUI/Hint", "", ""));
        var window = Manager.AddGUIObject("GUI/Hint")!;
        window.ForceSetPosition(300, 200);
        window.ForceSetSize(50, 50);
        GUIManager.GotoInitSizeAndPosition(window);
        Assert.Equal(window.InitRect, window.Rect);
    }

    [Fact]
    public void The_frontmost_windows_can_move_behind_all_others()
    {
        using var game = new WrittenWindows(("GUI/Question", "", ""), ("GUI/Map", "", ""));
        Manager.AddGUIObject("GUI/Map");
        Manager.AddGUIObject("GUI/Question");
        // Even a form at the topmost depth has to go behind the map, which was opened before it.
        Manager.FindGUIForm("GUI/Question")!.FormDepth = GUIDepth.MostTop;
        Manager.AllGUIFormDepthLow();
        Assert.Equal(["GUI/Question", "GUI/Map"], PnxFormsManager.Instance.Forms.Select(form => form.Owner.Name));
    }
}
