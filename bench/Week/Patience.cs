/// <summary>Measures the longest time without anything new, such as a mission or a castle level, and the longest time without any progress.</summary>
sealed class Patience
{
    /// <summary>Longer times are printed.</summary>
    static readonly TimeSpan Limit = TimeSpan.FromMinutes(10);

    readonly Wait news = new(), goals = new();

    /// <summary>Starts an evening. The time since the last one doesn't count.</summary>
    public void Begin(DateTime now) => news.Last = goals.Last = now;

    /// <param name="progress">The sum of what was counted for all active missions.</param>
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
