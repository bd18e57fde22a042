/*
 * Checks how the sound controller creates, shares, mixes and ends audio sources. The tests start
 * sounds, let game time pass with Wait and then look at the AudioSource components in the scene,
 * so a sound that has ended must be gone from that list. The controller is read through its
 * Instance at each use, because the last test starts a second game and must hear that one.
 */
using Larkon.Engine;

namespace Larkon.Client.Tests;

public sealed class SoundTests : IDisposable
{
    const string Click = "CompulsorySound/UISound/UI_Click_01";
    const string Horn = "CompulsorySound/BattleSound/SE_BattleHorn_01";

    readonly TestGame game = new();

    static CSSoundController Sound => CSSoundController.Instance;

    public void Dispose() => game.Dispose();

    List<AudioSource> Playing => game.Game.Scene.All<AudioSource>();

    [Fact]
    public void A_sound_ends_without_a_trace_and_takes_nothing_else_along()
    {
        var host = new SceneObject("host");
        var moved = 0f;
        host.Tween(0f, 1f, 1, at => moved = at);
        var march = Sound.AddAudioSource(host, Horn, loop: true)!;
        Sound.AddAudioSource(host, Click);
        // Without a host the controller makes an object for the sound, and that object must vanish
        // with it.
        var alone = Sound.AddAudioSource(null, Click)!.Owner;
        Assert.Equal(3, Playing.Count);
        game.Wait(1);
        // After one second both clicks are over and only the looping horn is left. The host's
        // tween has still reached 1, so ending a click doesn't cancel what else runs on its host.
        Assert.Equal([march], Playing);
        Assert.Equal((false, 1f), (alone.Exists(), moved));

        Sound.DeleteAudioSource(host);
        Assert.Empty(Playing);
        Assert.True(host.Exists());
        Assert.Null(Sound.AddAudioSource(host, "no such sound"));
    }

    [Fact]
    public void The_same_sound_is_heard_once_at_a_time_in_one_of_its_takes()
    {
        // The name has no number; the controller picks one of the takes 01 to 04.
        var blow = Sound.AddAudioSource(null, "CompulsorySound/BattleSound/EFT_Sword")!;
        Assert.Matches(@"/EFT_Sword_0[1-4]$", blow.Clip!.Name);
        // Asking twice at the same moment returns the source that already plays. After 0.1 seconds
        // a new one is made, which gives one sword and two horns.
        Assert.Same(Sound.AddAudioSource(null, Horn), Sound.AddAudioSource(null, Horn));
        game.Wait(0.1);
        Sound.AddAudioSource(null, Horn);
        Assert.Equal(3, Playing.Count);
    }

    [Fact]
    public void A_window_gives_way_to_a_sound_of_its_own()
    {
        Sounds.PlayOnce(Sounds.WindowOpens);
        Sounds.PlayOnce("Effect/UI2/UI_CitySelect_Village_01");
        game.Wait(0.1);
        // The window's opening sound is dropped when another sound is asked for at the same
        // moment. On its own it is heard, beside the one still playing.
        Assert.EndsWith("UI_CitySelect_Village_01", Assert.Single(Playing).Clip!.Name);
        Sounds.PlayOnce(Sounds.WindowOpens);
        game.Wait(0.1);
        Assert.Equal(2, Playing.Count);
    }

    [Fact]
    public void Music_follows_its_volume_and_effects_keep_theirs()
    {
        Sound.PlayBGM("BGM_Kor/BGM_Map", loop: true);
        var horn = Sound.AddAudioSource(null, Horn)!;
        (Sound.BGSountVolume, Sound.EffectSountVolume) = (0.25f, 7);
        // The music takes the new volume at once, while the running horn stays at 0.5. The effect
        // volume of 7 is limited to 1, as the next click shows.
        Assert.Equal((0.25f, 0.5f), (Assert.Single(Playing, source => source != horn).Volume, horn.Volume));
        Assert.Equal(1, Sound.AddAudioSource(null, Click)!.Volume);
        var silent = Sound.AddAudioSource(horn.Owner, isEffect: false);
        Assert.Equal((0.25f, false), (silent.Volume, silent.IsPlaying));

        Sound.SetSoundTurnOff();
        // Turning the sound off silences the whole game but leaves the chosen music volume as it
        // was.
        Assert.Equal((0, 0.25f), (game.Game.Volume, Sound.BGSountVolume));
        Sound.SetSoundTurOn();
        Assert.Equal(1, game.Game.Volume);

        // Music that can't be found still ends the piece that was playing.
        Sound.PlayBGM("BGM_Kor/no such music", loop: true);
        Assert.False(Sound.IsPlayingAudio);
    }

    [Fact]
    public void The_map_keeps_its_music_except_in_battles()
    {
        CSPlayer.Instance.PlayerSpecialState = SPECIALSTATE.TBattle;
        // The function is reserved just once. Music starts after the battle without another call,
        // so it must go on checking by itself.
        KXTimer.ReserveFunctions(0, "PlayTownBGM");
        game.Wait(7);
        Assert.False(Sound.IsPlayingAudio);

        CSPlayer.Instance.PlayerSpecialState = SPECIALSTATE.None;
        game.Wait(6);
        var music = Assert.Single(Playing);
        game.Wait(12);
        // Later checks leave the running piece alone; a new source takes over only after it has
        // had time to end.
        Assert.Equal([music], Playing);
        game.Wait(84);
        Assert.NotEqual(music, Assert.Single(Playing));
    }

    [Fact]
    public void The_title_has_its_own_music_and_the_player_brings_his_volumes()
    {
        using var played = TestGame.Started();
        played.Until(() => played.Sees("5152_BTN_Select"));
        Assert.Equal(("Sound/SecondBundles/Sound/BGM_Kor/BGM_Title", 0.5f), Heard());
        played.Click("5152_BTN_Select");
        played.Until(() => played.Sees("5150_BTN_Confirm"));
        played.Click("5150_BTN_Confirm");
        played.Until(() => played.Sees("5133_LBL_Silver"));
        played.Wait(3);
        Assert.Equal(("Sound/SecondBundles/Sound/BGM_Kor/BGM_Map", 0.6f), Heard());

        // Gives the default pair when the controller has no source or no clip yet, so the
        // comparison fails instead of throwing.
        static (string, float) Heard() => Sound.Owner.Get<AudioSource>() is { Clip: { } clip } music ? (clip.Name, music.Volume) : default;
    }
}
