namespace Larkon.Pictures;

/// <summary>All pictures that a content folder holds: its drawings, those with cloth once for each country, and their aliases.</summary>
static class Catalogue
{
    // Red, green, gold, and free, as tools/art/style.md has them.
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
                pictures[$"{name}-{country}"] = new Picture($"{name}-{country}", drawing) { Cloth = Countries[country - 1] };
        }
        Aliases.Read(Path.Combine(content, "Img", "aliases.txt"), pictures, complain);
        return pictures;
    }
}
