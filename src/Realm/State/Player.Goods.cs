using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

// What a player pays, receives and gives away. Each method does all of it or nothing.
sealed partial class Player
{
    /// <summary>Takes a price from the player. If he has too little of anything, he gets a message and pays nothing.</summary>
    public bool Pay(Goods price)
    {
        if (!CanPay(price))
            return false;
        foreach (var good in price.All)
        {
            if (good.Kind == GoodKind.Thing)
                UseUp(good.Id, good.Amount);
            else if (good.Id == _FIN_PC_GOLD)
                PayGold(good.Amount);
            else
                this[good.Id] -= good.Amount;
        }
        return true;
    }

    /// <summary>Whether the player can pay a price. If not, he gets a message.</summary>
    public bool CanPay(Goods price)
    {
        if (price.Lacking(this) is not { } lacking)
            return true;
        if (lacking.Refusal is { } message)
            Message(message);
        return false;
    }

    /// <summary>Takes gold for what vouchers can't pay. If the player has too little, he gets a message.</summary>
    public bool PayWithoutVouchers(long gold)
    {
        if (this[_FIN_PC_GOLD] < gold)
        {
            Message("NSYS_USEDGOLDONLY_WARNING");
            return false;
        }
        this[_FIN_PC_GOLD] -= gold;
        return true;
    }

    /// <summary>Gives the player a present, a reward or what he has bought. If there is no room for all of it, he gets only a message.</summary>
    public bool Receive(Goods goods)
    {
        if (!HasRoom(goods))
            return false;
        foreach (var good in goods.All)
        {
            if (good.Kind == GoodKind.Thing)
                World.Supply.Items(this, good.Id, good.Amount);
            else if (good.Kind == GoodKind.Person)
                World.Supply.Commander(this, good.Id, good.Amount);
            else
                Add(good.Id, good.Amount);
        }
        return true;
    }

    /// <summary>Adds income, up to the limits of the player's stores.</summary>
    public void Earn(Goods income)
    {
        foreach (var good in income.All.Where(good => good.Kind == GoodKind.Amount))
            Add(good.Id, Math.Clamp(Stores.Room(World.Tables, this, good.Id) - this[good.Id], 0, good.Amount));
    }

    /// <summary>Whether the player has room for goods. If not, he gets a message.</summary>
    /// <param name="freed">The number of places in the bag that will be free by then.</param>
    public bool HasRoom(Goods goods, int freed = 0)
    {
        var places = goods.All.Where(good => good.Kind == GoodKind.Thing).Sum(good => World.Supply.PlacesFor(this, good.Id, good.Amount));
        var people = goods.All.Count(good => good.Kind == GoodKind.Person);
        var isCramped = places > 0 && Bag.Count - freed + places > this[_FIN_PC_MAX_ITEMSLOT];
        if (isCramped)
            Message("MSYS_ITEM_FULL");
        else if (people > FreeBeds && people > 0)
            Message("MSYS_COMMANDER_FULL");
        else
            return true;
        return false;
    }

    /// <summary>
    /// Removes a commander from the player's service, from formations and from training. His gear returns to the bag. If there is no room for it, the player
    /// gets a message and the commander stays.
    /// </summary>
    public bool LetGo(long commander)
    {
        if (!Commanders.TryGetValue(commander, out var leaving))
            return false;
        var gear = Gear[commander];
        if (gear.Count > 0 && Bag.Count + gear.Count > this[_FIN_PC_MAX_ITEMSLOT])
        {
            Message("MSYS_ITEM_FULL");
            return false;
        }
        foreach (var (thing, record) in gear.ToList())
        {
            gear.Remove(thing);
            record[_FIN_ITEM_INDEX] = Supply.FreePlace(this);
            Bag[thing] = record;
        }
        foreach (var formation in Formations.Values)
        {
            for (var place = _FIN_POS_CMD_ID1; place <= _FIN_POS_CMD_ID15; place++)
            {
                if (formation[place] == commander)
                    formation[place] = 0;
            }
        }
        foreach (var (timeLine, work) in TimeLines)
        {
            if (IsTraining(timeLine) && work[_FIN_COMMAND_COUNT] == commander)
                EndRest(timeLine);
        }
        Commanders.Remove(commander);
        SayFarewell(leaving[_FIN_ORIGIN_ID]);
        if (this[_FIN_PC_LEADER_CMDID] == commander)
            Lead(Retinue.MaxBy(one => one[_FIN_LV]));
        CountPower();
        return true;
    }

    /// <summary>Whether a time line is that of a training. Each place in the training ground has its own.</summary>
    static bool IsTraining(long timeLine) =>
        timeLine - GameConstants.Training_TimeLine_UNIQUEID is > 0 and <= GameConstants.CONST_MAX_TRAINING_SLOT
        || timeLine - GameConstants.FameTraining_TimeLine_UNIQUEID is > 0 and <= GameConstants.CONST_MAX_TRAINING_SLOT;

    /// <summary>Makes a commander the leader, whose face stands for the player.</summary>
    public void Lead(Record? leader)
    {
        this[_FIN_PC_LEADER_CMDID] = leader?[_FIN_CMD_ID] ?? 0;
        this[_FIN_PC_LEADER_ORI_CMDID] = leader?[_FIN_ORIGIN_ID] ?? 0;
    }

    /// <summary>Adds an amount. For fame and laurels, the total that the player has ever received rises too.</summary>
    void Add(long var, long amount)
    {
        this[var] += amount;
        if (var == _FIN_PC_FAME)
            this[_FIN_PC_ACC_FAME] += amount;
        else if (var == _FIN_PC_JUSTICE)
            this[_FIN_PC_ACCUMULATE_JUSTICE] += amount;
    }

    void PayGold(long price)
    {
        var vouchers = Math.Min(price, this[_FIN_PC_SILVERCHECK]);
        this[_FIN_PC_SILVERCHECK] -= vouchers;
        this[_FIN_PC_GOLD] -= price - vouchers;
    }

    /// <summary>Removes items with this row id from the bag, the least strengthened ones first.</summary>
    void UseUp(long item, long count)
    {
        foreach (var (thing, record) in Bag.Where(one => one.Value[_FIN_ITEM_ID] == item)
            .OrderBy(one => one.Value[_FIN_ITEM_CUR_ENCHANT]).ThenBy(one => one.Value[_FIN_ITEM_INDEX]).ToList())
        {
            var used = Math.Min(count, Math.Max(record[_FIN_ITEM_VAL], 1));
            count -= used;
            if (used >= record[_FIN_ITEM_VAL])
                Bag.Remove(thing);
            else
                record[_FIN_ITEM_VAL] -= used;
            if (count == 0)
                return;
        }
    }
}
