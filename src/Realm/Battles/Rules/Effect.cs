namespace Larkon.Realm;

/// <summary>
/// An effect that somebody bears at the moment. Its index tells the effects of a battle apart, its cause is the family of the skill
/// that brought it, or 0 for what no skill has brought and none can end.
/// </summary>
sealed class Effect(long index, EffectKind kind, long cause)
{
    public long Index => index;

    public EffectKind Kind => kind;

    public long Cause => cause;

    /// <summary>How many turns of its bearer it still lasts.</summary>
    public int Left { get; set; } = kind.Rounds;

    /// <summary>It came in its bearer's present turn, which does not count.</summary>
    public bool IsNew { get; set; }
}
