namespace Larkon.Realm;

/// <summary>What others have taken from a lord's barracks where they can attack him again and again, and until when that counts.</summary>
/// <param name="Left">So many soldiers he can still lose to them.</param>
sealed record Toll(long Left, DateTime Until)
{
    static readonly TimeSpan Remembered = TimeSpan.FromHours(12);

    /// <summary>
    /// All that it can cost him is a third of his barracks as they were when it began, as in a war. After that his people get up again.
    /// </summary>
    public static long LeftFor(Player lord)
    {
        if (lord.Toll is not { } toll || toll.Until <= lord.World.Now)
            lord.Toll = toll = new(Losses.AtStake(lord), lord.World.Now + Remembered);
        return toll.Left;
    }

    public static void Take(Player lord, long soldiers) => lord.Toll = lord.Toll! with { Left = lord.Toll.Left - soldiers };
}

sealed partial class Player
{
    public Toll? Toll { get; set => Set(field, value, one => field = one); }
}
