namespace Larkon.Client;

/// <summary>The frame around a window's controls.</summary>
public enum WindowFrame
{
    /// <summary>No frame, only the background of the window's own style.</summary>
    None,
    /// <summary>Shadow and panel, and a title bar if the window has a title.</summary>
    Framed,
}

static class WindowFrameDrawing
{
    const float TitleHeight = 44;
    const float Ornaments = 88;

    static Style? Part(string name) => Game.Current.Templates.Skin.Find(name);

    /// <param name="title">The width of the title's text; 0 without a title.</param>
    public static void Draw(Canvas canvas, Rect window, float title)
    {
        if (Part("Shadow") is { Normal.Background: { } shadow } around)
            canvas.Sliced(shadow, around.Border, window.Shrunk(-around.Margin.Left), Color.White);
        if (Part("Panel") is { Normal.Background: { } panel } face)
            canvas.Sliced(panel, face.Border, window, Color.White);
        if (title > 0 && Part(title < window.Width - 2 * Ornaments ? "TitleBar" : "PlainTitleBar") is { Normal.Background: { } lacquer } bar)
            canvas.Sliced(lacquer, bar.Border, TitleBar(window), Color.White);
    }

    /// <summary>The rectangle of the title bar.</summary>
    public static Rect TitleBar(Rect window) => window with { Height = TitleHeight };

    public static Style TitleStyle => Part("TitleBar")?.Copy() ?? new Style { FontSize = 18, Bold = true, Alignment = Alignment.MiddleCentre };
}
