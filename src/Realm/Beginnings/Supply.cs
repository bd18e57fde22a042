using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Creates commanders and items from the tables.</summary>
sealed class Supply(World world)
{
    readonly CommanderValues values = new(world.Book);

    readonly ItemRules rules = new(world.Tables);

    /// <summary>Adds a commander from the table to a player's service, with complete troops.</summary>
    public Record Commander(Player player, long origin, long level)
    {
        var commander = MakeCommander(origin, level);
        player.Commanders[commander[ENUMLIST._FIN_CMD_ID]] = commander;
        Count(player, commander);
        commander[ENUMLIST._FIN_CUR_FORCE] = commander[ENUMLIST._FIN_MAX_FORCE];
        return commander;
    }

    /// <summary>Creates a commander who serves nobody yet.</summary>
    public Record MakeCommander(long origin, long level)
    {
        var commander = values.New(world.State.NextId(), origin, level);
        commander[ENUMLIST._FIN_GROW_POINT] = level - 1;
        return commander;
    }

    /// <summary>Calculates a commander's values and the player's power. Needed after each change of what they depend on.</summary>
    public void Count(Player lord, Record commander)
    {
        values.Count(
            commander, values.Sum(lord.Gear.GetValueOrDefault(commander[ENUMLIST._FIN_CMD_ID])?.Values ?? []), Drills.Of(world.Book, lord, commander),
            Math.Max(0, lord[ENUMLIST._FIN_PC_PLUS_MAX_FORCE]));
        lord.CountPower();
    }

    public void Count(Player lord, long commander) => Count(lord, lord.Commanders[commander]);

    public ItemType TypeOf(long item) => (ItemType)world.Cell("Item", "ITEM_TYPE", item);

    /// <summary>Puts new items into the bag. Some types share a place, others take one each.</summary>
    public void Items(Player player, long item, long count)
    {
        foreach (var thing in Make(item, count))
            PutIntoBag(player, world.State.NextId(), thing);
    }

    /// <summary>Creates items that belong to nobody yet.</summary>
    public IEnumerable<Record> Make(long item, long count) => Pieces(item, count).Select(piece => New(item, piece));

    /// <summary>The number of items in each place that they take.</summary>
    public IEnumerable<long> Pieces(long item, long count) =>
        rules.IsOverlapItemCounts(item) ? [count] : Enumerable.Repeat(1L, (int)count);

    /// <summary>Whether an item takes no place of its own in the bag, because it is added to equal ones.</summary>
    public bool IsOnHeap(Player player, Record thing) =>
        rules.IsOverlapItemCounts(thing[ENUMLIST._FIN_ITEM_ID]) && Heap(player, thing[ENUMLIST._FIN_ITEM_ID]) is not null;

    /// <summary>Puts an item into the bag: together with equal ones, or in the first free place.</summary>
    public void PutIntoBag(Player player, long id, Record thing)
    {
        if (IsOnHeap(player, thing))
        {
            Heap(player, thing[ENUMLIST._FIN_ITEM_ID])![ENUMLIST._FIN_ITEM_VAL] += thing[ENUMLIST._FIN_ITEM_VAL];
            return;
        }
        thing[ENUMLIST._FIN_ITEM_INDEX] = FreePlace(player);
        player.Bag[id] = thing;
    }

    /// <summary>The number of places that items take in addition to those already used.</summary>
    public long PlacesFor(Player player, long item, long count) =>
        !rules.IsOverlapItemCounts(item) ? count : Heap(player, item) is null ? 1 : 0;

    public static long FreePlace(Player player)
    {
        var taken = player.Bag.Values.Select(one => one[ENUMLIST._FIN_ITEM_INDEX]).ToHashSet();
        return Enumerable.Range(0, taken.Count + 1).First(place => !taken.Contains(place));
    }

    /// <summary>Puts a new item into a place of its own in the bag.</summary>
    public Record Item(Player player, long item)
    {
        var made = New(item, 1);
        made[ENUMLIST._FIN_ITEM_INDEX] = FreePlace(player);
        return player.Bag[world.State.NextId()] = made;
    }

    Record New(long item, long count)
    {
        var made = new Record
        {
            [ENUMLIST._FIN_ITEM_ID] = item,
            [ENUMLIST._FIN_ITEM_VAL] = count,
            [ENUMLIST._FIN_ITEM_ENCHANT_MAXCOUNT] = world.Cell("Item", "ITEM_ABLE_ENCHANT", item),
        };
        Extras.Add(world.Random, rules, made, world.Cell("Item", "ITEM_GRADE", item));
        return made;
    }

    static Record? Heap(Player player, long item) => player.Bag.Values.FirstOrDefault(one => one[ENUMLIST._FIN_ITEM_ID] == item);
}
