using System.Runtime.CompilerServices;

namespace Larkon.Client;

enum AnswerKind : byte { Nothing, Number, Text, TypedText, Picture }

/// <summary>The result of a template's command: nothing, a number, a text, a text typed by a player, or the path of a picture.</summary>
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
        // A negative number is written as (0-5), as expressions have no negative numbers.
        into.AppendLiteral(Number < 0 ? "(0" : "");
        into.AppendFormatted(Number);
        into.AppendLiteral(Number < 0 ? ")" : "");
    }
}
