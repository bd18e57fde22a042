using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Everything that survives a restart.</summary>
sealed partial class RealmState
{
    public List<Account> Accounts { get; init; } = [];

    public SortedDictionary<long, Player> Players { get; init; } = [];

    /// <summary>What is the same for everybody: the calendar, wars and events.</summary>
    public Record Globals { get; init; } = new();

    public Record GlobalValues { get; init; } = new();

    /// <summary>The number given out last. Small ones have meanings of their own in the protocol.</summary>
    public long LastId { get; set; } = 1000;

    public long NextId() => ++LastId;

    public PlacedRecord[] GlobalRecords() => [Placed(RecordKind.Globals, Globals), Placed(RecordKind.GlobalValues, GlobalValues)];

    static PlacedRecord Placed(RecordKind kind, Record record)
    {
        var name = new VarDataPair(kind.Key, 0);
        return new PlacedRecord(name, name, kind, record);
    }
}
