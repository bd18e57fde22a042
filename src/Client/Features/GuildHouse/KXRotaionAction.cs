namespace Larkon.Client;

/// <summary>A wheel of fortune. It turns until the result is known, and stops there after one or two more turns.</summary>
public sealed class KXRotaionAction : Behaviour
{
    const float TopSpeed = 18;    // degrees per step
    const float Acceleration = 14;
    const float Brake = 1.2f;
    const float Tolerance = 1;

    enum Phase { Resting, Running, Settling }

    Phase phase;
    float speed;
    float turned;
    int steps;

    /// <summary>The final angle in degrees, two turns further; null while the result isn't known.</summary>
    float? result;

    PnxDrawTexture Wheel => Owner.Get<PnxDrawTexture>()!;

    /// <summary>Raised when the wheel has stopped at the result.</summary>
    public event Action? Settled;

    public bool IsTurning => phase != Phase.Resting;

    /// <summary>Starts the wheel, unless it is turning.</summary>
    public void OnStartRotate()
    {
        if (phase != Phase.Resting)
            return;
        (phase, speed, steps, result) = (Phase.Running, 0, 0, null);
        Wheel.IsRotation = true;
        Wheel.PrivotPoint = Wheel.Rect.Position + Wheel.Rect.Size / 2;
        turned = Wheel.RotAngle;
    }

    /// <summary>Lets the wheel stop at an angle. A later call replaces the angle, even while the wheel is slowing down.</summary>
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
        if (phase != Phase.Settling || Math.Abs(turned - result!.Value) > Tolerance)
            return;
        phase = Phase.Resting;
        Settled?.Invoke();
    }

    void Run()
    {
        if (speed < TopSpeed)
            speed += (float)Clock.Step * Acceleration * MathF.Sin(float.DegreesToRadians(++steps));
        turned += speed;
        // The wheel begins to slow down half a turn before the result, so that it always takes the same time.
        if (result is not { } end || Math.Abs((end - 180) % 360 - turned % 360) > speed)
            return;
        turned %= 360;
        phase = Phase.Settling;
    }
}
