using System.Text.RegularExpressions;

namespace Larkon.Pictures;

/// <summary>
/// All pictures that a content folder holds: its drawings, those with cloth once for each country, and the further names that
/// "Img/aliases.txt" gives to them.
/// </summary>
static class Catalogue
{
    // Red, green, gold, and free, as style.md has them.
    static readonly string[] Countries = ["#b40000", "#00a000", "#e1a500", "#f0e6be"];

    public static Dictionary<string, Picture> Read(string content, Action<string, int, string> complain)
    {
        var pictures = new Dictionary<string, Picture>(StringComparer.OrdinalIgnoreCase);
        foreach (var file in Directory.EnumerateFiles(content, "*.svg", SearchOption.AllDirectories))
        {
            var drawing = new Drawing(file);
            var name = Path.ChangeExtension(Path.GetRelativePath(content, file), null).Replace('\\', '/');
            if (drawing.Cloth is null)
                pictures[name] = new Picture(name, drawing);
            for (var country = 1; drawing.Cloth is not null && country <= Countries.Length; country++)
                pictures[$"{name}-{country}"] = new Picture($"{name}-{country}", drawing, Countries[country - 1]);
        }
        ReadAliases(Path.Combine(content, "Img", "aliases.txt"), pictures, complain);
        return pictures;
    }

    /// <summary>
    /// A line is "path = picture", the picture as its path below "Img", if wanted with a part "#x,y,width,height" and then a
    /// width "@24". A star in both stands for the same text.
    /// </summary>
    static void ReadAliases(string file, Dictionary<string, Picture> pictures, Action<string, int, string> complain)
    {
        var drawn = pictures.Values.ToList();
        foreach (var (index, line) in File.ReadLines(file).Index())
        {
            if (line.Length == 0 || line[0] == '#')
                continue;
            try
            {
                var (path, source) = line.Split('=', StringSplitOptions.TrimEntries) is [var left, var right] ? (left, right) : throw new FormatException("A line is 'path = picture'.");
                var (sized, width) = source.Split('@') is [var before, var after] ? (before, int.Parse(after)) : (source, (int?)null);
                var (name, part) = Part.Split(sized);
                var pattern = new Regex($"^Img/{Regex.Escape(name).Replace(@"\*", "(.+)")}$", RegexOptions.IgnoreCase);
                var known = pictures.Count;
                foreach (var picture in name.Contains('*') ? drawn : pictures.TryGetValue($"Img/{name}", out var one) ? [one] : [])
                {
                    if (pattern.Match(picture.Name) is { Success: true } match)
                    {
                        var alias = path.Replace("*", match.Groups[1].Value);
                        pictures.Add(alias, picture with { Name = alias, Part = part ?? picture.Part, Width = width ?? picture.Width });
                    }
                }
                if (pictures.Count == known)
                    throw new FormatException($"There is no picture '{name}'.");
            }
            catch (Exception mistake) when (mistake is FormatException or ArgumentException)
            {
                complain(file, index + 1, mistake.Message);
            }
        }
    }
}
