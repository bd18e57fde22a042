namespace Larkon.Client;

/// <summary>How often a buff counts (Key), and the sum of its values (Value).</summary>
public readonly record struct CSPairLong(long Key, long Value);

/// <summary>The value of a buff in battle. It can store a value to tell later whether it has changed.</summary>
public sealed class CSBuffValue(long count, long value)
{
    CSPairLong? origin;

    public CSPairLong CurValue { get; set; } = new(count, value);

    /// <summary>Whether the value differs from the stored one. False if none is stored.</summary>
    public bool IsChange => origin is { } before && before != CurValue;

    public void Set_OriginValue() => origin = CurValue;
}
