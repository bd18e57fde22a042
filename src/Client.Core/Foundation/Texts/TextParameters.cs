using System.Runtime.CompilerServices;

namespace Larkon.Client;

/// <summary>The parameters of a template, used from left to right: numbers, or texts that are inserted literally.</summary>
ref struct TextParameters
{
    readonly ReadOnlySpan<long> numbers;
    readonly ReadOnlySpan<string> texts;
    readonly bool isText;
    string? text;
    int used;

    public TextParameters(ReadOnlySpan<long> numbers) => this.numbers = numbers;

    public TextParameters(ReadOnlySpan<string> texts)
    {
        this.texts = texts;
        isText = true;
    }

    /// <summary>Takes the next parameter. A number replaces the key for the segment, a text doesn't.</summary>
    public TextKey Next(TextKey key)
    {
        if (!isText)
            return used < numbers.Length ? key with { Value = numbers[used++] } : key;
        text = used < texts.Length ? texts[used++] : null;
        return key;
    }

    /// <summary>Writes the present parameter.</summary>
    public readonly void Write(ref DefaultInterpolatedStringHandler into, TextKey key)
    {
        if (isText)
            into.AppendLiteral(text ?? "");
        else
            into.AppendFormatted(key.Value);
    }
}
