using System.Buffers.Binary;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Sends players the provinces of the island, and the maps of each province with the owners of its plots.</summary>
sealed class Provinces(World world)
{
    const string Table = "WorldProvince";
    const int NumbersOfSpot = 4;

    [Request(PCCOMMAND_CG_REQ_WORLDINFO)]
    void TellIsland(Player lord)
    {
        foreach (var province in world.Rows(Table))
            Tell(world, lord, province);
        lord.Command(PCCOMMAND_GC_SENDCOMPLETE_WORLDINFO);
    }

    /// <summary>Sends the country of a province, and the numbers of its last maps with an occupied plot.</summary>
    static void Tell(World world, Player lord, long province)
    {
        var key = new VarDataPair(_FIN_PROVI_ID, province);
        lord.Client?.Record([
            key, key, new(_FIN_PROVI_OWNER_KINGDOM, world.Cell(Table, "WP_GROUP", province)),
            new(_FIN_PROVI_LAST_USER_INDEX, world.LastFloor(Land.Castle, province)),
            new(_FIN_PROVI_LAST_SILVER_INDEX, world.LastFloor(Land.SilverMine, province)),
            new(_FIN_PROVI_LAST_IRON_INDEX, world.LastFloor(Land.IronMine, province))]);
    }

    /// <summary>Sends a map of a province. If the map doesn't exist, the nearest one is sent.</summary>
    [Request(PCCOMMAND_CG_REQ_LOCALINFO_PAR3)]
    void TellMap(Player lord, long province, long land, long floor)
    {
        if (!Enum.IsDefined((Land)land) || !world.Rows(Table).Contains(province))
            return;
        FirstField.Look(lord, (Land)land);
        TellMap(world, lord, new MapInView(province, (Land)land, Math.Clamp(floor, 0, world.LastFloor((Land)land, province))));
    }

    /// <summary>Sends a map again to all players who look at it, because an owner has changed.</summary>
    public static void TellViewers(World world, MapInView map)
    {
        foreach (var lord in world.Online.Where(lord => lord.MapInView == map).ToList())
            TellMap(world, lord, map);
    }

    public static void TellMap(World world, Player lord, MapInView map)
    {
        lord.MapInView = map;
        Tell(world, lord, map.Province);
        var spots = world.Spots(map.Land);
        var yield = Plots.YieldFor(world, lord, map.Land, map.Province, world.Now).All.Sum(good => good.Amount);
        var body = new byte[spots.Count * NumbersOfSpot * sizeof(int)];
        for (var place = 0; place < spots.Count; place++)
        {
            var estate = world.EstateAt(map.Land, map.Province, map.Floor, spots[place]);
            if (estate is not null && world.State.Players.TryGetValue(estate.Owner, out var owner))
                OtherLords.Introduce(lord, owner);
            long[] numbers = [estate?.Owner ?? 0, spots[place], estate is null ? 0 : lord.SecondsUntil(Plots.TruceOf(world, estate)), yield];
            for (var i = 0; i < NumbersOfSpot; i++)
                BinaryPrimitives.WriteInt32LittleEndian(body.AsSpan((place * NumbersOfSpot + i) * sizeof(int)), (int)numbers[i]);
        }
        lord.Binary(new(PCCOMMAND_GC_LOCAL_MAPINFO_BIN, map.Province, (long)map.Land, map.Floor), body);
        lord.Command(PCCOMMAND_GC_SENDCOMPLETE_LOCALINFO_PAR3, map.Province, (long)map.Land, map.Floor);
    }
}

/// <summary>One map of a province.</summary>
sealed record MapInView(long Province, Land Land, long Floor);

sealed partial class Player
{
    /// <summary>The map of a province that the player looked at last.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public MapInView? MapInView { get; set; }
}
