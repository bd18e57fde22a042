namespace Larkon.Engine;

/// <summary>Which kinds of markup change the look of a text instead of being shown. Texts that players typed have none.</summary>
[Flags]
public enum Markup : byte
{
    None = 0,
    /// <summary>{C rrggbbaa}, {N} for a new line, {AID n}, {CMD a b}, {ITM a b} and their relatives.</summary>
    Braces = 1,
    /// <summary>&lt;color=#rrggbbaa&gt;, &lt;size=n&gt;, &lt;b&gt; and their ends.</summary>
    Tags = 2,
    /// <summary>[rrggbbaa] up to [-].</summary>
    Brackets = 4,
    All = Braces | Tags | Brackets,
}

/// <summary>How a text is laid out. Equal formats of equal texts give equal layouts.</summary>
public readonly record struct TextFormat(float Size)
{
    public bool Bold { get; init; }

    /// <summary>The width at which lines are wrapped; 0 for none.</summary>
    public float Wrap { get; init; }

    /// <summary>The width within which lines are aligned; 0 for that of the longest line.</summary>
    public float Width { get; init; }

    /// <summary>-1 aligns lines to the left, 0 to the middle, 1 to the right.</summary>
    public int Align { get; init; } = -1;

    /// <summary>The distance from one line to the next; 0 for the font's own.</summary>
    public float LineHeight { get; init; }

    public Markup Markup { get; init; }

    /// <summary>Chooses the colour of a link; null keeps that of the text.</summary>
    public Func<TextLink, Color?>? LinkColor { get; init; }
}
