/*
 * Removes GUI windows that no longer fit where the player is. Close compares the map he leaves
 * with the next one, using a table of windows and their maps, while CloseAboutOneThing goes
 * through a fixed list whatever the map is. Both convert the listed path with GetGUIPath before
 * they ask GUIManager to delete the window, and neither keeps any state.
 */
using ZPGUIManager;
using static Larkon.Client.BGMapState;

namespace Larkon.Client;

/// <summary>Windows that belong to some maps. They stay while the player goes from one of these to another.</summary>
static class MapWindows
{
    static readonly (string Path, BGMapState[] Maps)[] All =
    [
        ("GUI/UIArea/5281_WIN_WorldCity", [BGMapS_World]),
        ("GUI/CollectUI/5562_WIN_PublicOffice", [BGMapS_MYCity]),
        ("GUI/CompulsoryGUI/HUDMainUI/5801_WIN_LotteryMission", [BGMapS_MYCity]),
        ("GUI/UIGuildAgit/5802_WIN_MOSSpecial", [BGMapS_MYCity]),
        ("GUI/UIGuildAgit/6010_WIN_FormSpecial", [BGMapS_MYCity]),
        ("GUI/UIMovement/5294_WIN_AreaMovement", [BGMapS_City]),
        ("GUI/UIMovement/5295_WIN_ResourceMovement", [BGMapS_Farm, BGMapS_Silver, BGMapS_Iron]),
        ("GUI/CompulsoryGUI/MovementUI/5293_WIN_GoToWarScenario", [BGMapS_Scenario]),
        ("GUI/UIMovement/5291_WIN_GuildAreaMovement", [BGMapS_Guild_City]),
        ("GUI/UIGuildAgit/5599_WIN_GuildAreaInfo", [BGMapS_Guild_City]),
        ("GUI/UIGuildAgit/5601_WIN_GuildChaosUserInfo", [BGMapS_Guild_Chaos]),
        ("GUI/UIGuildAgit/5602_WIN_GuildChaosRank", [BGMapS_Guild_City, BGMapS_Guild_Chaos]),
        ("GUI/RankUI/6015_WIN_Badge", [BGMapS_Guild_City, BGMapS_Guild_Chaos]),
    ];

    /// <summary>Windows about one thing on a map. They go when the player turns to another one.</summary>
    static readonly string[] AboutOneThing =
    [
        "GUI/UIArea/5290_WIN_AreaAlly", "GUI/NaturalResources/5220_WIN_NaturalResources", "GUI/CompulsoryGUI/PVPUI/5292_WIN_GoToWarEnemyCorps",
        "GUI/PVPUI/5283_WIN_AutoBattle", "GUI/PVPUI/5282_WIN_AutoBattleScenario", "GUI/UIArea/5289_WIN_AreaMyCastel", "GUI/UIArea/5281_WIN_WorldCity",
        "GUI/UIMovement/5570_WIN_ScenarioBG",
    ];

    public static void CloseAboutOneThing()
    {
        // The list isn't compared with the current map. 5281_WIN_WorldCity is also in the table
        // above, so it can go here while the player stays on the world map.
        foreach (var path in AboutOneThing)
            GUIManager.Instance.DeleteGUIObject(UIPathInfo.GetGUIPath(path));
    }

    public static void Close(BGMapState map, BGMapState next)
    {
        foreach (var (path, maps) in All)
        {
            // From BGMapS_Guild_City to BGMapS_Guild_Chaos, windows 5602 and 6015 stay because
            // both maps are listed, while 5291 and 5599 go.
            if (maps.Contains(map) && !maps.Contains(next))
                GUIManager.Instance.DeleteGUIObject(UIPathInfo.GetGUIPath(path));
        }
    }
}
