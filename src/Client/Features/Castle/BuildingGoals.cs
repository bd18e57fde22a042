using Larkon.Client;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Which building a new player should upgrade: the one that a mission asks for, or one that is far behind.</summary>
static class BuildingGoals
{
    public const string PromotionButton = "5129_BTN_Promotion";

    /// <summary>A building is neglected if it is this many levels below the castle. If the player has opened its window, half as many are enough.</summary>
    const long LevelsBehind = 10;

    /// <summary>An upgrade is cheap if the player could pay for this many with his spare silver.</summary>
    const long PartOfPurse = 20;

    /// <summary>The building that is furthest behind the castle, if a new player can upgrade it cheaply; 0 for none.</summary>
    public static long Neglected => Data.Tables.Rows("BldBase").Select(row => row.ID)
        .Where(building => IsBehind(building, LevelsBehind) && !MapArrows.IsBelowMissions(CSLocalMapViewController.FindBuildingSprite(building)))
        .OrderBy(Player.GetBuildingLV).FirstOrDefault();

    /// <summary>Whether a new player should upgrade the building that he has opened.</summary>
    public static bool IsWorthRaising(long building) => BuildingUpgrades.MayRise(building)
        && (IsToGrow(building)
            || (building == MainBuildingID && LessonPointers.IsLed)
            || (IsBehind(building, LevelsBehind / 2) && !BuildingLessons.HasLesson(building)));

    static bool IsBehind(long building, long levels) => LessonPointers.IsLed && Player.GetBuildingLV(building) is > 0 and var level
        && level + levels <= Player.Level && BuildingUpgrades.MayRise(building) && IsHardlyMissed(building, 1) && !HasRoom(building);

    public static bool IsHardlyMissed(long building, long levels) =>
        BuildingUpgrades.PriceOfNext(building, levels)[ENUMLIST._FIN_PC_SILVER] * PartOfPurse <= Purse.Spare;

    /// <summary>Whether a building only stores goods, and is less than half full.</summary>
    static bool HasRoom(long building) => (building switch
    {
        CONST_Bread_BID => ENUMLIST._FIN_PC_FOOD,
        CONST_IronStorage_BID => ENUMLIST._FIN_PC_IRON,
        _ => 0,
    }) is > 0 and var goods && Player.Amount(goods) * 2 < Stores.Room(Data.Tables, Player, goods);

    /// <summary>Whether a mission asks for a higher level of this building.</summary>
    public static bool IsToGrow(long building) =>
        MissionTexts.ShownMissions().Select(AskedBy).Any(asked => asked > 0 && BuildingRules.SameKind(asked).Contains(building));

    /// <summary>The building that a mission wants upgraded, or 0.</summary>
    public static long AskedBy(long quest) => Player.IsBusyWith(quest) && Data.GetCSVIntData("Quest", "QUEST_COM_SORT1", quest) == MissionRules.Building
        ? Data.GetCSVIntData("Quest", "QUEST_COM_TYPE1", quest)
        : 0;

    /// <summary>The building level that a mission asks for.</summary>
    public static long LevelFor(long quest) => Data.GetCSVIntData("Quest", "QUEST_COM_VALUE1", quest);

    /// <summary>
    /// Whether to upgrade the building that a mission asks for. If the castle's level is too low for that and can be raised, the castle comes first.
    /// </summary>
    public static bool IsItsTurn(long quest) => AskedBy(quest) is > 0 and var asked && BuildingUpgrades.MayRise(asked)
        && (LevelFor(quest) <= Player.Level || !BuildingUpgrades.MayRise(MainBuildingID));

    /// <summary>The button for several levels, if it is shown, otherwise the one for a single level. The first one stops at a mission's level.</summary>
    public static PnxControl? ButtonToRaise(PnxWindow window, long building) =>
        window.GetControl("5129_BTN_PromotionMax") is { IsShown: true } many && BuildingUpgrades.LevelsAtOnce(building) == 1
            ? many
            : window.GetControl(PromotionButton);

    /// <summary>An arrow that points at a building.</summary>
    public static TutorialArrow ArrowTo(long building) => CastleSigns.MainBuildingArrow with { Number = building, Place = new(-33, -3.2f, -2) };
}
