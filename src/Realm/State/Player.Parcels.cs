using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

// Moves goods between the player and a parcel.
sealed partial class Player
{
    /// <summary>Puts an item from the bag into a parcel. False if the player doesn't have it.</summary>
    public bool Pack(Parcel parcel, long thing)
    {
        if (!Bag.TryGetValue(thing, out var record))
            return false;
        Bag.Remove(thing);
        parcel.Things[thing] = record;
        return true;
    }

    /// <summary>Puts a commander and his gear into a parcel. False if the player doesn't have him.</summary>
    public bool PackCommander(Parcel parcel, long commander)
    {
        if (!Commanders.TryGetValue(commander, out var record))
            return false;
        foreach (var (thing, piece) in Gear[commander].ToList())
        {
            Gear[commander].Remove(thing);
            parcel.Gear[commander][thing] = piece;
        }
        LetGo(commander);
        parcel.People[commander] = record;
        return true;
    }

    /// <summary>Puts money into a parcel. If the player has too little, he gets a message and pays nothing.</summary>
    public bool PackMoney(Parcel parcel, long var, long amount)
    {
        if (!Pay(Goods.Of(var, amount)))
            return false;
        parcel.Money[var] = parcel.Money.GetValueOrDefault(var) + amount;
        return true;
    }

    /// <summary>Takes everything out of a parcel. If there is no room for all of it, the player gets a message and the parcel stays as it is.</summary>
    public bool Unpack(Parcel parcel)
    {
        var places = parcel.Things.Values.Count(thing => !World.Supply.IsOnHeap(this, thing));
        if (places > 0 && Bag.Count + places > this[_FIN_PC_MAX_ITEMSLOT])
        {
            Message("MSYS_ITEM_FULL");
            return false;
        }
        if (parcel.People.Count > 0 && parcel.People.Count > FreeBeds)
        {
            Message("MSYS_COMMANDER_FULL");
            return false;
        }
        foreach (var var in parcel.Money.Keys.ToList())
            UnpackMoney(parcel, var);
        foreach (var thing in parcel.Things.Keys.ToList())
            Unpack(parcel, thing);
        foreach (var commander in parcel.People.Keys.ToList())
            UnpackCommander(parcel, commander);
        return true;
    }

    /// <summary>Takes an item out of a parcel. False if it isn't in there, or if there is no room, which the player is told.</summary>
    public bool Unpack(Parcel parcel, long thing)
    {
        if (!parcel.Things.TryGetValue(thing, out var record))
            return false;
        if (!World.Supply.IsOnHeap(this, record) && Bag.Count >= this[_FIN_PC_MAX_ITEMSLOT])
        {
            Message("MSYS_ITEM_FULL");
            return false;
        }
        parcel.Things.Remove(thing);
        World.Supply.PutIntoBag(this, thing, record);
        return true;
    }

    /// <summary>Takes a commander and his gear out of a parcel. False if he isn't in there, or if there is no room, which the player is told.</summary>
    public bool UnpackCommander(Parcel parcel, long commander)
    {
        if (!parcel.People.TryGetValue(commander, out var record))
            return false;
        if (FreeBeds < 1)
        {
            Message("MSYS_COMMANDER_FULL");
            return false;
        }
        parcel.People.Remove(commander);
        Commanders[commander] = record;
        foreach (var (thing, piece) in parcel.Gear[commander].ToList())
        {
            parcel.Gear[commander].Remove(thing);
            Gear[commander][thing] = piece;
        }
        Handbooks.Remember(World, this, record);
        World.Supply.Count(this, record);
        return true;
    }

    public bool UnpackMoney(Parcel parcel, long var)
    {
        if (!parcel.Money.TryGetValue(var, out var amount))
            return false;
        parcel.Money.Remove(var);
        Add(var, amount);
        return true;
    }
}
