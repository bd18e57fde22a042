namespace Larkon.Engine;

/// <summary>What a piece of text leads to: a person, a commander, an item; the kinds and numbers are the game's.</summary>
public sealed record TextLink(string Kind, long Account, long Id, long Origin);

/// <summary>A piece of text that looks the same from end to end. A line feed in it starts a new line.</summary>
public readonly record struct TextSpan(string Text)
{
    public Color? Color { get; init; }

    public Color? Background { get; init; }

    /// <summary>A size of its own, or 0.</summary>
    public float Size { get; init; }

    public bool Bold { get; init; }

    /// <summary>Whether it stands on the lower edge of its line, and not on the base line of the others.</summary>
    public bool IsAtBottom { get; init; }

    public bool Underline { get; init; }

    public bool Strike { get; init; }

    /// <summary>Aligns its line and those after it, as in <see cref="TextFormat.Align"/>.</summary>
    public int? Align { get; init; }

    /// <summary>Room before the piece.</summary>
    public float Space { get; init; }

    public TextLink? Link { get; init; }
}
