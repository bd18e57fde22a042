namespace Larkon.Client;

/// <summary>Which music belongs to which scene.</summary>
static class SceneMusic
{
    /// <summary>Over the title and the login, until the scene ends.</summary>
    public static void PlayTitle() => CSSoundController.Instance.PlayBGM("BGM_Kor/BGM_Title", loop: true);

    /// <summary>Looks every few seconds whether the map is silent. Battles have their own music.</summary>
    [DelayedCall("PlayTownBGM")]
    static void PlayTownBGM()
    {
        KXTimer.ReserveFunctions(5 + Game.Current.Random.NextDouble(), "PlayTownBGM");
        if (CSPlayer.Instance.PlayerSpecialState != SPECIALSTATE.TBattle && !CSSoundController.Instance.IsPlayingAudio)
            CSSoundController.Instance.PlayBGM("BGM_Kor/BGM_Map", loop: false);
    }
}
