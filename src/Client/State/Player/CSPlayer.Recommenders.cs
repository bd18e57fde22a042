namespace Larkon.Client;

/// <summary>The accounts that have named the player as the one who brought them here.</summary>
public sealed partial class CSPlayer
{
    readonly List<long> recommenders = [];

    public IReadOnlyList<long> RecommenderList => recommenders;

    [OnText(PacketCommandID.PCCOMMAND_GC_ACK_RECOMMAND_LIST_BIN)]
    void OnReceivedRecommenderList(Packet packet)
    {
        recommenders.Clear();
        var body = new CInputBuffer(packet.Body);
        while (body.Remaining >= sizeof(int))
        {
            if (body.ReadInt32() is var account && !recommenders.Contains(account))
                recommenders.Add(account);
        }
        PlayerCalls.Do(PlayerCall.Open_5593_WIN_Recommend);
    }
}
