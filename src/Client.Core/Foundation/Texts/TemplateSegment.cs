using System.Collections.Immutable;
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Larkon.Client;

/// <summary>
/// A segment of a template with commands such as VAL[Item:ITEM_GRADE:7]. Each command
/// is replaced by its result. If the whole is an expression, it is calculated.
/// </summary>
sealed class TemplateSegment
{
    public const string Parameter = "xxx";
    const int NameLength = 3;

    readonly ImmutableArray<(string Before, TemplateCommand Command)> commands;
    readonly string rest;

    public TemplateSegment(string text)
    {
        (IsParameter, TakesParameter) = (text == Parameter, text.Contains(Parameter));
        var found = ImmutableArray.CreateBuilder<(string, TemplateCommand)>();
        var position = 0;
        while (text.IndexOf('[', position) is var open and >= 0 && text.IndexOf(']', open) is var close and >= 0)
        {
            var name = Math.Max(position, open - NameLength);
            found.Add((text[position..name], TemplateCommand.Read(text[name..open], text[(open + 1)..close])));
            position = close + 1;
        }
        commands = found.DrainToImmutable();
        rest = text[position..];
    }

    /// <summary>Whether the segment is only "xxx".</summary>
    public bool IsParameter { get; }

    /// <summary>Whether the segment uses one of the parameters given to the text.</summary>
    public bool TakesParameter { get; }

    /// <summary>Appends the segment's result to a text.</summary>
    /// <returns>The path if the segment is a picture, which replaces the whole text; otherwise null.</returns>
    public string? Write(ref DefaultInterpolatedStringHandler text, TextKey key, StringManager texts)
    {
        var result = new DefaultInterpolatedStringHandler(0, 0, CultureInfo.InvariantCulture, stackalloc char[128]);
        var isTyped = false;
        foreach (var (before, command) in commands)
        {
            result.AppendLiteral(before);
            var answer = command.Answer(key, texts);
            answer.Write(ref result);
            if (answer.Kind == AnswerKind.Picture)
                return result.ToStringAndClear();
            isTyped |= answer.Kind == AnswerKind.TypedText;
        }
        result.AppendLiteral(rest);
        var whole = result.Text;
        if (isTyped)
            text.AppendLiteral(StringManager.Hide(whole.ToString()));
        else if (!long.TryParse(whole, NumberStyles.Integer, CultureInfo.InvariantCulture, out _) && RPNParser.TryEvaluate(whole, out var value))
            text.AppendFormatted(value);
        else
            text.AppendFormatted(whole);
        result.Clear();
        return null;
    }
}
