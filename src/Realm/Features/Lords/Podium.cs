namespace Larkon.Realm;

/// <summary>Keeps the first ones of all who pass by, without putting everybody else in order. Between equals the one counts who came earlier.</summary>
sealed class Podium(int places)
{
    readonly PriorityQueue<Player, (long Score, int Late)> first = new();
    int passed;

    /// <summary>The best one first.</summary>
    public List<(Player Lord, long Score)> Places =>
        [.. first.UnorderedItems.OrderByDescending(one => one.Priority).Select(one => (one.Element, one.Priority.Score))];

    /// <summary>Whoever has nothing gets no place.</summary>
    public void Pass(Player lord, long score)
    {
        if (score <= 0)
            return;
        var place = (score, -passed++);
        if (first.Count < places)
            first.Enqueue(lord, place);
        else if (first.TryPeek(out _, out var last) && place.CompareTo(last) > 0)
            first.EnqueueDequeue(lord, place);
    }
}
