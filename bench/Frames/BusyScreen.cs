/*
 * Draws a constant, crowded picture, so that the cost of a frame can be compared. Textures and
 * text layouts are prepared once when the screen is created, which needs a running Game, and Draw
 * then only places them, from back to front.
 */
using System.Numerics;
using Larkon.Engine;

namespace Larkon.Frames;

/// <summary>A full screen: a large background, panels, and several hundred icons and texts.</summary>
sealed class BusyScreen : IScreen
{
    static readonly string[] Icons = ["gold", "silver", "food", "iron", "sword", "shield", "letter", "map"];

    readonly Texture background = Picture("Img/backgrounds/castle-valley");
    readonly Texture panel = Picture("Img/skin/panel");
    readonly Texture portrait = Picture("Img/CompulsoryImg/Portrait_FR/CMD_00564_FR");
    /// <summary>
    /// An icon that isn't found is left out here, whereas Picture throws.
    /// </summary>
    readonly Texture[] icons = [.. Icons.Select(name => Game.Current.Assets.Texture("Img/icons/" + name)).OfType<Texture>()];
    /// <summary>
    /// One text for each of the 5 * 30 cells that Draw fills; changing either loop means changing
    /// this 150.
    /// </summary>
    readonly TextLayout[] lines = [.. Enumerable.Range(1, 150).Select(i => TextLayout.Of($"Arden of Karsu {i * 7919 % 100_000:N0}", new TextFormat(12)))];

    public void Draw(Canvas canvas)
    {
        canvas.Picture(background, new Rect(0, 0, 1152, 720), Color.White);
        for (var column = 0; column < 5; column++)
        {
            canvas.Sliced(panel, new Edges(24), new Rect(10 + column * 228, 10, 220, 700), Color.White);
            for (var row = 0; row < 30; row++)
            {
                var at = new Vector2(24 + column * 228, 26 + row * 22);
                canvas.Picture(icons[(row + column) % icons.Length], new Rect(at, new Vector2(20, 20)), Color.White);
                canvas.Text(lines[column * 30 + row], at + new Vector2(26, 2), Color.Parse("e0d5c0"));
            }
        }
        // Drawn last, because it lies over the lower part of the fifth panel.
        canvas.Picture(portrait, new Rect(930, 460, 200, 240), Color.White);
    }

    static Texture Picture(string path) => Game.Current.Assets.Texture(path) ?? throw new FileNotFoundException($"There is no picture '{path}'.");
}
