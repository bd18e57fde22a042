namespace Larkon.Desktop;

/// <summary>
/// Decides which steps of the game are painted: all while something happens, fewer while only weather and clouds move or another program is in front, and none
/// while the window is invisible.
/// </summary>
sealed class Tempo
{
    const double LivelySeconds = 0.25;
    const int StepsWhenCalm = 3;
    const int StepsBehindOthers = 6;
    const double QuietSeconds = 2;

    double livelyUntil = LivelySeconds;
    int steps;
    int tidiedUp;
    bool hasChanged;

    /// <summary>Called when the player has done something.</summary>
    public void Stir(double now) => livelyUntil = now + LivelySeconds;

    /// <summary>Called after each frame. Only changes in two successive frames count as movement, so that a blinking caret doesn't.</summary>
    public void Drawn(bool isDifferent, double now)
    {
        if (isDifferent && hasChanged)
            Stir(now);
        hasChanged = isDifferent;
    }

    /// <summary>Whether to collect garbage now. Unpacking pictures leaves much of it. In a quiet moment, the player doesn't notice the pause.</summary>
    /// <param name="unpacked">The number of pictures that were unpacked so far.</param>
    public bool IsTimeToTidy(int unpacked, double now)
    {
        if (unpacked == tidiedUp || now < livelyUntil + QuietSeconds)
            return false;
        tidiedUp = unpacked;
        return true;
    }

    /// <summary>Counts the steps since the last frame.</summary>
    /// <returns>Whether to paint a frame now.</returns>
    public bool IsDue(int passed, double now, bool isInFront, bool isVisible)
    {
        steps += passed;
        if (!isVisible || steps < (now < livelyUntil ? 1 : isInFront ? StepsWhenCalm : StepsBehindOthers))
            return false;
        steps = 0;
        return true;
    }
}
