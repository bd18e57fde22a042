using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>The condition for one of the four commanders who retire for an appointment or a drill.</summary>
/// <param name="Commander">The row id of the required commander; 0 if any commander with this number of stars fits.</param>
public readonly record struct Seat(long Commander, long Stars, long Mastery = 0)
{
    public const int Count = 4;

    /// <summary>A condition for an appointment, by its number from 1 to 4.</summary>
    public static Seat OfCouncil(CSGaResolution recipe, long number) => number switch
    {
        1 => new(recipe.MetID_01, 0),
        2 => new(recipe.MetID_02, 0),
        3 => new(recipe.MetID_03, 0),
        _ => recipe.MType_04 == 1 ? new(recipe.MetID_06, 0) : new(0, recipe.MetID_04),
    };

    /// <summary>A condition for a drill, by its number from 1 to 4.</summary>
    public static Seat OfDrill(GameTables tables, long drill, long number) => new(
        Math.Max(0, tables.GetCSVIntData("MosSpecialAbility", $"Mos_SPAbility_Material_CMD_{number}", drill)), 0,
        Math.Max(0, tables.GetCSVIntData("MosSpecialAbility", "Mos_SPAbility_ReqCMD_Enhance", drill)));

    /// <summary>Whether a commander meets the condition. If he has taken a great step, he needs no mastery.</summary>
    public bool IsFor(GameTables tables, IVarRecord commander) =>
        (Commander > 0 ? commander.GetCount(_FIN_ORIGIN_ID) == Commander : Stars > 0 && commander.GetCount(_FIN_CMD_GRADE) == Stars)
        && (commander.GetCount(_FIN_CMD_ENCHANT_LV) >= Mastery || commander.GetCount(_FIN_CMD_INTPAR3) != 0)
        && !CommanderRules.IsLocked(tables, commander.GetCount(_FIN_ORIGIN_ID));
}
