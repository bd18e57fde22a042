namespace Larkon.Client;

/// <summary>The light between the cards: it grows while two commanders merge, and flares up when it has worked.</summary>
public sealed class MixShineEffect : Behaviour
{
    const float FlareSeconds = 1.2f;

    Tween? light;

    PnxBox? Lamp => Owner.AllBelow<PnxBox>().Find(box => box.IsAlpha);

    public void Shine(float seconds) => Glow(0, 1, seconds);

    public void Succeed() => Glow(1, 0, FlareSeconds);

    void Glow(float from, float to, float seconds)
    {
        light?.Cancel();
        light = Owner.Tween(from, to, seconds, alpha => Lamp?.Alpha = alpha, "easeInQuad", ended: () => Lamp?.Alpha = 0);
    }
}
