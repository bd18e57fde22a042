namespace Larkon.Realm;

/// <summary>For what victories are counted. The first three are the protocol's own numbers.</summary>
enum WarTerm { CountryWar, Week, Month, FreeWar }

/// <summary>What a lord has gained in a war, or in the country wars of a week or a month.</summary>
/// <param name="Since">When that has begun. What is older counts no more.</param>
/// <param name="Fallen">How many soldiers it has cost him.</param>
sealed record Tally(DateTime Since, long Fallen = 0, int Wins = 0, int Losses = 0, int Points = 0)
{
    public Tally Add(bool isWon, int points, long lost) =>
        this with { Wins = Wins + (isWon ? 1 : 0), Losses = Losses + (isWon ? 0 : 1), Points = Points + points, Fallen = Fallen + lost };

    /// <summary>Who has fought, the best first. Between equals victories decide, then defeats, and at last who has been here longer.</summary>
    public static List<Placed> Ranking(World world, WarTerm term, DateTime since) =>
    [
        .. world.State.Players.Values.Select(lord => (Lord: lord, Tally: lord.TallyOf(term, since)!)).Where(one => one.Tally is { Wins: > 0 } or { Losses: > 0 })
            .OrderByDescending(one => one.Tally.Points).ThenByDescending(one => one.Tally.Wins).ThenBy(one => one.Tally.Losses).ThenBy(one => one.Lord.Id)
            .Select((one, index) => new Placed(index + 1, one.Lord, one.Tally)),
    ];
}

/// <summary>A lord's place in a ranking, from 1 on.</summary>
readonly record struct Placed(int Place, Player Lord, Tally Tally);

sealed partial class Player
{
    public KeptMap<WarTerm, Tally> Tallies { get; } = [];

    /// <summary>What he has gained in the term that has begun at a time, if anything.</summary>
    public Tally? TallyOf(WarTerm term, DateTime since) => Tallies.TryGetValue(term, out var tally) && tally.Since == since ? tally : null;
}
