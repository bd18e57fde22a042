namespace Larkon.Shared;

/// <summary>Prices and experience of the training ground.</summary>
public static class TrainingRules
{
    /// <summary>The gold for finishing a training session at once.</summary>
    public const long GoldForFinishing = 150;

    public const int MostPlaces = 4;

    /// <summary>The level of the training ground from which on commanders can show off there: an immediate training for fame.</summary>
    public const long LevelForFame = 18;

    /// <summary>The experience that a training session gives.</summary>
    /// <param name="more">The server's current bonus for all players, in percent.</param>
    public static long Experience(GameTables tables, ILord lord, bool isShowingOff, long more) =>
        tables.GetCSVIntData("BldTrainingGround", isShowingOff ? "BLD_TRAG_EXP_SPECIAL" : "BLD_TRAG_EXP_NORMAL", lord.BuildingLevel(GameConstants.TrainingBuildingID))
        * (100 + Math.Max(0, lord[ENUMLIST._FIN_PC_CMDEXP_PRO]) + Math.Max(0, more)) / 100;

    /// <summary>The fame that showing off costs, by the level of the training ground.</summary>
    public static long Fame(long yard) => 5 * yard + 10;

    /// <summary>The gold for another place, by the number of places.</summary>
    public static long GoldForPlace(long places) => places switch { 1 => 100, 2 => 200, _ => 400 };
}
