namespace Larkon.Client;

/// <summary>
/// Keeps players from asking too often: at most so many times within any span of so many seconds. It counts real seconds, which
/// no correction of the server's clock moves.
/// </summary>
public sealed class CSRequestTimeout(double term, long times)
{
    readonly Queue<double> ends = [];

    /// <summary>Whether a request may go out now. If so, it counts.</summary>
    public bool Check_ReqTime()
    {
        var now = Game.Current.Time.Real;
        while (ends.TryPeek(out var end) && end < now)
            ends.Dequeue();
        if (ends.Count >= times)
            return false;
        ends.Enqueue(now + term);
        return true;
    }

    /// <summary>Forgets all requests.</summary>
    public void Refresh() => ends.Clear();
}
