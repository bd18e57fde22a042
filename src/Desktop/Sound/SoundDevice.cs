using Larkon.Engine;
using Microsoft.Xna.Framework.Audio;

namespace Larkon.Desktop;

/// <summary>Plays sounds through the system's sound device. Until it is open, and on machines without one, the game is silent.</summary>
sealed class SoundDevice : ISoundDevice, IDisposable
{
    /// <summary>Seconds. Longer sounds are unpacked while they play.</summary>
    const double LongestWhole = 15;

    readonly Task<bool> opening = Task.Run(Open);
    readonly Dictionary<string, Task<SoundEffect>> effects = [];
    readonly List<PlayingSound> playing = [];

    public IPlayingSound? Play(SoundClip clip, float volume, bool loop)
    {
        if (opening.IsCompleted && !opening.Result)
            return null;
        PlayingSound sound = clip.Seconds > LongestWhole ? new StreamedSound(clip.File, loop) : new WholeSound(clip.File, Effect(clip.File), loop);
        sound.Volume = volume;
        playing.Add(sound);
        return sound;
    }

    /// <summary>Starts the sounds that were unpacked, continues the long ones, and removes those that have ended.</summary>
    public void Update()
    {
        if (!opening.IsCompleted)
            return;
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            if (opening.Result && playing[i].Continue())
                continue;
            playing[i].Dispose();
            playing.RemoveAt(i);
        }
    }

    public void Dispose()
    {
        foreach (var sound in playing)
            sound.Dispose();
        Task.WhenAll(effects.Values).ContinueWith(static _ => { }, TaskScheduler.Default).Wait();
        opening.Wait();
    }

    static bool Open()
    {
        try
        {
            SoundEffect.Initialize();
            return true;
        }
        catch (Exception failure) when (failure is NoAudioHardwareException or DllNotFoundException or TypeInitializationException)
        {
            Log.Info($"There will be no sound: {failure.Message}");
            return false;
        }
    }

    Task<SoundEffect> Effect(string file)
    {
        if (!effects.TryGetValue(file, out var effect))
            effects[file] = effect = Load(file);
        return effect;
    }

    async Task<SoundEffect> Load(string file)
    {
        await opening.ConfigureAwait(false);
        using var reader = new SoundReader(file);
        return new SoundEffect(reader.ReadAll(), reader.Rate, reader.Channels);
    }
}
