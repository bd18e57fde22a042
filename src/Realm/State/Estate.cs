using System.Text.Json.Serialization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>What lords hold on the maps of a province. The numbers are those of the protocol.</summary>
enum Land { Castle = 1, Farm, SilverMine, IronMine }

/// <summary>A spot on one of the maps of a province, and who holds it. Spots without an estate are free.</summary>
sealed class Estate : Kept
{
    public Land Land { get; init; }

    public long Province { get; init; }

    /// <summary>The map, from 0 on. A new one opens when all others are full.</summary>
    public long Floor { get; init; }

    /// <summary>The row of the table with the spots of such a map.</summary>
    public long Spot { get; init; }

    public long Owner { get; init; }

    /// <summary>Whoever has just taken it may keep it for a while.</summary>
    public DateTime TruceUntil { get; set => Set(field, value, one => field = one); }

    /// <summary>Up to when its harvest has been brought in.</summary>
    public DateTime HarvestedUntil { get; set => Set(field, value, one => field = one); }
}

sealed partial class RealmState
{
    public Shelf<Estate> Estates { get; } = new("estate");

    /// <summary>What a lord holds.</summary>
    [JsonIgnore]
    public Func<long, ICollection<Estate>> EstatesOf => field ??= Estates.By(one => one.Owner);

    /// <summary>The spots of a kind of land in a province that are taken.</summary>
    [JsonIgnore]
    public Func<(Land, long), ICollection<Estate>> EstatesIn => field ??= Estates.By(one => (one.Land, one.Province));
}

sealed partial class World
{
    /// <summary>Gives everybody a place for his castle who has none yet. Others find it by what he knows of it.</summary>
    public void SettleAll()
    {
        foreach (var lord in State.Players.Values)
        {
            var castle = EstateOf(lord, Land.Castle) ?? Settle(lord, Land.Castle, lord[ENUMLIST._FIN_PC_PROVINCEID]);
            if ((lord[ENUMLIST._FIN_PC_CASTLEFLOOR_INDEX], lord[ENUMLIST._FIN_PC_CASTLE_INDEX]) != (castle.Floor, castle.Spot))
                Plots.TellPlaces(this, lord);
        }
    }

    /// <summary>Gives a lord the first free spot of a province.</summary>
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

    public void Abandon(Estate estate) => State.Estates.Remove(estate);

    /// <summary>What a lord holds of a kind of land: his castle, his field, or one of the mines. He has one of each at the most.</summary>
    public Estate? EstateOf(Player lord, Land land) => State.EstatesOf(lord.Id).FirstOrDefault(one => one.Land == land);

    public Estate? EstateAt(Land land, long province, long floor, long spot) =>
        State.EstatesIn((land, province)).FirstOrDefault(one => one.Floor == floor && one.Spot == spot);

    /// <summary>The last map of a province with somebody on it.</summary>
    public long LastFloor(Land land, long province) =>
        State.EstatesIn((land, province)).Select(one => one.Floor).DefaultIfEmpty().Max();

    /// <summary>The spots of each map of a kind of land.</summary>
    public List<long> Spots(Land land) => [.. Rows(land switch
    {
        Land.Castle => "LocalEstate", Land.Farm => "LocalEstate_Farm", Land.SilverMine => "LocalEstate_Silver", _ => "LocalEstate_Iron",
    }).DefaultIfEmpty()];
}
