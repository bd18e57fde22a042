namespace Larkon.Engine;

/// <summary>Escapes what players type, so that texts with markup show it literally.</summary>
public static class TypedText
{
    /// <summary>A line without its markup.</summary>
    public static string Read(string line) => string.Concat(MarkupReader.Read(line, Markup.Braces | Markup.Tags).Select(span => span.Text));

    public static string Quote(string typed) => typed.Replace("\\", "\\\\").Replace("{", "{{").Replace("<", "<{}");
}
