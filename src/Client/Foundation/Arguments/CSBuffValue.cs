namespace Larkon.Client;

/// <summary>How often a buff counts, and how much.</summary>
public readonly record struct CSPairLong(long Key, long Value);

/// <summary>The strength of a battle buff, which remembers an earlier one to tell whether it changed.</summary>
public sealed class CSBuffValue(long count, long value)
{
    CSPairLong? origin;

    public CSPairLong CurValue { get; set; } = new(count, value);

    /// <summary>False as long as nothing was remembered.</summary>
    public bool IsChange => origin is { } before && before != CurValue;

    public void Set_OriginValue() => origin = CurValue;
}
