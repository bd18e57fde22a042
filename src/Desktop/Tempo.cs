namespace Larkon.Desktop;

/// <summary>
/// Says which steps of the game are worth a picture: all of them while something happens, fewer while only weather and clouds move or
/// another program is in front, and none when nobody can see the window.
/// </summary>
sealed class Tempo
{
    const double LivelySeconds = 0.25;
    const int StepsWhenCalm = 4;
    const int StepsBehindOthers = 6;

    double livelyUntil = LivelySeconds;
    int steps;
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
