namespace Larkon.Client.Tests;

/// <summary>A new lord who does nothing but what the game points at.</summary>
public sealed class FirstHourTests : IDisposable
{
    const int Wanted = 10;

    readonly TestGame game = TestGame.Started(new TestRealm(hasOpening: true));

    public void Dispose() => game.Dispose();

    [Fact]
    public void Whoever_follows_the_pointer_has_a_castle_of_level_10()
    {
        var lord = new ObedientLord(game);
        lord.Begin();
        while (ObedientLord.Castle < Wanted)
            Assert.True(lord.GoOn(), $"There is nothing to do.\n{lord.Road}");
    }
}
