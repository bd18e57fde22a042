namespace Larkon.Engine;

/// <summary>Plays a clip. Its time runs on the game's clock, so that a machine without sound behaves like one with it.</summary>
public sealed class AudioSource : Component
{
    IPlayingSound? sound;
    float volume = 1;
    float gameVolume = 1;

    public SoundClip? Clip { get; set; }

    public bool Loop { get; set; }

    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            gameVolume = Game.Current.Volume;
            if (sound != null)
                sound.Volume = volume * gameVolume;
        }
    }

    public bool IsPlaying { get; private set; }

    /// <summary>The game time at which the clip began.</summary>
    public double BeganAt { get; private set; }

    /// <summary>Plays the clip from its beginning, even if it is already playing.</summary>
    public void Play()
    {
        Stop();
        if (Clip is not { } clip)
            return;
        gameVolume = Game.Current.Volume;
        sound = Game.Current.Host.Sound.Play(clip, volume * gameVolume, Loop);
        BeganAt = Game.Current.Time.Now;
        IsPlaying = true;
    }

    public void Stop()
    {
        sound?.Stop();
        sound = null;
        IsPlaying = false;
    }

    /// <summary>Does not stop the device at the clip's end: it may have begun late, and is still playing the rest.</summary>
    protected internal override void OnFrame()
    {
        if (IsPlaying && !Loop && Game.Current.Time.Now >= BeganAt + Clip!.Seconds)
            IsPlaying = false;
        if (sound != null && gameVolume != Game.Current.Volume)
            Volume = volume;
    }

    protected internal override void OnDisabled() => Stop();
}
