namespace Larkon.Client;

/// <summary>Short sounds of the controls, at the volume of the effects. A template can give any control another one.</summary>
static class Sounds
{
    public static SoundClip? Click => Find("UI_Click_01");

    public static SoundClip? Page => Find("UI_Page_01");

    public static SoundClip? WindowOpens => Find("UI_WindowOpen_01");

    public static SoundClip? WindowCloses => Find("UI_WindowClose_01");

    public static void PlayOnce(SoundClip clip) => CSSoundController.Instance.AddAudioSource(null, clip);

    static SoundClip? Find(string name) => Game.Current.Assets.Sound("Sound/CompulsorySound/UISound/" + name);
}
