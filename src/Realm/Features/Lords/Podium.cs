namespace Larkon.Realm;

/// <summary>Keeps the players with the highest scores, without sorting all others. For equal scores, those added earlier are better.</summary>
sealed class Podium(int places)
{
    readonly PriorityQueue<Player, (long Score, int Late)> first = new();
    int passed;

    /// <summary>The best one first.</summary>
    public List<(Player Lord, long Score)> Places =>
        [.. first.UnorderedItems.OrderByDescending(one => one.Priority).Select(one => (one.Element, one.Priority.Score))];

    /// <summary>Adds a player. A score of 0 gets no place.</summary>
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
