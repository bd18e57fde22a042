namespace Larkon.Client;

/// <summary>Changes the colour of its light for a moment, as lightning or a fire does.</summary>
public sealed class LightController : Behaviour
{
    /// <summary>Changes the light to a colour. At the end it has its own colour again.</summary>
    public void ColorTo(Color color, double seconds, string ease = "easeOutExpo")
    {
        if (Owner.Get<SceneLight>() is not { } light)
            return;
        var own = light.Color;
        Owner.Tween(own, color, seconds, now => light.Color = now, ease, ended: () => light.Color = own);
    }
}
