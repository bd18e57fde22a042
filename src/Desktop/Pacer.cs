namespace Larkon.Desktop;

/// <summary>Keeps the game at sixty steps a second, whatever the display does. After a delay, only a few steps are made up for.</summary>
sealed class Pacer
{
    const double Step = Engine.Clock.Step;
    const int MostAtOnce = 4;

    double due;

    /// <summary>Returns how many steps are due at this time, in seconds.</summary>
    public int Take(double now)
    {
        if (due == 0 || now - due > Step * MostAtOnce)
            due = now - (due == 0 ? 0 : Step * (MostAtOnce - 1));
        var steps = 0;
        for (; due <= now; due += Step)
            steps++;
        return steps;
    }

    /// <summary>How many seconds there are until the next step.</summary>
    public double Rest(double now) => Math.Max(0, due - now);
}
