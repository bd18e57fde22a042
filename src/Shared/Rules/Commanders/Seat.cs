using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>
/// Whom one of four seats waits for. Those who take them retire: in a council hall for a new commander, in a drill yard for what their troops have learned.
/// </summary>
/// <param name="Commander">The row of a certain commander; 0 where anybody with so many stars will do.</param>
public readonly record struct Seat(long Commander, long Stars, long Mastery = 0)
{
    public const int Count = 4;

    /// <summary>One of the seats, counted from 1, for a row of "GAResolution".</summary>
    public static Seat OfCouncil(CSGaResolution recipe, long number) => number switch
    {
        1 => new(recipe.MetID_01, 0),
        2 => new(recipe.MetID_02, 0),
        3 => new(recipe.MetID_03, 0),
        _ => recipe.MType_04 == 1 ? new(recipe.MetID_06, 0) : new(0, recipe.MetID_04),
    };

    /// <summary>One of the seats, counted from 1, for a row of "MosSpecialAbility".</summary>
    public static Seat OfDrill(GameTables tables, long drill, long number) => new(
        Math.Max(0, tables.GetCSVIntData("MosSpecialAbility", $"Mos_SPAbility_Material_CMD_{number}", drill)), 0,
        Math.Max(0, tables.GetCSVIntData("MosSpecialAbility", "Mos_SPAbility_ReqCMD_Enhance", drill)));

    /// <summary>Whether somebody can take it. Whoever has begun a career has learned enough.</summary>
    public bool IsFor(GameTables tables, IVarRecord commander) =>
        (Commander > 0 ? commander.GetCount(_FIN_ORIGIN_ID) == Commander : Stars > 0 && commander.GetCount(_FIN_CMD_GRADE) == Stars)
        && (commander.GetCount(_FIN_CMD_ENCHANT_LV) >= Mastery || commander.GetCount(_FIN_CMD_INTPAR3) != 0)
        && !CommanderRules.IsLocked(tables, commander.GetCount(_FIN_ORIGIN_ID));
}
