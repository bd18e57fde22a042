using System.Numerics;

namespace Larkon.Client;

/// <summary>Moves its object to and fro, to draw attention to it.</summary>
public sealed class Nod : Behaviour
{
    const double Seconds = 1.1;

    Vector3 start;

    /// <summary>How far the object moves.</summary>
    public Vector3 Way { get; set; }

    protected override void OnStarted()
    {
        start = Owner.LocalPosition;
        foreach (var picture in Owner.AllBelow<Drawable>())
            picture.IsAmbient = true;
    }

    protected override void OnFrame() =>
        Owner.LocalPosition = start + Way * (float)(1 - Math.Cos(Game.Current.Time.Now / Seconds * Math.Tau)) / 2;
}
