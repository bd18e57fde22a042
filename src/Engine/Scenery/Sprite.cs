using System.Numerics;

namespace Larkon.Engine;

/// <summary>A figure that plays the animations of its sheet.</summary>
public sealed class Sprite : Drawable
{
    SpriteSheet? sheet;
    SpriteAnimation[] animations = [];
    SpriteAnimation? now;
    SpriteAnimation? next;
    double startedAt;
    double nextAt;

    /// <summary>The pictures. Every sprite has its own copy of the animations' settings.</summary>
    public SpriteSheet? Sheet
    {
        get => sheet;
        set
        {
            sheet = value;
            animations = [.. value?.Animations.Select(animation => animation with { }) ?? []];
            (now, next) = (null, null);
            PlayDefault();
        }
    }

    /// <summary>What is played when another animation hands over to it; the first one unless somebody chose.</summary>
    public string DefaultAnimation { get; set; } = "";

    public SpriteAnimation? Current => now;

    /// <summary>How fast all animations run.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>So many pictures ahead of others is this one in animations without end: a rank of soldiers is not a machine.</summary>
    public int Ahead { get; set; }

    /// <summary>Where the feet stand, seen from the object, y upwards.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>The art faces left; mirrored it faces right.</summary>
    public bool IsMirrored { get; set; }

    /// <summary>Raised when the current animation has been played as often as it should.</summary>
    public event Action<Sprite, SpriteAnimation>? Ended;

    /// <summary>How large a unit of the sheet is.</summary>
    public float Unit { get; set; } = 1;

    /// <summary>The size of a frame.</summary>
    public Vector2 Size => now is { Frames.Length: > 0 } ? now.Frames[0].Size * Unit : Vector2.Zero;

    /// <summary>The present frame, for whoever shows the figure somewhere else.</summary>
    public (Texture? Sheet, Rect Frame) Shown => now is { Frames.Length: > 0 } && IsShown ? (sheet?.Texture, now.Frames[FrameOf(now)]) : default;

    /// <summary>The middle of a frame, seen from the feet, y upwards.</summary>
    public Vector2 Centre => sheet is null ? Vector2.Zero : (Size / 2 - sheet.Foot * Unit) * new Vector2(IsMirrored ? -1 : 1, -1);

    public SpriteAnimation? Find(string name) => Array.Find(animations, animation => animation.Name == name);

    /// <summary>Starts an animation from its first frame.</summary>
    /// <returns>Whether the sheet has it.</returns>
    public bool Play(string name) => Play(name, 0);

    /// <inheritdoc cref="Play(string)"/>
    /// <param name="late">So many seconds the present one goes on before.</param>
    public bool Play(string name, double late)
    {
        if (Find(name) is not { } animation)
            return false;
        (next, nextAt) = (animation, Game.Current.Time.Now + late);
        if (late <= 0)
            Begin();
        return true;
    }

    public void PlayDefault()
    {
        if (!Play(DefaultAnimation) && animations.Length > 0)
            Play(animations[0].Name);
    }

    protected internal override void OnFrame()
    {
        if (next != null && Game.Current.Time.Now >= nextAt)
            Begin();
        if (now is not { Loops: > 0 } playing || playing.End == AnimationEnd.Sway || Played < playing.Seconds * playing.Loops)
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
        canvas.Picture(sheet.Texture, frame, new Rect(target.Position * Unit + Offset * new Vector2(1, -1), target.Size * Unit), Color, Blend);
    }

    void Begin() => (now, startedAt, next, IsShown) = (next, nextAt, null, true);

    double Played => (Game.Current.Time.Now - startedAt) * Speed;

    int FrameOf(SpriteAnimation playing)
    {
        if (startedAt == double.NegativeInfinity)
            return playing.Frames.Length - 1;
        var (frame, count) = ((long)(Played * playing.FramesPerSecond), playing.Frames.Length);
        if (playing.Loops == 0)
            return (int)((frame + Ahead) % count);
        if (frame < count * playing.Loops)
            return (int)(frame % count);
        return playing.End == AnimationEnd.Sway ? count - 1 - (int)((frame - count * playing.Loops) % 2) : count - 1;
    }
}
