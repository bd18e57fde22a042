/*
 * Handles the two requests that teach a player a drill, and answers each with a command for
 * success or failure. Both hand their menu, type and four teachers to Learn, which makes the
 * checks, lets Retire take the teachers and the items, and records the drill in the player's
 * Reputations. A drill of troops then recounts the commanders, and a drill of formations opens
 * formations. Of reads the same Reputations to find the effects for a commander's troops.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Drills: four commanders retire, and a type of troops or a formation gets a permanent bonus.</summary>
sealed class Drills(World world)
{
    const string Table = "MosSpecialAbility";
    /// <summary>
    /// Of builds the column names TargetMos1 to TargetMos5 from this number, so it has to match the
    /// table.
    /// </summary>
    const int KindsOfTroops = 5;

    [Request(PCCOMMAND_CG_REQ_MOSSPECIAL_PAR6)]
    void DrillTroops(Player lord, long drill, long first, long second, long third, long fourth, long _)
    {
        if (!Learn(lord, "CASTLE_MOSSPECIAL", DrillRules.OfTroops, drill, [first, second, third, fourth]))
        {
            lord.Command(PCCOMMAND_GC_MOSSPECIAL_FAILED_PAR0);
            return;
        }
        foreach (var commander in lord.Commanders.Values)
            world.Supply.Count(lord, commander);
        lord.Command(PCCOMMAND_GC_REQ_MOSSPECIAL_PAR1, drill);
    }

    [Request(PCCOMMAND_CG_REQ_FORMSPECIAL_PAR6)]
    void DrillFormation(Player lord, long drill, long first, long second, long third, long fourth, long _)
    {
        if (!Learn(lord, "CASTLE_FORMATION_STREN", DrillRules.OfFormations, drill, [first, second, third, fourth]))
        {
            lord.Command(PCCOMMAND_GC_FORMSPECIAL_FAILED_PAR0);
            return;
        }
        // A drill can open several formations, since each row that names it is passed on.
        foreach (var formation in world.Rows("Formation").Where(row => world.Cell("Formation", "FORM_REQ_MOSSPECIAL", row) == drill))
            Openings.Drill(lord, formation);
        lord.Command(PCCOMMAND_GC_REQ_FORMSPECIAL_PAR1, drill);
    }

    bool Learn(Player lord, string menu, long type, long drill, long[] teachers)
    {
        // These tests only read, so a refusal here costs nothing. A ReqID of 0 or less asks for no
        // earlier drill.
        if (Cell("Type", drill) != type || Cell("Release", drill) != 1 || Knows(lord, drill)
            || lord.BuildingLevel(MainBuildingID) < BuildingRules.OpensAt(world.Tables, MainBuildingID, menu)
            || (Cell("ReqID", drill) is > 0 and var before && !Knows(lord, before))
            || !CountryRules.IsFor(Cell("NationID", drill), lord[_FIN_PC_COUNTRY]))
            return false;
        var thing = Goods.Thing(Cell("Material_ITEM_1", drill), Cell("Material_ITEM_Count1", drill));
        // Skip leaves something only if the retinue is larger than the number of seats, so at
        // least one commander stays. Retire comes last because it pays and dismisses, and nothing
        // after it can refuse.
        if (!lord.Retinue.Skip(Seat.Count).Any() || !lord.Retire(teachers, number => Seat.OfDrill(world.Tables, drill, number), thing))
            return false;
        // Knows and Of look for a value above 0, so this 1 is what makes the drill count as
        // learnt.
        lord.Reputations[drill] = new Record { [_FIN_REPUTE_PAR1] = 1 };
        return true;
    }

    static bool Knows(Player lord, long drill) => lord.Reputations.GetValueOrDefault(drill)?[_FIN_REPUTE_PAR1] > 0;

    long Cell(string column, long drill) => world.Cell(Table, "Mos_SPAbility_" + column, drill);

    /// <summary>The permanent bonuses of a commander's troops; none without a player.</summary>
    public static IEnumerable<EffectKind> Of(BattleBook book, Player? lord, Record commander) =>
        from drill in lord?.Reputations ?? []
        where drill.Value[_FIN_REPUTE_PAR1] > 0
            && Enumerable.Range(1, KindsOfTroops)
                .Any(number => book.Tables.GetCSVIntData(Table, $"Mos_SPAbility_TargetMos{number}", drill.Key) == commander[_FIN_CUR_TMOS])
        let effect = book.Effect(book.Tables.GetCSVIntData(Table, "Mos_SPAbility_Effect", drill.Key))
        where effect is not null
        select effect;
}
