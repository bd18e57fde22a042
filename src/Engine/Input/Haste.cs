namespace Larkon.Engine;

/// <summary>
/// A series of quick clicks or key strokes. The player aimed all of them at what was there when the series began, so what has
/// appeared since should ignore them. The series ends after a pause, or a second after the last stroke that did something.
/// </summary>
public struct Haste()
{
    /// <summary>The series ends at the latest this number of seconds after the last stroke that did something.</summary>
    public const double Longest = 1;

    /// <summary>Seconds that a player needs at least to see something and react.</summary>
    public const double Reaction = 0.25;

    double last = double.NegativeInfinity;

    /// <summary>The time of the last stroke that did something, in real seconds.</summary>
    public double Since { get; private set; } = double.PositiveInfinity;

    /// <summary>The longest pause within a series, in seconds. Fingers are slower than a mouse.</summary>
    static double Pause => Game.Current.Router.IsFinger ? 0.8 : 0.4;

    static double Now => Game.Current.Time.Real;

    public readonly bool IsGoingOn => Now - last <= Pause && Now - Since <= Longest;

    /// <summary>To be called when a stroke has done something.</summary>
    public void Act() => Since = last = Now;

    /// <summary>To be called when a stroke was ignored because of this series: the series continues.</summary>
    public void GoOn() => last = Now;
}
