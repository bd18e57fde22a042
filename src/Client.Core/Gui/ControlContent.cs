namespace Larkon.Client;

/// <summary>The content of a control: a text, or the path of a picture below "Img/".</summary>
public readonly record struct ControlContent(string? Value, bool IsPicture = false)
{
    /// <summary>A picture path that keeps the present picture.</summary>
    public const string Unchanged = "NULL";

    /// <summary>An empty picture, for free places.</summary>
    public const string NoPicture = "CompulsoryImg/UI/Heart_Null";

    /// <summary>Hides the control until there is something to show.</summary>
    public static ControlContent Nothing => new() { IsNothing = true };

    /// <summary>The check mark, which differs between editions.</summary>
    public static ControlContent Done =>
        Picture(GlobalConfig.Instance.ServerType is ServerType.JAPAN or ServerType.JAPAN_TEST ? "CompulsoryImg/UI/check_on" : "CompulsoryImg/UI/check_on_2");

    public bool IsNothing { get; private init; }

    /// <summary>Whether a player has typed the text. Then it is shown literally, without markup.</summary>
    public bool IsTyped { get; private init; }

    public static ControlContent Picture(string? path) => new(path, IsPicture: true);

    public static ControlContent Typed(string? text) => new(text) { IsTyped = true };

    /// <summary>The content of a mark that is only shown or hidden.</summary>
    public static ControlContent ShownIf(bool condition) => condition ? new ControlContent("") : Nothing;

    public static implicit operator ControlContent(string? text) => new(text);
}

/// <summary>The keys of a list's rows, and the var to which they and all controls after the list are bound.</summary>
public readonly record struct RowKeys(IReadOnlyList<long>? Keys, long KeyVar = 0);
