/*
 * Uses up an item from the bag and gives the player what it holds, a buff, or both. Open first
 * checks the item, the building level and the room, and changes nothing until all of that has
 * passed. Draw puts the contents together from one row of the reward table, with the help of
 * People for commanders and OneOf for even chances. Then Open takes the item, hands over the
 * goods, begins the buff and reports the gain through Tell.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Items that are used up: boxes with contents, pieces that make up a box together, and items with buffs.</summary>
sealed class Boxes(World world)
{
    const string Contents = "CouponReward";
    const int KindsOfThings = 2;

    /// <summary>
    /// Pairs a column of the reward table with the player's value that it raises. Draw adds each of
    /// them, and a cell of 0 adds nothing.
    /// </summary>
    static readonly (string Column, long Var)[] Amounts =
    [
        ("CR_ETC_FOOD", _FIN_PC_FOOD), ("CR_ETC_IRON", _FIN_PC_IRON), ("CR_ETC_ORDER", _FIN_PC_ORDER),
        ("CR_ETC_LAUREL", _FIN_PC_JUSTICE), ("CR_ETC_MEDAL", _FIN_PC_COMPETE_MONEY),
    ];

    readonly ItemRules rules = new(world.Tables);

    /// <summary>Uses an item from the bag, or the number of pieces that make up a box, and tells what the player gets.</summary>
    public void Open(Player lord, long thing, Record record)
    {
        var item = record[_FIN_ITEM_ID];
        var isPiece = rules.IsOverlapItemCounts(item);
        var pieces = isPiece ? world.Cell("Item", "ITEM_PIECE_COUNT", item) : 1;
        var (box, buff) = (world.Cell("Item", "ITEM_CouponReward", item), world.Cell("Item", "ITEM_PBUF", item));
        if (pieces < 1 || (isPiece && record[_FIN_ITEM_VAL] < pieces) || (box < 1 && buff < 1))
            return;
        if (lord.BuildingLevel(GameConstants.MainBuildingID) < world.Cell("Item", "ITEM_REQ_UP_LV", item))
        {
            lord.Message("NSYS_NO_REQLV_USEITEM");
            return;
        }
        // If a box takes 10 pieces, a stack of 25 stays with 15 and frees no place, while a stack
        // of exactly 10 is removed and frees one.
        var isLeft = isPiece && record[_FIN_ITEM_VAL] > pieces;
        // Drawn before the item is taken, because the test for room needs the actual contents.
        var found = box > 0 ? Draw(box, lord[_FIN_PC_COUNTRY]) : Goods.None;
        if (!lord.HasRoom(found, freed: isLeft ? 0 : 1))
        {
            lord.Command(PCCOMMAND_GC_EQUIPITEM_COMPOSE_PAR0);
            return;
        }
        if (isLeft)
            record[_FIN_ITEM_VAL] -= pieces;
        else
            lord.Bag.Remove(thing);
        // Receive doesn't say which commanders are new, so the ids from before are compared with
        // those afterwards.
        var before = lord.Commanders.Keys.ToHashSet();
        lord.Receive(found);
        if (lord.Commanders.Keys.Except(before).ToList() is { Count: > 0 } arrived)
            lord.Binary(new(PCCOMMAND_GC_CMDLIST_BIN), [.. arrived.SelectMany(BitConverter.GetBytes)]);
        if (buff > 0)
        {
            Buffs.Begin(world, lord, buff);
            lord.Message("CHATLOG_ItemBuff_Start", item);
        }
        world.Happened(lord, Deed.UseThing, item);
        Tell(lord, found, rules.IsSilveBox(item));
        lord.Command(PCCOMMAND_GC_EQUIPITEM_COMPOSE_PAR0);
    }

    Goods Draw(long box, long country)
    {
        var (least, most) = (Cell("CR_ETC_SILVER", box), Cell("CR_ETC_SILVER_MAX", box));
        // The upper bound of NextInt64 is exclusive, hence the + 1: 100 and 300 give 100 to 300,
        // both included. If the maximum isn't above the least, the amount is fixed.
        var found = Goods.Silver(most > least ? world.Random.NextInt64(least, most + 1) : least);
        foreach (var (column, value) in Amounts)
            found += Goods.Of(value, Cell(column, box));
        for (var kind = 1; kind <= KindsOfThings; kind++)
        {
            if (Cell($"CR_ITEM_ID_{kind}", box) is > 0 and var item)
                found += Goods.Thing(item, Cell($"CR_ITEM_VAL_{kind}", box));
        }
        if (Cell("CR_GEM_GRADE", box) is > 0 and var grade)
            found += Goods.Thing(OneOf([.. world.Rows("Item").Where(item => world.Cell("Item", "ITEM_GRADE", item) == grade && rules.IsGem(rules.GetItemType(item)))]));
        if (ItemPackag.Of(box) is { } package)
            found += People(package, Cell("CR_CMD_COUNT", box), country);
        return found;
    }

    Goods People(ItemPackag package, long count, long country)
    {
        var found = Goods.None;
        for (var place = 0; place < count; place++)
            found += Somebody(isBonus: false);
        // The bonus person comes on top of the count and is drawn from the bonus grades.
        return count >= ItemPackag.SizeWithBonus ? found + Somebody(isBonus: true) : found;

        Goods Somebody(bool isBonus)
        {
            var (named, others) = package.PeopleOf(world.Tables, world.Random.Draw(package.Grades(isBonus)), country);
            return Goods.Person(OneOf([.. named, .. others]));
        }
    }

    /// <summary>
    /// Needs at least one entry: for an empty list Next(0) gives 0, and the index throws.
    /// </summary>
    long OneOf(List<long> all) => all[world.Random.Next(all.Count)];

    static void Tell(Player lord, Goods found, bool isSilverBox)
    {
        // The client shows the silver of a silver box in its own way.
        if (isSilverBox)
            lord.Command(PCCOMMAND_GC_OPEN_SIVER_BOX_PAR1, found[_FIN_PC_SILVER]);
        // Silver that was shown by the command above is taken out here, or the client would be
        // told of it twice: 500 found and -500 added leave 0.
        lord.TellGain(isSilverBox ? found + Goods.Silver(-found[_FIN_PC_SILVER]) : found);
    }

    long Cell(string column, long box) => Math.Max(0, world.Cell(Contents, column, box));
}
