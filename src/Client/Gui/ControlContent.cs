namespace Larkon.Client;

/// <summary>What a control is to show: a text, or the picture with this path below "Img/".</summary>
public readonly record struct ControlContent(string? Value, bool IsPicture = false)
{
    /// <summary>A picture's name that leaves the present picture as it is.</summary>
    public const string Unchanged = "NULL";

    /// <summary>A picture of nothing, for places that are free.</summary>
    public const string NoPicture = "CompulsoryImg/UI/Heart_Null";

    /// <summary>There is nothing to tell: the control disappears until there is.</summary>
    public static ControlContent Nothing => new() { IsNothing = true };

    /// <summary>The mark of what is done, as the edition draws it.</summary>
    public static ControlContent Done =>
        Picture(GlobalConfig.Instance.ServerType is ServerType.JAPAN or ServerType.JAPAN_TEST ? "CompulsoryImg/UI/check_on" : "CompulsoryImg/UI/check_on_2");

    public bool IsNothing { get; private init; }

    /// <summary>A player has typed the text: it is shown letter by letter.</summary>
    public bool IsTyped { get; private init; }

    public static ControlContent Picture(string? path) => new(path, IsPicture: true);

    public static ControlContent Typed(string? text) => new(text) { IsTyped = true };

    /// <summary>For a mark that is there or not.</summary>
    public static ControlContent ShownIf(bool condition) => condition ? new ControlContent("") : Nothing;

    public static implicit operator ControlContent(string? text) => new(text);
}

/// <summary>The rows of a list, and the var that their keys and everything after the list are bound to.</summary>
public readonly record struct RowKeys(IReadOnlyList<long>? Keys, long KeyVar = 0);
