using System.Collections.Immutable;

namespace Larkon.Client;

/// <summary>A text with segments between two @. They are replaced each time the text is shown. A single @ is an ordinary character.</summary>
sealed class TextTemplate
{
    public const char Border = '@';

    public TextTemplate(string text)
    {
        var segments = ImmutableArray.CreateBuilder<(string, TemplateSegment)>();
        var position = 0;
        while (text.IndexOf(Border, position) is var open and >= 0 && text.IndexOf(Border, open + 1) is var close and >= 0)
        {
            segments.Add((text[position..open], new TemplateSegment(text[(open + 1)..close])));
            position = close + 1;
        }
        Segments = segments.DrainToImmutable();
        Rest = text[position..];
    }

    /// <summary>The segments, each with the text before it.</summary>
    public ImmutableArray<(string Before, TemplateSegment Segment)> Segments { get; }

    /// <summary>The text after the last segment.</summary>
    public string Rest { get; }
}
