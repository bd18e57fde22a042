using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Each battle of the campaign takes orders, and new ones come with time. A lord who has none left hears so once, and is led home.</summary>
sealed class SpentOrders : IAccountState
{
    /// <summary>So many are enough for a boss, too.</summary>
    const long Enough = 2;

    bool isTold;

    public static bool AreSpent => CSPlayer.Instance.GetPlayerData(0, ENUMLIST._FIN_PC_ORDER) < Enough;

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
