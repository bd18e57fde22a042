namespace Larkon.Engine;

/// <summary>The light over a scene: it colours everything, and above full strength it flashes.</summary>
public sealed class SceneLight : Behaviour
{
    public Color Color { get; set; } = Color.White;

    /// <summary>1 is plain daylight, 0 is night.</summary>
    public float Intensity { get; set; } = 1;

    internal Color Shade
    {
        get
        {
            var strength = Math.Clamp(Intensity, 0, 1);
            return new Color((byte)(Color.R * strength), (byte)(Color.G * strength), (byte)(Color.B * strength));
        }
    }

    internal void DrawFlash(Canvas canvas, Rect screen)
    {
        if (Owner.IsActive && Intensity > 1)
            canvas.Picture(Texture.White, screen, Color.WithAlpha(Math.Min(0.8f, (Intensity - 1) / 5)), Blend.Add);
    }

    protected internal override void OnCreated() => Game.Current.Scenery.Lights.Add(this);

    protected internal override void OnDestroyed() => Game.Current.Scenery.Lights.Remove(this);
}
