namespace Larkon.Engine;

/// <summary>
/// Plays a clip from an object. Its time runs on the game's clock, so that a machine without sound behaves like one with it.
/// </summary>
public sealed class AudioSource : Component
{
    IPlayingSound? sound;
    float volume = 1;
    double endsAt;

    public SoundClip? Clip { get; set; }

    public bool Loop { get; set; }

    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            if (sound != null)
                sound.Volume = volume * Game.Current.Volume;
        }
    }

    public bool IsPlaying { get; private set; }

    /// <summary>Plays a clip on an object of its own, which goes when the clip is over.</summary>
    public static AudioSource PlayOnce(SoundClip clip, float volume = 1)
    {
        var source = new SceneObject("One shot audio").Add(new AudioSource { Clip = clip, Volume = volume });
        source.Play();
        source.Owner.Destroy(clip.Seconds);
        return source;
    }

    /// <summary>Begins the clip, also when it is already playing.</summary>
    public void Play()
    {
        Stop();
        if (Clip is not { } clip)
            return;
        sound = Game.Current.Host.Sound.Play(clip, volume * Game.Current.Volume, Loop);
        endsAt = Game.Current.Time.Now + clip.Seconds;
        IsPlaying = true;
    }

    public void Stop()
    {
        sound?.Stop();
        sound = null;
        IsPlaying = false;
    }

    protected internal override void OnFrame()
    {
        if (IsPlaying && !Loop && Game.Current.Time.Now >= endsAt)
            Stop();
    }

    protected internal override void OnDisabled() => Stop();
}
