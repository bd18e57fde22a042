namespace Larkon.Shared;

/// <summary>Relics: a set of six pieces can be exchanged for one of three rewards.</summary>
public static class RelicRules
{
    public const int PiecesOfSet = (int)GameConstants.CONST_MAX_BALLIDOMCOUNT;

    /// <summary>The price of a piece, in food.</summary>
    public const long Price = 200;

    /// <summary>The castle level from which on pieces can be found.</summary>
    public const long Level = 20;

    /// <summary>The possible rewards for a set, with their chances in percent.</summary>
    public static (long Item, long Chance)[] Rewards(GameTables tables, long set) =>
    [
        .. Enumerable.Range(1, 3)
            .Select(number => (tables.GetCSVIntData("HalidomSet", $"HALISET_RETURN_ITEM{number}", set),
                tables.GetCSVIntData("HalidomSet", $"HALISET_ITEM_PRO{number}", set)))
            .Where(reward => reward is { Item1: > 0, Item2: > 0 }),
    ];
}
