using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

// What a lord pays, gets, hands over and lets go. Each of these happens wholly or not at all.
sealed partial class Player
{
    /// <summary>Takes a price from the lord. If anything is lacking he hears of it and keeps what he has.</summary>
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

    /// <summary>Whether the lord has a price. If not, he hears of what is lacking.</summary>
    public bool CanPay(Goods price)
    {
        if (price.Lacking(this) is not { } lacking)
            return true;
        if (lacking.Refusal is { } message)
            Message(message);
        return false;
    }

    /// <summary>Takes gold where vouchers are not good enough.</summary>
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

    /// <summary>Gives the lord a present, a reward or what he has bought. If there is no room for it he hears of it and gets nothing.</summary>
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

    /// <summary>Gives the lord what comes in by itself, of each kind as much as his stores still hold.</summary>
    public void Earn(Goods income)
    {
        foreach (var good in income.All.Where(good => good.Kind == GoodKind.Amount))
            Add(good.Id, Math.Clamp(Stores.Room(World.Tables, this, good.Id) - this[good.Id], 0, good.Amount));
    }

    /// <summary>Whether there is room for goods. If not, the lord hears of it.</summary>
    /// <param name="freed">How many places of the bag will be free by then.</param>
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
    /// Somebody leaves the lord's service: his gear returns to the bag, and nothing names him any more. If the bag is too full for the
    /// gear the lord hears of it, and he stays.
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

    /// <summary>Each place in the drill yard has a time line of its own.</summary>
    static bool IsTraining(long timeLine) =>
        timeLine - GameConstants.Training_TimeLine_UNIQUEID is > 0 and <= GameConstants.CONST_MAX_TRAINING_SLOT
        || timeLine - GameConstants.FameTraining_TimeLine_UNIQUEID is > 0 and <= GameConstants.CONST_MAX_TRAINING_SLOT;

    /// <summary>Whoever leads shows his face for the lord.</summary>
    public void Lead(Record? leader)
    {
        this[_FIN_PC_LEADER_CMDID] = leader?[_FIN_CMD_ID] ?? 0;
        this[_FIN_PC_LEADER_ORI_CMDID] = leader?[_FIN_ORIGIN_ID] ?? 0;
    }

    /// <summary>Fame and laurels are also remembered as a whole, whatever is spent of them.</summary>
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

    /// <summary>Takes the pieces with the least work in them first.</summary>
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
