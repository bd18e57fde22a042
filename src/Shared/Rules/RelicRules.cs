namespace Larkon.Shared;

/// <summary>Relics: six pieces make a set, and a whole set becomes one of three rewards.</summary>
public static class RelicRules
{
    public const int PiecesOfSet = (int)GameConstants.CONST_MAX_BALLIDOMCOUNT;

    /// <summary>The food that somebody takes for a piece.</summary>
    public const long Price = 200;

    /// <summary>Looking for relics begins with this level of the castle.</summary>
    public const long Level = 20;

    /// <summary>What a set can become, and how likely each of it is, in percent.</summary>
    public static (long Item, long Chance)[] Rewards(GameTables tables, long set) =>
    [
        .. Enumerable.Range(1, 3)
            .Select(number => (tables.GetCSVIntData("HalidomSet", $"HALISET_RETURN_ITEM{number}", set),
                tables.GetCSVIntData("HalidomSet", $"HALISET_ITEM_PRO{number}", set)))
            .Where(reward => reward is { Item1: > 0, Item2: > 0 }),
    ];
}
