namespace Larkon.Client;

/// <summary>Limits requests to a number of times within a number of seconds. They are real seconds: corrections of the server's clock don't matter.</summary>
public sealed class CSRequestTimeout(double term, long times)
{
    readonly Queue<double> ends = [];

    /// <summary>Whether a request may be sent now. If so, it is counted.</summary>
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

    public void Refresh() => ends.Clear();
}
