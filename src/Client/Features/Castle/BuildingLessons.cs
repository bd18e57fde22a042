using Larkon.Client;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.BuildingGoals;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The lessons that take place in the window of a building. Each uses one of its buttons.</summary>
static class BuildingLessons
{
    /// <summary>The button that each lesson highlights, by the table of the building.</summary>
    static readonly (string Table, string Button, long Quest)[] Buttons =
    [
        ("BldPrivateHouse", PromotionButton, LessonOf.Taxes),
        ("BldTrainingGround", PromotionButton, LessonOf.SecondCommander), ("BldTrainingGround", PromotionButton, LessonOf.ThirdCommander),
        ("BldTrainingGround", PromotionButton, LessonOf.FourthCommander), ("BldTrainingGround", PromotionButton, LessonOf.Audience),
        ("BldTrainingGround", "5129_BTN_Unsettled2", LessonOf.Formation),
        ("BldShop", PromotionButton, LessonOf.LargerMarket), ("BldShop", "5129_BTN_Unsettled3", LessonOf.Smithy),
        ("BldBarracks", "5129_BTN_Unsettled1", LessonOf.Barracks), ("BldTavern", "5129_BTN_Unsettled1", LessonOf.Tavern),
        ("BldCastle", "5129_BTN_Unsettled2", LessonOf.Office), ("BldCastle", "5129_BTN_Unsettled3", LessonOf.Relics),
    ];

    public static void CheckQuest_5129_WIN_Building(PnxWindow window, long building)
    {
        const int formationLevel = 10;
        MapArrows.ClearArrowBtns();
        var (table, level) = (BuildingRules.TableOf(Data.Tables, building), Player.GetBuildingLV(building));
        // Finished lessons come first: they may have the same button as an active one, which must keep its frame.
        foreach (var (_, button, quest) in Buttons
            .Where(one => one.Table == table && (one.Quest != LessonOf.Formation || level > formationLevel)
                && (one.Quest != LessonOf.Office || CurrentLessons.IsKnownEnoughForOffice))
            .OrderBy(one => Player.IsBusyWith(one.Quest)))
            Gui.OnHighLightWindowInBtn(window, button, quest);
        PointAtNextLevel(window, building);
    }

    /// <summary>Highlights the button for the next level if a new player should upgrade the building.</summary>
    /// <returns>Whether something is highlighted.</returns>
    public static bool PointAtNextLevel(PnxWindow window, long building)
    {
        if (!IsWorthRaising(building))
            return false;
        var isCheap = IsToGrow(building) || IsHardlyMissed(building, BuildingUpgrades.GetUpgradeBldOnceMaxLevel(building, isRealUp: true));
        return LessonPointers.Frame(isCheap ? ButtonToRaise(window, building) : window.GetControl(PromotionButton), CONST_TUTORIAL_TEMPQUESTID_LW);
    }

    /// <summary>Whether an active lesson uses a button of this building.</summary>
    public static bool HasLesson(long building) =>
        BuildingRules.TableOf(Data.Tables, building) is var table && Buttons.Any(one => one.Table == table && Player.IsBusyWith(one.Quest));

    /// <summary>Whether the open window shows the building that a lesson is about; always true for windows of other kinds.</summary>
    public static bool IsInBuilding(long quest, string window) => window != BuildingWindow.Path
        || Gui.FindGUIWindow(window) is not { VarKeyValue: var building }
        || BuildingRules.SameKind(building).Contains(AskedBy(quest))
        || Buttons.Any(one => one.Quest == quest && one.Table == BuildingRules.TableOf(Data.Tables, building));
}
