using System.Text.Json.Serialization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// One character: a lord with everything that he owns. His number is what the protocol calls the account id. Records are found
/// by their own numbers, items by that of the single piece.
/// </summary>
sealed partial class Player : Kept, ILord
{
    /// <summary>The game server where he lives.</summary>
    public int Home { get; init; }

    public string Name { get; set => Set(field, value, one => field = one); } = "";

    /// <summary>What visitors of his castle read.</summary>
    public string Notice { get; set => Set(field, value, one => field = one); } = "";

    /// <summary>Whom he does not want to hear in the chat.</summary>
    public KeptSet<long> Blocked { get; } = [];

    /// <summary>The day that he is in. What can be done so many times a day counts from its beginning.</summary>
    public DateOnly Day { get; set => Set(field, value, one => field = one); }

    /// <summary>The number of the last day on which somebody has brought a relic.</summary>
    public int RelicDay { get; set => Set(field, value, one => field = one); }

    /// <summary>The Monday of his week, and the fame and laurels that he had gained in all his life by then.</summary>
    public DateOnly Week { get; set => Set(field, value, one => field = one); }

    public long FameBefore { get; set => Set(field, value, one => field = one); }

    public long LaurelsBefore { get; set => Set(field, value, one => field = one); }

    public Record Lord { get; init => field = Own(value); } = new();

    /// <summary>Where he plays at the moment.</summary>
    [JsonIgnore]
    public Connection? Client { get; set; }

    /// <summary>The world in which he lives.</summary>
    [JsonIgnore]
    public World World { get => field ?? throw new InvalidOperationException($"{Name} has not been admitted to the world."); set; }

    /// <summary>A value of the lord himself, for example his silver.</summary>
    [JsonIgnore]
    public long this[long var]
    {
        get => Lord[var];
        set => Lord[var] = value;
    }

    /// <summary>A lord has the level of his castle.</summary>
    public void Build(long building, long level)
    {
        if (!Buildings.TryGetValue(building, out var record))
            Buildings[building] = record = new Record();
        record[ENUMLIST._FIN_PC_BLD_LV] = level;
        if (building == GameConstants.MainBuildingID)
            this[ENUMLIST._FIN_PC_LEVEL] = level;
    }

    public long BuildingLevel(long building) => Buildings.GetValueOrDefault(building)?[ENUMLIST._FIN_PC_BLD_LV] ?? 0;

    public long CountOf(long item) =>
        Bag.Values.Where(one => one[ENUMLIST._FIN_ITEM_ID] == item).Sum(one => Math.Max(one[ENUMLIST._FIN_ITEM_VAL], 1));

    /// <summary>What lies in a place of the bag, with its own number; none when it is something else by now.</summary>
    public (long Thing, Record Record)? InBag(long item, long place)
    {
        foreach (var (thing, record) in Bag)
        {
            if (record[ENUMLIST._FIN_ITEM_ID] == item && record[ENUMLIST._FIN_ITEM_INDEX] == place)
                return (thing, record);
        }
        return null;
    }

    public bool HasBuff(long buff) => Buffs.ContainsKey(buff);

    public bool HasWon(long front, long position) =>
        TroopPositions.GetValueOrDefault(front)?.GetValueOrDefault(position)?[ENUMLIST._FIN_TROOPS_POS_WIN] == 1;

    public bool HasFinished(long mission) => FinishedQuests.ContainsKey(mission);
}
