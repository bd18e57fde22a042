using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The gem mine. Each of its galleries has a few floors, and shafts lead from one to the next. Lords meet there.</summary>
sealed class Mine(World world)
{
    /// <summary>The floors on which somebody is, or was a moment ago.</summary>
    readonly Dictionary<long, Field> floors = [];

    /// <summary>More orders are cheap again.</summary>
    [OnNewDay]
    static void BeginDay(Player lord) => lord[_FIN_PC_VIP_GRADE] = 0;

    /// <summary>Goes down into a gallery, or through a shaft.</summary>
    [Request(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2)]
    void Enter(Player lord, long floor)
    {
        var from = lord.Field?.Aim as MineFloor;
        if (!IsOpen(lord, floor) || lord.Battle is not null || from?.Floor == floor
            || from?.HasFallen(lord) == true || (from is null && lord.Field?.IsHere(lord) == true))
            return;
        if (BattleRoom.KeepsHimWaiting(lord))
            return;
        if (lord.RisesForMine > world.Now)
        {
            lord.Message("NSYS_MINE_BEATEN", (long)Math.Ceiling((lord.RisesForMine - world.Now).TotalMinutes));
            return;
        }
        lord.Room?.Leave(lord);
        if (floors.GetValueOrDefault(floor) is not { IsOver: false } field)
        {
            floors[floor] = field = Field.Open(new MineFloor(world, floor));
            Attempt.IfItFails(() => floors.Remove(floor));
            foreach (var miner in world.Neighbours.Where(IsThere))
                Walk(miner);
        }
        field.Join(lord, Field.Left, ((MineFloor)field.Aim).ShaftTo(from?.Floor ?? 0));
    }

    [Request(PCCOMMAND_CG_REQ_LEAVE_JEWELDUN_VAR1)]
    static void Leave(Player lord)
    {
        if (lord is { Battle: null, Field: { Aim: MineFloor } field })
            field.Leave(lord);
    }

    /// <summary>A beaten troop hears the horn, and gets up where it has fallen.</summary>
    [Request(PCCOMMAND_CG_REQUEST_USE_REVIVAL_ITEM_VAR0)]
    void Rally(Player lord)
    {
        if (lord.Field is { Aim: MineFloor floor } field && floor.HasFallen(lord) && lord.Pay(Goods.Thing(MineRules.RallyHorn)) && field.TroopOf(lord) is { } troop)
            field.Raise(troop, troop.PlaceAt(world.Now));
    }

    [Request(PCCOMMAND_CG_BUY_JEWELORDER_CMD_VAR0)]
    static void BuyOrders(Player lord)
    {
        if (lord.Field?.Aim is not MineFloor || !lord.Pay(Goods.Gold(MineRules.PriceOfOrders(lord[_FIN_PC_VIP_GRADE]))))
            return;
        lord[_FIN_PC_VIP_GRADE] = Math.Max(0, lord[_FIN_PC_VIP_GRADE]) + 1;
        MineOrders.Add(lord, MineRules.OrdersAtOnce);
        lord.Serialized(PCCOMMAND_GC_UPDATE_HUD_BIN_VAR0);
    }

    /// <summary>Neighbours who live by gems are on the floor that suits them, as long as somebody sees it.</summary>
    [OnVisit(GoesOn = true)]
    void Walk(Player miner)
    {
        if (miner.Plays("miner") && floors.GetValueOrDefault(FloorFor(miner)) is { IsOver: false } field && field.TroopOf(miner) is null)
            field.Add(miner, Field.Left);
    }

    [Every(Pace.Quarter, After = 1)]
    void SendHome()
    {
        foreach (var field in floors.Values.Where(field => !field.IsOver))
        {
            foreach (var troop in field.Troops.Where(one => one is { Lord: { } lord, Foe: null } && lord.Field != field && !IsThere(lord)).ToList())
                field.Remove(troop);
        }
    }

    static bool IsThere(Player neighbour) => neighbour[_FIN_PC_ISONLINE] > 0 && neighbour.Client is null;

    /// <summary>The deepest floor whose people are no match for a lord, or the first of all.</summary>
    long FloorFor(Player lord) => Floors().Where(floor => LevelOf(floor) <= lord[_FIN_PC_LEVEL]).DefaultIfEmpty(Floors().First()).MaxBy(LevelOf);

    IEnumerable<long> Floors() => world.Rows("Nation").Where(nation => world.Cell("Nation", "NAT_TYPE", nation) == MineRules.Floor);

    long LevelOf(long floor) => MineFloor.PeopleOf(world, floor).Max(position => world.Cell("TroopsPosition", "TPOS_LV", position));

    /// <summary>Whether a lord has beaten whoever keeps a floor, and its gallery.</summary>
    bool IsOpen(Player lord, long floor) =>
        world.Cell("Nation", "NAT_TYPE", floor) == MineRules.Floor && HasWon(lord, world.Cell("Nation", "NAT_REQ_SPAWN_TROOP", floor))
        && HasWon(lord, world.Cell("NationGroup", "NATG_REQ_SPAWN_TROOP", world.Cell("Nation", "NAT_INDEX", floor)));

    bool HasWon(Player lord, long position) => position == 0 || lord.HasWon(world.Cell("TroopsPosition", "TPOS_NAT", position), position);
}

sealed partial class Player
{
    /// <summary>When his troop can go down into the mine again, after he has gone home with it beaten.</summary>
    public DateTime RisesForMine { get; set => Set(field, value, one => field = one); }
}
