namespace Larkon.Engine;

/// <summary>One running game. It belongs to the thread that made it; several can run side by side, each on its own thread.</summary>
public sealed partial class Game : IDisposable
{
    [ThreadStatic]
    static Game? current;

    public Game()
    {
        current = this;
        Log.Begin();
    }

    /// <summary>The game of this thread.</summary>
    public static Game Current => current ?? throw new InvalidOperationException("No game runs on this thread.");

    public Singletons Singletons { get; } = new();

    public void Dispose()
    {
        if (current == this)
            current = null;
    }
}
