using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>A text to show over the screen, and for how many seconds.</summary>
/// <param name="Position">The middle of the text, from the upper left corner of the design. The y counts up.</param>
public sealed record ScreenLine(string Text, double Lifetime, Color Color, int FontSize, Vector2 Position);

/// <summary>Shows lines on its label, one at a time. It uses real time, so that lines also disappear while the game is paused.</summary>
public sealed class ScreenText : Behaviour
{
    /// <summary>The space around the text for its dark background, whose edges are soft.</summary>
    static readonly Vector2 Margin = new(56, 7);

    const float MostWidth = 800;

    double until;
    Rect place;

    /// <summary>Raised when the time of a line is over.</summary>
    public event Action? Over;

    public bool IsShowing { get; private set; }

    PnxLabel Label => Owner.Get<PnxLabel>()!;

    /// <summary>Creates a text in its own layer over the windows. It is empty until a line is shown.</summary>
    public static ScreenText? Make(string template)
    {
        var text = Game.Current.Templates.TryBuild(template)?.FirstBelow<ScreenText>();
        if (text is null)
            Unhandled.Report("text board", template);
        return text;
    }

    /// <summary>Shows a line in place of the present one.</summary>
    public void Show(ScreenLine line)
    {
        var screen = MainScreenController.Instance;
        Label.Text = line.Text;
        Label.Style.Normal.TextColor = line.Color;
        Label.Style.FontSize = line.FontSize;
        var size = Label.Measure(line.Text, screen.GetXLength(MostWidth)) + 2 * Margin;
        Label.ForceSetSize(MathF.Ceiling(size.X), MathF.Ceiling(size.Y));
        Label.ForceSetPosition(
            screen.GetXLength(line.Position.X) - Label.Rect.Width / 2, screen.GetYLength(-line.Position.Y) - Label.Rect.Height / 2);
        place = Label.Rect;
        LeaveTitlesFree();
        until = Game.Current.Time.Real + line.Lifetime;
        Label.Visible = IsShowing = true;
    }

    protected override void OnFrame()
    {
        if (!IsShowing)
            return;
        // A new map shows its name a moment later than a message about what was won there.
        LeaveTitlesFree();
        if (Game.Current.Time.Real <= until)
            return;
        Label.Visible = IsShowing = false;
        Over?.Invoke();
    }

    void LeaveTitlesFree() => Label.ForceSetYPosition(Overlays.BelowTitles(place));
}
