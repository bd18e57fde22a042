namespace Larkon.Engine;

/// <summary>Plays clips. Without a sound device nothing is played, and everything else works the same.</summary>
public interface ISoundDevice
{
    /// <summary>Starts a clip; null if it can't be heard.</summary>
    IPlayingSound? Play(SoundClip clip, float volume, bool loop);
}

public interface IPlayingSound
{
    float Volume { get; set; }

    void Stop();
}

/// <summary>A sound that can be played. Its length is known without a sound device.</summary>
/// <param name="File">The path of a file in Ogg Vorbis format.</param>
public sealed record SoundClip(string Name, string File, double Seconds);
