using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>The four great steps of a commander, in their order. They come after the highest mastery.</summary>
public enum CareerStep { Temper, Renew, Prove, Crown }

/// <summary>The conditions and prices of the great steps: the commander's mastery, another commander who retires, and items. A step never fails.</summary>
public static class CareerRules
{
    /// <summary>The value of _FIN_CMD_INTPAR3 after the last step. 1 is renewed, 2 is proven.</summary>
    public const long Crowned = 3;

    const string Commanders = "Commander";
    const string Tempering = "CMDTranscend";
    const string LaterSteps = "CMDRevival";

    /// <summary>The message that tells why a kind of commander can't take the great steps; null if he can.</summary>
    public static string? Outsider(GameTables tables, long origin) =>
        tables.GetCSVIntData(Commanders, "CMD_REQ_MIX_1", origin) switch
        {
            1 => "NSYS_ICCMD_DISABLE",
            2 => "NSYS_ECCMD_DISABLE",
            _ => null,
        };

    /// <summary>The message that tells why a commander can't take a step now; null if he can.</summary>
    public static string? Refusal(GameTables tables, CareerStep step, IVarRecord commander)
    {
        var (level, mark) = (commander.GetCount(_FIN_CMD_ENCHANT_LV), commander.GetCount(_FIN_CMD_INTPAR3));
        var isMaster = level >= MasteryRules.LimitOfTempered && TalentRules.IsPeerless(commander)
            && Colleague(tables, CareerStep.Renew, commander) > 0;
        return Outsider(tables, commander.GetCount(_FIN_ORIGIN_ID)) ?? step switch
        {
            CareerStep.Temper when commander.GetCount(_FIN_CMD_INTPAR2) > 0 || mark == Crowned => "NSYS_TRANSCEND_MAX",
            CareerStep.Temper => level < MasteryRules.Limit ? "NSYS_TRANSCEND_CONDITION" : null,
            CareerStep.Renew => !isMaster ? "NSYS_REVIVAL_CONDITION" : mark > 0 ? "NSYS_REVIVAL_MAX" : null,
            CareerStep.Prove => isMaster && mark == 1 ? null : "NSYS_AWAKE_CONDITION",
            _ => isMaster && mark == 2 ? null : "NSYS_EVOLUTION_CONDITION",
        };
    }

    /// <summary>The next step of a commander, whether or not he can take it yet; null after the last one.</summary>
    public static CareerStep? Next(IVarRecord commander) => commander.GetCount(_FIN_CMD_INTPAR3) switch
    {
        >= Crowned => null,
        2 => CareerStep.Crown,
        1 => CareerStep.Prove,
        _ => commander.GetCount(_FIN_CMD_INTPAR2) > 0 ? CareerStep.Renew : CareerStep.Temper,
    };

    /// <summary>The row id of the commander who has to retire for a step.</summary>
    public static long Colleague(GameTables tables, CareerStep step, IVarRecord commander) => step switch
    {
        CareerStep.Renew => tables.GetCSVIntData(LaterSteps, "CMD_RV_CMD_TID", Row(commander)),
        CareerStep.Prove => tables.GetCSVIntData(LaterSteps, "CMD_AW_CMD_TID", Row(commander)),
        _ => commander.GetCount(_FIN_ORIGIN_ID),
    };

    /// <summary>The mastery level that the retiring commander needs for a step, unless he has taken a step himself; 0 for none.</summary>
    public static long MasteryOfColleague(GameTables tables, CareerStep step, IVarRecord commander) =>
        step == CareerStep.Crown ? tables.GetCSVIntData(LaterSteps, "CMD_EV_CMD_STRENGTH_LV", Row(commander)) : 0;

    /// <summary>The <see cref="CommanderType"/> that the other commander must have at least for the first step; 0 for any.</summary>
    public static long KindOfColleague(GameTables tables, IVarRecord commander) => tables.GetCSVIntData(Tempering, "CMD_TSD_CMD_TYPE", Row(commander));

    /// <summary>Whether a commander can retire for another one's step.</summary>
    public static bool Serves(GameTables tables, CareerStep step, IVarRecord commander, IVarRecord colleague) =>
        colleague.GetCount(_FIN_CMD_ID) != commander.GetCount(_FIN_CMD_ID)
        && colleague.GetCount(_FIN_ORIGIN_ID) == Colleague(tables, step, commander)
        && (step != CareerStep.Temper || colleague.GetCount(_FIN_CMD_TYPE) >= KindOfColleague(tables, commander))
        && (colleague.GetCount(_FIN_CMD_INTPAR3) > 0 || colleague.GetCount(_FIN_CMD_ENCHANT_LV) >= MasteryOfColleague(tables, step, commander));

    /// <summary>The four kinds of items that a step uses up.</summary>
    public static Goods Material(GameTables tables, CareerStep step, IVarRecord commander)
    {
        var (table, prefix) = step switch
        {
            CareerStep.Temper => (Tempering, "CMD_TSD_"),
            CareerStep.Renew => (LaterSteps, "CMD_RV_"),
            CareerStep.Prove => (LaterSteps, "CMD_AW_"),
            _ => (LaterSteps, "CMD_EV_"),
        };
        var all = Goods.None;
        for (var number = 1; number <= 4; number++)
        {
            // The first item of the last step depends on the commander's type of troops.
            var column = $"{number:00}" + (step == CareerStep.Crown && number == 1 ? $"_{TroopsColumn(tables, commander)}" : "");
            all += Goods.Thing(
                tables.GetCSVIntData(table, $"{prefix}ITEM_{column}", Row(commander)), tables.GetCSVIntData(table, $"{prefix}ITEMCOUNT_{column}", Row(commander)));
        }
        return all;
    }

    static long TroopsColumn(GameTables tables, IVarRecord commander) =>
        tables.GetCSVIntData(Commanders, "CMD_TYPE_TMOS", commander.GetCount(_FIN_ORIGIN_ID)) is var troops and (1 or 2) ? troops : 3;

    static long Row(IVarRecord commander) => commander.GetCount(_FIN_CMD_GRADE) * 100;
}
