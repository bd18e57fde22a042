namespace Larkon.Client.Tests;

/// <summary>What the game tells a player in the castle.</summary>
public sealed class MessageTests : IDisposable
{
    readonly TestGame game = TestGame.Started();
    readonly List<string> told = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_another_lord_does_is_told_when_his_name_is_known()
    {
        game.EnterRealm();
        game.Until(() => game.Sees("5133_LBL_Silver"));
        MessageLines.Instance.Listen(line => told.Add(line.Text));
        told.Clear();

        long corunne = 0;
        game.Realm.Realm.Do(world => corunne = world.FindPlayer("Corunne")!.Id);
        MsgSystem.OnMsg("USERLOG_Defence_Success", corunne);
        Assert.Empty(told);
        game.Until(() => told.Count > 0);
        Assert.Equal("Corunne has been sent home.", Assert.Single(told));
    }
}
