using Larkon.Client;

namespace ZPGUIManager;

/// <summary>One of the two wheels in a guild house.</summary>
/// <param name="window">The name of its window. The names of its controls begin with the same number.</param>
/// <param name="from">The wheel stops between this and <paramref name="to"/>, in degrees from the field's beginning, so that turns look different.</param>
/// <param name="fields">For each result the angle of its field in degrees, and the number of its light.</param>
sealed class Wheel(string window, float from, float to, params (float Angle, int Light)[] fields)
{
    public static readonly Wheel Goods = new("5701_WIN_GuildRoulettePlane01", 12, 108, (-60, 1), (60, 3), (180, 2));

    public static readonly Wheel Luck = new("5702_WIN_GuildRoulettePlane02", 12, 39, (24, 7), (76, 6), (128, 5), (180, 4), (231, 3), (282, 2), (-24, 1));

    public string Path => GUIManager.GUIPath("GUI/UIGuildAgit/" + window);

    PnxWindow? Window => GUIManager.Instance.FindGUIWindow(Path);

    KXRotaionAction? Disc => Window?.GetControl(window[..4] + "_PIC_Roulette")?.Owner.Get<KXRotaionAction>();

    public bool IsTurning => Disc?.IsTurning == true;

    /// <param name="stopped">Called each time the wheel has stopped.</param>
    public void Open(Action stopped)
    {
        GUIManager.Instance.AddGUIObject(Path);
        Clear();
        Disc?.Settled += stopped;
    }

    public void Turn() => Disc?.OnStartRotate();

    /// <summary>Lets the wheel stop with a result below the pointer. For a result without a field, it stops at 0 degrees.</summary>
    public void Stop(long result)
    {
        Window?.VarKeyValue = result;
        Disc?.OnStopRotate(result >= 0 && result < fields.Length ? AngleOf(fields[result].Angle) : 0);
    }

    float AngleOf(float field) => (field + from + Game.Current.Random.NextSingle() * (to - from) + 360) % 360;

    public void ShowResult() => Light(Window is { VarKeyValue: var result and >= 0 } && result < fields.Length ? fields[result].Light : 0);

    public void Clear() => Light(0);

    void Light(int number)
    {
        for (var light = 1; light <= fields.Length; light++)
            Window?.SetHidableControl<PnxDrawTexture>($"{window[..4]}_PIC_Effect0{light}", light == number);
    }
}
