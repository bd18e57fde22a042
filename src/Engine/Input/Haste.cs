namespace Larkon.Engine;

/// <summary>
/// Whoever clicks or types on and on means what was there when he began, not what comes up in between. After a moment without a stroke, or a
/// second of them, he means what he sees.
/// </summary>
public struct Haste()
{
    const double Longest = 1;

    /// <summary>Nobody sees something and answers it in less time.</summary>
    public const double Reaction = 0.25;

    double last = double.NegativeInfinity;

    /// <summary>When something was last done, in real seconds.</summary>
    public double Since { get; private set; } = double.PositiveInfinity;

    /// <summary>A finger is slower than a mouse.</summary>
    static double Pause => Game.Current.Router.IsFinger ? 0.8 : 0.4;

    static double Now => Game.Current.Time.Real;

    public readonly bool IsGoingOn => Now - last <= Pause && Now - Since <= Longest;

    /// <summary>A stroke has done something.</summary>
    public void Act() => Since = last = Now;

    /// <summary>A stroke came too early for what it has met.</summary>
    public void GoOn() => last = Now;
}
