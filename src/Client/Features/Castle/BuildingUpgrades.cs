using Larkon.Client;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>Upgrades buildings: how far they can grow, how many levels the player can pay, and the request.</summary>
sealed class BuildingUpgrades : WindowCode<BuildingUpgrades>
{
    public const int ProvinceLimit = 3900118;

    /// <summary>While one of these lessons is active, a single click upgrades its building to the required level.</summary>
    static readonly long[] DoneAtOneStroke =
    [
        LessonOf.SecondCommander, LessonOf.LargerMarket, LessonOf.ThirdCommander, LessonOf.RoofedYard, LessonOf.Audience, LessonOf.FourthCommander,
    ];

    /// <summary>Whether a building can still grow, in spite of the name. The province limits the castle, and the castle limits all other buildings.</summary>
    public static bool IsRestricBldLv(long level, long building) => level < BuildingRules.HighestLevel(Data.Tables, Player, building);

    /// <summary>Whether the next level of a building is possible and the player can pay for it.</summary>
    public static bool MayRise(long building) =>
        IsRestricBldLv(Player.GetBuildingLV(building), building) && PriceOfNext(building, 1).Lacking(Player) is null;

    /// <summary>The total price of the next levels of a building.</summary>
    public static Goods PriceOfNext(long building, long levels) =>
        BuildingRules.Price(Data.Tables, building, Player.GetBuildingLV(building), levels);

    /// <summary>How many levels the player can add and pay for at once.</summary>
    /// <param name="isRealUp">Stop at a level that a mission asks for, or that has a message.</param>
    public static long GetUpgradeBldOnceMaxLevel(long building, bool isRealUp)
    {
        if (Player.GetBuildingLV(building) is not (> 0 and var level))
            return 0;
        var most = building == MainBuildingID ? 1 : Math.Min(Player.Level - level, CONST_BUILDUP_ONCE_MAXLEVEL);
        var levels = 0L;
        while (levels < most && BuildingRules.Price(Data.Tables, building, level, levels + 1).Lacking(Player) is null)
            levels++;
        var kind = building is >= PrivateHouseBID_Start and <= PrivateHouseBID_End ? PrivateHouseBID_Start : building;
        if (isRealUp && Data.buildingMaxLevelUpDic.TryGetValue(kind, out var stops))
            levels = stops.Where(stop => stop > level).Select(stop => stop - level).Append(levels).Min();
        return levels;
    }

    /// <summary>How many levels a click on the button for the next level adds.</summary>
    public static long LevelsAtOnce(long building)
    {
        var goal = DoneAtOneStroke.Where(lesson => BuildingGoals.AskedBy(lesson) == building).Select(BuildingGoals.LevelFor).FirstOrDefault();
        return Math.Max(1, Math.Min(goal - Player.GetBuildingLV(building), GetUpgradeBldOnceMaxLevel(building, isRealUp: false)));
    }

    public static void RequestUpgradeBLDSub(long building, long levels) =>
        Raise(building, Math.Max(levels, LevelsAtOnce(building)));

    public static void Raise(long building, long levels) =>
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_UPGRADE_BUILDING_PAR2, building, levels);

    [OnCommand(PacketCommandID.PCCOMMAND_GC_BUILDING_UPGRADE_PAR2)]
    static void OnBuildingUpgraded(long building, long level)
    {
        Sounds.PlayOnce("CompulsorySound/UISound/UI_Good_01");
        HudLevels.CheckHUDMenu();
    }
}
