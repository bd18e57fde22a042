using System.Numerics;

namespace Larkon.Engine;

/// <summary>A figure or building that plays the animations of its sheet.</summary>
public sealed class Sprite : Drawable
{
    SpriteSheet? sheet;
    SpriteAnimation[] animations = [];
    SpriteAnimation? current;
    SpriteAnimation? next;
    double startedAt;
    double nextAt;

    /// <summary>The pictures and animations. Each sprite has its own copy of the animations' settings.</summary>
    public SpriteSheet? Sheet
    {
        get => sheet;
        set
        {
            sheet = value;
            animations = [.. value?.Animations.Select(animation => animation with { }) ?? []];
            (current, next) = (null, null);
            PlayDefault();
        }
    }

    /// <summary>The animation to play after one that ends with <see cref="AnimationEnd.Default"/>. If there is none of this name, the sheet's first.</summary>
    public string DefaultAnimation { get; set; } = "";

    public SpriteAnimation? Current => current;

    /// <summary>The speed of all animations; 1 is normal.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>How many pictures this sprite is ahead in endless animations, so that soldiers in a rank do not move in step.</summary>
    public int Ahead { get; set; }

    /// <summary>The position of the feet relative to the object, y upwards.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>Whether the figure faces right. The pictures face left.</summary>
    public bool IsMirrored { get; set; }

    /// <summary>Raised when the current animation has been played as often as <see cref="SpriteAnimation.Loops"/> says.</summary>
    public event Action<Sprite, SpriteAnimation>? Ended;

    /// <summary>The size of one unit of the sheet in world units.</summary>
    public float Unit { get; set; } = 1;

    /// <summary>The size of a frame in world units.</summary>
    public Vector2 Size => current is { Frames.Length: > 0 } ? current.Frames[0].Size * Unit : Vector2.Zero;

    /// <summary>The present frame, for code that shows the figure somewhere else.</summary>
    public (Texture? Sheet, Rect Frame) Shown => current is { Frames.Length: > 0 } && IsShown ? (sheet?.Texture, current.Frames[FrameOf(current)]) : default;

    /// <summary>The middle of a frame relative to the feet, y upwards.</summary>
    public Vector2 Centre => sheet is null ? Vector2.Zero : (Size / 2 - sheet.Foot * Unit) * new Vector2(IsMirrored ? -1 : 1, -1);

    public SpriteAnimation? Find(string name) => Array.Find(animations, animation => animation.Name == name);

    /// <summary>Starts an animation from its first frame.</summary>
    /// <returns>Whether the sheet has it.</returns>
    public bool Play(string name) => Play(name, 0);

    /// <inheritdoc cref="Play(string)"/>
    /// <param name="late">Seconds for which the present animation goes on before.</param>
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
        if (current is not { Loops: > 0 } playing || playing.End == AnimationEnd.Sway || Played < playing.Seconds * playing.Loops)
            return;
        playing = current;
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
        if (current is not { Frames.Length: > 0 } playing || sheet is null)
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

    void Begin() => (current, startedAt, next, IsShown) = (next, nextAt, null, true);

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
