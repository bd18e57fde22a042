namespace Larkon.Client;

// Taking out what is enclosed: one thing after the other, each when the server has answered for the one before.
public sealed partial class MailBasic_INFO
{
    readonly Queue<(Enclosure Kind, long Id, int Place)> wanted = [];

    /// <summary>How much is still to be taken, the thing on its way included.</summary>
    public int MoveRequestCount { get; private set; }

    /// <summary>Wants everything. False when there is no room for it, which the player is told.</summary>
    public bool SetRequestGetMailGoods()
    {
        wanted.Clear();
        MoveRequestCount = 0;
        if (!CSPlayer.Instance.CheckSlotCount(m_CommanderData.Count, Items.Count()))
            return false;
        if (GMB_SilverCheck > 0)
            wanted.Enqueue((Enclosure.Vouchers, 0, 0));
        if (GMB_Silver > 0)
            wanted.Enqueue((Enclosure.Silver, 0, 0));
        foreach (var (place, commander) in Commanders.Index())
            wanted.Enqueue((Enclosure.Person, commander.CMDID, place));
        foreach (var (place, item) in m_ItemComponentData.Index())
        {
            if (item != null)
                wanted.Enqueue((Enclosure.Thing, item.EID, place));
        }
        MoveRequestCount = wanted.Count;
        return true;
    }

    /// <summary>Asks for the next thing that is wanted.</summary>
    public void RequestGetMailGoodsAll()
    {
        if (wanted.TryDequeue(out var next))
            Request(next.Kind, next.Id, next.Place);
    }

    /// <summary>Asks for this one thing, and no longer for others.</summary>
    public void RequestGetMailGoods(Enclosure kind, long id = 0, int place = 0)
    {
        wanted.Clear();
        MoveRequestCount = 1;
        Request(kind, id, place);
    }

    /// <summary>The player has it now.</summary>
    public void OnReceiveGetMailGoods(Enclosure kind)
    {
        if (kind == Enclosure.Vouchers)
            GMB_SilverCheck = 0;
        else if (kind == Enclosure.Silver)
            GMB_Silver = 0;
        // Whoever has his pay has no need to read about it.
        GMB_Read |= IsFromGame && !HasEnclosures;
        MoveRequestCount = Math.Max(0, MoveRequestCount - 1);
        RequestGetMailGoodsAll();
    }

    void Request(Enclosure kind, long id, int place) => CSGameConnector.Instance.SendRequestMoveAttatchedData(GMB_EID, (long)kind, id, place);
}
