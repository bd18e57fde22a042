using System.Text.Json.Serialization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// A player: one character with everything that he owns. His id is what the protocol calls the account id. Records are found by their ids; for items, this is
/// the id of the single piece and not the row id.
/// </summary>
sealed partial class Player : Kept, ILord
{
    /// <summary>The id of the game server to which the player belongs.</summary>
    public int Home { get; init; }

    public string Name { get; set => Set(field, value, one => field = one); } = "";

    /// <summary>The text that visitors of the player's castle read.</summary>
    public string Notice { get; set => Set(field, value, one => field = one); } = "";

    /// <summary>The ids of the players whose chat lines the player doesn't want to see.</summary>
    public KeptSet<long> Blocked { get; } = [];

    /// <summary>The player's current day. Daily limits count from its beginning.</summary>
    public DateOnly Day { get; set => Set(field, value, one => field = one); }

    /// <summary>The number of the last day on which the player was offered a relic.</summary>
    public int RelicDay { get; set => Set(field, value, one => field = one); }

    /// <summary>The Monday of the player's current week.</summary>
    public DateOnly Week { get; set => Set(field, value, one => field = one); }

    /// <summary>The total of the player's fame when his current week began.</summary>
    public long FameBefore { get; set => Set(field, value, one => field = one); }

    /// <summary>The total of the player's laurels when his current week began.</summary>
    public long LaurelsBefore { get; set => Set(field, value, one => field = one); }

    public Record Lord { get; init => field = Own(value); } = new();

    /// <summary>The connection of the player's client; null while he is offline.</summary>
    [JsonIgnore]
    public Connection? Client { get; set; }

    [JsonIgnore]
    public World World { get => field ?? throw new InvalidOperationException($"{Name} has not been admitted to the world."); set; }

    /// <summary>One of the player's own values, for example his silver.</summary>
    [JsonIgnore]
    public long this[long var]
    {
        get => Lord[var];
        set => Lord[var] = value;
    }

    /// <summary>Sets the level of a building. The level of the castle is also that of the player.</summary>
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

    /// <summary>The item at a place in the bag, with its id; null if something else is there by now.</summary>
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
