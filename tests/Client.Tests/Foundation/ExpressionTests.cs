/*
 * Pins down the integer calculator behind RPNParser.TryEvaluate. One theory lists texts that have
 * a value, compared through ToString so that numbers and truth values fit the same column, and
 * another lists texts for which the parser must return false. A last test feeds it a text long and
 * deep enough to break a recursive parser.
 */
namespace Larkon.Client.Tests;

public class ExpressionTests
{
    /// <summary>
    /// Remainder binds tightest, then division, then multiplication: 20/10%3 is 20/(10%3) = 20, and
    /// 10*3/4 is 10*(3/4) = 0.
    /// </summary>
    [Theory]
    [InlineData("10*3/4", "0")]        // division comes before multiplication
    [InlineData("10/4*3", "6")]
    [InlineData("2*8%5", "6")]
    [InlineData("20/10%3", "20")]
    [InlineData("5-3-1", "1")]
    [InlineData("8-3+4", "9")]      // subtraction comes before addition
    [InlineData(" 2 * ( 3 + 4 ) ", "14")]
    [InlineData("(0-7)/2", "-3")]
    [InlineData("(0-7)%2", "-1")]
    [InlineData("7/0", "0")]
    [InlineData("7%0", "7")]
    [InlineData("(0-9223372036854775807-1)/(0-1)", "-9223372036854775808")]
    [InlineData("9223372036854775807+1", "-9223372036854775808")]
    [InlineData("2(3)", "3")]
    [InlineData("1<2", "True")]
    [InlineData("1+1==2&&3>=4", "False")]
    [InlineData("1<0&&1<2||2!=3", "True")]
    [InlineData("1>2&&5", "False")]  // the left side decides
    [InlineData("1<2||5", "True")]
    public void An_expression_has_a_value(string text, string value)
    {
        Assert.True(RPNParser.TryEvaluate(text, out var found));
        Assert.Equal(value, found.ToString());
    }

    /// <summary>
    /// A minus needs a left operand, so -5 is refused and negative numbers are written as (0-7).
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("-5")]
    [InlineData("5+")]
    [InlineData("5)")]
    [InlineData("(5")]
    [InlineData("1&2")]
    [InlineData("(1)^(2)")]
    [InlineData("1<2<3")]
    [InlineData("1&&2")]
    [InlineData("1=2")]
    [InlineData("1&|2")]
    [InlineData("1.5*2")]
    [InlineData("Long-bow")]
    [InlineData("99999999999999999999")]
    public void Anything_else_has_none(string text) => Assert.False(RPNParser.TryEvaluate(text, out _));

    [Fact]
    public void The_length_of_an_expression_does_not_matter()
    {
        // One stack frame per bracket could overflow the stack, which ends the whole test run. The
        // sum is 1 + 100,000 * 2.
        var brackets = new string('(', 100_000) + "1" + new string(')', 100_000);

        Assert.True(RPNParser.TryEvaluate(brackets + string.Concat(Enumerable.Repeat("+2", 100_000)), out var value));
        Assert.Equal(200_001, value.Number);
    }
}
