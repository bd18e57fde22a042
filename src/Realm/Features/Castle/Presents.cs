using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>A gift for each day on which a player enters. After four weeks they begin again.</summary>
sealed class Presents
{
    const int Days = 28;

    [OnNewDay]
    static void BeginDay(Player lord)
    {
        lord[_FIN_PC_LEFT_PRESENT] = 1;
        if (lord[_FIN_PC_ACC_PRESENT] >= Days)
            lord[_FIN_PC_ACC_PRESENT] = 0;
    }

    [OnEnter]
    public static void Tell(Player player)
    {
        byte[] list = [.. Enumerable.Range(1, Days).SelectMany(day => Bytes(player, day))];
        player.Binary(new(PacketCommandID.PCCOMMAND_GC_PRESENT_LIST_BIN), list);
    }

    [Request(PacketCommandID.PCCOMMAND_CG_REQ_PRESENT)]
    static void Give(Player player)
    {
        Tell(player);
        if (player[_FIN_PC_LEFT_PRESENT] <= 0)
            return;
        player[_FIN_PC_LEFT_PRESENT] = 0;
        player.Receive(On(player, (int)++player[_FIN_PC_ACC_PRESENT]).Gift);
    }

    /// <summary>The gift of a day, with the number of its kind in the protocol. Silver depends on the player's taxes, other gifts grow each week.</summary>
    static (int Kind, Goods Gift) On(Player player, int day)
    {
        var week = (day - 1) / 7 + 1;
        return ((day - 1) % 7) switch
        {
            0 => (2, Rounds(1)),
            1 => (3, Goods.Food(week * 400)),
            2 => (4, Goods.Orders(week * 3)),
            3 => (2, Rounds(4)),
            4 => (2, Rounds(5)),
            5 => (4, Goods.Orders(week * 5)),
            _ => (1, Goods.Of(_FIN_PC_SILVERCHECK, week * 10)),
        };

        Goods Rounds(int count) => Income.TaxesOf(player.World, player) * count;
    }

    static byte[] Bytes(Player player, int day)
    {
        var (kind, gift) = On(player, day);
        return [.. new[] { day, kind, (int)gift.All[0].Amount, 0 }.SelectMany(BitConverter.GetBytes)];
    }
}
