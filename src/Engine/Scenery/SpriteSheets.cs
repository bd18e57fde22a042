using System.Globalization;
using System.Numerics;

namespace Larkon.Engine;

/// <summary>
/// The sheets of figures and buildings. The text "frames" beside them tells for each sheet how large a cell is, where in it the
/// feet stand, and which row holds which animation. What exists once for each country ends with its number: "figures/sword-2".
/// </summary>
public sealed class SpriteSheets
{
    const string Folder = "Img/";

    readonly Dictionary<string, SpriteSheet?> sheets = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, ILookup<string, string[]>> tables = new(StringComparer.OrdinalIgnoreCase);

    public static SpriteSheets Instance => Singleton<SpriteSheets>.Instance;

    /// <summary>The sheet of a picture, or none.</summary>
    public SpriteSheet? Find(string picture)
    {
        if (!sheets.TryGetValue(picture, out var sheet))
            sheets[picture] = sheet = Read(picture);
        return sheet;
    }

    SpriteSheet? Read(string picture)
    {
        var name = picture[(picture.LastIndexOf('/') + 1)..];
        var table = TableOf(picture[..^name.Length]);
        var rows = table[table.Contains(name) ? name : name[..Math.Max(0, name.LastIndexOf('-'))]].ToList();
        if (rows.Count == 0 || Game.Current.Assets.Texture(Folder + picture) is not { } texture)
            return null;
        var foot = new Vector2(Number(rows[0][3]), Number(rows[0][4]));
        return new SpriteSheet(texture, foot, [.. rows.Select(Animation)]);
    }

    ILookup<string, string[]> TableOf(string folder)
    {
        if (!tables.TryGetValue(folder, out var table))
        {
            tables[folder] = table = (Game.Current.Assets.Text(Folder + folder + "frames") ?? "").Split('\n').Skip(1)
                .Select(line => line.TrimEnd('\r').Split('\t')).Where(cells => cells.Length >= 11).ToLookup(cells => cells[0]);
        }
        return table;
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
