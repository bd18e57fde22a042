using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>A text over the whole screen, and for how many seconds it stands there.</summary>
/// <param name="Position">Its middle, from the upper left corner of the design and upwards.</param>
public sealed record ScreenLine(string Text, double Lifetime, Color Color, int FontSize, Vector2 Position);

/// <summary>Shows one line after the other on the label around it, in real time: a game that is paused clears them too.</summary>
public sealed class ScreenText : Behaviour
{
    /// <summary>The dark strip behind a line ends softly, so that it can be read over windows and their titles, too.</summary>
    static readonly Vector2 Margin = new(56, 7);

    const float MostWidth = 800;

    double until;
    Rect place;

    /// <summary>Raised when a line has stood its time.</summary>
    public event Action? Over;

    public bool IsShowing { get; private set; }

    PnxLabel Label => Owner.Get<PnxLabel>()!;

    /// <summary>Builds the template of a text, with its own layer over the windows. It stays empty until there is a line.</summary>
    public static ScreenText? Make(string template)
    {
        var text = Game.Current.Templates.TryBuild(template)?.FirstBelow<ScreenText>();
        if (text is null)
            Unhandled.Report("text board", template);
        return text;
    }

    /// <summary>Shows a line instead of the present one.</summary>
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
        // A new map puts up the name of the place a moment after what was won there.
        LeaveTitlesFree();
        if (Game.Current.Time.Real <= until)
            return;
        Label.Visible = IsShowing = false;
        Over?.Invoke();
    }

    void LeaveTitlesFree() => Label.ForceSetYPosition(Overlays.BelowTitles(place));
}
