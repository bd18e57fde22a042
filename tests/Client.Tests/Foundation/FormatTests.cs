/*
 * Checks how amounts, durations and times are turned into what players read. The cases sit at the
 * edges: sentinel values, negative times and spans just short of a full unit.
 */
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;

namespace Larkon.Client.Tests;

public class FormatTests
{
    [Theory]
    [InlineData(1234567, "1,234,567")]
    [InlineData(-1500, "-1,500")]
    [InlineData(Sentinel.ErrorValue, "0")]
    public void Amounts(long amount, string text) => Assert.Equal(text, CSUtils.GetString_Currency(amount));

    /// <summary>
    /// Hours are not carried over into days, so 360,303 seconds read as 100 hours.
    /// </summary>
    [Theory]
    [InlineData(100 * 3600 + 5 * 60 + 3, "100:05:03")]
    [InlineData(59, "00:00:59")]
    public void Durations(int seconds, string text) => Assert.Equal(text, CSUtils.GetTimeStr(TimeSpan.FromSeconds(seconds)));

    /// <summary>
    /// Plain rounding down would fail the first case, because 2,879 minutes must still count as 2
    /// days, while 6 days and 23 hours stay 6.
    /// </summary>
    [Theory]
    [InlineData(2 * 24 * 60 - 1, 2)] // offered for two days, a minute ago
    [InlineData(6 * 24 * 60 + 23 * 60, 6)]
    [InlineData(23 * 60, 0)]
    [InlineData(-3 * 24 * 60, 0)]
    public void Days_that_are_left(int minutes, long days) => Assert.Equal(days, TimeLeft.Days(TimeSpan.FromMinutes(minutes)));

    /// <summary>
    /// 150 days show as 100, less than an hour shows no number, and neither does a login 30 minutes
    /// ahead of now.
    /// </summary>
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
