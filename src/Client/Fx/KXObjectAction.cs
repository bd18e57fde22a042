using System.Numerics;

namespace Larkon.Client;

/// <summary>Turns the thing that it sits on: fast at first, and then as far as it runs.</summary>
public sealed class KXObjectAction : Behaviour
{
    /// <summary>Ten rounds, in ten seconds.</summary>
    public void Setp_01() => Turn(-10 * 360, 10);

    /// <summary>From wherever it is, a little more than one round.</summary>
    public void Setp_02()
    {
        Owner.CancelTweens();
        Turn(-405, 4);
    }

    void Turn(float degrees, double seconds)
    {
        var start = Owner.LocalRotation;
        Owner.Tween(0f, degrees, seconds, turned => Owner.LocalRotation = start + new Vector3(0, 0, turned));
    }
}
