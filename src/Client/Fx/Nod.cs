namespace Larkon.Client;

/// <summary>Moves its object to the right and back again and again, as a sign that wants to be seen.</summary>
public sealed class Nod : Behaviour
{
    const double Seconds = 1.1;

    float start;

    /// <summary>How far it goes.</summary>
    public float Width { get; set; }

    protected override void OnStarted()
    {
        start = Owner.LocalPosition.X;
        foreach (var picture in Owner.AllBelow<Drawable>())
            picture.IsAmbient = true;
    }

    protected override void OnFrame() =>
        Owner.LocalPosition = Owner.LocalPosition with { X = start + Width * (float)(1 - Math.Cos(Game.Current.Time.Now / Seconds * Math.Tau)) / 2 };
}
