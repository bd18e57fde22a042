namespace Larkon.Client;

/// <summary>How a list of commanders is sorted. Only the last two are supported: for the others the list is empty.</summary>
public enum CommanderSortingType { CST_Level, CST_Grade, CST_LevelGrade, CST_GradeLevel }

/// <summary>Which commanders a list contains.</summary>
public enum CommanderFilterType
{
    CST_All,
    /// <summary>Those that are used as material when another commander is appointed.</summary>
    CST_Resolution,
    CST_NoResolution,
    /// <summary>Those in a formation.</summary>
    CST_Disposition,
    /// <summary>Those who wear an item.</summary>
    CST_EquipItem,
    CST_Mixable,
    CST_Default,
}

/// <summary>
/// Lists of the player's commanders for windows: ids, filtered and sorted. Commanders in the tavern are not included, except where a method says
/// so.
/// </summary>
public sealed partial class Nation
{
    /// <summary>All commanders, in the order in which they were added.</summary>
    public List<long> GetCommanderIDList() => [.. UsableCommanders.Select(commander => commander.CMDID)];

    /// <summary>The commanders with this <see cref="Commander.UseState"/>, such as 1 for the tavern, ascending by id.</summary>
    public List<long> GetStoreCommanderIDList(long useState) =>
        [.. Commanders.Where(commander => commander.Value.UseState == useState).Select(commander => commander.Key).Order()];

    /// <summary>The commanders that pass the filter: the player's leader first, then by the sorting type, the highest first.</summary>
    /// <param name="fieldName">A column of the table "Commander2" that must be at least 1; null for none.</param>
    public List<long> GetCommanderIDList(
        CommanderSortingType sortingType, CommanderFilterType filterType, string? fieldName = null, long limitLevel = 0)
    {
        if (sortingType is CommanderSortingType.CST_Level or CommanderSortingType.CST_Grade)
            return [];
        var isByLevel = sortingType == CommanderSortingType.CST_LevelGrade;
        var leader = CSPlayer.Instance.LeaderCommander;
        return Rank(UsableCommanders
            .Where(commander => commander.Level >= limitLevel
                && isAddableCmdFilter(filterType, commander)
                && (fieldName is null || CSVDataParser.Instance.GetCSVIntData("Commander2", fieldName, commander.OriginCMDID) >= 1))
            .Select(commander => (commander, commander.CMDID == leader ? 1L : 0, isByLevel ? commander.Level : commander.Grade, commander.OriginCMDID)));
    }

    /// <summary>The commanders of a grade that can be merged, in the order in which they were added.</summary>
    public List<long> GetMixableCommanderIDList(CommanderFilterType filterType, long grade) =>
    [
        .. UsableCommanders.Where(commander => commander.Grade == grade && isAddableCmdFilter(filterType, commander) && IsMixable(commander))
            .Select(commander => commander.CMDID)
    ];

    /// <summary>The commanders that can be traded, by grade and level. A game master gets all.</summary>
    public List<long> GetNoShadowCommanderIDList() => Rank(UsableCommanders
        .Where(commander => CSPlayer.Instance.IsGM || CSPlayer.Instance.IsTradableCMD_OriginID(commander.OriginCMDID))
        .Select(commander => (commander, commander.Grade, commander.Level, 0L)));

    /// <summary>All commanders, by grade, mastery and level.</summary>
    public List<long> GetMasteryCommanderIDList() => Rank(UsableCommanders
        .Select(commander => (commander, commander.Grade, commander.EnchantLevel + 11 * commander.EvolutionStep, commander.Level)));

    /// <summary>The possible materials for an appointment: first the commanders that the recipe names, then those that only have the required grade.</summary>
    public List<long> GetGAResolutionMaterialList(CSGaResolution recipe) => Materials(
        UsableCommanders,
        commander => CSVDataParser.Instance.IsGaResolution_Mat(recipe, commander.OriginCMDID, commander.Grade, out var isGrade) ? isGrade : null);

    /// <summary>The possible materials for a troop or formation drill, with at least this mastery.</summary>
    public List<long> GetMosSpecialMaterialList(CSGaResolution recipe, long enchantLevel) => Materials(
        UsableCommanders.Where(commander => commander.IsEnchantedTo(enchantLevel)),
        commander => recipe.IsAbilityMaterial(commander.OriginCMDID) ? false : null);

    bool isAddableCmdFilter(CommanderFilterType filterType, Commander commander) => filterType switch
    {
        CommanderFilterType.CST_All => true,
        CommanderFilterType.CST_Resolution => CSVDataParser.Instance.IsContains_GaResoutionMaterial(commander.OriginCMDID),
        CommanderFilterType.CST_NoResolution => !CSVDataParser.Instance.IsContains_GaResoutionMaterial(commander.OriginCMDID),
        CommanderFilterType.CST_Disposition => IsCMDInAllPos(commander.CMDID),
        CommanderFilterType.CST_EquipItem => commander.IsEquipedItem,
        CommanderFilterType.CST_Mixable => IsMixable(commander),
        _ => false,
    };

    /// <param name="isByGrade">Returns true if a commander fits only by grade, false if the recipe names him, null if he doesn't fit.</param>
    static List<long> Materials(IEnumerable<Commander> commanders, Func<Commander, bool?> isByGrade)
    {
        var fitting = commanders
            .Where(commander => !CSVDataParser.Instance.IsLock_Commander(commander.OriginCMDID))
            .ToLookup(isByGrade);
        return
        [
            .. fitting[false].Select(commander => commander.CMDID),
            .. Rank(fitting[true].Select(commander => (commander, commander.Grade, commander.Level, commander.OriginCMDID)))
        ];
    }

    static List<long> Rank(IEnumerable<(Commander Commander, long Key1, long Key2, long Key3)> rows)
    {
        var ranking = new StructSort();
        foreach (var (commander, key1, key2, key3) in rows)
            ranking.AddData(commander.CMDID, key1, key2, key3);
        ranking.Sort();
        return [.. ranking.Rows.Select(row => row.KeyValue)];
    }
}
