namespace Larkon.Shared;

/// <summary>What the drill yard costs and teaches.</summary>
public static class TrainingRules
{
    /// <summary>Gold for a lesson that is over at once.</summary>
    public const long GoldForFinishing = 150;

    public const int MostPlaces = 4;

    /// <summary>The level of the yard from which on commanders show off there.</summary>
    public const long LevelForFame = 18;

    /// <summary>What a lesson teaches, or a moment of showing off.</summary>
    /// <param name="more">Percent that the realm adds for everybody.</param>
    public static long Experience(GameTables tables, ILord lord, bool isShowingOff, long more) =>
        tables.GetCSVIntData("BldTrainingGround", isShowingOff ? "BLD_TRAG_EXP_SPECIAL" : "BLD_TRAG_EXP_NORMAL", lord.BuildingLevel(GameConstants.TrainingBuildingID))
        * (100 + Math.Max(0, lord[ENUMLIST._FIN_PC_CMDEXP_PRO]) + Math.Max(0, more)) / 100;

    /// <summary>The fame that showing off costs, by the level of the yard.</summary>
    public static long Fame(long yard) => 5 * yard + 10;

    /// <summary>Gold for one more place.</summary>
    public static long GoldForPlace(long places) => places switch { 1 => 100, 2 => 200, _ => 400 };
}
