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

    readonly BlockingCollection<Work> waiting = [];
    readonly TaskCompletionSource<string?> opened = new();
    readonly Thread thread;
    Work? now;

    sealed record Work(Vector2 Screen, Action<Canvas> Draw, Func<DesktopHost, object> Look, TaskCompletionSource<object> Result) : IScreen
    {
        void IScreen.Draw(Canvas canvas) => Draw(canvas);
    }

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
        if (opened.Task.Result is { } missing)
            Assert.Skip($"This machine has no screen: {missing}");
        var work = new Work(screen, draw, host => look(host), new TaskCompletionSource<object>());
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
        if (now is { } done)
        {
            now = null;
            try
            {
                done.Result.SetResult(done.Look(host));
            }
            catch (Exception failure)
            {
                done.Result.SetException(failure);
            }
        }
        if (waiting.TryTake(out now))
        {
            host.Game?.Dispose();
            host.Game = new Game(host) { Screen = now.Screen };
            host.Game.Screens.Add(now);
        }
        else if (waiting.IsCompleted)
        {
            host.Quit();
        }
    }
}
