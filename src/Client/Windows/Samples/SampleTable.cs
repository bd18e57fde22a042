/*
 * Passes a typed word to a label and shows a troop count in both a gauge and a label. Pressing the
 * send button and entering the text take the same path, since the latter triggers the button's
 * click handler.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Sample: some basic controls, with text input and a gauge.</summary>
sealed class SampleTable : WindowCode<SampleTable>
{
    static void ButtonClicked_9000_BTN_Send(PnxButton button)
    {
        // Empty text is ignored. Both new values are computed before either is assigned, so
        // clearing the field doesn't lose the word.
        if (button.ParentWindow is { } window && window.GetControl("9000_TXF_Word") is { Text.Length: > 0 } word)
            (window.GetControl("9000_LBL_Role")!.Text, word.Text) = ($"has heard you say: {word.Text}", "");
    }

    static void Entered_9000_TXF_Word(PnxTextField field) => Gui.Process_ButtonClickHandler(field.ParentWindow!.GetControl("9000_BTN_Send")!);

    static void ButtonClicked_9000_BTN_Train(PnxButton button) => SetTroops(button, 5000);

    static void ButtonClicked_9000_BTN_Deed(PnxButton button) => SetTroops(button, 1300);

    static void SetTroops(PnxButton button, int troops)
    {
        button.ParentWindow?.GetControlByType<PnxGauge>("9000_GAU_Strength")?.UpdateCurValueWithAni(0, 0.4f, troops);
        button.ParentWindow?.GetControl("9000_LBL_Count")?.Text = $"{troops:N0} / 5,000";
    }
}
