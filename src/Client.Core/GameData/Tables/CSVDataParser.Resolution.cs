namespace Larkon.Client;

/// <summary>All rows (_00), or only those that are open to the player's country (_01).</summary>
public enum KeyOption { _00, _01, DEFAULT }

/// <summary>The recipes for new commanders in the guild house, and the drills that give troops special abilities.</summary>
public sealed partial class CSVDataParser
{
    readonly OrderedDictionary<long, CSGaResolution> dicGaResolution = [];
    readonly OrderedDictionary<long, CSGaResolution> dicMosSpecial = [];
    readonly HashSet<long> listMaterial_GaResoution = [];

    public CSGaResolution GetGaResolution(long recipe) => dicGaResolution.GetValueOrDefault(recipe);

    public CSGaResolution GetMosSpecial(long ability) => dicMosSpecial.GetValueOrDefault(ability);

    /// <summary>The new commanders and their recipes, the highest recipe id first.</summary>
    public IReadOnlyList<CSComanderOID> GetKeyList_GaResolution(KeyOption option) =>
    [
        .. dicGaResolution
            .Where(recipe => option == KeyOption._00 || IsOpen(recipe.Value))
            .Select(recipe => new CSComanderOID(recipe.Value.TargetID, recipe.Key)),
    ];

    /// <summary>The first commander of each drill, with the drill's id.</summary>
    public IReadOnlyList<CSComanderOID> GetKeyList_MosSpecial(KeyOption option) =>
    [
        .. dicMosSpecial
            .Where(ability => option == KeyOption._00
                || IsOfMyCountry(Tables.GetCSVIntData("MosSpecialAbility", "Mos_SPAbility_NationID", ability.Key)))
            .Select(ability => new CSComanderOID(ability.Value.TargetID, ability.Key)),
    ];

    /// <summary>All levels of a drill for formations: the rows of the same group.</summary>
    public List<long> GetKeyList_MosSpecial_GameGroup(long ability)
    {
        const string Group = "Mos_SPAbility_GroupID";
        var group = Tables.GetCSVIntData("MosSpecialAbility", Group, ability);
        return [.. Tables.Rows("MosSpecialAbility").Where(row => row.Number(Group) == group).Select(row => row.ID)];
    }

    public bool IsContains_GaResoutionMaterial(long originCmdID) => listMaterial_GaResoution.Contains(originCmdID);

    /// <summary>The new commanders whose recipes need this one.</summary>
    public List<long> GetContainsValueList_GaResolution(long originCmdID) =>
        [.. dicGaResolution.Values.Where(recipe => recipe.IsMaterial(originCmdID)).Select(recipe => recipe.TargetID).Distinct()];

    /// <summary>Whether any drill needs this commander.</summary>
    public bool IsContains_MosSpecialMaterial(long originCmdID) => dicMosSpecial.Values.Any(drill => drill.IsAbilityMaterial(originCmdID));

    /// <summary>The first commanders of all drills that need this one.</summary>
    public List<long> GetContainsValueList_MosSpecial(long originCmdID) =>
        [.. dicMosSpecial.Values.Where(drill => drill.IsAbilityMaterial(originCmdID)).Select(drill => drill.TargetID).Distinct()];

    /// <summary>Whether a commander can be used for a recipe.</summary>
    /// <param name="isGrade">Whether the recipe doesn't name the commander, so that only the grade counts.</param>
    public bool IsGaResolution_Mat(CSGaResolution recipe, long originCmdID, long cmdGrade, out bool isGrade)
    {
        isGrade = recipe.MType_04 != 1 && !recipe.IsMaterial(originCmdID);
        return isGrade ? cmdGrade == recipe.MetID_04 : recipe.IsMaterial(originCmdID);
    }

    void Init_DicGaResolution()
    {
        dicGaResolution.Clear();
        listMaterial_GaResoution.Clear();
        foreach (var row in Tables.Rows("GAResolution").OrderByDescending(row => row.ID))
        {
            var recipe = CSGaResolution.Recipe(row);
            dicGaResolution.TryAdd(row.ID, recipe);
            listMaterial_GaResoution.UnionWith([recipe.MetID_01, recipe.MetID_02, recipe.MetID_03]);
            if (recipe.MType_04 == 1)
                listMaterial_GaResoution.Add(recipe.MetID_06);
        }
    }

    void Init_DicMosSpecial()
    {
        dicMosSpecial.Clear();
        foreach (var row in Tables.Rows("MosSpecialAbility"))
            dicMosSpecial.TryAdd(row.ID, CSGaResolution.Ability(row));
    }

    bool IsOpen(CSGaResolution recipe) =>
        GlobalConfig.Instance.ServerMode is ServerMode.FREEDOM or ServerMode.SPEED ||
        IsMine(recipe.TargetID) && IsMine(recipe.MetID_01) && IsMine(recipe.MetID_02) && IsMine(recipe.MetID_03);

    bool IsMine(long originCmdID) => IsOfMyCountry(Tables.GetCSVIntData(Commander, "CMD_NATION", originCmdID));

    /// <summary>Whether something of a country is open to the player: it belongs to the player's country or to none of the three.</summary>
    bool IsOfMyCountry(long country) => CountryRules.IsFor(country, Host.GetPlayerData(ENUMLIST._FIN_PC_COUNTRY));
}
