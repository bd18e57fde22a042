using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>A gift for each day on which a lord looks in, for four weeks. They grow from week to week.</summary>
sealed class Presents
{
    public const int Days = 28;

    /// <summary>The gifts of the first week, each with its number in the protocol.</summary>
    static readonly (int Kind, Goods Gift)[] Week =
    [
        (2, Goods.Silver(1_500)), (3, Goods.Food(400)), (4, Goods.Orders(3)), (6, Goods.Iron(300)), (2, Goods.Silver(2_500)),
        (4, Goods.Orders(5)), (1, Goods.Of(_FIN_PC_SILVERCHECK, 10)),
    ];

    [OnEnter]
    static void Tell(Player player)
    {
        byte[] list = [.. Enumerable.Range(1, Days).SelectMany(Bytes)];
        player.Binary(new(PacketCommandID.PCCOMMAND_GC_PRESENT_LIST_BIN), list);
    }

    [Request(PacketCommandID.PCCOMMAND_CG_REQ_PRESENT)]
    static void Give(Player player)
    {
        if (player[_FIN_PC_LEFT_PRESENT] > 0)
        {
            player[_FIN_PC_LEFT_PRESENT] = 0;
            player.Receive(On((int)++player[_FIN_PC_ACC_PRESENT]).Gift);
        }
        Tell(player);
    }

    static (int Kind, Goods Gift) On(int day)
    {
        var (kind, gift) = Week[(day - 1) % Week.Length];
        return (kind, gift * ((day - 1) / Week.Length + 1));
    }

    static byte[] Bytes(int day)
    {
        var (kind, gift) = On(day);
        return [.. new[] { day, kind, (int)gift.All[0].Amount, 0 }.SelectMany(BitConverter.GetBytes)];
    }
}
