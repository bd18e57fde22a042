namespace Larkon.Client;

/// <summary>What a list of commanders is ranked by. Only the last two rank; lists by the others stay empty.</summary>
public enum CommanderSortingType { CST_Level, CST_Grade, CST_LevelGrade, CST_GradeLevel }

/// <summary>Which commanders a list shows.</summary>
public enum CommanderFilterType
{
    CST_All,
    /// <summary>Materials for new commanders.</summary>
    CST_Resolution,
    CST_NoResolution,
    /// <summary>Those who stand in a formation.</summary>
    CST_Disposition,
    /// <summary>Those who wear something.</summary>
    CST_EquipItem,
    CST_Mixable,
    CST_Default,
}

/// <summary>The commanders who serve, as windows list them: by id, filtered and sorted.</summary>
public sealed partial class Nation
{
    /// <summary>All, in the order in which they came.</summary>
    public List<long> GetCommanderIDList() => [.. UsableCommanders.Select(one => one.CMDID)];

    /// <summary>Those who wait somewhere, by rising id.</summary>
    public List<long> GetStoreCommanderIDList(long useState) =>
        [.. Commanders.Where(one => one.Value.UseState == useState).Select(one => one.Key).Order()];

    /// <summary>The leader, and then the highest first.</summary>
    /// <param name="fieldName">A column of "Commander" that must be set, or none.</param>
    public List<long> GetCommanderIDList(
        CommanderSortingType sortingType, CommanderFilterType filterType, string? fieldName = null, long limitLevel = 0)
    {
        if (sortingType is CommanderSortingType.CST_Level or CommanderSortingType.CST_Grade)
            return [];
        var isByLevel = sortingType == CommanderSortingType.CST_LevelGrade;
        var leader = CSPlayer.Instance.LeaderCommander;
        return Rank(UsableCommanders
            .Where(one => one.Level >= limitLevel
                && isAddableCmdFilter(filterType, one)
                && (fieldName is null || CSVDataParser.Instance.GetCSVIntData("Commander2", fieldName, one.OriginCMDID) >= 1))
            .Select(one => (one, one.CMDID == leader ? 1L : 0, isByLevel ? one.Level : one.Grade, one.OriginCMDID)));
    }

    /// <summary>Those of a grade who may go into a merge, in the order in which they came.</summary>
    public List<long> GetMixableCommanderIDList(CommanderFilterType filterType, long grade) =>
        [.. UsableCommanders.Where(one => one.Grade == grade && isAddableCmdFilter(filterType, one) && IsMixable(one)).Select(one => one.CMDID)];

    /// <summary>Those whom everybody can have, by grade and level. Game masters see all.</summary>
    public List<long> GetNoShadowCommanderIDList() => Rank(UsableCommanders
        .Where(one => CSPlayer.Instance.IsGM || CSPlayer.Instance.IsTradableCMD_OriginID(one.OriginCMDID))
        .Select(one => (one, one.Grade, one.Level, 0L)));

    /// <summary>All by grade, mastery and level.</summary>
    public List<long> GetMasteryCommanderIDList() => Rank(UsableCommanders
        .Select(one => (one, one.Grade, one.EnchantLevel + 11 * Math.Max(one.EvolutionStep, 0), one.Level)));

    /// <summary>The materials for a new commander: first those whom the recipe names, then those of the grade that it wants.</summary>
    public List<long> GetGAResolutionMaterialList(CSGaResolution recipe) => Materials(
        UsableCommanders,
        one => CSVDataParser.Instance.IsGaResolution_Mat(recipe, one.OriginCMDID, one.Grade, out var isGrade) ? isGrade : null);

    /// <summary>The materials for a special ability of troops with so much mastery.</summary>
    public List<long> GetMosSpecialMaterialList(CSGaResolution recipe, long enchantLevel) => Materials(
        UsableCommanders.Where(one => one.IsEnchantedTo(enchantLevel)),
        one => recipe.IsAbilityMaterial(one.OriginCMDID) ? false : null);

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

    /// <param name="isByGrade">Tells whether a commander fits by grade alone; none when he does not fit.</param>
    static List<long> Materials(IEnumerable<Commander> commanders, Func<Commander, bool?> isByGrade)
    {
        var fitting = commanders
            .Where(one => !CSVDataParser.Instance.IsLock_Commander(one.OriginCMDID))
            .ToLookup(isByGrade);
        return [.. fitting[false].Select(one => one.CMDID), .. Rank(fitting[true].Select(one => (one, one.Grade, one.Level, one.OriginCMDID)))];
    }

    static List<long> Rank(IEnumerable<(Commander One, long Key1, long Key2, long Key3)> rows)
    {
        var ranking = new StructSort();
        foreach (var (one, key1, key2, key3) in rows)
            ranking.AddData(one.CMDID, key1, key2, key3);
        ranking.Sort();
        return [.. ranking.Rows.Select(row => row.KeyValue)];
    }
}
