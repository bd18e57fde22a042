using Larkon.Shared;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>Open windows follow whatever changes, though none of them waits for it.</summary>
public sealed class FollowingTests : CommanderStory
{
    const string Musters = "5391_LBL_RaiseArmyRemainNumber";

    void Muster(long left) => Change(lord => lord[ENUMLIST._FIN_PC_SELF_CALL_UP_LEFT] = left);

    [Fact]
    public void What_has_changed_is_shown_and_what_was_written_over_it_stays()
    {
        BarracksWindow.Add_5391_WIN_RaiseArmy();
        Muster(1);
        Assert.StartsWith("1/", game.Text(Musters));

        game.Get(Musters).Text = "None today";
        Muster(2);
        Assert.Equal("None today", game.Text(Musters));
    }

    [Fact]
    public void What_a_battle_has_changed_is_shown_after_it()
    {
        Muster(1);
        BarracksWindow.Add_5391_WIN_RaiseArmy();
        CSPlayer.Instance.PlayerSpecialState = SPECIALSTATE.TBattle;
        Muster(2);
        Assert.StartsWith("1/", game.Text(Musters));

        CSPlayer.Instance.PlayerSpecialState = SPECIALSTATE.None;
        game.Wait(0.1);
        Assert.StartsWith("2/", game.Text(Musters));
    }
}
