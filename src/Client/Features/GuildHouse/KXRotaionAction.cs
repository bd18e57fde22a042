namespace Larkon.Client;

/// <summary>
/// Turns the picture that it sits on like a wheel of fortune: it gathers speed, runs until somebody knows what it shall show, and
/// settles there after one or two turns more.
/// </summary>
public sealed class KXRotaionAction : Behaviour
{
    const float TopSpeed = 18;    // degrees in a step
    const float Push = 14;
    const float Brake = 1.2f;
    const float Near = 1;

    enum Phase { Resting, Running, Settling }

    Phase phase;
    float speed;
    float turned;
    int steps;

    /// <summary>Where it shall stand in the end, two turns on.</summary>
    float? result;

    PnxDrawTexture Wheel => Owner.Get<PnxDrawTexture>()!;

    /// <summary>The wheel stands still and shows the result.</summary>
    public event Action? Settled;

    public bool IsTurning => phase != Phase.Resting;

    /// <summary>Sets it in motion. A wheel that turns already goes on.</summary>
    public void OnStartRotate()
    {
        if (phase != Phase.Resting)
            return;
        (phase, speed, steps, result) = (Phase.Running, 0, 0, null);
        Wheel.IsRotation = true;
        Wheel.PrivotPoint = Wheel.Rect.Position + Wheel.Rect.Size / 2;
        turned = Wheel.RotAngle;
    }

    /// <summary>Lets it come to rest at an angle. The last word counts, also while it settles.</summary>
    public void OnStopRotate(float degree) => result = degree + 720;

    protected override void OnFrame()
    {
        if (phase == Phase.Resting)
            return;
        if (phase == Phase.Running)
            Run();
        else
            turned += (result!.Value - turned) * (float)Clock.Step * Brake;
        Wheel.RotAngle = turned;
        if (phase != Phase.Settling || Math.Abs(turned - result!.Value) > Near)
            return;
        phase = Phase.Resting;
        Settled?.Invoke();
    }

    void Run()
    {
        if (speed < TopSpeed)
            speed += (float)Clock.Step * Push * MathF.Sin(float.DegreesToRadians(++steps));
        turned += speed;
        // Half a turn before the result it lets go, so that it always brakes over the same way.
        if (result is not { } end || Math.Abs((end - 180) % 360 - turned % 360) > speed)
            return;
        turned %= 360;
        phase = Phase.Settling;
    }
}
