/*
 * Carries out script commands that are bound by the name in each ScriptStep attribute; the methods
 * take no arguments, return nothing and keep no state, but change shared client singletons.
 */
using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The commands of scripts that do more than talking.</summary>
static class LessonSteps
{
    const long BuilderCommander = 191;

    /// <summary>Moves a second pointer to the enemy who should be clicked.</summary>
    [ScriptStep("ShowWhereToClick")]
    static void ShowWhereToClick()
    {
        CSTextBoardManager.Instance.OnTextBoard(Text(GlobalConfig.Instance.IsMobile ? 3900825 : 3900205) ?? "");
        // The pointer comes from a delayed call that is found by its name, 0.12 seconds after the
        // text.
        KXTimer.ReserveFunctions(0.12, "OpenMouseCursorMove", ("Number", 1L));
    }

    /// <summary>
    /// Clears the same flag that SkillLesson sets while its page is open.
    /// </summary>
    [ScriptStep("LetTheBattleBegin")]
    static void LetTheBattleBegin() => CSBattleObjectMgr.Instance.ForceOffDetectMouseOnBattle = false;

    [ScriptStep("SayWhatTheBuildingSays")]
    static void SayWhatTheBuildingSays()
    {
        // Each run takes one message off the queue; if none waits, nothing is said.
        if (BuildingNews.Instance.TempBuildingMSG.TryDequeue(out var message))
            MsgSystem.OnMsgSetCmd(message, BuilderCommander);
    }

    [ScriptStep("LetTheMapBeClicked")]
    static void LetTheMapBeClicked() => CSCharacterObjectInfoManager.Instance.IsEventHandlerEnable = true;

    [ScriptStep("PointToTheWar")]
    static void PointToTheWar()
    {
        if (Player.CurBGMapState == BGMapState.BGMapS_MYCity)
            MapButtons.PointAt(BGMapState.BGMapS_Scenario);
    }
}
