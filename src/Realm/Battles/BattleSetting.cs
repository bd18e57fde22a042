namespace Larkon.Realm;

/// <summary>Where and under which rules a battle is fought.</summary>
sealed record BattleSetting
{
    /// <summary>A row of "Base".</summary>
    public long Base { get; init; } = 1;

    public int Rounds { get; init; } = 12;

    /// <summary>How likely it rains, in percent.</summary>
    public long ChanceOfRain { get; init; }

    /// <summary>Families of skills that the left side may not use here.</summary>
    public IReadOnlySet<long> Barred { get; init; } = new HashSet<long>();

    /// <summary>Where the supporter stands who is to come in first, for each side; 0 leaves it to the lowest place.</summary>
    public (long Left, long Right) NextSupporter { get; init; }
}
