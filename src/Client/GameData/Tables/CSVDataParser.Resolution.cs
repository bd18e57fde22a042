namespace Larkon.Client;

/// <summary>All rows of a kind, or only those that are open to the player's country.</summary>
public enum KeyOption { _00, _01, DEFAULT }

/// <summary>Which commanders the guild house makes new ones of, and which open special abilities of troops.</summary>
public sealed partial class CSVDataParser
{
    readonly OrderedDictionary<long, CSGaResolution> dicGaResolution = [];
    readonly OrderedDictionary<long, CSGaResolution> dicMosSpecial = [];
    readonly HashSet<long> listMaterial_GaResoution = [];

    public CSGaResolution GetGaResolution(long recipe) => dicGaResolution.GetValueOrDefault(recipe);

    public CSGaResolution GetMosSpecial(long ability) => dicMosSpecial.GetValueOrDefault(ability);

    /// <summary>The new commanders and their recipes, the latest first.</summary>
    public IReadOnlyList<CSComanderOID> GetKeyList_GaResolution(KeyOption option) =>
    [
        .. dicGaResolution
            .Where(recipe => option == KeyOption._00 || IsOpen(recipe.Value))
            .Select(recipe => new CSComanderOID(recipe.Value.TargetID, recipe.Key)),
    ];

    /// <summary>The first commander of each ability, and the ability.</summary>
    public IReadOnlyList<CSComanderOID> GetKeyList_MosSpecial(KeyOption option) =>
    [
        .. dicMosSpecial
            .Where(ability => option == KeyOption._00
                || IsOfMyCountry(Tables.GetCSVIntData("MosSpecialAbility", "Mos_SPAbility_NationID", ability.Key)))
            .Select(ability => new CSComanderOID(ability.Value.TargetID, ability.Key)),
    ];

    /// <summary>All levels of an ability for formations: the rows of its group.</summary>
    public List<long> GetKeyList_MosSpecial_GameGroup(long ability)
    {
        const string Group = "Mos_SPAbility_GroupID";
        var group = Tables.GetCSVIntData("MosSpecialAbility", Group, ability);
        return [.. Tables.Rows("MosSpecialAbility").Where(row => row.Number(Group) == group).Select(row => row.ID)];
    }

    public bool IsContains_GaResoutionMaterial(long originCmdID) => listMaterial_GaResoution.Contains(originCmdID);

    /// <summary>The new commanders that this one is a material of.</summary>
    public List<long> GetContainsValueList_GaResolution(long originCmdID) =>
        [.. dicGaResolution.Values.Where(recipe => recipe.IsMaterial(originCmdID)).Select(recipe => recipe.TargetID).Distinct()];

    /// <summary>Whether any drill asks for this commander.</summary>
    public bool IsContains_MosSpecialMaterial(long originCmdID) => dicMosSpecial.Values.Any(drill => drill.IsAbilityMaterial(originCmdID));

    /// <summary>The first commanders of the drills that ask for this one.</summary>
    public List<long> GetContainsValueList_MosSpecial(long originCmdID) =>
        [.. dicMosSpecial.Values.Where(drill => drill.IsAbilityMaterial(originCmdID)).Select(drill => drill.TargetID).Distinct()];

    /// <summary>Whether a commander fits into a recipe.</summary>
    /// <param name="isGrade">It is not one of the named ones, and only its grade decides.</param>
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

    /// <summary>Whether something of a country is for the player: of the own one, or of none of the three.</summary>
    bool IsOfMyCountry(long country) => CountryRules.IsFor(country, Host.GetPlayerData(ENUMLIST._FIN_PC_COUNTRY));
}
