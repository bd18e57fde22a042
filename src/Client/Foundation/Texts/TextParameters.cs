using System.Runtime.CompilerServices;

namespace Larkon.Client;

/// <summary>What a template is filled with from left to right: numbers, or texts that stay as they are.</summary>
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

    /// <summary>Moves on to the next parameter. A number becomes what the segment is about, a text does not.</summary>
    public TextKey Next(TextKey key)
    {
        if (!isText)
            return used < numbers.Length ? key with { Value = numbers[used++] } : key;
        text = used < texts.Length ? texts[used++] : null;
        return key;
    }

    /// <summary>Writes the present parameter itself.</summary>
    public readonly void Write(ref DefaultInterpolatedStringHandler into, TextKey key)
    {
        if (isText)
            into.AppendLiteral(text ?? "");
        else
            into.AppendFormatted(key.Value);
    }
}
