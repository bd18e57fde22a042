using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Makes the records of commanders and things that come to a lord, from the tables.</summary>
sealed class Supply(World world)
{
    readonly CommanderValues values = new(new BattleBook(world.Tables));

    /// <summary>A commander of the table enters the lord's service.</summary>
    public Record Commander(Player player, long origin, long level)
    {
        var id = world.State.NextId();
        return player.Commanders[id] = values.New(id, origin, level);
    }

    public ItemType TypeOf(long item) => (ItemType)world.Cell("Item", "ITEM_TYPE", item);

    /// <summary>A thing goes into the first free place of the bag.</summary>
    public Record Item(Player player, long item, long count = 1)
    {
        var id = world.State.NextId();
        var taken = player.Bag.Values.Select(one => one[ENUMLIST._FIN_ITEM_INDEX]).ToHashSet();
        return player.Bag[id] = new Record
        {
            [ENUMLIST._FIN_ITEM_EID] = id,
            [ENUMLIST._FIN_ITEM_ID] = item,
            [ENUMLIST._FIN_ITEM_INDEX] = Enumerable.Range(0, taken.Count + 1).First(place => !taken.Contains(place)),
            [ENUMLIST._FIN_ITEM_VAL] = count,
            [ENUMLIST._FIN_ITEM_ENCHANT_MAXCOUNT] = world.Cell("Item", "ITEM_ABLE_ENCHANT", item),
        };
    }
}
