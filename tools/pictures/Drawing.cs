/*
 * Holds the text of an SVG file, finds its faults and loads it for drawing. The text is read once,
 * when the object is made, so Cloth, Read and Mistakes agree even if the file changes meanwhile.
 * The draughtsman asks for the mistakes first and calls Read only if there are none. Read works on
 * a copy and leaves Text as it is.
 */
using System.Text;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Svg.Skia;

namespace Larkon.Pictures;

sealed partial class Drawing(string file)
{
    static readonly string[] Foreign = ["text", "image", "script", "foreignObject"];

    public string File { get; } = file;

    public string Text { get; } = System.IO.File.ReadAllText(file);

    /// <summary>The colour that is replaced by that of each country; null for most drawings.</summary>
    public string? Cloth => RootColour().Match(Text) is { Success: true } match ? match.Groups[1].Value : null;

    /// <summary>
    /// Loads the drawing with this colour, without the elements whose ids begin with one of these words. The caller has to dispose of the result,
    /// because it holds memory that the garbage collector doesn't see.
    /// </summary>
    public SKSvg Read(string? cloth = null, string without = "")
    {
        // Only the root's tag changes; elements that use currentColor inherit the new colour from
        // it. Without a root colour the text stays the same.
        var text = cloth is null ? Text : RootColour().Replace(Text, match => match.Value.Replace(match.Groups[1].Value, cloth), 1);
        if (without.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [_, ..] starts)
        {
            var document = XDocument.Parse(text);
            // Only direct children of the root are compared, and those without an id stay. The
            // word "land" removes "land-2" with all its contents.
            document.Root!.Elements().Where(element => starts.Any(start => element.Attribute("id")?.Value.StartsWith(start) == true)).Remove();
            text = document.ToString(SaveOptions.DisableFormatting);
        }
        using var stream = new MemoryStream(Encoding.UTF8.GetBytes(text));
        var drawing = new SKSvg();
        if (drawing.Load(stream) is not null)
            return drawing;
        drawing.Dispose();
        throw new InvalidDataException("There is no picture in the file.");
    }

    /// <summary>The faults of the drawing, with their lines.</summary>
    public IEnumerable<(int Line, string What)> Mistakes()
    {
        XDocument document;
        string? broken = null;
        var brokenAt = 0;
        try
        {
            // Without the line info, Line would return 0 for everything.
            document = XDocument.Parse(Text, LoadOptions.SetLineInfo);
        }
        catch (XmlException failure)
        {
            (document, broken, brokenAt) = (new XDocument(), failure.Message, failure.LineNumber);
        }
        // Broken XML gives this one mistake, at the parser's line, because the other checks need
        // the tree.
        if (broken is not null || document.Root is not { } root)
            return [(brokenAt, broken ?? "The file is empty.")];

        var ids = root.DescendantsAndSelf().Attributes("id").Select(id => id.Value).ToHashSet();
        // An href such as "#shade" is wrapped as "url(#shade)", so that one pattern finds both
        // kinds of reference. An href without "#" at its start doesn't match and isn't reported.
        var lost = root.Descendants().SelectMany(element => element.Attributes())
            .SelectMany(attribute => Reference().Matches(attribute.Name.LocalName == "href" ? $"url({attribute.Value})" : attribute.Value)
                .Where(match => !ids.Contains(match.Groups[1].Value))
                .Select(match => (Line(attribute), $"There is no '{match.Groups[1].Value}' to refer to.")));
        var foreign = root.Descendants().Where(element => Foreign.Contains(element.Name.LocalName))
            .Select(element => (Line(element), $"A picture of the game has no <{element.Name.LocalName}>."));
        return lost.Concat(foreign);
    }

    /// <summary>
    /// Elements and attributes implement this interface explicitly, so their line can only be read
    /// through it.
    /// </summary>
    static int Line(IXmlLineInfo place) => place.LineNumber;

    /// <summary>
    /// The space before the name keeps out attributes such as flood-color, and a colour given by
    /// name doesn't count.
    /// </summary>
    [GeneratedRegex("""<svg\s[^>]*\scolor="(#\w+)"[^>]*>""")]
    private static partial Regex RootColour();

    [GeneratedRegex(@"url\(#([^)]+)\)")]
    private static partial Regex Reference();
}
