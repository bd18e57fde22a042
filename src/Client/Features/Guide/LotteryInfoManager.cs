using ZPGUIManager;

namespace Larkon.Client;

/// <summary>How many missions of each grade the player has drawn in the lottery.</summary>
public sealed class LotteryInfoManager : IAccountState
{
    readonly Dictionary<long, long> draws = [];

    public static LotteryInfoManager Instance => Singleton<LotteryInfoManager>.Instance;

    /// <summary>The number of draws for a grade, or -1.</summary>
    /// <param name="lottery">Always 1: there is only one lottery.</param>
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
