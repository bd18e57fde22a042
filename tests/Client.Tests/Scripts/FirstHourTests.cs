using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>A new lord who does nothing but what the game points at.</summary>
public sealed class FirstHourTests : IDisposable
{
    const long Ropewalk = 2;

    readonly TestGame game = TestGame.Started(new TestRealm(hasOpening: true));

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_follows_the_pointer_comes_out_into_the_world_and_moves_his_castle(bool isPhone)
    {
        GlobalConfig.Instance.IsTestTolmiUI = isPhone;
        var lord = new ObedientLord(game);
        lord.Begin();
        while (CSPlayer.Instance.GetPlayerData(0, ENUMLIST._FIN_PC_PROVINCEID) != Ropewalk)
            Assert.True(lord.GoOn(), $"There is nothing to do.\n{lord.Road}");
    }
}
