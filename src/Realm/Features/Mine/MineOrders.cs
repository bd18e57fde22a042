using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>
/// Lamp oil, for which one fights in the mine: ten rations an hour come by themselves, also while their lord is away. Clients read them where
/// they else read his musters.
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

    /// <summary>How long it takes until everybody has one more.</summary>
    public static TimeSpan UntilNext(DateTime now) => TimeSpan.FromTicks(OneMore.Ticks - now.Ticks % OneMore.Ticks);

    public static void Tell(Player lord) => lord.Show(_FIN_PC_SELF_CALL_UP_LEFT, Of(lord));
}

/// <param name="Orders">How many there were at that time. Whoever has never been counted has all of them.</param>
sealed record MineStock(long Orders, DateTime Counted);

sealed partial class Player
{
    public MineStock MineOrders { get; set => Set(field, value, one => field = one); } = new(0, DateTime.MinValue);
}
