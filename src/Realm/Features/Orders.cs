using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>An army that rests is ready for one more battle every twenty minutes.</summary>
sealed class Orders(World world)
{
    const string OneMore = "Order";

    [OnEnter]
    void Rest(Player lord) => Rest(world, lord);

    [OnTime(OneMore)]
    void Rise(Player lord)
    {
        lord.Earn(Goods.Orders(Math.Max(1, world.State.GlobalValues[_FIN_GLOVAR_ORDER_COUNT])));
        Rest(lord);
    }

    /// <summary>Lets the lord's army rest until it has all its orders again.</summary>
    public static void Rest(World world, Player lord)
    {
        if (lord[_FIN_PC_ORDER] < lord[_FIN_PC_MAXORDER] && world.When(OneMore, lord.Id) is null)
            world.At(world.Now.AddSeconds(world.Cell("TimeLine", "TIME_SECONDS", GameConstants.COMMAND_ID_GOTOWAR)), OneMore, lord.Id);
    }
}
