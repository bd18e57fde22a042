using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Tells the player once when he has no orders left for battles of the campaign.</summary>
sealed class SpentOrders : IAccountState
{
    /// <summary>The number of orders that is enough for any battle, also against a boss.</summary>
    const long Enough = 2;

    bool isTold;

    public static bool AreSpent => CSPlayer.Instance.Amount(ENUMLIST._FIN_PC_ORDER) < Enough;

    public static void Tell()
    {
        var spent = Singleton<SpentOrders>.Instance;
        if (!spent.isTold)
            MsgSystem.OnMsg("NSYS_ORDERS_SPENT");
        spent.isTold = true;
    }

    [OnVarChanged(ENUMLIST._FIN_PC_ORDER)]
    static void Count() => Singleton<SpentOrders>.Instance.isTold &= AreSpent;
}
