/*
 * Checks the frame and the pointer window that lead a player to one button or tab at a time. Each
 * test opens a small castle window from written templates, asks the GUIManager for guidance and
 * reads back where the frame lies and whether the pointer is there. The three controls stand at
 * different heights, so the Y of the frame alone tells which one is marked.
 */
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;

namespace Larkon.Client.Tests;

/// <summary>Missions point at the control that is needed next.</summary>
public sealed class GuidanceTests
{
    const string Pointer = "GUI/CompulsoryGUI/TutorialUI/5468_WIN_MousClick";

    static GUIManager Manager => GUIManager.Instance;

    /// <summary>
    /// The window is moved to 500, 100 so that positions inside the window and positions on the
    /// screen differ and can't be mistaken for each other. The caller must dispose the result.
    /// </summary>
    static WrittenWindows Castle()
    {
        var game = new WrittenWindows(
            ("GUI/Castle", "", """
                <PnxButton name="9_BTN_Cancel" rect="200 0 100 30" />
                <PnxButton name="9_BTN_End" rect="200 60 100 30" />
                <PnxToggle name="9_TAB_Yard" rect="200 120 100 30" />
                """),
            (Pointer, "isClickDetecting='false'",
                "<PnxGroup name='5468_GRP_LMouseRight' /><PnxGroup name='5468_GRP_LMouseLeft' /><PnxGroup name='5468_GRP_RMouseRight' />"));
        Manager.AddGUIObject("GUI/Castle");
        Manager.FindGUIWindow("GUI/Castle")!.ForceSetPosition(500, 100);
        return game;
    }

    [Fact]
    public void A_frame_and_a_pointer_show_the_button_until_it_is_clicked()
    {
        using var game = Castle();
        Manager.HighLightControl("GUI/Castle", "9_BTN_End", CONST_TUTORIAL_TEMPQUESTID_LE);
        // The first control still waits for its click, so this second request must change nothing.
        Manager.HighLightControl("GUI/Castle", "9_BTN_Cancel", CONST_TUTORIAL_TEMPQUESTID_LW);
        game.Wait(0.1);
        // The frame is one pixel larger than the button on each side and counts from the window:
        // 200, 60, 100, 30 becomes 199, 59, 102, 32. The pointer counts from the screen and ends
        // at the left edge of the button: 500 + 200 = 700.
        Assert.Equal(new(199, 59, 102, 32), game.Get<PnxAniBox>("HighLightAniBox123").Rect);
        Assert.Equal(700, Manager.FindGUIWindow(Pointer)!.Rect.Right);
        Assert.True(game.Get<PnxGroup>("5468_GRP_LMouseRight").Visible);
        Assert.False(game.Get<PnxGroup>("5468_GRP_LMouseLeft").Visible);

        // Only the first call finds a pointer to remove. The frame outlives it and stays until the
        // click.
        Assert.True(Manager.DeleteMouseLeftUIOnInventory(CONST_TUTORIAL_TEMPQUESTID_LE));
        Assert.False(Manager.DeleteMouseLeftUIOnInventory(CONST_TUTORIAL_TEMPQUESTID_LE));
        Assert.Equal((null, true), (Manager.FindGUIWindow(Pointer), game.Get<PnxAniBox>("HighLightAniBox123").Visible));
        game.Click("9_BTN_End");
        Assert.Empty(game.Open);
    }

    [Fact]
    public void A_question_to_the_player_puts_guidance_off_until_it_is_answered()
    {
        using var game = Castle();
        Manager.HighLightControl("GUI/Castle", "9_BTN_End", CONST_TUTORIAL_TEMPQUESTID_LE);
        MsgSystem.OnMsg("SYS_GAME_LOGOUT");
        game.Wait(3);
        Assert.Equal((false, "SYS_GAME_LOGOUT"), (Manager.IsHavingMouseLeftUI, MsgSystem.Instance.LastStr_MSGS_ID));

        game.Click("160_BTN_Cancel");
        game.Wait(1);
        Assert.True(Manager.IsHavingMouseLeftUI);
    }

    [Fact]
    public void A_frame_goes_on_with_its_mission_and_ends_with_it()
    {
        const long mission = 32;
        using var game = Castle();
        var record = CSPlayer.Instance.GetPlayerInfo(0).AddNewNation(1).QuestIngs.FindOrAdd(mission, out _);
        record.Update(_FIN_QUESTING_FLAG, 1);
        var castle = Manager.FindGUIWindow("GUI/Castle");
        Manager.OnHighLightWindowInBtn(castle, "9_BTN_Cancel", mission);
        // The frame is on the other button, so this call must leave it there: 0 - 1 = -1.
        Manager.StepOffHighLightWindowInBtn(castle, "9_BTN_End", mission);
        Assert.Equal(-1, game.Get<PnxAniBox>("HighLightAniBox123").Rect.Y);

        Manager.StepOffHighLightWindowInBtn(castle, "9_BTN_Cancel", mission);
        Manager.OnHighLightWindowInBtn(castle, "9_BTN_End", mission);
        // The mission flag is still 1, so the frame has to stay. Further down the same call
        // removes it, because the flag is 2 by then.
        Manager.OffHighLightWindowInBtn(castle, "9_BTN_End", mission);
        Assert.Equal(59, game.Get<PnxAniBox>("HighLightAniBox123").Rect.Y);

        Manager.StepOffHighLightWindowInBtn(castle, "9_BTN_End", mission);
        Manager.OnHighLightWindowInTgl(castle, "9_TAB_Yard", mission);
        Assert.Equal(119, game.Get<PnxAniBox>("HighLightAniBox123").Rect.Y);
        // Once the tab is chosen, asking for it again ends the guidance instead of renewing it.
        game.Get<PnxToggle>("9_TAB_Yard").Value = true;
        Manager.OnHighLightWindowInTgl(castle, "9_TAB_Yard", mission);
        Assert.False(Manager.IsHavingMouseLeftUI);

        Manager.OnHighLightWindowInBtn(castle, "9_BTN_End", mission);
        record.Update(_FIN_QUESTING_FLAG, 2);
        Manager.OffHighLightWindowInBtn(castle, "9_BTN_End", mission);
        Assert.Empty(castle!.GetControlByTypes<PnxAniBox>());
    }

    [Fact]
    public void What_can_no_longer_be_seen_makes_room_for_the_next_one()
    {
        using var game = Castle();
        Manager.HighLightControl("GUI/Castle", "9_BTN_End", CONST_TUTORIAL_TEMPQUESTID_LE);
        // A hidden button can't be clicked any more, so it must not block the next request as a
        // visible one does.
        game.Get<PnxButton>("9_BTN_End").Visible = false;
        Manager.HighLightControl("GUI/Castle", "9_BTN_Cancel", 0);
        Assert.Equal(199, game.Get<PnxAniBox>("HighLightAniBox123").Rect.X);
        Assert.Equal(-1, game.Get<PnxAniBox>("HighLightAniBox123").Rect.Y);
        Assert.False(Manager.IsHavingMouseLeftUI);
    }
}
