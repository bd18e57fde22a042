using System.Globalization;
using System.Numerics;

namespace Larkon.Engine;

/// <summary>
/// The sheets of moving figures. The text "Img/figures/frames" tells for each sheet how large a cell is, where in it the feet
/// stand, and which row holds which animation. A figure's name ends with the number of its country: "sword-2".
/// </summary>
public sealed class SpriteSheets
{
    const string Folder = "Img/figures/";

    readonly Dictionary<string, SpriteSheet?> sheets = new(StringComparer.OrdinalIgnoreCase);
    readonly ILookup<string, string[]> rows;

    public SpriteSheets() => rows = (Game.Current.Assets.Text(Folder + "frames") ?? "").Split('\n').Skip(1)
        .Select(line => line.TrimEnd('\r').Split('\t')).Where(cells => cells.Length >= 11).ToLookup(cells => cells[0]);

    public static SpriteSheets Instance => Singleton<SpriteSheets>.Instance;

    /// <summary>The sheet of a figure, or none.</summary>
    public SpriteSheet? Find(string figure)
    {
        if (!sheets.TryGetValue(figure, out var sheet))
            sheets[figure] = sheet = Read(figure);
        return sheet;
    }

    SpriteSheet? Read(string figure)
    {
        var known = rows[figure[..Math.Max(0, figure.LastIndexOf('-'))]].ToList();
        if (known.Count == 0 || Game.Current.Assets.Texture(Folder + figure) is not { } texture)
            return null;
        var foot = new Vector2(Number(known[0][3]), Number(known[0][4]));
        return new SpriteSheet(texture, foot, [.. known.Select(Animation)]);
    }

    static SpriteAnimation Animation(string[] cells)
    {
        var (width, height, row) = (Number(cells[1]), Number(cells[2]), Number(cells[6]));
        var frames = Enumerable.Range(0, (int)Number(cells[7])).Select(i => new Rect(i * width, row * height, width, height));
        return new SpriteAnimation(cells[5], [.. frames], Number(cells[8]), (int)Number(cells[9], -1))
        {
            Loops = cells[10] == "loop" ? 0 : 1,
            End = cells[10] == "once" ? AnimationEnd.Default : AnimationEnd.Stay,
        };
    }

    static float Number(string cell, float otherwise = 0) => float.TryParse(cell, CultureInfo.InvariantCulture, out var number) ? number : otherwise;
}
