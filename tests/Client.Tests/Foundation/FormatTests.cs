using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

public class FormatTests
{
    [Theory]
    [InlineData(1234567, "1,234,567")]
    [InlineData(-1500, "-1,500")]
    [InlineData(Sentinel.ErrorValue, "0")]
    public void Amounts(long amount, string text) => Assert.Equal(text, CSUtils.GetString_Currency(amount));

    [Theory]
    [InlineData(100 * 3600 + 5 * 60 + 3, "100:05:03")]
    [InlineData(59, "00:00:59")]
    public void Durations(int seconds, string text) => Assert.Equal(text, CSUtils.GetTimeStr(TimeSpan.FromSeconds(seconds)));

    [Theory]
    [InlineData(150 * 24 * 60, "100")]
    [InlineData(23 * 60 + 59, "23")]
    [InlineData(59, "")]
    [InlineData(-30, "")]
    public void How_long_a_member_was_away(int minutes, string number)
    {
        _ = new Game();
        var now = new DateTime(2026, 1, 1);

        Assert.Equal(number, CSUtils.GetConvertedGuildMeber_LastConnectedTime(ServerTime.FromDate(now.AddMinutes(-minutes)), now));
    }
}
