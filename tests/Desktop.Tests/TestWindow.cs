using System.Collections.Concurrent;
using System.Numerics;
using Larkon.Engine;

[assembly: AssemblyFixture(typeof(Larkon.Desktop.Tests.TestWindow))]

namespace Larkon.Desktop.Tests;

/// <summary>The one window of this process, on a thread of its own. Each test puts its game into it.</summary>
public sealed class TestWindow : IDisposable
{
    public const int Width = 576;
    public const int Height = 360;

    const double Patience = 20;

    readonly BlockingCollection<Work> waiting = [];
    readonly TaskCompletionSource<string?> opened = new();
    readonly Thread thread;
    Work? now;
    bool isLooking;

    sealed record Work(Action<Game> Begin, Func<Game, bool> IsReady, Func<DesktopHost, object> Look, TaskCompletionSource<object> Result);

    sealed class Drawing(Action<Canvas> draw) : IScreen
    {
        public void Draw(Canvas canvas) => draw(canvas);
    }

    public TestWindow()
    {
        thread = new Thread(Run) { IsBackground = true };
        thread.Start();
    }

    /// <summary>Draws on a virtual screen of this size and reads what then stands in the window.</summary>
    public Pixels Show(Vector2 screen, Action<Canvas> draw) => Show(screen, draw, host => host.Capture());

    /// <summary>Draws on a virtual screen of this size, then looks at the window on its own thread.</summary>
    public T Show<T>(Vector2 screen, Action<Canvas> draw, Func<DesktopHost, T> look) where T : notnull => Play(game =>
    {
        game.Screen = screen;
        game.Screens.Add(new Drawing(draw));
    }, _ => true, look);

    /// <summary>Plays until the game is ready and all its pictures are there, then looks at the window on its own thread.</summary>
    public T Play<T>(Action<Game> begin, Func<Game, bool> isReady, Func<DesktopHost, T> look) where T : notnull
    {
        if (opened.Task.Result is { } missing)
            Assert.Skip($"This machine has no screen: {missing}");
        var work = new Work(begin, isReady, host => look(host), new TaskCompletionSource<object>());
        waiting.Add(work);
        return (T)work.Result.Task.GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        waiting.CompleteAdding();
        thread.Join();
    }

    void Run()
    {
        try
        {
            using var host = new DesktopHost(new Vector2(Width, Height));
            host.Painted += _ => Turn(host);
            host.Run(() => opened.SetResult(null));
        }
        catch (NoWindowException failure)
        {
            opened.TrySetResult(failure.Message);
        }
    }

    void Turn(DesktopHost host)
    {
        if (isLooking || (now is { } work && !IsDone(work, host)))
            return;
        if (waiting.TryTake(out now))
        {
            host.Game?.Dispose();
            host.Game = new Game(host, ContentFolders.Open());
            now.Begin(host.Game);
        }
        else if (waiting.IsCompleted)
        {
            host.Quit();
        }
    }

    /// <summary>Lets the test look as soon as there is something to see. It may paint again meanwhile.</summary>
    bool IsDone(Work work, DesktopHost host)
    {
        var isLate = host.Game!.Time.Now > Patience;
        if (!isLate && (!host.IsComplete || !work.IsReady(host.Game)))
            return false;
        isLooking = true;
        try
        {
            if (isLate)
                throw new TimeoutException("The game does not come to what the test wants to see.");
            work.Result.SetResult(work.Look(host));
        }
        catch (Exception failure)
        {
            work.Result.SetException(failure);
        }
        isLooking = false;
        return true;
    }
}
