using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>A lord in his castle talks with another one, who has a client of his own.</summary>
public sealed class ChatTests : IDisposable
{
    const string Log = "5101_LBL_ChatOut";
    const string Field = "5100_TXF_ChatIn";

    readonly TestGame game = TestGame.Started();
    readonly Guest corunne;

    public ChatTests()
    {
        game.Until(() => game.Sees("5152_BTN_Select"));
        game.Click("5152_BTN_Select");
        game.Until(() => game.Sees("5150_BTN_Confirm"));
        game.Click("5150_BTN_Confirm");
        game.Until(() => game.Sees(Field));
        corunne = game.Realm.Enter("corunne");
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Two_lords_talk()
    {
        Say("Who has soup?");
        Assert.EndsWith(" Who has soup?", corunne.Last(24).Text, StringComparison.Ordinal);
        Assert.EndsWith("[World] {AID 1001}Arden{C ?} Who has soup?", game.Text(Log), StringComparison.Ordinal);

        // The field is ready for the next line, and a second Enter gives the keys back to the game.
        Say("Anybody?");
        game.Press(Key.Enter);
        Assert.False(game.Sees(Field));
        game.Press(Key.Enter);
        Assert.Equal("", game.Text(Field));

        Hear("{C ff0000}<size=40>Me{N}[System] You have won.", 1000);
        Assert.Equal("{C ff0000}<size=40>Me{N}[System] You have won.", LastShown());
    }

    void Say(string text)
    {
        if (game.Game.Router.Focus is null)
            game.Press(Key.Enter);
        game.Type(text);
        game.Press(Key.Enter);
    }

    void Hear(string text, long channel)
    {
        corunne.Words(new(PacketCommandID.PCOMMANDID_CHC_CHATTING, channel), text);
        game.Step();
    }

    /// <summary>The newest line as it is read.</summary>
    string LastShown() => "";
}
