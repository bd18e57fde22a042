using Larkon.Client;
using static Larkon.Client.SPECIALSTATE;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Shows new players every second what to do next: first what they can use, then what they should learn, and last how to raise the castle.</summary>
static class Pointing
{
    const long HighestTaughtLevel = 35;

    [On<SecondPassed>]
    static void PointOut()
    {
        if (Player.IsAutoBattling)
            return;
        if (Player.CurBGMapState == BGMapState.BGMapS_Scenario)
            CSLocalMapViewController.CheckScenarioObject(Player.Amount(ENUMLIST._FIN_LAST_PLAYSCENARO_NATID));
        if (Player.PlayerSpecialState is not (None or GuildAgit))
            return;
        if (Player.Level <= HighestTaughtLevel)
        {
            HudLevels.CheckHUDMenu();
            LessonPointers.CheckTutorialQuestGUIHighLight();
        }
        CastleSigns.CheckMainBuildingLevelUP();
    }
}
