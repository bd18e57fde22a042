using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What windows of any feature do to their own look.</summary>
static class WindowLook
{
    /// <summary>Writes a long text into a label and makes it as high as that takes; what is around the label scrolls.</summary>
    public static void SetPage(PnxLabel label, string text)
    {
        label.Text = text;
        label.ForceSetSize(label.Size.X, label.HeightFor(text, label.Size.X));
    }

    /// <summary>Says why a list is empty, in the label of the same name, such as 5362_LBL_KindOfGem for 5362_TXT_KindOfGem.</summary>
    public static void TellIfEmpty(PnxTextureTable list, long text) =>
        list.ParentWindow?.GetControl(list.Name.Replace("_TXT_", "_LBL_", StringComparison.Ordinal))?.Text = list.SlotCount > 0 ? "" : GUIManager.Text(text) ?? "";

    /// <summary>Makes a window higher when a label has more to say than fits, and moves down what stands below it.</summary>
    public static void MakeRoom(PnxWindow window, PnxLabel? label)
    {
        if (label is not { Style.Wrap: true } || label.HeightFor(label.Text, label.Size.X) - label.Size.Y is not (> 0 and var more))
            return;
        var foot = label.Rect.Bottom;
        foreach (var control in window.ChildControls)
        {
            if (control.Rect.Y >= foot)
                control.ForceSetYPosition(control.Rect.Y + more);
        }
        label.ForceSetSize(label.Size.X, label.Size.Y + more);
        window.ForceSetSize(window.Size.X, window.Size.Y + more);
    }

    /// <summary>Lets a window end above its last group while that is hidden.</summary>
    public static void FitFoot(PnxWindow window, string lastGroup)
    {
        if (window.GetControlByType<PnxGroup>(lastGroup) is { } foot)
            window.ForceSetSize(window.Rect.Width, window.InitRect.Height - (foot.Visible ? 0 : foot.InitRect.Height));
    }

    /// <summary>The room that texts and pictures take side by side, each as long as it has to be.</summary>
    public static float LengthOf(ReadOnlySpan<PnxControl> parts, float gap)
    {
        var length = -gap;
        foreach (var part in parts)
            length += LengthOf(part) + gap;
        return length;
    }

    /// <summary>Lays texts and pictures side by side.</summary>
    public static void LayInLine(ReadOnlySpan<PnxControl> parts, float from, float gap)
    {
        foreach (var part in parts)
        {
            part.Rect = part.Rect with { X = MathF.Round(from), Width = LengthOf(part) };
            from += LengthOf(part) + gap;
        }
    }

    static float LengthOf(PnxControl part) => part is PnxLabel ? MathF.Ceiling(part.Measure(part.Text, float.MaxValue).X) + 1 : part.Rect.Width;

    /// <summary>Moves a gauge to a value.</summary>
    public static void UpdateGaugeBar(PnxGauge gauge, long now, long most)
    {
        gauge.Min_Value = 0;
        gauge.Max_Value = most;
        gauge.UpdateCurValueWithAni(0, 0.3f, now);
    }

    /// <summary>Turns a card that lies in a group of its own.</summary>
    /// <param name="showFace">Exchanges the back for the face while neither can be seen.</param>
    public static void Turn(PnxGroup card, Action showFace)
    {
        const float seconds = 0.25f;
        var isTurned = false;
        card.Owner.Tween(0f, 1f, seconds, done =>
        {
            card.Breadth = MathF.Abs(1 - 2 * done);
            if (done < 0.5f || isTurned)
                return;
            isTurned = true;
            showFace();
        }, "linear");
    }

    /// <summary>Lets a box glow as long as there is a reason for it.</summary>
    public static void PlayWhile(PnxAniBox box, bool isWanted)
    {
        if (isWanted == box.IsPlayAni)
            return;
        if (!isWanted)
        {
            box.StopBoxAni();
            return;
        }
        box.StartBoxAni();
        if (box is { IsBGAni: true, PTextureList: [var first, ..] })
            box.Style.Normal.Background = first;
    }
}
