namespace Larkon.Shared;

/// <summary>
/// What goes into a new commander in the guild house, or into a special ability of troops: commanders and an item. The fourth
/// material of a recipe is any commander of the grade <see cref="MetID_04"/>, or <see cref="MetID_06"/> when <see cref="MType_04"/>
/// is 1.
/// </summary>
public readonly record struct CSGaResolution(
    long TargetID, long MetID_01, long MetID_02, long MetID_03, long MetID_04, long MetID_05, long MType_04, long MetID_06)
{
    /// <summary>The recipe in a row of the table "GAResolution".</summary>
    public static CSGaResolution Recipe(TableRow row) => new(
        row.Number("GA_RESOL_NAME"),
        row.Number("GA_RESOL_MET1"), row.Number("GA_RESOL_MET2"), row.Number("GA_RESOL_MET3"),
        row.Number("GA_RESOL_MET4"), row.Number("GA_RESOL_MET5"), row.Number("GA_RESOL_MET4_T"),
        row.Number("GA_RESOL_MET6"));

    /// <summary>
    /// The materials of an ability in a row of the table "MosSpecialAbility": four commanders, an item and how many of it. The first
    /// commander is the target as well.
    /// </summary>
    public static CSGaResolution Ability(TableRow row)
    {
        var first = row.Number("Mos_SPAbility_Material_CMD_1");
        return new(
            first, first, row.Number("Mos_SPAbility_Material_CMD_2"), row.Number("Mos_SPAbility_Material_CMD_3"),
            row.Number("Mos_SPAbility_Material_CMD_4"), row.Number("Mos_SPAbility_Material_ITEM_1"),
            row.Number("Mos_SPAbility_Material_ITEM_Count1"), 0);
    }

    /// <summary>What goes along with those who retire for a new commander.</summary>
    public Goods Seal => Goods.Thing(MetID_05);

    /// <summary>What a drill wears out.</summary>
    public Goods Wear => Goods.Thing(MetID_05, MType_04);

    /// <summary>Whether a recipe names this commander as a material.</summary>
    public bool IsMaterial(long commander) =>
        commander == MetID_01 || commander == MetID_02 || commander == MetID_03 || MType_04 == 1 && commander == MetID_06;

    /// <summary>Whether an ability names this commander as a material.</summary>
    public bool IsAbilityMaterial(long commander) =>
        commander == MetID_01 || commander == MetID_02 || commander == MetID_03 || commander == MetID_04;
}
