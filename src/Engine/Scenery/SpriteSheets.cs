/*
 * Turns tab-separated tables and a picture into a sheet of named animations. Find answers from its
 * cache or lets Read pick the rows for the picture, load the texture and cut each row into frames;
 * ClipsOf then adds animations that reuse some of those frames. Sheets, tables and clips are
 * cached for as long as this instance lives.
 */
using System.Globalization;
using System.Numerics;

namespace Larkon.Engine;

/// <summary>
/// Finds the sheets of figures and buildings. In each folder, the text "frames" gives the size of a sheet's
/// cells, where the feet stand in them, and the row of each animation; "animations" names parts of animations
/// that are played by themselves. Sheets for one country end with its number: "figures/sword-2".
/// </summary>
public sealed class SpriteSheets
{
    const string Folder = "Img/";

    readonly Dictionary<string, SpriteSheet?> sheets = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, ILookup<string, string[]>> tables = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, string[][]> clips = new(StringComparer.OrdinalIgnoreCase);

    public static SpriteSheets Instance => Singleton<SpriteSheets>.Instance;

    /// <summary>The sheet of a picture, or null.</summary>
    public SpriteSheet? Find(string picture)
    {
        // A null result is stored too, so a picture without rows or texture is searched for once.
        if (!sheets.TryGetValue(picture, out var sheet))
            sheets[picture] = sheet = Read(picture);
        return sheet;
    }

    SpriteSheet? Read(string picture)
    {
        var name = picture[(picture.LastIndexOf('/') + 1)..];
        var table = TableOf(picture[..^name.Length]);
        // "sword-2" uses its own rows if the table has them, otherwise those of "sword".
        var rows = table[table.Contains(name) ? name : name[..Math.Max(0, name.LastIndexOf('-'))]].ToList();
        if (rows.Count == 0 || Game.Current.Assets.Texture(Folder + picture) is not { } texture)
            return null;
        texture.Cell = new Vector2(Number(rows[0][1]), Number(rows[0][2]));
        var foot = new Vector2(Number(rows[0][3]), Number(rows[0][4]));
        SpriteAnimation[] animations = [.. rows.Select(Animation)];
        return new SpriteSheet(texture, foot, [.. animations, .. ClipsOf(picture[..^name.Length], animations)]);
    }

    ILookup<string, string[]> TableOf(string folder)
    {
        if (!tables.TryGetValue(folder, out var table))
            tables[folder] = table = Rows(folder + "frames", 11).ToLookup(cells => cells[0]);
        return table;
    }

    IEnumerable<SpriteAnimation> ClipsOf(string folder, SpriteAnimation[] animations)
    {
        if (!clips.TryGetValue(folder, out var rows))
            clips[folder] = rows = [.. Rows(folder + "animations", 6)];
        foreach (var cells in rows)
        {
            // With 2 and 3 in the third and fourth cells, the clip takes frames 2, 3 and 4,
            // counted from 0. The range has to lie within the whole animation, or the slice
            // throws.
            if (Array.Find(animations, animation => animation.Name == cells[1]) is { } whole)
                yield return new SpriteAnimation(cells[0], whole.Frames[(int)Number(cells[2])..][..(int)Number(cells[3])], Number(cells[4])).EndingWith(cells[5]);
        }
    }

    /// <summary>
    /// Skips the first line and drops rows with too few cells, so that callers can index up to the
    /// given count. A missing text gives no rows.
    /// </summary>
    static IEnumerable<string[]> Rows(string text, int columns) =>
        (Game.Current.Assets.Text(Folder + text) ?? "").Split('\n').Skip(1).Select(line => line.TrimEnd('\r').Split('\t')).Where(cells => cells.Length >= columns);

    static SpriteAnimation Animation(string[] cells)
    {
        var (width, height, row) = (Number(cells[1]), Number(cells[2]), Number(cells[6]));
        // The optional twelfth cell lets an animation begin inside its row: from 3, two frames of
        // width 64 lie at x 192 and 256.
        var first = cells.Length > 11 ? (int)Number(cells[11]) : 0;
        var frames = Enumerable.Range(first, (int)Number(cells[7])).Select(i => new Rect(i * width, row * height, width, height));
        return new SpriteAnimation(cells[5], [.. frames], Number(cells[8]), (int)Number(cells[9], -1)).EndingWith(cells[10]);
    }

    static float Number(string cell, float otherwise = 0) => float.TryParse(cell, CultureInfo.InvariantCulture, out var number) ? number : otherwise;
}
