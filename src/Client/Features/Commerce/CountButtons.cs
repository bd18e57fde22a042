/*
 * Changes the number in the text field of the clicked button's window; the three buttons differ
 * only in the step they pass to Add.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The buttons beside a field for a number: one less, one more, ten more.</summary>
sealed class CountButtons : WindowCode<CountButtons>
{
    [Serves("5381_BTN_Minus")]
    static void ButtonClicked_5404_BTN_Minus(PnxButton button) => Add(button, -1);

    [Serves("5381_BTN_Plus")]
    static void ButtonClicked_5404_BTN_Plus(PnxButton button) => Add(button, 1);

    [Serves("5381_BTN_Max")]
    static void ButtonClicked_5404_BTN_Max(PnxButton button) => Add(button, 10);

    [Serves("5381_BTN_Max")]
    static string Onxxx_5404_BTN_Max() => "+10";

    static void Add(PnxButton button, long more)
    {
        // Takes the window's first text field. The result never falls below 1: "1" less one stays
        // "1".
        if (button.ParentWindow?.GetControlByTypes<PnxTextField>() is not [var field, ..])
            return;
        field.Text = $"{Math.Max(1, CSVStream.GetInt(field.Text) + more)}";
    }
}
