using Larkon.Client;
using static Larkon.Client.SPECIALSTATE;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Shows a young lord, every second, where it goes on: first what he can use, then what he is to learn, and his castle last.</summary>
static class Pointing
{
    const long HighestTaughtLevel = 35;

    [On<SecondPassed>]
    static void PointOut()
    {
        if (Player.IsAutoBattling)
            return;
        if (Player.CurBGMapState == BGMapState.BGMapS_Scenario)
            CSLocalMapViewController.CheckScenarioObject(Player.GetPlayerData(0, ENUMLIST._FIN_LAST_PLAYSCENARO_NATID));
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
