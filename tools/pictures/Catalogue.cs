namespace Larkon.Pictures;

/// <summary>Lists all pictures of a content folder: the drawings, a version for each colour of cloth if they have any, and their aliases.</summary>
static class Catalogue
{
    // The colours of the countries (red, green, gold), of everything without a country, and of the mercenary companies. See tools/art/style.md.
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
