using System.Diagnostics;

namespace Larkon.Realm;

/// <summary>Brings the state into its file: every few seconds, and soon after somebody has left. The answers never wait for the disk.</summary>
sealed class Archive(StateFile file, World world)
{
    static readonly TimeSpan Interval = TimeSpan.FromSeconds(5);

    Task writing = Task.CompletedTask;
    long last = Stopwatch.GetTimestamp();
    bool isDue;
    bool isUrgent;

    /// <summary>Something may have changed.</summary>
    public void Note() => isDue = true;

    /// <summary>Somebody has left, and may end the realm next.</summary>
    public void Hurry() => isDue = isUrgent = true;

    /// <summary>Begins to write when it is time. Call it between two answers.</summary>
    public void Step()
    {
        if (!isDue || !writing.IsCompleted || !isUrgent && Stopwatch.GetElapsedTime(last) < Interval)
            return;
        var state = Begin();
        writing = Task.Run(() => Write(state));
    }

    /// <summary>Writes the state now, and waits for it.</summary>
    public void Finish()
    {
        writing.Wait();
        Write(Begin());
    }

    byte[] Begin()
    {
        isDue = isUrgent = false;
        last = Stopwatch.GetTimestamp();
        return StateFile.Write(world.State);
    }

    /// <summary>When it fails the realm goes on and tries again, but whoever comes in hears of it.</summary>
    void Write(byte[] state)
    {
        try
        {
            file.Save(state);
            world.IsForgetful = false;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            isDue = true;
            if (!world.IsForgetful)
                world.Report($"The state is not saved: {failure.Message}");
            world.IsForgetful = true;
        }
    }
}
