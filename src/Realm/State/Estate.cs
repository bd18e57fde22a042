using System.Text.Json.Serialization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The kinds of land that players can have in a province. The numbers are those of the protocol.</summary>
enum Land { Castle = 1, Farm, SilverMine, IronMine }

/// <summary>A plot on one of the maps of a province, and its owner. Plots without an estate are free.</summary>
sealed class Estate : Kept
{
    public Land Land { get; init; }

    public long Province { get; init; }

    /// <summary>The number of the map, from 0. Another one opens when all others are full.</summary>
    public long Floor { get; init; }

    /// <summary>The row id of the plot in the table for this kind of land.</summary>
    public long Spot { get; init; }

    public long Owner { get; init; }

    /// <summary>Until then the plot can't be attacked, because it has just been taken.</summary>
    public DateTime TruceUntil { get; set => Set(field, value, one => field = one); }

    /// <summary>The time up to which its yield has been collected.</summary>
    public DateTime HarvestedUntil { get; set => Set(field, value, one => field = one); }
}

sealed partial class RealmState
{
    public Shelf<Estate> Estates { get; } = new("estate");

    /// <summary>The plots of a player, by his id.</summary>
    [JsonIgnore]
    public Func<long, ICollection<Estate>> EstatesOf => field ??= Estates.By(one => one.Owner);

    /// <summary>The occupied plots of one kind in a province.</summary>
    [JsonIgnore]
    public Func<(Land, long), ICollection<Estate>> EstatesIn => field ??= Estates.By(one => (one.Land, one.Province));
}

sealed partial class World
{
    /// <summary>Gives each player without a castle a plot for one. Also corrects the values by which other players find the castle.</summary>
    public void SettleAll()
    {
        foreach (var lord in State.Players.Values)
        {
            var castle = EstateOf(lord, Land.Castle) ?? Settle(lord, Land.Castle, lord[ENUMLIST._FIN_PC_PROVINCEID]);
            if ((lord[ENUMLIST._FIN_PC_CASTLEFLOOR_INDEX], lord[ENUMLIST._FIN_PC_CASTLE_INDEX]) != (castle.Floor, castle.Spot))
                Plots.TellPlaces(this, lord);
        }
    }

    /// <summary>Gives a player the first free plot in a province.</summary>
    public Estate Settle(Player lord, Land land, long province)
    {
        var taken = State.EstatesIn((land, province)).Select(one => (one.Floor, one.Spot)).ToHashSet();
        var (floor, spot) = Enumerable.Range(0, taken.Count + 1)
            .SelectMany(floor => Spots(land).Select(spot => ((long)floor, spot))).First(one => !taken.Contains(one));
        return Settle(lord, land, province, floor, spot);
    }

    public Estate Settle(Player lord, Land land, long province, long floor, long spot)
    {
        var estate = new Estate { Id = State.NextId(), Land = land, Province = province, Floor = floor, Spot = spot, Owner = lord.Id, HarvestedUntil = Now };
        State.Estates.Add(estate);
        return estate;
    }

    /// <summary>Frees a plot. Before that, its owner gets what it has yielded.</summary>
    public void Abandon(Estate estate)
    {
        if (State.Players.TryGetValue(estate.Owner, out var owner))
            Plots.BringIn(this, owner);
        State.Estates.Remove(estate);
    }

    /// <summary>The player's plot of one kind; null if he has none. He has at most one of each kind.</summary>
    public Estate? EstateOf(Player lord, Land land) => State.EstatesOf(lord.Id).FirstOrDefault(one => one.Land == land);

    public Estate? EstateAt(Land land, long province, long floor, long spot) =>
        State.EstatesIn((land, province)).FirstOrDefault(one => one.Floor == floor && one.Spot == spot);

    /// <summary>The number of the last map in a province that has an occupied plot.</summary>
    public long LastFloor(Land land, long province) =>
        State.EstatesIn((land, province)).Select(one => one.Floor).DefaultIfEmpty().Max();

    /// <summary>The ids of the plots on each map of this kind.</summary>
    public List<long> Spots(Land land) => [.. Rows(land switch
    {
        Land.Castle => "LocalEstate", Land.Farm => "LocalEstate_Farm", Land.SilverMine => "LocalEstate_Silver", _ => "LocalEstate_Iron",
    }).DefaultIfEmpty()];
}
