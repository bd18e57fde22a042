namespace Larkon.Desktop;

/// <summary>
/// Says which steps of the game are worth a picture: all of them while something happens, fewer while only weather and clouds move or
/// another program is in front, and none when nobody can see the window.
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

    /// <summary>The player does something.</summary>
    public void Stir(double now) => livelyUntil = now + LivelySeconds;

    /// <summary>Hears of each picture whether anything but weather was different. What blinks now and then is no movement yet.</summary>
    public void Drawn(bool isDifferent, double now)
    {
        if (isDifferent && hasChanged)
            Stir(now);
        hasChanged = isDifferent;
    }

    /// <summary>
    /// Unpacking pictures leaves much behind, which nobody clears away while little happens. A quiet moment after it is a good one: the
    /// player doesn't notice the pause.
    /// </summary>
    /// <param name="unpacked">How many pictures have been unpacked so far.</param>
    public bool IsTimeToTidy(int unpacked, double now)
    {
        if (unpacked == tidiedUp || now < livelyUntil + QuietSeconds)
            return false;
        tidiedUp = unpacked;
        return true;
    }

    /// <summary>Counts the steps that have passed.</summary>
    /// <returns>Whether it is time for a picture.</returns>
    public bool IsDue(int passed, double now, bool isInFront, bool isVisible)
    {
        steps += passed;
        if (!isVisible || steps < (now < livelyUntil ? 1 : isInFront ? StepsWhenCalm : StepsBehindOthers))
            return false;
        steps = 0;
        return true;
    }
}
