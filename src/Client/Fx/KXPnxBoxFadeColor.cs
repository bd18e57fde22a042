namespace Larkon.Client;

/// <summary>Lets the box that it sits on appear or fade within a second, or do both by turns.</summary>
public sealed class KXPnxBoxFadeColor : Behaviour
{
    const double Seconds = 1;

    /// <summary>Whether it turns back at the end, again and again.</summary>
    public bool IsRepeat { get; set; }

    /// <summary>Whether the box fades first.</summary>
    public bool IsReves { get; set; }

    /// <summary>Pictures that the box can show instead of its own.</summary>
    public Texture[] TextureList { get; set; } = [];

    /// <summary>The same with one of <see cref="TextureList"/>.</summary>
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
