namespace Larkon.Engine;

/// <summary>What players type may stand among texts with markup, and is shown there letter by letter.</summary>
public static class TypedText
{
    /// <summary>The words of a line without its markup.</summary>
    public static string Read(string line) => string.Concat(MarkupReader.Read(line, Markup.Braces | Markup.Tags).Select(span => span.Text));

    public static string Quote(string typed) => typed.Replace("\\", "\\\\").Replace("{", "{{").Replace("<", "<{}");
}
