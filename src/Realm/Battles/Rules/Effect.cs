namespace Larkon.Realm;

/// <summary>
/// An active effect on a fighter. Its index is unique in the battle. Its cause is the family of a skill; 0 for effects that no skill can begin or end.
/// </summary>
sealed class Effect(long index, EffectKind kind, long cause)
{
    public long Index => index;

    public EffectKind Kind => kind;

    public long Cause => cause;

    /// <summary>The number of the fighter's turns for which it still lasts.</summary>
    public int Left { get; set; } = kind.Rounds;

    /// <summary>Whether it began in the fighter's current turn, which doesn't count.</summary>
    public bool IsNew { get; set; }
}
