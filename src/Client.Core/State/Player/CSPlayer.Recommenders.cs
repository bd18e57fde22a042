namespace Larkon.Client;

/// <summary>The accounts that have named the player as their sponsor.</summary>
public sealed partial class CSPlayer
{
    readonly List<long> recommenders = [];

    public IReadOnlyList<long> RecommenderList => recommenders;

    public bool IsHavingm_RecommenderAID(long aid) => recommenders.Contains(aid);

    /// <returns>False if the account is already in the list.</returns>
    bool OnAddRecommenderList(long aid)
    {
        var isNew = !IsHavingm_RecommenderAID(aid);
        if (isNew)
            recommenders.Add(aid);
        return isNew;
    }

    public bool Deletem_RecommenderList(long aid) => recommenders.Remove(aid);

    /// <summary>The id of the account with this name, or <see cref="Sentinel.ErrorValue"/>.</summary>
    public long GetAIDByHavingRecommenderName(string name)
    {
        foreach (var account in recommenders)
        {
            if (string.Equals(CSUsersInfo.Instance.GetPlayerName(account), name, StringComparison.OrdinalIgnoreCase))
                return account;
        }
        return Sentinel.ErrorValue;
    }

    [OnText(PacketCommandID.PCCOMMAND_GC_ACK_RECOMMAND_LIST_BIN)]
    void OnReceivedRecommenderList(Packet packet)
    {
        recommenders.Clear();
        var body = new CInputBuffer(packet.Body);
        while (body.Remaining >= sizeof(int))
            OnAddRecommenderList(body.ReadInt32());
    }
}
