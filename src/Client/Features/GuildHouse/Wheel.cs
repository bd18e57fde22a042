using Larkon.Client;

namespace ZPGUIManager;

/// <summary>One of the two wheels of a guild's house.</summary>
/// <param name="window">The name of its window, behind whose number its controls have theirs.</param>
/// <param name="from">A disc rests anywhere between this many degrees and <paramref name="to"/> of a field, so that no two turns look the same.</param>
/// <param name="fields">For each result where the field lies, in degrees, and which of the lights shows it.</param>
sealed class Wheel(string window, float from, float to, params (float Angle, int Light)[] fields)
{
    public static readonly Wheel Goods = new("5701_WIN_GuildRoulettePlane01", 12, 108, (-60, 1), (60, 3), (180, 2));

    public static readonly Wheel Luck = new("5702_WIN_GuildRoulettePlane02", 12, 39, (24, 7), (76, 6), (128, 5), (180, 4), (231, 3), (282, 2), (-24, 1));

    public string Path => GUIManager.GUIPath("GUI/UIGuildAgit/" + window);

    PnxWindow? Window => GUIManager.Instance.FindGUIWindow(Path);

    KXRotaionAction? Disc => Window?.GetControl(window[..4] + "_PIC_Roulette")?.Owner.Get<KXRotaionAction>();

    public bool IsTurning => Disc?.IsTurning == true;

    /// <param name="rests">Runs each time when the disc has come to rest.</param>
    public void Open(Action rests)
    {
        GUIManager.Instance.AddGUIObject(Path);
        Clear();
        Disc?.Settled += rests;
    }

    public void Turn() => Disc?.OnStartRotate();

    /// <summary>Lets the disc come to rest with a result below the pointer. One that no field stands for ends where it began.</summary>
    public void Stop(long result)
    {
        Window?.VarKeyValue = result;
        Disc?.OnStopRotate(result >= 0 && result < fields.Length ? AngleOf(fields[result].Angle) : 0);
    }

    float AngleOf(float field) => (field + from + Game.Current.Random.NextSingle() * (to - from) + 360) % 360;

    /// <summary>Lights the field below the pointer.</summary>
    public void ShowResult() => Light(Window is { VarKeyValue: var result and >= 0 } && result < fields.Length ? fields[result].Light : 0);

    public void Clear() => Light(0);

    void Light(int number)
    {
        for (var light = 1; light <= fields.Length; light++)
            Window?.SetHidableControl<PnxDrawTexture>($"{window[..4]}_PIC_Effect0{light}", light == number);
    }
}
