using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>The first eight days of a player who does what the game asks for, about an hour each day.</summary>
public sealed class EightDaysTests : IDisposable
{
    const int Days = 8;

    /// <summary>How many orders the player uses. On later days he leaves some.</summary>
    const int OrdersOnTheFirstDay = 30, OrdersADay = 10;

    /// <summary>Within how many days a mission has to end, and the castle or the fame has to grow. Some enemies take more than a day.</summary>
    const int DaysForAMission = 3, DaysForFame = 2;

    const long CastleAtTheEnd = 16;

    readonly TestGame game = TestGame.Started(new TestRealm(hasOpening: true));

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_does_what_he_is_told_never_stands_still(bool isPhone)
    {
        GlobalConfig.Instance.IsTestTolmiUI = game.Game.Router.IsFinger = isPhone;
        var lord = new ObedientLord(game);
        lord.Begin();
        List<Standing> evenings = [new(0, 0, 0, 0)];
        List<long[]> ended = [[]];
        for (var day = 1; day <= Days; day++)
        {
            var last = Math.Max(0, Of(ENUMLIST._FIN_PC_ORDER) - (day == 1 ? OrdersOnTheFirstDay : OrdersADay));
            while (Of(ENUMLIST._FIN_PC_ORDER) > last)
                Assert.True(lord.GoOn(), $"On day {day} there is nothing to do.\n{lord.Road}");
            evenings.Add(new(ObedientLord.Castle, Of(ENUMLIST._FIN_PC_FAME), Of(ENUMLIST._FIN_PC_SILVER), CSPlayer.Instance.MyNation!.QuestComs.Count()));
            ended.Add([.. CSPlayer.Instance.MyNation!.QuestComs.Select(one => one.Key)]);
            var story = string.Join('\n', evenings);
            Assert.True(day < DaysForFame || evenings[^1].IsBetterThan(evenings[^(1 + DaysForFame)]),
                $"Day {day} has brought nothing.\n{story}\n{lord.Road}");
            // Missions that are repeated don't stay among the finished ones, so their number isn't enough.
            Assert.True(day < DaysForAMission || ended[^1].Except(ended[^(1 + DaysForAMission)]).Any(), $"No mission ends any more.\n{story}\n{lord.Road}");
            game.Realm.Clock.Now += TimeSpan.FromDays(1);
            game.Host.Clock.Now += TimeSpan.FromDays(1);
            game.Wait(2);
        }
        Assert.True(evenings[^1].Castle >= CastleAtTheEnd, string.Join('\n', evenings));
    }

    static long Of(long value) => CSPlayer.Instance.GetPlayerData(0, value);

    /// <summary>How far the player has come.</summary>
    sealed record Standing(long Castle, long Fame, long Silver, int Missions)
    {
        public bool IsBetterThan(Standing earlier) => (Castle, Fame).CompareTo((earlier.Castle, earlier.Fame)) > 0;
    }
}
