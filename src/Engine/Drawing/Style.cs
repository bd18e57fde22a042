using System.Numerics;

namespace Larkon.Engine;

public enum Alignment : byte { UpperLeft, UpperCentre, UpperRight, MiddleLeft, MiddleCentre, MiddleRight, LowerLeft, LowerCentre, LowerRight }

/// <summary>How something looks in one of its states.</summary>
public sealed class Look
{
    public Texture? Background { get; set; }

    public Color TextColor { get; set; } = Color.White;

    public Look Copy() => (Look)MemberwiseClone();

    public void Take(Look other) => (Background, TextColor) = (other.Background, other.TextColor);
}

/// <summary>
/// How a control looks in its eight states, and how its text stands in it. Every control has a style of its own: changing it
/// changes nobody else. Colours, pictures and margins may also be read as data by the code that fills a window.
/// </summary>
public sealed class Style
{
    public string Name { get; set; } = "";

    public Look Normal { get; private set; } = new();

    public Look Hover { get; private set; } = new();

    public Look Active { get; private set; } = new();

    public Look Focused { get; private set; } = new();

    public Look OnNormal { get; private set; } = new();

    public Look OnHover { get; private set; } = new();

    public Look OnActive { get; private set; } = new();

    public Look OnFocused { get; private set; } = new();

    /// <summary>The font's family, or none for the game's own.</summary>
    public string? Font { get; set; }

    public int FontSize { get; set; } = 12;

    public bool Bold { get; set; }

    /// <summary>From one line to the next; 0 for what the font asks for.</summary>
    public float LineHeight { get; set; }

    public Alignment Alignment { get; set; }

    public bool Wrap { get; set; }

    /// <summary>The width of a dark edge around the letters, for text on pictures.</summary>
    public float Outline { get; set; }

    public Edges Padding { get; set; }

    /// <summary>The parts of the background that keep their size.</summary>
    public Edges Border { get; set; }

    public Edges Margin { get; set; }

    /// <summary>Moves the content, not the background.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>A width that holds whatever the content is; 0 for none.</summary>
    public float FixedWidth { get; set; }

    public Style Copy()
    {
        var copy = (Style)MemberwiseClone();
        (copy.Normal, copy.Hover, copy.Active, copy.Focused) = (Normal.Copy(), Hover.Copy(), Active.Copy(), Focused.Copy());
        (copy.OnNormal, copy.OnHover, copy.OnActive, copy.OnFocused) = (OnNormal.Copy(), OnHover.Copy(), OnActive.Copy(), OnFocused.Copy());
        return copy;
    }
}
