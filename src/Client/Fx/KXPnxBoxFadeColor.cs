namespace Larkon.Client;

/// <summary>Fades its box in or out within a second, or both in turn.</summary>
public sealed class KXPnxBoxFadeColor : Behaviour
{
    const double Seconds = 1;

    /// <summary>Whether to fade in and out again and again.</summary>
    public bool IsRepeat { get; set; }

    /// <summary>Whether to begin by fading out.</summary>
    public bool IsReves { get; set; }

    /// <summary>Pictures for <see cref="FadeColor(int)"/>.</summary>
    public Texture[] TextureList { get; set; } = [];

    /// <summary>Shows a picture of <see cref="TextureList"/> and fades it.</summary>
    public void FadeColor(int index)
    {
        if ((uint)index < (uint)TextureList.Length)
            Owner.Get<PnxBox>()?.Image = TextureList[index];
        FadeColor();
    }

    public void FadeColor()
    {
        if (Owner.Get<PnxBox>() is not { } box)
            return;
        box.IsAlpha = true;
        Owner.Tween(IsReves ? 1f : 0, IsReves ? 0f : 1, Seconds, alpha => box.Alpha = alpha, "linear", ended: () =>
        {
            if (!IsRepeat)
                return;
            IsReves = !IsReves;
            FadeColor();
        });
    }
}
