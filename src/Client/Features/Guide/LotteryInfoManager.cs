using ZPGUIManager;

namespace Larkon.Client;

/// <summary>How often the player has drawn each prize of the lottery.</summary>
public sealed class LotteryInfoManager : IAccountState
{
    readonly Dictionary<long, long> draws = [];

    public static LotteryInfoManager Instance => Singleton<LotteryInfoManager>.Instance;

    /// <summary>The draws of a prize's grade, or -1.</summary>
    /// <param name="lottery">There is one, with the number 1.</param>
    public long GetValue(long lottery, long type) =>
        lottery == 1 && draws.TryGetValue(type, out var count) ? count : Sentinel.NonSelectedValue;

    [OnSerialized(PacketCommandID.PCCOMMAND_GC_LOTTERYINFO_VAR9)]
    void OnArrivedPacketFromServer(Packet packet)
    {
        draws.Clear();
        var body = new CInputBuffer(packet.Body);
        for (var left = body.ReadVarint64(); left > 0; left--)
        {
            var type = body.ReadVarint64();
            draws[type] = body.ReadVarint64();
        }
        LotteryWindow.UpdateLotteryAlarm();
        LotteryWindow.Update_5801_WIN_LotteryMission();
    }
}
