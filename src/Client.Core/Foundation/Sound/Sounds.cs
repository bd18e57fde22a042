/*
 * Fetches the usual clips from the current game's assets at each access and plays clips through
 * CSSoundController, with window sounds taking a separate route from the rest.
 */
namespace Larkon.Client;

/// <summary>The usual sounds of controls and windows. A template can set others.</summary>
public static class Sounds
{
    const string Folder = "Sound/CompulsorySound/UISound/";

    public static SoundClip? Click => Game.Current.Assets.Sound(Folder + "UI_Click_01");

    public static SoundClip? Page => Game.Current.Assets.Sound(Folder + "UI_Page_01");

    public static SoundClip? WindowOpens => Game.Current.Assets.Sound(Folder + "UI_WindowOpen_01");

    public static SoundClip? WindowCloses => Game.Current.Assets.Sound(Folder + "UI_WindowClose_01");

    /// <summary>Whether this is one of the usual sounds.</summary>
    public static bool IsOrdinary(SoundClip clip) => clip == Click || clip == Page || IsOfWindows(clip);

    public static void PlayOnce(string path) => PlayOnce(Game.Current.Assets.Sound(path));

    public static void PlayOnce(SoundClip? clip)
    {
        // Lookups may give null, which must stop here: it would equal a window clip that is
        // missing too.
        if (clip is null)
            return;
        if (IsOfWindows(clip))
            CSSoundController.Instance.AddAudioSourceUnlessHeard(clip);
        else
            CSSoundController.Instance.AddAudioSource(null, clip);
    }

    /// <summary>
    /// Looks both clips up again, so a match needs the assets to return an equal clip for the same
    /// path.
    /// </summary>
    static bool IsOfWindows(SoundClip clip) => clip == WindowOpens || clip == WindowCloses;
}
