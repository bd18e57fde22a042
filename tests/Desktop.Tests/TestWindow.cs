using System.Collections.Concurrent;
using System.Numerics;
using Larkon.Engine;

[assembly: AssemblyFixture(typeof(Larkon.Desktop.Tests.TestWindow))]

namespace Larkon.Desktop.Tests;

/// <summary>The one window of this process, on a thread of its own. Each test puts its picture into it.</summary>
public sealed class TestWindow : IDisposable
{
    public const int Width = 576;
    public const int Height = 360;

    readonly BlockingCollection<Action<DesktopHost>> waiting = [];
    readonly TaskCompletionSource<string?> opened = new();
    readonly Thread thread;

    public TestWindow()
    {
        thread = new Thread(Run) { IsBackground = true };
        thread.Start();
    }

    /// <summary>Draws on a virtual screen of this size and reads what then stands in the window.</summary>
    public Pixels Show(Vector2 screen, Action<Canvas> draw) => Show(screen, draw, host => host.Capture());

    /// <summary>Draws on a virtual screen of this size, then looks at the window on its own thread.</summary>
    public T Show<T>(Vector2 screen, Action<Canvas> draw, Func<DesktopHost, T> look) where T : notnull
    {
        Play(host =>
        {
            var game = new Game(host) { Screen = screen };
            game.Screens.Add(new Drawing(draw));
            return game;
        });
        return Do(look);
    }

    /// <summary>Puts a game into the window, in place of the last one. From then on it runs by itself.</summary>
    public void Play(Func<DesktopHost, Game> start) => Do(host =>
    {
        host.Game?.Dispose();
        return host.Game = start(host);
    });

    /// <summary>Does something on the window's own thread, after its next picture.</summary>
    public T Do<T>(Func<DesktopHost, T> work)
    {
        if (opened.Task.Result is { } missing)
            Assert.Skip($"This machine has no screen: {missing}");
        var result = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        waiting.Add(host =>
        {
            try
            {
                result.SetResult(work(host));
            }
            catch (Exception failure)
            {
                result.SetException(failure);
            }
        });
        return result.Task.GetAwaiter().GetResult();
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
        if (waiting.TryTake(out var work))
            work(host);
        else if (waiting.IsCompleted)
            host.Quit();
    }

    sealed class Drawing(Action<Canvas> draw) : IScreen
    {
        public void Draw(Canvas canvas) => draw(canvas);
    }
}
