namespace Larkon.Shared;

/// <summary>
/// The materials for appointing a commander in the guild house, or for a troop or formation drill. In an appointment, the fourth material is any
/// commander with the grade <see cref="MetID_04"/>, or the commander <see cref="MetID_06"/> if <see cref="MType_04"/> is 1.
/// </summary>
public readonly record struct CSGaResolution(
    long TargetID, long MetID_01, long MetID_02, long MetID_03, long MetID_04, long MetID_05, long MType_04, long MetID_06)
{
    /// <summary>Reads a recipe for an appointment from a row of the table "GAResolution".</summary>
    public static CSGaResolution Recipe(TableRow row) => new(
        row.Number("GA_RESOL_NAME"),
        row.Number("GA_RESOL_MET1"), row.Number("GA_RESOL_MET2"), row.Number("GA_RESOL_MET3"),
        row.Number("GA_RESOL_MET4"), row.Number("GA_RESOL_MET5"), row.Number("GA_RESOL_MET4_T"),
        row.Number("GA_RESOL_MET6"));

    /// <summary>
    /// Reads a drill from a row of the table "MosSpecialAbility": four commanders, an item and its number. The first commander is also the target.
    /// </summary>
    public static CSGaResolution Ability(TableRow row)
    {
        var first = row.Number("Mos_SPAbility_Material_CMD_1");
        return new(
            first, first, row.Number("Mos_SPAbility_Material_CMD_2"), row.Number("Mos_SPAbility_Material_CMD_3"),
            row.Number("Mos_SPAbility_Material_CMD_4"), row.Number("Mos_SPAbility_Material_ITEM_1"),
            row.Number("Mos_SPAbility_Material_ITEM_Count1"), 0);
    }

    /// <summary>The item that an appointment uses up.</summary>
    public Goods Seal => Goods.Thing(MetID_05);

    /// <summary>The items that a drill uses up.</summary>
    public Goods Wear => Goods.Thing(MetID_05, MType_04);

    /// <summary>Whether an appointment needs this commander as a material.</summary>
    public bool IsMaterial(long commander) =>
        commander == MetID_01 || commander == MetID_02 || commander == MetID_03 || MType_04 == 1 && commander == MetID_06;

    /// <summary>Whether a drill needs this commander as a material.</summary>
    public bool IsAbilityMaterial(long commander) =>
        commander == MetID_01 || commander == MetID_02 || commander == MetID_03 || commander == MetID_04;
}
