using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// Fields and mines. A player can have one of each kind in his province. He takes it from the guards there or from another player, and it has a yield every
/// hour. After a battle it can't be attacked for a while.
/// </summary>
sealed class Plots(World world)
{
    public static readonly TimeSpan Truce = TimeSpan.FromHours(2);

    /// <summary>The vars that tell clients where a player's plots are.</summary>
    static readonly Dictionary<Land, (long Floor, long Spot)> Places = new()
    {
        [Land.Castle] = (_FIN_PC_CASTLEFLOOR_INDEX, _FIN_PC_CASTLE_INDEX), [Land.Farm] = (_FIN_PC_FARMFLOOR_INDEX, _FIN_PC_FARM_INDEX),
        [Land.SilverMine] = (_FIN_PC_SMINEFLOOR_INDEX, _FIN_PC_SMINE_INDEX), [Land.IronMine] = (_FIN_PC_IRONFLOOR_INDEX, _FIN_PC_IRON_INDEX),
    };

    /// <summary>The vars with the bonus on the yield of a player's plots, in percent.</summary>
    static readonly Dictionary<Land, long> Bonuses = new()
    {
        [Land.Farm] = _FIN_PC_FOOD_PRO, [Land.SilverMine] = _FIN_PC_SILVER_PRO, [Land.IronMine] = _FIN_PC_IRON_PRO,
    };

    /// <summary>The yield of a plot in an hour.</summary>
    public static Goods Yield(World world, Land land, long province) => land switch
    {
        Land.Farm => Goods.Food(world.Cell("WorldProvince", "WP_PRODUCT_FOOD", province)),
        Land.SilverMine => Goods.Silver(world.Cell("WorldProvince", "WP_PRODUCT_SILVER", province)),
        Land.IronMine => Goods.Iron(world.Cell("WorldProvince", "WP_PRODUCT_IRON", province)),
        _ => Goods.None,
    };

    /// <summary>The yield that a plot has for a player in an hour of a day, with his own bonus and that of the day.</summary>
    public static Goods YieldFor(World world, Player lord, Land land, long province, DateTime day) => Yield(world, land, province)
        .Percent(100 + Fairs.More(world, _FIN_GLOVAR_GETRES_PLUSPRO, day) + Math.Max(0, lord[Bonuses.GetValueOrDefault(land)]));

    /// <summary>The time until which a plot can't be taken. If its owner is protected from attacks, so are all his plots.</summary>
    public static DateTime TruceOf(World world, Estate estate) =>
        world.State.Players.TryGetValue(estate.Owner, out var owner) && ServerTime.ToDate(owner[_FIN_PC_LAST_DEFTIME]) is var end && end > estate.TruceUntil
            ? end : estate.TruceUntil;

    /// <summary>
    /// Updates the vars with the places of a player's plots; -1 stands for none. His vassals are told too, so that they can attack his castle.
    /// </summary>
    public static void TellPlaces(World world, Player lord)
    {
        foreach (var (land, (floor, spot)) in Places)
        {
            var estate = world.EstateOf(lord, land);
            (lord[floor], lord[spot]) = (estate?.Floor ?? 0, estate?.Spot ?? -1);
        }
        foreach (var vassal in lord.Vassals.Keys)
        {
            if (world.State.Players.TryGetValue(vassal, out var one))
                OtherLords.Introduce(one, lord);
        }
    }

    [OnNewDay]
    static void BeginDay(Player lord) => lord.Conquests.Clear();

    [OnEnter]
    void Enter(Player lord)
    {
        if (world.EstateOf(lord, Land.Castle) is null)
            world.Settle(lord, Land.Castle, lord[_FIN_PC_PROVINCEID]);
        TellPlaces(world, lord);
    }

    /// <summary>Gives the player the yield of all full hours, even while the realm was closed, with the bonus of each day.</summary>
    [Every(Pace.Hour)]
    void BringIn(Player owner) => BringIn(world, owner);

