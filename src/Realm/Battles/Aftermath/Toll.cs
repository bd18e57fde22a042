namespace Larkon.Realm;

/// <summary>What others have taken from a lord's barracks where they can attack him again and again, and until when that counts.</summary>
/// <param name="Lost">The soldiers that he has lost to them.</param>
sealed record Toll(long Lost, DateTime Until)
{
    static readonly TimeSpan Remembered = TimeSpan.FromHours(12);

    /// <summary>How many soldiers others can still take from a lord, as in a war. After that his people get up again.</summary>
    public static long LeftFor(Player lord) => Losses.AtStake(lord, Of(lord).Lost);

    public static void Take(Player lord, long soldiers) => lord.Toll = Of(lord) with { Lost = Of(lord).Lost + soldiers };

    static Toll Of(Player lord) => lord.Toll is { } toll && toll.Until > lord.World.Now ? toll : new(0, lord.World.Now + Remembered);
}

sealed partial class Player
{
    public Toll? Toll { get; set => Set(field, value, one => field = one); }
}
