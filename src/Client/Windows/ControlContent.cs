namespace Larkon.Client;

/// <summary>What a control is to show: a text, or the picture with this path below "Img/".</summary>
public readonly record struct ControlContent(string? Value, bool IsPicture = false)
{
    /// <summary>A picture's name that leaves the present picture as it is.</summary>
    public const string Unchanged = "NULL";

    public static ControlContent Picture(string? path) => new(path, IsPicture: true);

    public static implicit operator ControlContent(string? text) => new(text);
}

/// <summary>The rows of a list, and the var that their keys and everything after the list are bound to.</summary>
public readonly record struct RowKeys(IReadOnlyList<long>? Keys, long KeyVar = 0);
