using System.Runtime.CompilerServices;

namespace Larkon.Client;

enum AnswerKind : byte { Nothing, Number, Text, TypedText, Picture }

/// <summary>What a command of a template found: nothing, a number, a text, one that a player typed, or the path of a picture.</summary>
readonly record struct TemplateAnswer(AnswerKind Kind, long Number = 0, string? Text = null)
{
    public static TemplateAnswer Of(long number) => number == Sentinel.ErrorValue ? default : new(AnswerKind.Number, number);

    public static TemplateAnswer Of(string? text, AnswerKind kind = AnswerKind.Text) => text is null ? default : new(kind, Text: text);

    public void Write(ref DefaultInterpolatedStringHandler into)
    {
        if (Kind != AnswerKind.Number)
        {
            into.AppendLiteral(Text ?? "");
            return;
        }
        // Expressions have no sign of their own for negative numbers.
        into.AppendLiteral(Number < 0 ? "(0" : "");
        into.AppendFormatted(Number);
        into.AppendLiteral(Number < 0 ? ")" : "");
    }
}
