namespace Larkon.Realm;

/// <summary>The ground and the rules of a battle.</summary>
sealed record BattleSetting
{
    /// <summary>The row id in the table "Base".</summary>
    public long Base { get; init; } = 1;

    public int Rounds { get; init; } = 12;

    /// <summary>
    /// Whether neither side is the attacker. If such a battle isn't decided in time, the side with the larger share of its soldiers left wins. In other battles
    /// the right side wins then, which defends itself.
    /// </summary>
    public bool IsMeeting { get; init; }

    /// <summary>In percent.</summary>
    public long ChanceOfRain { get; init; }

    /// <summary>The families of skills that the left side can't use.</summary>
    public IReadOnlySet<long> Barred { get; init; } = new HashSet<long>();
}
