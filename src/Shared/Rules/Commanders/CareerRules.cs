using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>The four steps of a commander's career, in their order.</summary>
public enum CareerStep { Temper, Renew, Prove, Crown }

/// <summary>What each step of a career asks of a commander, which colleague retires for it, and what it uses up. It always succeeds.</summary>
public static class CareerRules
{
    /// <summary>The mark of the last step; 1 is that of those who have been renewed.</summary>
    public const long Crowned = 3;

    const string Commanders = "Commander";
    const string Tempering = "CMDTranscend";
    const string Later = "CMDRevival";

    /// <summary>The message that says why a kind of commander has no career here, and is merged with nobody; or none.</summary>
    public static string? Outsider(GameTables tables, long origin) =>
        tables.GetCSVIntData(Commanders, "CMD_REQ_MIX_1", origin) switch
        {
            1 => "NSYS_ICCMD_DISABLE",
            2 => "NSYS_ECCMD_DISABLE",
            _ => null,
        };

    /// <summary>The message that says why a commander can't take a step, or none.</summary>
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

    /// <summary>The step that lies before somebody, however far away; none after the last.</summary>
    public static CareerStep? Next(IVarRecord commander) => commander.GetCount(_FIN_CMD_INTPAR3) switch
    {
        >= Crowned => null,
        2 => CareerStep.Crown,
        1 => CareerStep.Prove,
        _ => commander.GetCount(_FIN_CMD_INTPAR2) > 0 ? CareerStep.Renew : CareerStep.Temper,
    };

    /// <summary>The row of "Commander" whose bearer has to retire.</summary>
    public static long Colleague(GameTables tables, CareerStep step, IVarRecord commander) => step switch
    {
        CareerStep.Renew => tables.GetCSVIntData(Later, "CMD_RV_CMD_TID", Row(commander)),
        CareerStep.Prove => tables.GetCSVIntData(Later, "CMD_AW_CMD_TID", Row(commander)),
        _ => commander.GetCount(_FIN_ORIGIN_ID),
    };

    /// <summary>The mastery that the colleague needs; whoever has been renewed has it.</summary>
    public static long MasteryOfColleague(GameTables tables, CareerStep step, IVarRecord commander) =>
        step == CareerStep.Crown ? tables.GetCSVIntData(Later, "CMD_EV_CMD_STRENGTH_LV", Row(commander)) : 0;

    /// <summary>The <see cref="CommanderType"/> that the colleague of a first step must have at least; 0 for everybody.</summary>
    public static long KindOfColleague(GameTables tables, IVarRecord commander) => tables.GetCSVIntData(Tempering, "CMD_TSD_CMD_TYPE", Row(commander));

    /// <summary>Whether somebody can retire for a commander's next step.</summary>
    public static bool Serves(GameTables tables, CareerStep step, IVarRecord commander, IVarRecord colleague) =>
        colleague.GetCount(_FIN_CMD_ID) != commander.GetCount(_FIN_CMD_ID)
        && colleague.GetCount(_FIN_ORIGIN_ID) == Colleague(tables, step, commander)
        && (step != CareerStep.Temper || colleague.GetCount(_FIN_CMD_TYPE) >= KindOfColleague(tables, commander))
        && (colleague.GetCount(_FIN_CMD_INTPAR3) > 0 || colleague.GetCount(_FIN_CMD_ENCHANT_LV) >= MasteryOfColleague(tables, step, commander));

    /// <summary>The four kinds of things that a step uses up.</summary>
    public static Goods Material(GameTables tables, CareerStep step, IVarRecord commander)
    {
        var (table, prefix) = step switch
        {
            CareerStep.Temper => (Tempering, "CMD_TSD_"),
            CareerStep.Renew => (Later, "CMD_RV_"),
            CareerStep.Prove => (Later, "CMD_AW_"),
            _ => (Later, "CMD_EV_"),
        };
        var all = Goods.None;
        for (var number = 1; number <= 4; number++)
        {
            // Those who are crowned bring something that fits their troops.
            var column = $"{number:00}" + (step == CareerStep.Crown && number == 1 ? $"_{Way(tables, commander)}" : "");
            all += Goods.Thing(
                tables.GetCSVIntData(table, $"{prefix}ITEM_{column}", Row(commander)), tables.GetCSVIntData(table, $"{prefix}ITEMCOUNT_{column}", Row(commander)));
        }
        return all;
    }

    static long Way(GameTables tables, IVarRecord commander) =>
        tables.GetCSVIntData(Commanders, "CMD_TYPE_TMOS", commander.GetCount(_FIN_ORIGIN_ID)) is var troops and (1 or 2) ? troops : 3;

    static long Row(IVarRecord commander) => commander.GetCount(_FIN_CMD_GRADE) * 100;
}
