namespace Larkon.Client;

/// <summary>The ids of the tutorial's missions that the client treats separately: it shows their next steps, or opens something after them.</summary>
public static class LessonOf
{
    public const long Missions = 1, Commanders = 3, Levy = 4, Market = 8, Gear = 9, Skills = 10, Smithy = 12, Fields = 14, Moving = 17, Places = 22;
    public const long Tavern = 28, Merging = 29, Office = 31, Barracks = 32, Training = 41, Teaching = 43, Countries = 44, SilverMines = 47;
    public const long Growth = 145, Trials = 161, Formation = 162, Expeditions = 165, Shards = 167, Pouches = 168, Adornment = 169, GemCutting = 170;
    public const long Duels = 149, Mine = 190, Tourneys = 192, Relics = 193, IronMines = 194, OtherFields = 195, MoreTrials = 196, YetMoreTrials = 197;

    /// <summary>Lessons that ask for a larger building.</summary>
    public const long Taxes = 6, SecondCommander = 7, LargerMarket = 11, ThirdCommander = 23, RoofedYard = 159, FourthCommander = 198, Audience = 199;
}
