namespace Larkon.Client;

/// <summary>Tints the light of its object for a while, as lightning or a fire does it.</summary>
public sealed class LightController : Behaviour
{
    /// <summary>Leads the light to a colour. At the end it has its own one again.</summary>
    public void ColorTo(Color color, double seconds, string ease = "easeOutExpo")
    {
        if (Owner.Get<SceneLight>() is not { } light)
            return;
        var own = light.Color;
        Owner.Tween(own, color, seconds, now => light.Color = now, ease, ended: () => light.Color = own);
    }
}
