namespace Larkon.Realm;

/// <summary>Where and under which rules a battle is fought.</summary>
sealed record BattleSetting
{
    /// <summary>A row of "Base".</summary>
    public long Base { get; init; } = 1;

    public int Rounds { get; init; } = 12;

    /// <summary>Nobody attacks. When the rounds are over, the side of which more stands has won, and not the right one.</summary>
    public bool IsMeeting { get; init; }

    /// <summary>How likely it rains, in percent.</summary>
    public long ChanceOfRain { get; init; }

    /// <summary>Families of skills that the left side may not use here.</summary>
    public IReadOnlySet<long> Barred { get; init; } = new HashSet<long>();
}
