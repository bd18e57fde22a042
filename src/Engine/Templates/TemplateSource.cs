/*
 * Loads an XML template and unfolds its special elements into plain ones. Read marks each element
 * with its file and line, then Unfold works from the innermost children outwards and hands each
 * element to the method for its name; Include calls Read again one level deeper. The loaded
 * elements themselves are moved and changed on the way. Faults are thrown as InvalidDataException,
 * and the nearest include that has a parent logs them and is left out.
 */
using System.Xml;
using System.Xml.Linq;

namespace Larkon.Engine;

/// <summary>Where an element stands in its file. Copies made by an include or a repetition keep it.</summary>
sealed record SourceLine(string File, int Line)
{
    public override string ToString() => $"{File}({Line})";
}

/// <summary>
/// Reads template files and replaces these elements: <c>Include template="..."</c> by another template's root, with these attributes and further
/// children, and with {step} replaced by the value of <c>with.step="Renew"</c>; <c>Repeat count="10"</c> by copies of its children, with {n} from
/// 1 and {i} from 0; <c>Rows x="" y="" width="" height="" gap=""</c> and <c>Columns</c> by their children, placed one after the other.
/// </summary>
sealed class TemplateSource(Assets assets)
{
    const string WithPrefix = "with.";

    public XElement? Read(string path, int depth = 0)
    {
        if (assets.File(AssetKind.Template, path) is not { } file)
            return null;
        // The outermost file has depth 0, so a chain may hold 17 files; the next one throws
        // instead of recursing for ever.
        if (depth > 16)
            throw new InvalidDataException($"{file}: this template includes itself.");
        XElement root;
        try
        {
            root = XElement.Load(file, LoadOptions.SetLineInfo);
        }
        catch (XmlException failure)
        {
            throw new InvalidDataException($"{file}({failure.LineNumber}): {failure.Message}", failure);
        }
        // LineOf reads only this annotation, so it has to be set before Unfold, which may report
        // faults.
        foreach (var element in root.DescendantsAndSelf())
            element.AddAnnotation(new SourceLine(file, ((IXmlLineInfo)element).LineNumber));
        return Unfold(root, depth).ToList() is [var only] ? only : throw Fault(root, "A template has exactly one root.");
    }

    public static SourceLine LineOf(XElement element) => element.Annotation<SourceLine>() ?? new SourceLine("?", 0);

    /// <summary>
    /// Rebuilds the subtree by hand so that each copy carries the line of its pattern. Text between
    /// elements is not copied.
    /// </summary>
    static XElement Copy(XElement element)
    {
        var copy = new XElement(element.Name, element.Attributes(), element.Elements().Select(Copy));
        copy.AddAnnotation(LineOf(element));
        return copy;
    }

    static Exception Fault(XElement at, string what) => new InvalidDataException($"{LineOf(at)}: {what}");

    /// <summary>
    /// A missing attribute gives the other value, but an unreadable one is a fault.
    /// </summary>
    static float Number(XElement element, string attribute, float otherwise) =>
        element.Attribute(attribute) is not { } found ? otherwise
        : float.TryParse(found.Value, out var number) ? number
        : throw Fault(element, $"'{attribute}' is '{found.Value}'; expected a number.");

    IEnumerable<XElement> Unfold(XElement element, int depth)
    {
        // ToList finishes the children while they still have this parent, which TryInclude checks,
        // and before RemoveNodes detaches them. As they come first, {n} inside an inner Repeat is
        // replaced by its own count and not by the outer one.
        var inside = element.Elements().SelectMany(child => Unfold(child, depth)).ToList();
        element.RemoveNodes(); // an element that still has a parent would be copied, without its line
        return element.Name.LocalName switch
        {
            "Include" => TryInclude(element, inside, depth),
            "Repeat" => Repeat(element, inside),
            "Rows" => Place(element, inside, down: true),
            "Columns" => Place(element, inside, down: false),
            _ => [With(element, inside)],
        };
    }

    static XElement With(XElement element, List<XElement> inside)
    {
        element.Add(inside);
        return element;
    }

    /// <summary>An include that is missing or broken is logged and left out.</summary>
    IEnumerable<XElement> TryInclude(XElement element, List<XElement> inside, int depth)
    {
        // An Include at the root of a file has no parent to be left out of, so its fault goes on
        // to whoever reads that file.
        try
        {
            return [Include(element, inside, depth)];
        }
        catch (InvalidDataException fault) when (element.Parent != null)
        {
            Log.Error(fault.Message);
            return [];
        }
    }

    XElement Include(XElement element, List<XElement> inside, int depth)
    {
        var path = element.Attribute("template")?.Value ?? throw Fault(element, "Include needs a 'template'.");
        var root = Read(path, depth + 1) ?? throw Fault(element, $"There is no template '{path}'.");
        foreach (var attribute in element.Attributes().Where(a => a.Name != "template"))
        {
            if (attribute.Name.LocalName.StartsWith(WithPrefix, StringComparison.Ordinal))
                Replace(root, $"{{{attribute.Name.LocalName[WithPrefix.Length..]}}}", attribute.Value);
            else
                root.SetAttributeValue(attribute.Name, attribute.Value);
        }
        // Added after the replacements, so the values of "with." do not reach these children.
        root.Add(inside);
        return root;
    }

    static IEnumerable<XElement> Repeat(XElement element, List<XElement> inside)
    {
        var count = (int)Number(element, "count", 0);
        for (var i = 0; i < count; i++)
        {
            foreach (var child in inside)
            {
                // Each round needs its own copy: the words are replaced in place, and would be
                // gone from the pattern after the first.
                var copy = Copy(child);
                Replace(copy, "{n}", (i + 1).ToString());
                Replace(copy, "{i}", i.ToString());
                yield return copy;
            }
        }
    }

    static void Replace(XElement element, string word, string value)
    {
        foreach (var attribute in element.DescendantsAndSelf().Attributes())
        {
            if (attribute.Value.Contains(word))
                attribute.Value = attribute.Value.Replace(word, value);
        }
    }

    static IEnumerable<XElement> Place(XElement element, List<XElement> inside, bool down)
    {
        var (x, y) = (Number(element, "x", 0), Number(element, "y", 0));
        var gap = Number(element, "gap", 0);
        foreach (var child in inside)
        {
            // A child's own size counts before the common one. In Rows with y 20, height 30 and
            // gap 5, the children get y 20, 55 and 90; if the first has height 50, the second
            // moves to 75.
            var width = Number(child, "width", Number(element, "width", 0));
            var height = Number(child, "height", Number(element, "height", 0));
            child.SetAttributeValue("width", null);
            child.SetAttributeValue("height", null);
            // A child with its own rect keeps it, but still takes up its space in the series.
            if (child.Attribute("rect") is null)
                child.SetAttributeValue("rect", $"{x} {y} {width} {height}");
            if (down)
                y += height + gap;
            else
                x += width + gap;
            yield return child;
        }
    }
}
