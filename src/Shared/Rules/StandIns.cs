namespace Larkon.Shared;

/// <summary>Replaces enemy commanders in the campaign who are already in the player's service by others with the same troops.</summary>
public static class StandIns
{
    const long Campaign = 1;

    /// <summary>The circles of the player's household and of his first three commanders. They are introduced as his own people.</summary>
    static readonly long[] OwnCircles = [1, 2];

    /// <param name="serves">Returns whether a person is in the player's service.</param>
    /// <returns>The row id of each replaced commander, with that of his replacement.</returns>
    public static Dictionary<long, long> At(GameTables tables, long position, Func<long, bool> serves)
    {
        if (tables.GetCSVIntData("Nation", "NAT_TYPE", tables.GetCSVIntData("TroopsPosition", "TPOS_NAT", position)) != Campaign)
            return [];
        var places = Enumerable.Range(1, BattlePlaces.LastHelper);
        long[] enemies = [.. places.Select(place => tables.GetCSVIntData("TroopsPosition", $"TPOS_CORD_{place}", position)).Where(enemy => enemy > 0)];
        var present = enemies.Select(Person).ToHashSet();
        var ownPeople = OwnCircles.SelectMany(circle => CircleRules.MembersOf(tables, circle)).ToHashSet();
        var found = new Dictionary<long, long>();
        foreach (var replaced in enemies.Where(enemy => serves(Person(enemy))))
        {
            var replacement = tables.Rows("Tavern").Select(row => row.Number("TAVE_CMD"))
                .Where(other => Cell("CMD_CUR_TMOS", other) == Cell("CMD_CUR_TMOS", replaced) && !present.Contains(Person(other)) && !serves(Person(other)))
                .OrderBy(other => ownPeople.Contains(Person(other)))
                .ThenBy(other => Math.Abs(Cell("CMD_GRADE", other) - Cell("CMD_GRADE", replaced))).FirstOrDefault();
            if (replacement > 0 && present.Add(Person(replacement)))
                found[replaced] = replacement;
        }
        return found;

        long Person(long commander) => CommanderRules.PersonOf(tables, commander);

        long Cell(string column, long commander) => tables.GetCSVIntData("Commander", column, commander);
    }
}
