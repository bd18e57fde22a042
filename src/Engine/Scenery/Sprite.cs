using System.Numerics;

namespace Larkon.Engine;

/// <summary>A figure that plays the animations of its sheet.</summary>
public sealed class Sprite : Drawable
{
    SpriteSheet? sheet;
    SpriteAnimation[] animations = [];
    SpriteAnimation? now;
    double startedAt;

    /// <summary>The pictures. Every sprite has its own copy of the animations' settings.</summary>
    public SpriteSheet? Sheet
    {
        get => sheet;
        set
        {
            sheet = value;
            animations = [.. value?.Animations.Select(animation => animation with { }) ?? []];
            now = null;
            PlayDefault();
        }
    }

    public IReadOnlyList<SpriteAnimation> Animations => animations;

    /// <summary>What is played when another animation hands over to it; the first one unless somebody chose.</summary>
    public string DefaultAnimation { get; set; } = "";

    public SpriteAnimation? Current => now;

    /// <summary>How fast all animations run.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The art faces left; mirrored it faces right.</summary>
    public bool IsMirrored { get; set; }

    /// <summary>Raised when the current animation has been played as often as it should.</summary>
    public event Action<Sprite, SpriteAnimation>? Ended;

    /// <summary>How large a unit of the sheet is.</summary>
    public float Unit { get; set; } = 1;

    /// <summary>The size of a frame.</summary>
    public Vector2 Size => now is { Frames.Length: > 0 } ? now.Frames[0].Size * Unit : Vector2.Zero;

    /// <summary>The middle of a frame, seen from the feet, y upwards.</summary>
    public Vector2 Centre => sheet is null ? Vector2.Zero : (Size / 2 - sheet.Foot * Unit) * new Vector2(IsMirrored ? -1 : 1, -1);

    public SpriteAnimation? Find(string name) => Array.Find(animations, animation => animation.Name == name);

    /// <summary>Starts an animation from its first frame.</summary>
    /// <returns>Whether the sheet has it.</returns>
    public bool Play(string name)
    {
        if (Find(name) is not { } animation)
            return false;
        (now, startedAt, IsShown) = (animation, Game.Current.Time.Now, true);
        return true;
    }

    public void PlayDefault()
    {
        if (!Play(DefaultAnimation) && animations.Length > 0)
            Play(animations[0].Name);
    }

    protected internal override void OnFrame()
    {
        if (now is not { Loops: > 0 } playing || Played < playing.Seconds * playing.Loops)
            return;
        playing = now;
        switch (playing.End)
        {
            case AnimationEnd.Default:
                PlayDefault();
                break;
            case AnimationEnd.Hide:
                IsShown = false;
                break;
            default:
                if (startedAt == double.NegativeInfinity)
                    return;
                startedAt = double.NegativeInfinity;
                break;
        }
        Ended?.Invoke(this, playing);
    }

    protected override void Draw(Canvas canvas)
    {
        if (now is not { Frames.Length: > 0 } playing || sheet is null)
            return;
        var frame = playing.Frames[FrameOf(playing)];
        var target = new Rect(-sheet.Foot, frame.Size);
        if (IsMirrored)
        {
            target = target with { X = sheet.Foot.X - frame.Width };
            frame = frame with { X = frame.Right, Width = -frame.Width };
        }
        canvas.Picture(sheet.Texture, frame, new Rect(target.Position * Unit, target.Size * Unit), Color, Blend);
    }

    double Played => (Game.Current.Time.Now - startedAt) * Speed;

    int FrameOf(SpriteAnimation playing)
    {
        if (startedAt == double.NegativeInfinity)
            return playing.Frames.Length - 1;
        var frame = (long)(Played * playing.FramesPerSecond);
        return playing.Loops > 0 && frame >= playing.Frames.Length * playing.Loops
            ? playing.Frames.Length - 1
            : (int)(frame % playing.Frames.Length);
    }
}