    /// <summary>Gives a player the yield of his plots for all full hours so far. Has to be called before anything changes that yield.</summary>
    public static void BringIn(World world, Player owner)
    {
        foreach (var estate in Bonuses.Keys.Select(land => world.EstateOf(owner, land)).OfType<Estate>())
        {
            // In old realms, plots have no such time yet.
            if (estate.HarvestedUntil == default)
                estate.HarvestedUntil = world.Now;
            var begun = estate.HarvestedUntil;
            var hours = Math.Max(0, (int)(world.Now - begun).TotalHours);
            foreach (var (day, count) in Enumerable.Range(0, hours).CountBy(hour => begun.AddHours(hour).Date))
                owner.Earn(YieldFor(world, owner, estate.Land, estate.Province, day) * count);
            if (hours > 0)
                estate.HarvestedUntil = begun.AddHours(hours);
        }
    }

    /// <summary>
    /// Takes a plot on the map that the player looks at. The floor in the request is ignored, because clients send that of the player's castle.
    /// </summary>
    [Request(PCCOMMAND_CG_REQ_OCCUPATION_PAR5)]
    void Take(Player lord, long land, long floor, long spot, long province, long forGold)
    {
        if ((Land)land == Land.Castle)
        {
            Vassalage.Rise(world, lord, province, floor, spot);
            return;
        }
        if (lord.MapInView is not { Land: not Land.Castle } map || map.Land != (Land)land || map.Province != province
            || province != lord[_FIN_PC_PROVINCEID] || !world.Spots(map.Land).Contains(spot) || Yield(world, map.Land, province) == Goods.None
            || world.EstateOf(lord, map.Land) is not null)
            return;
        var estate = world.EstateAt(map.Land, province, map.Floor, spot);
        if (estate is not null && TruceOf(world, estate) is var truce && truce > world.Now)
            lord.Message("NSYS_PLOT_TRUCE", (long)(truce - world.Now).TotalSeconds);
        else
            BattleRoom.Open(new PlotBattle(lord, map, spot, estate is null ? null : world.State.Players.GetValueOrDefault(estate.Owner)));
    }

    [Request(PCCOMMAND_CG_REQ_REFRESH_RESOURCE_PAR4)]
    void Refresh(Player lord, long land, long floor, long spot, long province)
    {
        if (lord.MapInView is { } map)
            Provinces.TellMap(world, lord, map);
    }

    [Request(PCCOMMAND_CG_REQ_GIVEUP_RESOURCE_PAR3)]
    void GiveUp(Player lord, long land, long floor, long spot)
    {
        if ((Land)land == Land.Castle || world.EstateOf(lord, (Land)land) is not { } estate || (estate.Floor, estate.Spot) != (floor, spot))
            return;
        world.Abandon(estate);
        TellPlaces(world, lord);
        Provinces.TellViewers(world, new MapInView(estate.Province, estate.Land, estate.Floor));
    }

    /// <summary>Gives a plot to another player, and updates the data of the one who has lost it.</summary>
    public static void HandOver(World world, Player to, MapInView map, long spot)
    {
        if (world.EstateAt(map.Land, map.Province, map.Floor, spot) is { } before)
        {
            world.Abandon(before);
            if (world.State.Players.TryGetValue(before.Owner, out var loser))
            {
                TellPlaces(world, loser);
                loser.LostPlot = new LostPlot(map.Province, map.Land, map.Floor, spot);
            }
        }
        world.Settle(to, map.Land, map.Province, map.Floor, spot).TruceUntil = world.Now + Truce;
        TellPlaces(world, to);
        Provinces.TellViewers(world, map);
    }
}

/// <summary>A plot that was taken from a player.</summary>
sealed record LostPlot(long Province, Land Land, long Floor, long Spot);

sealed partial class Player
{
    /// <summary>The kinds of plots that the player has won today.</summary>
    public KeptSet<Land> Conquests { get; } = [];

    /// <summary>The last plot that the player has lost. Neighbours try to win it back.</summary>
    public LostPlot? LostPlot { get; set => Set(field, value, one => field = one); }
}
