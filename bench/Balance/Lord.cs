/*
 * Builds a player's army for a given level, ready to fight on either side. People ranks the
 * candidates for that level, dressed by Dressed, by their power and keeps the strongest that fit,
 * with the helpers at the end of the list. Army stores these records for each level, but asks the
 * muster for fighters anew at every call. Both methods count the helpers from the same thresholds,
 * which is how Army knows where they begin in the list.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

/// <summary>
/// A typical player of a certain level: the best commanders that he can have by then, at most two with the same troops and half of them in close
/// combat, with usual gear and all growth points spent, placed as the arrows would.
/// </summary>
sealed class Lord(BattleBook book)
{
    static readonly long[] Volunteers = [24, 4, 29];
    static readonly long[] RoomForOneMore = [4, 11, 21, 41, 61, 71, 101];
    static readonly long[] FirstHelpers = [51, 81, 91];
    const long FirstGuests = 8;

    readonly Muster muster = new(book);
    readonly CommanderValues values = new(book);
    readonly Dictionary<long, List<Record>> armies = [];

    public List<Fighter> Army(long level, BattleSide side = BattleSide.Left)
    {
        var helpers = FirstHelpers.Count(first => level >= first);
        if (!armies.TryGetValue(level, out var people))
            armies[level] = people = People(level);
        var army = new List<Fighter>();
        foreach (var one in people.Take(people.Count - helpers))
        {
            // He is first made on place 1 just to learn whether he shoots, because the best free
            // place depends on that and on the places already taken. So the stronger ones, who
            // come first, also choose first.
            var shoots = muster.Fighter(one, side, 1).Shoots;
            army.Add(muster.Fighter(one, side, BattlePlaces.BestFree(shoots, [.. army.Select(other => other.Place)])));
        }
        var behind = people.TakeLast(helpers).Select((one, number) => KeyValuePair.Create(BattlePlaces.FirstHelper + (long)number, one)).ToList();
        army.AddRange(behind.Select(one => muster.Fighter(one.Value, side, one.Key)));
        Supporters.Help(book, behind, army);
        army.ForEach(one => one.HasLord = true);
        return army;
    }

    List<Record> People(long level)
    {
        // At level 50 four thresholds are reached, which gives room for 5, and stars is 1 + 50 /
        // 16 = 4.
        var size = 1 + RoomForOneMore.Count(first => level >= first);
        var stars = Math.Min(8, 1 + level / 16);
        var joined = book.Tables.Rows("Quest").Where(quest => quest.Number("QUEST_RETURN_CMD") > 0 && quest.Number("QUEST_REQ_LV") < level)
            .Select(quest => quest.Number("QUEST_RETURN_CMD"));
        var guests = book.Tables.Rows("Commander")
            .Where(row => level >= FirstGuests && row.Number("CMD_GRADE") == stars && row.Number("CMD_REQ_TAVE") == 1).Select(row => row.ID);

        var people = new List<(Record Record, Fighter Fighter)>();
        var able = Volunteers.Concat(joined).Concat(guests).Distinct().Select((origin, number) => Dressed(number + 1, origin, level))
            .Select(record => (Record: record, Fighter: muster.Fighter(record, BattleSide.Left, 1))).OrderByDescending(one => one.Fighter.Power).ToList();
        foreach (var one in able)
        {
            // Both counts are taken before the candidate joins. With room for 5, a close fighter
            // is still accepted when 2 are there, so there can be 3.
            var (kind, near) = (people.Count(other => other.Record[_FIN_CUR_TMOS] == one.Record[_FIN_CUR_TMOS]), people.Count(other => !other.Fighter.Shoots));
            if (people.Count < size && kind < 2 && (one.Fighter.Shoots || near <= size / 2))
                people.Add(one);
        }
        var chosen = people.Select(one => one.Record).ToList();
        return [.. chosen, .. able.Select(one => one.Record).Except(chosen).Take(FirstHelpers.Count(first => level >= first))];
    }

    Record Dressed(long id, long origin, long level)
    {
        var record = values.New(id, origin, level);
        var grade = level switch { < 10 => 0.8, < 30 => 1, < 60 => 1.25, < 100 => 1.55, _ => 1.9 };
        // At level 50 this is 60 * 2.4 * 1.25 = 180.
        var gear = (long)Math.Round((level + 10) * 2.4 * grade);
        record[_FIN_CMD_ENCHANT_LV] = Math.Min(6, level / 20);
        foreach (var learned in (long[])[_ADD_MOS_PATK, _ADD_MOS_TATK, _ADD_MOS_PDEF, _ADD_MOS_TDEF])
            record[learned] = (level - 1) / 2 * 6;
        // A skill at 0 stays at 0. The others gain one step for every 20 levels, at most 4.
        foreach (var skill in (long[])[_FIN_TASK_BS, _FIN_TASK_MOS1, _FIN_TASK_MOS2, _FIN_TASK_CMD1, _FIN_TASK_CMD2])
            record[skill] += record[skill] > 0 ? Math.Min(4, level / 20) : 0;
        values.Count(record, new Dictionary<ItemPlusProperty, long>
        {
            [ItemPlusProperty.ITEM_EQP_PATK] = gear, [ItemPlusProperty.ITEM_EQP_TATK] = gear,
            [ItemPlusProperty.ITEM_EQP_PDEF] = gear, [ItemPlusProperty.ITEM_EQP_TDEF] = gear, [ItemPlusProperty.ITEM_EQP_MAX_FORCE] = 3 * (level + 10),
        });
        // Set last, after the gear's force has gone into Count, so that he begins with full force.
        record[_FIN_CUR_FORCE] = record[_FIN_MAX_FORCE];
        return record;
    }
}
