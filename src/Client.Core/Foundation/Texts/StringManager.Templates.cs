using System.Globalization;
using System.Runtime.CompilerServices;

namespace Larkon.Client;

public sealed partial class StringManager
{
    const int MostTemplates = 4096;

    // Replaces an @ that a player typed, so that it doesn't count as the border of a segment. No real text contains this character.
    const char TypedBorder = '\uFDD0';

    readonly Dictionary<string, TextTemplate> templates = [];

    /// <summary>Fills in a template: "Lv.@xxx@" with the parameter 7 becomes "Lv.7".</summary>
    /// <param name="parameters">The numbers for segments with "xxx", from left to right. If there are too few, the key is used.</param>
    /// <param name="keyVar">The var that says what kind of thing the key stands for.</param>
    /// <param name="key">What the text is about, such as an item, a commander or a record.</param>
    public string? MakeString(string? template, ReadOnlySpan<long> parameters = default, long keyVar = 0, long key = 0) =>
        template is null ? null : Reveal(Expand(template, new TextParameters(parameters), new TextKey(keyVar, key))).Value;

    /// <summary>Fills in a template with texts, which are inserted literally.</summary>
    public string? MakeStringWithStrParam(string? template, ReadOnlySpan<string> parameters, long keyVar = 0, long key = 0) =>
        template is null ? null : Reveal(Expand(template, new TextParameters(parameters), new TextKey(keyVar, key))).Value;

    ControlContent Expand(string text, TextParameters parameters, TextKey key)
    {
        if (!text.Contains(TextTemplate.Border))
            return text;
        var template = Template(text);
        var result = new DefaultInterpolatedStringHandler(0, 0, CultureInfo.InvariantCulture, stackalloc char[256]);
        foreach (var (before, segment) in template.Segments)
        {
            result.AppendLiteral(before);
            var about = segment.TakesParameter ? parameters.Next(key) : key;
            if (segment.IsParameter)
            {
                parameters.Write(ref result, about);
            }
            else if (segment.Write(ref result, about, this) is { } path)
            {
                result.Clear();
                return ControlContent.Picture(path);
            }
        }
        result.AppendLiteral(template.Rest);
        return result.ToStringAndClear();
    }

    TextTemplate Template(string text)
    {
        if (templates.TryGetValue(text, out var template))
            return template;
        if (templates.Count == MostTemplates)
            templates.Clear();
        return templates[text] = new TextTemplate(text);
    }

    internal static string Hide(string typed) => typed.Replace(TextTemplate.Border, TypedBorder);

    static ControlContent Reveal(ControlContent content) => content with { Value = content.Value?.Replace(TypedBorder, TextTemplate.Border) };
}
