/*
 * Plays a started game through its windows: the tests click widgets by name and read back labels
 * and the shared sound, particle and buff singletons. One test follows the volumes through logging
 * out and entering again, the other carries the battle view choices into a second game.
 */
namespace Larkon.Client.Tests;

public sealed class OptionsTests : IDisposable
{
    readonly TestGame game = TestGame.Started();

    public void Dispose() => game.Dispose();

    static (float, float) Volumes => (CSSoundController.Instance.BGSountVolume, CSSoundController.Instance.EffectSountVolume);

    void Enter()
    {
        game.EnterAs("arden");
    }

    [Fact]
    public void Volumes_are_heard_at_once_and_come_back_with_the_player()
    {
        Enter();
        game.Click("5133_BTN_Option");
        Assert.Equal("Music ( 60 )", game.Text("5148_LBL_BgmVolume"));
        game.Click("5148_TGL_BgmVolume");
        Assert.Equal((0f, "Music ( 0 )"), (Volumes.Item1, game.Text("5148_LBL_BgmVolume")));

        // Moving the slider also switches the muted music back on: 30 of 100 gives a volume of
        // 0.3.
        game.Get<PnxHorizontalSlider>("5148_HSR_BgmVolume").Value = 30;
        Assert.Equal((0.3f, true), (Volumes.Item1, game.Get<PnxToggle>("5148_TGL_BgmVolume").Value));
        game.Click("5148_TGL_EffectVolume");
        game.Click("5148_BTN_LogOut");
        game.Click("160_BTN_Select");
        game.Until(() => game.Sees("5152_BTN_Select"));
        Assert.Equal((0.3f, 0f), Volumes);
        Enter();
        Assert.Equal((0.3f, 0f), Volumes);
    }

    [Fact]
    public void What_battles_show_stays_as_chosen_on_this_machine_until_the_next_start()
    {
        Enter();
        game.Click("5133_BTN_Option");
        game.Click("5148_TGL_BattleViewEffect");
        game.Click("5148_BTN_Apply");
        using var next = TestGame.Started();
        // The second game takes over the first one's Preferences, as a new start on the same
        // machine would.
        next.Game.Singletons.Set(game.Game.Singletons.Get<Preferences>());
        Assert.Equal((false, true), (CSParticleEffectMgr.Instance.IsViewBattleEffect, CSBuffBasicManager.Instance.IsBattleBuffView));
    }
}
