using System.Numerics;

namespace Larkon.Engine;

public enum Alignment : byte { UpperLeft, UpperCentre, UpperRight, MiddleLeft, MiddleCentre, MiddleRight, LowerLeft, LowerCentre, LowerRight }

/// <summary>How a control looks in one of its states. What is not set is taken from the normal state.</summary>
public sealed class Look
{
    Color? textColor;

    internal Look? Base { get; set; }

    public Texture? Background { get; set; }

    public Color TextColor
    {
        get => textColor ?? Base?.TextColor ?? Color.White;
        set => textColor = value;
    }

    /// <summary>Makes the letters bold in this state, whatever <see cref="Style.Bold"/> says.</summary>
    public bool Bold { get; set; }

    /// <summary>The background to draw: the state's own, else the normal one.</summary>
    public Texture? Shown => Background ?? Base?.Background;

    /// <summary>Whether the state has a background or a text colour of its own.</summary>
    public bool IsSet => Background != null || textColor != null;

    internal Look Copy(Look? normal)
    {
        var copy = (Look)MemberwiseClone();
        copy.Base = normal;
        return copy;
    }
}

/// <summary>
/// How a control looks in its states, and how its text is placed. Each control has a copy of its own, so a change
/// affects no other control. Code that fills a window may also read colours, pictures and margins from it.
/// </summary>
public sealed class Style
{
    public string Name { get; set; } = "";

    public Style()
    {
        foreach (var look in new[] { Hover, Active, Focused, OnNormal, OnHover, OnActive, OnFocused, Disabled })
            look.Base = Normal;
    }

    public Look Normal { get; private set; } = new();

    public Look Hover { get; private set; } = new();

    public Look Active { get; private set; } = new();

    public Look Focused { get; private set; } = new();

    public Look OnNormal { get; private set; } = new();

    public Look OnHover { get; private set; } = new();

    public Look OnActive { get; private set; } = new();

    public Look OnFocused { get; private set; } = new();

    /// <summary>The look of a control that can't be used now.</summary>
    public Look Disabled { get; private set; } = new();

    public int FontSize { get; set; } = 12;

    public bool Bold { get; set; }

    /// <summary>The distance from one line to the next; 0 for the font's own.</summary>
    public float LineHeight { get; set; }

    public Alignment Alignment { get; set; }

    public bool Wrap { get; set; }

    /// <summary>The width of a dark edge around the letters, for text on pictures; 0 for none.</summary>
    public float Outline { get; set; }

    public Edges Padding { get; set; }

    /// <summary>The opacity of a picture whose control can't be used now, from 0 to 1.</summary>
    public float FadedTo { get; set; } = 0.55f;

    /// <summary>The sides of the background that keep their size when it is stretched.</summary>
    public Edges Border { get; set; }

    public Edges Margin { get; set; }

    /// <summary>Moves the content, not the background.</summary>
    public Vector2 Offset { get; set; }

    public Style Copy()
    {
        var copy = (Style)MemberwiseClone();
        var normal = copy.Normal = Normal.Copy(null);
        (copy.Hover, copy.Active, copy.Focused, copy.Disabled) =
            (Hover.Copy(normal), Active.Copy(normal), Focused.Copy(normal), Disabled.Copy(normal));
        (copy.OnNormal, copy.OnHover, copy.OnActive, copy.OnFocused) =
            (OnNormal.Copy(normal), OnHover.Copy(normal), OnActive.Copy(normal), OnFocused.Copy(normal));
        return copy;
    }
}
