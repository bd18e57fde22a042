using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Layout and animation helpers for all windows.</summary>
static class WindowLook
{
    /// <summary>Sets a long text and makes the label high enough for it. The container around the label has to scroll.</summary>
    public static void SetPage(PnxLabel label, string text)
    {
        label.Text = text;
        label.ForceSetSize(label.Size.X, label.HeightFor(text, label.Size.X));
    }

    /// <summary>Shows a text if a list is empty, in the label with the corresponding name, such as 5362_LBL_KindOfGem for 5362_TXT_KindOfGem.</summary>
    public static void TellIfEmpty(PnxTextureTable list, long text) =>
        list.ParentWindow?.GetControl(list.Name.Replace("_TXT_", "_LBL_", StringComparison.Ordinal))?.Text = list.SlotCount > 0 ? "" : GUIManager.Text(text) ?? "";

    /// <summary>Makes a label and its window higher if the text doesn't fit, and moves down the controls below it.</summary>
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

    /// <summary>Reduces the height of a window by that of its last group while this is hidden.</summary>
    public static void FitFoot(PnxWindow window, string lastGroup)
    {
        if (window.GetControlByType<PnxGroup>(lastGroup) is { } foot)
            window.ForceSetSize(window.Rect.Width, window.InitRect.Height - (foot.Visible ? 0 : foot.InitRect.Height));
    }

    /// <summary>The width of several controls side by side. Labels are as wide as their text.</summary>
    public static float LengthOf(ReadOnlySpan<PnxControl> parts, float gap)
    {
        var length = -gap;
        foreach (var part in parts)
            length += LengthOf(part) + gap;
        return length;
    }

    /// <summary>Places controls side by side.</summary>
    public static void LayInLine(ReadOnlySpan<PnxControl> parts, float from, float gap)
    {
        foreach (var part in parts)
        {
            part.Rect = part.Rect with { X = MathF.Round(from), Width = LengthOf(part) };
            from += LengthOf(part) + gap;
        }
    }

    static float LengthOf(PnxControl part) => part is PnxLabel ? MathF.Ceiling(part.Measure(part.Text, float.MaxValue).X) + 1 : part.Rect.Width;

    public static void UpdateGaugeBar(PnxGauge gauge, long now, long most)
    {
        gauge.Min_Value = 0;
        gauge.Max_Value = most;
        gauge.UpdateCurValueWithAni(0, 0.3f, now);
    }

    /// <summary>Turns a card over.</summary>
    /// <param name="showFace">Called in the middle of the turn, when the card is edge-on. It should replace the back by the face.</param>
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

    /// <summary>Starts or stops the animation of a box.</summary>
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
