/*
 * Checks what the player is told and how the keyboard answers the windows that open. Each test
 * enters the realm, waits until a control of the castle's screen shows, and then hands a message
 * key to MsgSystem itself, so that no action in the realm has to cause it.
 */
using Larkon.Engine;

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
        // The message carries only an id, so the line waits for the name. This check has to come
        // before Until, which runs the game until the line is told.
        Assert.Empty(told);
        game.Until(() => told.Count > 0);
        Assert.Equal("Corunne has been sent home.", Assert.Single(told));
    }

    [Fact]
    public void Keys_answer_messages_and_close_windows()
    {
        game.EnterRealm();
        game.Until(() => game.Sees("5133_BTN_Mission"));
        game.Click("5133_BTN_Mission");
        game.Step();
        MsgSystem.OnMsg("SYS_GAME_LOGOUT");
        game.Until(() => game.Sees("160_BTN_Cancel"));

        // The mission list is still open behind the message, so the first Escape may take only the
        // message.
        game.Press(Key.Escape);
        game.Until(() => !game.Sees("160_BTN_Cancel"));
        Assert.True(game.Sees("5521_LST_MissionList"), "one stroke closes one window");
        game.Press(Key.Escape);
        Assert.False(game.Sees("5521_LST_MissionList"));

        MsgSystem.OnMsg("SYS_GAME_LOGOUT");
        game.Until(() => game.Sees("160_BTN_Select"));
        game.Press(Key.Enter);
        game.Until(() => game.Sees("5152_BTN_Select"));
    }
}
