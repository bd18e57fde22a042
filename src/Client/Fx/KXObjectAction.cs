using System.Numerics;

namespace Larkon.Client;

/// <summary>Rotates its object: first fast, then until it stops.</summary>
public sealed class KXObjectAction : Behaviour
{
    /// <summary>Ten turns in ten seconds.</summary>
    public void Setp_01() => Turn(-10 * 360, 10);

    /// <summary>A little more than one turn, from the present angle.</summary>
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
