using System.Text.Json.Serialization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// One character: a lord with everything that he owns. His number is what the protocol calls the account id. Records are found
/// by their own numbers, items by that of the single piece.
/// </summary>
sealed partial class Player
{
    public required long Id { get; init; }

    /// <summary>The game server where he lives.</summary>
    public required int Home { get; init; }

    public required string Name { get; set; }

    /// <summary>What visitors of his castle read.</summary>
    public string Notice { get; set; } = "";

    /// <summary>Whom he does not want to hear in the chat.</summary>
    public SortedSet<long> Blocked { get; init; } = [];

    /// <summary>The day that he is in. What can be done so many times a day counts from its beginning.</summary>
    public DateOnly Day { get; set; }

    public Record Lord { get; init; } = new();

    /// <summary>His own nation, and the fronts of the campaign.</summary>
    public SortedDictionary<long, Record> Nations { get; init; } = [];
    public SortedDictionary<long, SortedDictionary<long, Record>> TroopPositions { get; init; } = [];
    public SortedDictionary<long, Record> Buildings { get; init; } = [];
    public SortedDictionary<long, Record> Commanders { get; init; } = [];
    public SortedDictionary<long, Record> Bag { get; init; } = [];

    /// <summary>The gear of each commander.</summary>
    public SortedDictionary<long, SortedDictionary<long, Record>> Gear { get; init; } = [];

    public SortedDictionary<long, Record> Formations { get; init; } = [];
    public SortedDictionary<long, Record> TimeLines { get; init; } = [];
    public SortedDictionary<long, Record> Quests { get; init; } = [];
    public SortedDictionary<long, Record> FinishedQuests { get; init; } = [];
    public SortedDictionary<long, Record> Buffs { get; init; } = [];

    /// <summary>When each buff ends. Those without a time stay.</summary>
    public SortedDictionary<long, DateTime> BuffEnds { get; init; } = [];

    public SortedDictionary<long, Record> Halidoms { get; init; } = [];
    public SortedDictionary<long, Record> Reputations { get; init; } = [];

    /// <summary>Where he plays at the moment.</summary>
    [JsonIgnore]
    public Connection? Client { get; set; }

    /// <summary>A value of the lord himself, for example his silver.</summary>
    [JsonIgnore]
    public long this[long var]
    {
        get => Lord[var];
        set => Lord[var] = value;
    }

    public void Build(long building, long level)
    {
        if (!Buildings.TryGetValue(building, out var record))
            Buildings[building] = record = new Record { [ENUMLIST._FIN_PC_BLD_ID] = building };
        record[ENUMLIST._FIN_PC_BLD_LV] = level;
    }

    public long BuildingLevel(long building) => Buildings.GetValueOrDefault(building)?[ENUMLIST._FIN_PC_BLD_LV] ?? 0;
}
