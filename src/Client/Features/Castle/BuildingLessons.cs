using Larkon.Client;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.BuildingGoals;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The buttons of the building window that missions point at.</summary>
public sealed partial class GUIManager
{
    void CheckQuest_5129_WIN_Building(PnxWindow window, long building)
    {
        const int formationQuest = 162, formationLevel = 10;
        MapArrows.ClearArrowBtns();
        var (table, level) = (BuildingRules.TableOf(Data.Tables, building), Player.GetBuildingLV(building));
        // What is over goes first: it may have the same button as what begins.
        foreach (var (_, button, quest) in BuildingPointers
            .Where(one => one.Table == table && (one.Quest != formationQuest || level > formationLevel)
                && (one.Quest != CurrentLessons.LessonOfOffice || CurrentLessons.IsKnownEnoughForOffice))
            .OrderBy(one => IsGoingOn(one.Quest)))
            OnHighLightWindowInBtn(window, button, quest);
        if (MayRise(building) && (IsToGrow(building) || (building == MainBuildingID && level <= LessonPointers.LedUntil)))
            HighLightControl(window.GetControlByType<PnxButton>(PromotionButton), CONST_TUTORIAL_TEMPQUESTID_LW);
        else if (Neglected == building)
            HighLightControl(window.GetControlByType<PnxButton>("5129_BTN_PromotionMax") is { IsShown: true } many ? many : window.GetControlByType<PnxButton>(PromotionButton), CONST_TUTORIAL_TEMPQUESTID_LW);
    }
}

static class BuildingGoals
{
    public const string PromotionButton = "5129_BTN_Promotion";

    /// <summary>A building so far below the castle was forgotten.</summary>
    const long LevelsBehind = 10;

    /// <summary>So small a part of the purse is hardly missed.</summary>
    const long PartOfPurse = 20;

    /// <summary>The building of a young lord that lies furthest behind his castle, as long as its next level costs next to nothing; 0 for none.</summary>
    public static long Neglected => Player.Level > LessonPointers.LedUntil ? 0 : Data.Tables.Rows("BldBase").Select(row => row.ID)
        .Where(building => Player.GetBuildingLV(building) is > 0 and var level && level + LevelsBehind <= Player.Level && MayRise(building)
            && PriceOfNext(building, 1)[ENUMLIST._FIN_PC_SILVER] * PartOfPurse <= Player.GetPlayerData(0, ENUMLIST._FIN_PC_SILVER))
        .OrderBy(Player.GetBuildingLV).FirstOrDefault();

    /// <summary>Whether a mission asks for another level.</summary>
    public static bool IsToGrow(long building) =>
        MissionTexts.ShownMissions().Select(AskedBy).Any(asked => asked > 0 && BuildingRules.SameKind(asked).Contains(building));

    /// <summary>The building that a mission wants to be larger, or 0.</summary>
    public static long AskedBy(long quest) => IsGoingOn(quest) && Data.GetCSVIntData("Quest", "QUEST_COM_SORT1", quest) == MissionRules.Building
        ? Data.GetCSVIntData("Quest", "QUEST_COM_TYPE1", quest)
        : 0;

    /// <summary>Whether the building that a mission asks for can grow now. When the castle is too low for the level, and can grow, it comes first.</summary>
    public static bool IsItsTurn(long quest) => AskedBy(quest) is > 0 and var asked && MayRise(asked)
        && (Data.GetCSVIntData("Quest", "QUEST_COM_VALUE1", quest) <= Player.GetBuildingLV(MainBuildingID) || !MayRise(MainBuildingID));

    /// <summary>An arrow to a building, as to the castle.</summary>
    public static TutorialArrow ArrowTo(long building) => CSPlayer.MainBuildingArrow with { Number = building, Place = new(-33, -3.2f, -2) };

    /// <summary>All buildings have the same window. Whether the one that is open is where a lesson goes on; always true for other windows.</summary>
    public static bool IsInBuilding(long quest, string window) => window != WindowPaths.BuildingPath || Gui.FindGUIWindow(window) is not { VarKeyValue: var building }
        || !BuildingPointers.Any(one => one.Quest == quest) || BuildingPointers.Any(one => one.Quest == quest && one.Table == BuildingRules.TableOf(Data.Tables, building));

    public static readonly (string Table, string Button, long Quest)[] BuildingPointers =
    [
        ("BldPrivateHouse", PromotionButton, 6), ("BldTrainingGround", PromotionButton, 7), ("BldTrainingGround", PromotionButton, 23),
        ("BldTrainingGround", "5129_BTN_Unsettled2", 162), ("BldShop", PromotionButton, 11), ("BldShop", "5129_BTN_Unsettled3", 12), ("BldBarracks", "5129_BTN_Unsettled1", 32),
        ("BldTavern", "5129_BTN_Unsettled1", 28), ("BldCastle", "5129_BTN_Unsettled2", 31), ("BldCastle", "5129_BTN_Unsettled3", 193),
    ];
}
