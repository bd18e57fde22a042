using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Draws what is found after a victory at a position of "TroopsPosition": the position's own items, gear, and supplies or material.</summary>
sealed class Finds(GameTables tables, Random chance)
{
    const int Kinds = 3;
    const int Grades = 5;
    const int GradeStep = 10;

    /// <param name="more">The bonus on the chances, in percent.</param>
    public Goods At(long position, long more)
    {
        var row = (string column) => Math.Max(0, tables.GetCSVIntData("TroopsPosition", column, position));
        var found = Goods.None;
        for (var kind = 1; kind <= Kinds; kind++)
        {
            if (row($"TPOS_DROPITEM_{kind}") is > 0 and var item && Happens(row($"TPOS_DROPITEM_PRO_{kind}"), 100, more))
                found += Goods.Thing(item, Math.Max(1, row($"TPOS_DROPITEM_NUM_{kind}")));
        }
        for (var grade = Grades; grade > 0; grade--)
        {
            if (!Happens(row($"TPOS_DROPITEM_PER_GRADE_{grade}"), 1000, more))
                continue;
            if (Gear(row("TPOS_DROPITEM_TYPE"), grade * GradeStep, row("TPOS_LV")) is { } gear)
                found += Goods.Thing(gear);
            break;
        }
        return found + Leftovers(row("TPOS_DROPITEM"), more);
    }

    /// <summary>Draws an item of this type and grade with the highest level that the position allows; null if there is none.</summary>
    long? Gear(long type, long grade, long level)
    {
        var able = tables.Rows("Item")
            .Where(item => item.Number("ITEM_TYPE") == type && item.Number("ITEM_GRADE") == grade && item.Number("ITEM_REQ_UP_LV") <= level)
            .GroupBy(item => item.Number("ITEM_REQ_UP_LV")).MaxBy(group => group.Key)?.ToList();
        return able?[chance.Next(able.Count)].ID;
    }

    Goods Leftovers(long drop, long more)
    {
        foreach (var (kind, count) in ((string, int)[])[("CONSUMABLE", 3), ("INGREDIENT", 4)])
        {
            var row = (string column) => Math.Max(0, tables.GetCSVIntData("ItemDrop", $"ITEM_DROP_{kind}_{column}", drop));
            if (drop == 0 || !Happens(row("RATE"), 100, more)
                || chance.Draw(Enumerable.Range(1, count).Select(number => (number, row($"RATE_{number}")))) is not (> 0 and var drawn))
                continue;
            var amount = kind == "CONSUMABLE"
                ? row($"COUNT_{drawn}")
                : chance.NextInt64(row($"COUNT_MIN_{drawn}"), row($"COUNT_MAX_{drawn}") + 1);
            return Goods.Thing(row($"{drawn}"), amount);
        }
        return Goods.None;
    }

    bool Happens(long likely, long of, long more) => chance.NextInt64(of * 100) < likely * (100 + more);
}
