namespace Larkon.Client;

// Takes out the enclosures one after the other: each is requested when the server has answered for the previous one.
public sealed partial class MailBasic_INFO
{
    readonly Queue<(Enclosure Kind, long Id, int Place)> wanted = [];

    /// <summary>The number of enclosures that are still to be taken, including the requested one.</summary>
    public int MoveRequestCount { get; private set; }

    /// <summary>Plans to take everything. False if the player has no room for it; then a message says so.</summary>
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

    /// <summary>Requests the next planned enclosure.</summary>
    public void RequestGetMailGoodsAll()
    {
        if (wanted.TryDequeue(out var next))
            Request(next.Kind, next.Id, next.Place);
    }

    /// <summary>Requests a single enclosure, and no others after it.</summary>
    public void RequestGetMailGoods(Enclosure kind, long id = 0, int place = 0)
    {
        wanted.Clear();
        MoveRequestCount = 1;
        Request(kind, id, place);
    }

    /// <summary>Called when the player has received an enclosure.</summary>
    public void OnReceiveGetMailGoods(Enclosure kind)
    {
        if (kind == Enclosure.Vouchers)
            GMB_SilverCheck = 0;
        else if (kind == Enclosure.Silver)
            GMB_Silver = 0;
        // Letters from the game count as read when their enclosures are taken.
        GMB_Read |= IsFromGame && !HasEnclosures;
        MoveRequestCount = Math.Max(0, MoveRequestCount - 1);
        RequestGetMailGoodsAll();
    }

    void Request(Enclosure kind, long id, int place) => CSGameConnector.Instance.SendRequestMoveAttatchedData(GMB_EID, (long)kind, id, place);
}
