namespace Larkon.Engine;

/// <summary>The light over a scene. It tints everything, and adds a white flash above full strength.</summary>
public sealed class SceneLight : Behaviour
{
    public Color Color { get; set; } = Color.White;

    /// <summary>1 is plain daylight, 0 is night.</summary>
    public float Intensity { get; set; } = 1;

    /// <summary>White light that is always added.</summary>
    public float Ambient { get; set; }

    internal Color Shade => Color.FromFractions(Part(Color.R), Part(Color.G), Part(Color.B), 1);

    internal void DrawFlash(Canvas canvas, Rect screen)
    {
        var excess = Ambient + Intensity * Math.Max(Color.R, Math.Max(Color.G, Color.B)) / 255 - 1;
        if (Owner.IsActive && excess > 0.01f)
            canvas.Picture(Texture.White, screen, Color.WithAlpha(Math.Min(0.8f, excess / 5)), Blend.Add);
    }

    float Part(byte channel) => Math.Clamp(Ambient + Intensity * channel / 255, 0, 1);

    protected internal override void OnCreated() => Game.Current.Scenery.Lights.Add(this);

    protected internal override void OnDestroyed() => Game.Current.Scenery.Lights.Remove(this);
}
