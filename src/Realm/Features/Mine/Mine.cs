using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The gem mine. Each of its galleries has some floors, which are connected by shafts. Players meet there.</summary>
sealed class Mine(World world)
{
    /// <summary>The fields of floors where players are or were.</summary>
    readonly Dictionary<long, Field> floors = [];

    /// <summary>Resets the price of more orders.</summary>
    [OnNewDay]
    static void BeginDay(Player lord) => lord[_FIN_PC_VIP_GRADE] = 0;

    /// <summary>Enters a gallery, or another floor through a shaft.</summary>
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

    /// <summary>Revives the player's defeated troop where it is, for a rally horn.</summary>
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

    /// <summary>Adds a neighbour who is a miner to the floor for his level, while players are there.</summary>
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

    /// <summary>The floor with the strongest enemies that aren't above the player's level; the first one if there is none.</summary>
    long FloorFor(Player lord) => Floors().Where(floor => LevelOf(floor) <= lord[_FIN_PC_LEVEL]).DefaultIfEmpty(Floors().First()).MaxBy(LevelOf);

    IEnumerable<long> Floors() => world.Rows("Nation").Where(nation => world.Cell("Nation", "NAT_TYPE", nation) == MineRules.Floor);

    long LevelOf(long floor) => MineFloor.PeopleOf(world, floor).Max(position => world.Cell("TroopsPosition", "TPOS_LV", position));

    /// <summary>Whether the player has won the positions that the floor and its gallery require.</summary>
    bool IsOpen(Player lord, long floor) =>
        world.Cell("Nation", "NAT_TYPE", floor) == MineRules.Floor && HasWon(lord, world.Cell("Nation", "NAT_REQ_SPAWN_TROOP", floor))
        && HasWon(lord, world.Cell("NationGroup", "NATG_REQ_SPAWN_TROOP", world.Cell("Nation", "NAT_INDEX", floor)));

    bool HasWon(Player lord, long position) => position == 0 || lord.HasWon(world.Cell("TroopsPosition", "TPOS_NAT", position), position);
}

sealed partial class Player
{
    /// <summary>The time from which on the player can enter the mine again, after he has left it with a defeated troop.</summary>
    public DateTime RisesForMine { get; set => Set(field, value, one => field = one); }
}
