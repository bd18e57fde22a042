using System.Globalization;

namespace Larkon.Client;

/// <summary>
/// Calculates expressions such as 25*100/(0-5) or 3&lt;4, which the segments of text templates result in. Each operator
/// has its own precedence, and the templates depend on that: division comes before multiplication, so 10*3/4 is 0.
/// </summary>
public static class RPNParser
{
    const int ShortExpression = 48;

    /// <summary>Calculates an expression of whole numbers. Returns false if the text is no valid expression.</summary>
    public static bool TryEvaluate(ReadOnlySpan<char> expression, out RPNValue value)
    {
        var isShort = expression.Length <= ShortExpression;
        var machine = new RPNMachine(
            isShort ? stackalloc RPNValue[ShortExpression] : new RPNValue[expression.Length],
            isShort ? stackalloc RPNOperator[ShortExpression] : new RPNOperator[expression.Length]);
        value = default;
        for (var position = 0; position < expression.Length;)
        {
            var length = SignLength(expression[position..]);
            if (length > 0)
            {
                if (ReadOperator(expression.Slice(position, length)) is not { } sign || !machine.Take(sign))
                    return false;
                position += length;
                continue;
            }
            var start = position;
            while (position < expression.Length && SignLength(expression[position..]) == 0)
                position++;
            var operand = expression[start..position].Trim();
            if (operand.IsEmpty)
                continue;
            if (!long.TryParse(operand, NumberStyles.None, CultureInfo.InvariantCulture, out var number))
                return false;
            machine.Take(number);
        }
        return machine.Finish(out value);
    }

    // Two signs of comparison or logic in a row are read as one operator, even if there is no such operator.
    static int SignLength(ReadOnlySpan<char> text) => text[0] switch
    {
        '+' or '-' or '*' or '/' or '%' or '(' or ')' => 1,
        '=' or '<' or '>' or '!' => text.Length > 1 && text[1] is '=' or '<' or '>' or '!' ? 2 : 1,
        '&' or '|' => text.Length > 1 && text[1] is '&' or '|' ? 2 : 0,
        _ => 0,
    };

    static RPNOperator? ReadOperator(ReadOnlySpan<char> sign) => sign switch
    {
        "||" => RPNOperator.Or,
        "&&" => RPNOperator.And,
        "==" => RPNOperator.Equal,
        "!=" => RPNOperator.NotEqual,
        "<" => RPNOperator.Less,
        "<=" => RPNOperator.LessOrEqual,
        ">" => RPNOperator.Greater,
        ">=" => RPNOperator.GreaterOrEqual,
        "+" => RPNOperator.Plus,
        "-" => RPNOperator.Minus,
        "*" => RPNOperator.Multiply,
        "/" => RPNOperator.Divide,
        "%" => RPNOperator.Modulo,
        "(" => RPNOperator.Open,
        ")" => RPNOperator.Close,
        _ => null,
    };
}
