namespace Larkon.Engine;

/// <summary>
/// Keeps a text in its lines until the text or its look changes. Lists have one for each text that was in view, so that nothing is
/// laid out anew when they are scrolled back.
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
