namespace Larkon.Client;

/// <summary>The music of the scenes.</summary>
static class SceneMusic
{
    /// <summary>Plays the music of the title and the login. It ends with the scene.</summary>
    public static void PlayTitle() => CSSoundController.Instance.PlayBGM("BGM_Kor/BGM_Title", loop: true);

    /// <summary>Starts the music of the maps if nothing is playing, and checks again every few seconds. Battles have their own music.</summary>
    [DelayedCall("PlayTownBGM")]
    static void PlayTownBGM()
    {
        KXTimer.ReserveFunctions(5 + Game.Current.Random.NextDouble(), "PlayTownBGM");
        if (CSPlayer.Instance.PlayerSpecialState != SPECIALSTATE.TBattle && !CSSoundController.Instance.IsPlayingAudio)
            CSSoundController.Instance.PlayBGM("BGM_Kor/BGM_Map", loop: false);
    }
}
