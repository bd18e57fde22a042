namespace Larkon.Realm;

/// <summary>The soldiers that others have taken from a player where they can attack him repeatedly, and the time until which this counts.</summary>
sealed record Toll(long Lost, DateTime Until)
{
    static readonly TimeSpan Remembered = TimeSpan.FromHours(12);

    /// <summary>The soldiers that others can still take from a player now.</summary>
    public static long LeftFor(Player lord) => Losses.AtStake(lord, Of(lord).Lost);

    public static void Take(Player lord, long soldiers) => lord.Toll = Of(lord) with { Lost = Of(lord).Lost + soldiers };

    static Toll Of(Player lord) => lord.Toll is { } toll && toll.Until > lord.World.Now ? toll : new(0, lord.World.Now + Remembered);
}

sealed partial class Player
{
    public Toll? Toll { get; set => Set(field, value, one => field = one); }
}
