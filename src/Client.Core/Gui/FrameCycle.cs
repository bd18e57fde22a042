namespace Larkon.Client;

/// <summary>Shows pictures or colours one after the other, again and again, until it is stopped. The second one comes after one full period.</summary>
sealed class FrameCycle(Component owner, Action<int> show)
{
    Routine? running;

    public void Start(int count, double seconds, double delay = 0)
    {
        running?.Stop();
        running = owner.Run(Play(count, seconds, delay));
    }

    /// <summary>Stops and shows the first picture or colour again.</summary>
    public void Stop()
    {
        running?.Stop();
        running = null;
        show(0);
    }

    IEnumerable<Wait> Play(int count, double seconds, double delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        for (var frame = 1; count > 0; frame++)
        {
            yield return Wait.Seconds(seconds);
            show(frame % count);
        }
    }
}
