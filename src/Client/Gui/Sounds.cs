namespace Larkon.Client;

/// <summary>Short sounds of the controls, at the volume of the effects.</summary>
static class Sounds
{
    public static void PlayOnce(SoundClip clip) => AudioSource.PlayOnce(clip);
}
