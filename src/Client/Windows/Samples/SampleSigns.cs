/*
 * Lets the player paint signs on a wall as long as the gauge holds enough paint. Painting copies a
 * template label into the wall group, and wiping empties the group and sets the gauge to 100.
 * Separately, the ask button opens a script, whose step sends a message, and the answer to that
 * message opens a second script.
 */
using Larkon.Client;
using static ZPGUIManager.SampleChoices;

namespace ZPGUIManager;

/// <summary>Sample: labels that are added and removed while the window is open, text effects and a gauge.</summary>
sealed class SampleSigns : WindowCode<SampleSigns>
{
    const float BetweenSigns = 6;
    /// <summary>
    /// From a gauge of 100, six signs can be painted, which leaves 10.
    /// </summary>
    const int PaintForSign = 15;

    /// <summary>
    /// The value chosen in the drop-down list is the index here, so the order must match the texts
    /// that the list offers.
    /// </summary>
    static readonly TextEffect[] Kinds = [TextEffect.Border, TextEffect.Shadow, TextEffect.UnderLine, TextEffect.Strikethrough];

    static readonly Color[] Paints = [CSColors.BlueColor, CSColors.RedColor, CSColors.GreenColor, CSColors.DarkOrangeColor];

    static void Onxxx_9020_DDL_Kind(PnxDropDownList list) => Offer(list, "a border", "a shadow", "a line below", "a line through it");

    static void ButtonClicked_9020_BTN_Paint(PnxButton button)
    {
        var window = button.ParentWindow!;
        var (words, paint) = (window.GetControlByType<PnxTextArea>("9020_TXA_Words")!, window.GetControlByType<PnxGauge>("9020_GAU_Paint")!);
        // Checked before anything changes, so a refused click costs no paint and keeps the words.
        // Exactly 15 is still enough.
        if (words.Text.Length == 0 || paint.CurrentValue < PaintForSign)
            return;
        var wall = window.GetControlByType<PnxGroup>("9020_GRP_Wall")!;
        // Measured before the new label is added, which would otherwise count itself. An empty
        // wall gives 0, so the first sign is at 6.
        var below = wall.GetControlByTypes<PnxLabel>().Select(sign => sign.Rect.Bottom).DefaultIfEmpty().Max();
        var sign = wall.AddControl_Duplicate(window.GetControlByType<PnxLabel>("9020_LBL_Painted")!, "9020_LBL_Painted");
        sign.ForceSetYPosition(below + BetweenSigns);
        (sign.Visible, sign.Text, sign.IsTextTyped, words.Text) = (true, words.Text, true, "");
        sign.TextEffectType = Kinds[window.GetSelectedDownListValue("9020_DDL_Kind")];
        // The remainder makes the colours repeat: 5 children give 5 % 4 = 1, which is red.
        sign.EffectColor = Paints[wall.Owner.Children.Count % Paints.Length];
        // Needs the final position, so it comes after the sign has been moved.
        wall.ScrollTo(sign.Rect.Y, sign.Rect.Height + BetweenSigns);
        paint.UpdateCurValueWithAni(0, 0.3f, paint.CurrentValue - PaintForSign);
    }

    /// <summary>Starts a dialog from a script.</summary>
    static void ButtonClicked_9020_BTN_Ask() => CSEventController.Instance.OpenESS("SampleSigns");

    [ScriptStep("AskWhoWaits")]
    static void AskWhoWaits() => MsgSystem.OnMsg("SAMPLE_Queue");

    [DialogAnswer("SAMPLE_Queue")]
    static void Queue() => CSEventController.Instance.OpenESS("SampleQueue");

    /// <summary>Removes all labels and refills the gauge.</summary>
    static void ButtonClicked_9020_BTN_Wipe(PnxButton button)
    {
        button.ParentWindow?.GetControlByType<PnxGroup>("9020_GRP_Wall")?.DeleteGroupInChild();
        button.ParentWindow?.GetControlByType<PnxGauge>("9020_GAU_Paint")?.UpdateCurValueWithAni(0, 0.6f, 100);
    }

    /// <summary>Starts or stops the blinking of a label.</summary>
    static void Clicked_9020_LBL_Open(PnxLabel sign)
    {
        if (sign.IsTextTwinkle)
            sign.StopTextAni();
        else
            sign.StartTextAni();
    }
}
