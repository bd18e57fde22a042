namespace Larkon.Engine;

/// <summary>Plays clips. A machine without sound plays nothing, and everything else goes on as with sound.</summary>
public interface ISoundDevice
{
    /// <summary>Starts a clip; none when it can't be heard.</summary>
    IPlayingSound? Play(SoundClip clip, float volume, bool loop);
}

public interface IPlayingSound
{
    float Volume { get; set; }

    void Stop();
}

/// <summary>A sound that can be played. Its length is known without a sound device.</summary>
/// <param name="File">The file in Ogg Vorbis.</param>
/// <param name="Seconds">How long it lasts.</param>
public sealed record SoundClip(string Name, string File, double Seconds);
