using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>A gift for each day on which a lord looks in, for four weeks. They grow from week to week.</summary>
sealed class Presents
{
    public const int Days = 28;

    /// <summary>What each kind of gift is paid into; the number is that of the protocol.</summary>
    static readonly Dictionary<int, long> Purses = new()
    {
        [1] = _FIN_PC_SILVERCHECK, [2] = _FIN_PC_SILVER, [3] = _FIN_PC_FOOD, [4] = _FIN_PC_ORDER, [6] = _FIN_PC_IRON,
    };

    static readonly (int Kind, int Amount)[] Week = [(2, 1_500), (3, 400), (4, 3), (6, 300), (2, 2_500), (4, 5), (1, 10)];

    [OnEnter]
    void Tell(Player player)
    {
        byte[] list = [.. Enumerable.Range(1, Days).SelectMany(day => Bytes(day, Gift(day)))];
        player.Binary(new(PacketCommandID.PCCOMMAND_GC_PRESENT_LIST_BIN), list);
    }

    [Request(PacketCommandID.PCCOMMAND_CG_REQ_PRESENT)]
    void Give(Player player)
    {
        if (player[_FIN_PC_LEFT_PRESENT] > 0)
        {
            player[_FIN_PC_LEFT_PRESENT] = 0;
            var (kind, amount) = Gift((int)++player[_FIN_PC_ACC_PRESENT]);
            player[Purses[kind]] += amount;
        }
        Tell(player);
    }

    static (int Kind, int Amount) Gift(int day)
    {
        var (kind, amount) = Week[(day - 1) % Week.Length];
        return (kind, amount * ((day - 1) / Week.Length + 1));
    }

    static byte[] Bytes(int day, (int Kind, int Amount) gift) =>
        [.. new[] { day, gift.Kind, gift.Amount, 0 }.SelectMany(BitConverter.GetBytes)];
}
