namespace Larkon.Engine;

/// <summary>What a piece of text links to: a player, a commander, an item. The game defines the kinds and numbers.</summary>
public sealed record TextLink(string Kind, long Account, long Id, long Origin);

/// <summary>A piece of text that looks the same from end to end. A line feed in it starts a new line.</summary>
public readonly record struct TextSpan(string Text)
{
    public Color? Color { get; init; }

    public Color? Background { get; init; }

    /// <summary>Its own font size; 0 for that of the whole text.</summary>
    public float Size { get; init; }

    public bool Bold { get; init; }

    /// <summary>Whether it stands on the lower edge of its line instead of the common base line.</summary>
    public bool IsAtBottom { get; init; }

    public bool Underline { get; init; }

    public bool Strike { get; init; }

    /// <summary>Aligns its line and those after it, as in <see cref="TextFormat.Align"/>.</summary>
    public int? Align { get; init; }

    /// <summary>Empty space before the piece.</summary>
    public float Space { get; init; }

    public TextLink? Link { get; init; }
}
