using System.Numerics;

namespace Larkon.Engine;

/// <summary>
/// Changes a value gradually from a start to an end, or until its object is destroyed. The last step
/// sets the exact end value; then <c>ended</c> is called once, but not after <see cref="Cancel"/>.
/// </summary>
public sealed class Tween
{
    readonly SceneObject owner;
    readonly double from;
    readonly double duration;
    readonly Func<float, float> ease;
    readonly Func<Action<float>> begin;
    readonly Action? ended;
    Action<float>? step;
    bool isOver;

    internal Tween(SceneObject owner, double delay, double duration, Func<float, float> ease, Func<Action<float>> begin, Action? ended)
    {
        (this.owner, this.duration, this.ease, this.begin, this.ended) = (owner, duration, ease, begin, ended);
        from = Game.Current.Time.Now + delay;
    }

    public bool IsRunning => !isOver && owner.IsAlive;

    public void Cancel() => isOver = true;

    internal bool Belongs(SceneObject to) => owner == to;

    internal void Advance(double now)
    {
        if (!IsRunning || now < from)
            return;
        var progress = duration <= 0 ? 1 : Math.Min(1, (now - from) / duration);
        try
        {
            step ??= begin();
            step(progress < 1 ? ease((float)progress) : ease == Ease.Named("punch") ? 0 : 1);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Tween of '{owner.Name}'");
        }
        if (progress < 1 || !IsRunning)
            return;
        isOver = true;
        try
        {
            ended?.Invoke();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"End of a tween of '{owner.Name}'");
        }
    }
}

/// <summary>Starts and stops tweens: <c>window.Tween(0f, 1f, 0.3, a => Alpha = a, "easeOutQuad");</c></summary>
public static class TweenExtensions
{
    public static Tween Tween(this SceneObject owner, float from, float to, double seconds, Action<float> step,
        string ease = "easeOutExpo", double delay = 0, Action? ended = null) =>
        Start(owner, seconds, ease, delay, ended, () => t => step(t == 1 ? to : from + (to - from) * t));

    public static Tween Tween(this SceneObject owner, Vector2 from, Vector2 to, double seconds, Action<Vector2> step,
        string ease = "easeOutExpo", double delay = 0, Action? ended = null) =>
        Start(owner, seconds, ease, delay, ended, () => t => step(t == 1 ? to : from + (to - from) * t));

    public static Tween Tween(this SceneObject owner, Color from, Color to, double seconds, Action<Color> step,
        string ease = "linear", double delay = 0, Action? ended = null) =>
        Start(owner, seconds, ease, delay, ended, () => t => step(Color.Mix(from, to, t)));

    /// <summary>Moves the object within its parent, starting from its position when the delay is over.</summary>
    public static Tween MoveTo(this SceneObject owner, Vector3 to, double seconds, string ease = "easeOutExpo", double delay = 0, Action? ended = null) =>
        Start(owner, seconds, ease, delay, ended, () =>
        {
            var from = owner.LocalPosition;
            return t => owner.LocalPosition = t == 1 ? to : from + (to - from) * t;
        });

    /// <summary>Scales the object, starting from its scale when the delay is over.</summary>
    public static Tween ScaleTo(this SceneObject owner, Vector3 to, double seconds, string ease = "easeOutExpo", double delay = 0, Action? ended = null) =>
        Start(owner, seconds, ease, delay, ended, () =>
        {
            var from = owner.LocalScale;
            return t => owner.LocalScale = t == 1 ? to : from + (to - from) * t;
        });

    /// <summary>Cancels all tweens of this object where they are, without calling their <c>ended</c>.</summary>
    public static void CancelTweens(this SceneObject owner) => Game.Current.Tweens.CancelAll(owner);

    static Tween Start(SceneObject owner, double seconds, string ease, double delay, Action? ended, Func<Action<float>> begin)
    {
        var tween = new Tween(owner, delay, seconds, Ease.Named(ease), begin, ended);
        Game.Current.Tweens.Add(tween);
        return tween;
    }
}
