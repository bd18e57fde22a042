namespace Larkon.Engine;

/// <summary>
/// Keeps the layout of a text until the text or its format changes. Lists have one
/// for each text that was visible, so that scrolling back lays out nothing again.
/// </summary>
public sealed class KnownLines
{
    TextLayout? layout;
    (string Text, TextFormat Format) laidOut;

    public TextLayout Of(string text, in TextFormat format)
    {
        if (layout is null || laidOut.Text != text || laidOut.Format != format)
            (layout, laidOut) = (TextLayout.Of(text, format), (text, format));
        return layout;
    }
}
