using Larkon.Shared;

namespace Larkon.Realm;

// How clients are told about a lord's things.
sealed partial class Player
{
    /// <summary>Everything that belongs to the lord, in an order in which clients can take it.</summary>
    public IEnumerable<PlacedRecord> Records()
    {
        yield return new(Pair(RecordKind.Lord, Id), Pair(RecordKind.Lord, Id), RecordKind.Lord, Lord);
        foreach (var (nation, record) in Nations)
            yield return new(Pair(RecordKind.Nation, nation), Pair(RecordKind.Nation, nation), RecordKind.Nation, record);
        foreach (var (nation, positions) in TroopPositions)
        {
            foreach (var placed in Placed(RecordKind.TroopPosition, positions, Pair(RecordKind.Nation, nation)))
                yield return placed;
        }

        var own = Pair(RecordKind.Nation, GameConstants.CONST_PLAYERNATIONID);
        (RecordKind, SortedDictionary<long, Record>)[] children =
        [
            (RecordKind.Building, Buildings), (RecordKind.Commander, Commanders), (RecordKind.Item, Bag),
            (RecordKind.Formation, Formations), (RecordKind.TimeLine, TimeLines), (RecordKind.Quest, Quests),
            (RecordKind.FinishedQuest, FinishedQuests), (RecordKind.Buff, Buffs), (RecordKind.Halidom, Halidoms),
            (RecordKind.Reputation, Reputations),
        ];
        foreach (var (kind, records) in children)
        {
            foreach (var placed in Placed(kind, records, own))
                yield return placed;
        }
        foreach (var (commander, items) in Gear)
        {
            foreach (var placed in Placed(RecordKind.Item, items, Pair(RecordKind.Commander, commander)))
                yield return placed;
        }
    }

    static IEnumerable<PlacedRecord> Placed(RecordKind kind, SortedDictionary<long, Record> records, VarDataPair category) =>
        records.Select(one => new PlacedRecord(
            category, Pair(kind, kind == RecordKind.Item ? one.Value[kind.Key] : one.Key), kind, one.Value));

    static VarDataPair Pair(RecordKind kind, long value) => new(kind.Key, value);
}
