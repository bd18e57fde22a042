/*
 * Keeps the event's gift rewards as last received: each list packet replaces them all, and callers
 * read the list or search it by order.
 */
namespace Larkon.Client;

/// <summary>A reward of the event with daily gifts.</summary>
public sealed record PresentReturnInfo(int Order, int Type, int Val_1, int Val_2);

public sealed partial class CSPlayer
{
    /// <summary>
    /// Bytes per reward: four 32-bit integers, 4 × 4.
    /// </summary>
    const int PresentSize = 16;

    readonly List<PresentReturnInfo> presents = [];

    public IReadOnlyList<PresentReturnInfo> ReturnInfoList => presents;

    public PresentReturnInfo? FindPresentReturnInfo(int order) => presents.Find(present => present.Order == order);

    [OnBinary(PacketCommandID.PCCOMMAND_GC_PRESENT_LIST_BIN)]
    void OnPresentInfoArrived(Packet packet)
    {
        presents.Clear();
        var body = new CInputBuffer(packet.Body);
        // An incomplete record at the end is ignored: 40 bytes give two rewards and leave 8
        // unread.
        while (body.Remaining >= PresentSize)
            presents.Add(new PresentReturnInfo(body.ReadInt32(), body.ReadInt32(), body.ReadInt32(), body.ReadInt32()));
    }
}
