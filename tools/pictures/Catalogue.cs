namespace Larkon.Pictures;

/// <summary>All pictures that a content folder holds: its drawings, those with cloth once for each colour that is worn, and their aliases.</summary>
static class Catalogue
{
    // Red, green, gold, and free, as tools/art/style.md has them, and the grey of the companies, who serve no country.
    static readonly string[] Cloths = ["#b40000", "#00a000", "#e1a500", "#f0e6be", "#8a7a9a"];

    public static Dictionary<string, Picture> Read(string content, Action<string, int, string> complain)
    {
        var pictures = new Dictionary<string, Picture>(StringComparer.OrdinalIgnoreCase);
        foreach (var file in Directory.EnumerateFiles(content, "*.svg", SearchOption.AllDirectories))
        {
            var drawing = new Drawing(file);
            var name = Path.ChangeExtension(Path.GetRelativePath(content, file), null).Replace('\\', '/');
            if (drawing.Cloth is null)
                pictures[name] = new Picture(name, drawing);
            for (var wearer = 1; drawing.Cloth is not null && wearer <= Cloths.Length; wearer++)
                pictures[$"{name}-{wearer}"] = new Picture($"{name}-{wearer}", drawing) { Cloth = Cloths[wearer - 1] };
        }
        Aliases.Read(Path.Combine(content, "Img", "aliases.txt"), pictures, complain);
        return pictures;
    }
}
