using Larkon.Desktop;
using Larkon.Engine;

namespace Larkon.Stage;

/// <summary>Plays a scene and saves pictures of it at exact times. The game is paused until each picture is complete.</summary>
sealed class Film(DesktopHost host, string to)
{
    readonly Queue<(double At, Action? Act)> cues = new();
    int taken;
    int still;
    bool isOver;

    /// <summary>Called after the last picture.</summary>
    public Action? Ended { get; init; }

    public void Play(IEnumerable<(double At, Action? Act)> scene)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(to))!);
        foreach (var cue in scene)
            cues.Enqueue(cue);
        host.Painted += Take;
        new SceneObject("Director").Add(new Director { Film = this });
    }

    /// <summary>Runs the actions that are due. A cue without an action is a picture.</summary>
    public void Advance()
    {
        var game = Game.Current;
        while (game.Time.Scale > 0 && cues.TryPeek(out var cue) && cue.At <= game.Time.Now)
        {
            if (cue.Act is null)
            {
                game.Time.Scale = 0;
                return;
            }
            cues.Dequeue();
            cue.Act();
        }
        if (cues.Count > 0 || isOver)
            return;
        isOver = true;
        host.Quit();
        Ended?.Invoke();
    }

    void Take(ReadOnlySpan<DrawCommand> _)
    {
        if (host.Game is not { Time.Scale: 0 } game || !host.IsComplete || still++ < 3)
            return;
        host.Save($"{to}-{++taken}.png");
        (still, game.Time.Scale) = (0, 1);
        cues.Dequeue();
    }

    sealed class Director : Behaviour
    {
        public required Film Film { get; init; }

        protected override void OnLateFrame() => Film.Advance();
    }
}
