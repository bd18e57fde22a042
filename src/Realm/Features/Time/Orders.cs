using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>Orders, which battles cost. A player gets more every twenty minutes, up to his limit.</summary>
sealed class Orders(World world)
{
    const string OneMore = "Order";

    [OnNewDay]
    static void BeginDay(Player lord)
    {
        lord.TimeLines.TryAdd(GameConstants.COMMAND_ID_GOTOWAR, new Record());
        lord[_FIN_PC_BUYORD_COUNT] = 0;
    }

    [OnEnter]
    void Rest(Player lord) => Rest(world, lord);

    [OnTime(OneMore)]
    void Rise(Player lord)
    {
        lord.Earn(Goods.Orders(Math.Max(1, world.State.GlobalValues[_FIN_GLOVAR_ORDER_COUNT])));
        Rest(lord);
    }

    /// <summary>Buys more orders, for gold.</summary>
    [Request(PacketCommandID.PCCOMMAND_CG_BUY_BATTLE_CMD_PAR1)]
    static void Buy(Player lord, long count)
    {
        if (count != MoreOrders.Count || lord[_FIN_PC_BUYORD_COUNT] >= MoreOrders.MostPurchases || !lord.Pay(Goods.Gold(MoreOrders.Price)))
            return;
        lord.Receive(Goods.Orders(count));
        lord[_FIN_PC_BUYORD_COUNT] = Math.Max(0, lord[_FIN_PC_BUYORD_COUNT]) + 1;
    }

    /// <summary>Books the next order, if the player doesn't have all of them.</summary>
    public static void Rest(World world, Player lord)
    {
        if (lord[_FIN_PC_ORDER] >= lord[_FIN_PC_MAXORDER])
        {
            lord.EndRest(GameConstants.COMMAND_ID_GOTOWAR);
            return;
        }
        var rested = world.Now.AddSeconds(world.Cell("TimeLine", "TIME_SECONDS", GameConstants.COMMAND_ID_GOTOWAR));
        lord.Rest(GameConstants.COMMAND_ID_GOTOWAR, world.AtLatest(rested, OneMore, lord.Id));
    }
}
