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

    double livelyUntil = LivelySeconds;
    int steps;

    /// <summary>The player does something, or something moves that he looks at.</summary>
    public void Stir(double now) => livelyUntil = now + LivelySeconds;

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
