/*
 * Takes a sound from unpacking to its end, driven by SoundDevice, which calls Continue again and
 * again. While IsReady is false nothing happens; then Begin supplies the instance, which is
 * started, and later calls ask Feed whether it goes on. The first false makes SoundDevice dispose
 * the sound and drop it. WholeSound waits for a single task, while StreamedSound alternates
 * between reading a piece on another thread and queueing it.
 */
using Larkon.Engine;
using Microsoft.Xna.Framework.Audio;

namespace Larkon.Desktop;

/// <summary>A sound that is being unpacked or played.</summary>
abstract class PlayingSound(string file) : IPlayingSound, IDisposable
{
    SoundEffectInstance? instance;
    float volume = 1;
    bool isStopped;

    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            if (instance != null)
                instance.Volume = volume;
        }
    }

    public void Stop()
    {
        if (!isStopped)
            instance?.Stop();
        isStopped = true;
    }

    /// <summary>Starts the sound when it is unpacked, and continues it after that.</summary>
    /// <returns>False if the sound has ended.</returns>
    public bool Continue()
    {
        if (isStopped)
            return false;
        if (instance is null && !IsReady)
            return true;
        // Begin rethrows what went wrong while unpacking, so an unreadable file ends here with a
        // warning and false instead of an exception in the caller.
        try
        {
            if (instance is not null)
                return Feed(instance);
            instance = Begin();
            instance.Volume = volume;
            instance.Play();
            return true;
        }
        catch (Exception failure)
        {
            if (failure is not InstancePlayLimitException)
                Log.Warning($"{file} can't be played: {failure.GetBaseException().Message}");
            return false;
        }
    }

    public virtual void Dispose()
    {
        isStopped = true;
        instance?.Dispose();
    }

    protected abstract bool IsReady { get; }

    protected abstract SoundEffectInstance Begin();

    /// <returns>False if the sound has ended.</returns>
    protected abstract bool Feed(SoundEffectInstance playing);
}

/// <summary>A short sound. It is unpacked as a whole, and kept for the next time.</summary>
sealed class WholeSound(string file, Task<SoundEffect> effect, bool loop) : PlayingSound(file)
{
    protected override bool IsReady => effect.IsCompleted;

    protected override SoundEffectInstance Begin()
    {
        var instance = effect.GetAwaiter().GetResult().CreateInstance();
        instance.IsLooped = loop;
        return instance;
    }

    protected override bool Feed(SoundEffectInstance playing) => playing.State != SoundState.Stopped;
}

/// <summary>A long sound, unpacked on another thread while it plays.</summary>
sealed class StreamedSound(string file, bool loop) : PlayingSound(file)
{
    /// <summary>
    /// In pieces of half a second, so about two seconds are queued at most.
    /// </summary>
    const int Ahead = 4;

    readonly Task<SoundReader> opening = Task.Run(() => new SoundReader(file));
    Task<byte[]>? next;

    /// <summary>
    /// A failed opening counts as ready, so that Begin can rethrow its exception. Asking for the
    /// first time also orders the first piece.
    /// </summary>
    protected override bool IsReady => opening.IsFaulted || (next ??= opening.ContinueWith(Read, TaskScheduler.Default)).IsCompleted;

    protected override SoundEffectInstance Begin()
    {
        var reader = opening.GetAwaiter().GetResult();
        var instance = new DynamicSoundEffectInstance(reader.Rate, reader.Channels);
        Feed(instance);
        return instance;
    }

    protected override bool Feed(SoundEffectInstance playing)
    {
        var stream = (DynamicSoundEffectInstance)playing;
        if (next is { IsCompleted: true } piece && stream.PendingBufferCount < Ahead)
        {
            var data = piece.GetAwaiter().GetResult();
            // The next piece is ordered only when the one before is finished, so two reads never
            // use the reader at once. An empty piece marks the end.
            next = data.Length == 0 ? null : opening.ContinueWith(Read, TaskScheduler.Default);
            if (data.Length > 0)
                stream.SubmitBuffer(data);
        }
        // After the last piece, the sound lasts until the queue has run dry.
        return next != null || stream.PendingBufferCount > 0;
    }

    public override void Dispose()
    {
        base.Dispose();
        // A read may still be running, so the reader is disposed only after it.
        var last = (Task?)next ?? opening;
        last.ContinueWith(_ => { if (opening.IsCompletedSuccessfully) opening.Result.Dispose(); }, TaskScheduler.Default);
    }

    /// <summary>Reads half a second.</summary>
    byte[] Read(Task<SoundReader> reader) => reader.Result.Read(reader.Result.Rate / 2, loop);
}
