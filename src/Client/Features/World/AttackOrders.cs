using Larkon.Client;
using static Larkon.Client.GlobalVar;

namespace ZPGUIManager;

/// <summary>Sends orders to attack, some of which were delayed by a warning.</summary>
static class AttackOrders
{
    const double RefreshSeconds = 1;

    /// <summary>Sends the order that was delayed by a warning.</summary>
    public static void RequestAttackOrder(long[] order)
    {
        if (order is [var kind, var first, var second, var third])
            RequestAttackOrder(kind, first, second, third);
    }

    /// <param name="kind">One of the kinds that <see cref="CSPlayer.IsAttackState"/> takes. It decides what the other numbers mean.</param>
    public static void RequestAttackOrder(long kind, long first, long second, long third)
    {
        var game = CSGameConnector.Instance;
        var province = CSCurLocalMapInfo.Instance.LastRequestProID;
        switch (kind)
        {
            case CONST_LACKTROOPS_SCENARIO:
                CSBattleObjectMgr.GoToWarOnScenario(first, second);
                break;
            case CONST_LACKTROOPS_RESOURCE or CONST_LACKTROOPS_USERATTACK:
                game.RequestOccupation(first, second, third, province);
                break;
            case CONST_LACKTROOPS_USERRESOURCE:
                game.RequestRefreshResource(province, first, second, third);
                KXTimer.ReserveFunctions(
                    RefreshSeconds, "ReRequestOccupation",
                    ("ResourceType", first), ("Floor", second), ("SubIndex", third), ("LastRequestProID", province));
                break;
            case CONST_LACKTROOPS_COMPETE:
                game.AttackCompeteTarget(first, second);
                break;
            case CONST_LACKTROOPS_MAILUSERATTACK:
                game.Request(PacketCommandID.PCCOMMAND_CG_ATTACK_POPULARWAR_PAR2, first, 0);
                break;
            case CONST_LACKTROOPS_SUBJECTUSERATTACK:
                game.RequestOccupation((long)WorldAssetType.WorldAssetType_City, first, second, third);
                break;
        }
    }
}
