using System.Collections.Concurrent;
using System.Numerics;
using Larkon.Engine;

[assembly: AssemblyFixture(typeof(Larkon.Desktop.Tests.TestWindow))]

namespace Larkon.Desktop.Tests;

/// <summary>The only window of this process, on its own thread. All tests share it.</summary>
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

    /// <summary>Draws on a virtual screen of this size and returns the pixels of the window.</summary>
    public Pixels Show(Vector2 screen, Action<Canvas> draw) => Show(screen, draw, host => host.Capture());

    /// <summary>Draws on a virtual screen of this size, then calls a function on the window's thread.</summary>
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

    /// <summary>Replaces the game in the window. The new one runs by itself.</summary>
    public void Play(Func<DesktopHost, Game> start) => Do(host =>
    {
        host.Game?.Dispose();
        return host.Game = start(host);
    });

    /// <summary>Calls a function on the window's thread, after the next frame.</summary>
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
