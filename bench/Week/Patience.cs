/// <summary>
/// How long a lord plays without anything new: no mission that ends or begins, and no larger castle. And how long without any goal that comes nearer.
/// </summary>
sealed class Patience
{
    /// <summary>So long nobody should have to wait for something new.</summary>
    static readonly TimeSpan Limit = TimeSpan.FromMinutes(10);

    readonly Wait news = new(), goals = new();

    /// <summary>An evening begins: what lies between two of them doesn't count.</summary>
    public void Begin(DateTime now) => news.Last = goals.Last = now;

    /// <param name="progress">What has been done for all missions that go on.</param>
    public void Look(DateTime now, long castle, int begun, int ended, long progress)
    {
        news.Look(now, castle, (castle, begun, ended, 0));
        goals.Look(now, castle, (castle, begun, ended, progress));
    }

    public override string ToString() => $"Longest without anything new: {news}; without a goal that comes nearer: {goals}.";

    sealed class Wait
    {
        (long, int, int, long) seen;
        readonly List<(long Castle, TimeSpan Time)> tooLong = [];
        TimeSpan longest;
        long place;

        public DateTime Last { get; set; }

        public void Look(DateTime now, long castle, (long, int, int, long) state)
        {
            if (now - Last > longest)
                (longest, place) = (now - Last, castle);
            if (seen == state)
                return;
            if (now - Last > Limit)
                tooLong.Add((castle, now - Last));
            (seen, Last) = (state, now);
        }

        public override string ToString() => $"{longest.TotalMinutes:0} minutes of play, at castle {place}"
            + (tooLong.Count > 0 ? $" (too long at {string.Join(", ", tooLong.Select(one => $"{one.Castle}: {one.Time.TotalMinutes:0}"))})" : "");
    }
}
