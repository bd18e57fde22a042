namespace Larkon.Realm;

/// <summary>The periods for which victories are counted. The first three have the numbers of the protocol.</summary>
enum WarTerm { CountryWar, Week, Month, FreeWar }

/// <summary>A player's results in a war, or in the country wars of a week or a month.</summary>
/// <param name="Since">The beginning of the period. Older results don't count.</param>
/// <param name="Fallen">The number of soldiers that he has lost.</param>
sealed record Tally(DateTime Since, long Fallen = 0, int Wins = 0, int Losses = 0, int Points = 0)
{
    public Tally Add(bool isWon, int points, long lost) =>
        this with { Wins = Wins + (isWon ? 1 : 0), Losses = Losses + (isWon ? 0 : 1), Points = Points + points, Fallen = Fallen + lost };

    /// <summary>All players who have fought, the best first. If points are equal, more victories decide, then fewer defeats, then the lower id.</summary>
    public static List<Placed> Ranking(World world, WarTerm term, DateTime since) =>
    [
        .. world.State.Players.Values.Select(lord => (Lord: lord, Tally: lord.TallyOf(term, since)!)).Where(one => one.Tally is { Wins: > 0 } or { Losses: > 0 })
            .OrderByDescending(one => one.Tally.Points).ThenByDescending(one => one.Tally.Wins).ThenBy(one => one.Tally.Losses).ThenBy(one => one.Lord.Id)
            .Select((one, index) => new Placed(index + 1, one.Lord, one.Tally)),
    ];
}

/// <summary>A player's rank, from 1, with his results.</summary>
readonly record struct Placed(int Place, Player Lord, Tally Tally);

sealed partial class Player
{
    public KeptMap<WarTerm, Tally> Tallies { get; } = [];

    /// <summary>The player's results in the period that began at this time; null for none.</summary>
    public Tally? TallyOf(WarTerm term, DateTime since) => Tallies.TryGetValue(term, out var tally) && tally.Since == since ? tally : null;
}
