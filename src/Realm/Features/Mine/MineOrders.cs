using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>
/// The orders of the mine, which players know as lamp oil. Ten an hour come by themselves, even while the player is offline. Clients read them from the var
/// that otherwise contains his musters.
/// </summary>
static class MineOrders
{
    static readonly TimeSpan OneMore = TimeSpan.FromMinutes(6);

    public static long Of(Player lord)
    {
        var (orders, counted) = lord.MineOrders;
        var come = (lord.World.Now.Ticks / OneMore.Ticks) - (counted.Ticks / OneMore.Ticks);
        return Math.Max(orders, Math.Min(MineRules.MostOrders(lord[_FIN_PC_LEVEL]), orders + Math.Max(0, come)));
    }

    public static void Add(Player lord, long orders)
    {
        lord.MineOrders = new(Math.Max(0, Of(lord) + orders), lord.World.Now);
        Tell(lord);
    }

    /// <summary>The time until all players get the next one.</summary>
    public static TimeSpan UntilNext(DateTime now) => TimeSpan.FromTicks(OneMore.Ticks - now.Ticks % OneMore.Ticks);

    public static void Tell(Player lord) => lord.Show(_FIN_PC_SELF_CALL_UP_LEFT, Of(lord));
}

/// <param name="Orders">The number when the orders were last counted. Before the first count, a player has as many as possible.</param>
sealed record MineStock(long Orders, DateTime Counted);

sealed partial class Player
{
    public MineStock MineOrders { get; set => Set(field, value, one => field = one); } = new(0, DateTime.MinValue);
}
