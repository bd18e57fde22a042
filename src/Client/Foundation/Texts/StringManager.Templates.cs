using System.Globalization;
using System.Runtime.CompilerServices;

namespace Larkon.Client;

/// <summary>What an expanded text is: something to read, or the path of a picture.</summary>
public enum ScriptNameType { StringName, ImageName, TextureName, None }

public sealed partial class StringManager
{
    const int MostTemplates = 4096;

    // Stands for an @ that a player typed, so that nothing takes it for the border of a segment. No text can contain it.
    const char TypedBorder = '\uFDD0';

    readonly Dictionary<string, TextTemplate> templates = [];

    /// <summary>Fills in a template: "Lv.@xxx@" with the parameter 7 becomes "Lv.7".</summary>
    /// <param name="parameters">The numbers for the segments that ask for one, from left to right. When they are used up, the
    /// key's value takes their place.</param>
    public string? MakeString(string? template, ReadOnlySpan<long> parameters = default, TextKey key = default) =>
        MakeString(template, parameters, key, out _);

    /// <inheritdoc cref="MakeString(string?, ReadOnlySpan{long}, TextKey)"/>
    public string? MakeString(string? template, ReadOnlySpan<long> parameters, TextKey key, out ScriptNameType kind) =>
        Reveal(Expand(template, new TextParameters(parameters), key, out kind));

    /// <summary>Fills texts into a template. They are shown as they are, whatever they contain.</summary>
    public string? MakeStringWithStrParam(string? template, ReadOnlySpan<string> parameters, TextKey key = default) =>
        Reveal(Expand(template, new TextParameters(parameters), key, out _));

    string? Expand(string? text, TextParameters parameters, TextKey key, out ScriptNameType kind)
    {
        kind = ScriptNameType.StringName;
        if (text is null || !text.Contains(TextTemplate.Border))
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
                kind = ScriptNameType.ImageName;
                return path;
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

    static string? Reveal(string? text) => text?.Replace(TypedBorder, TextTemplate.Border);
}
