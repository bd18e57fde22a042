/*
 * Maps clicks on dialog buttons to one of three answers, which Answer passes with the button's
 * window to MsgSystem to be handled.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The buttons of all message dialogs.</summary>
sealed class DialogButtons : WindowCode<DialogButtons>
{
    [Serves("161_BTN_Select", "162_BTN_Select")]
    static void ButtonClicked_160_BTN_Select(PnxControl source) => Answer(source, MSGButtonClickType.Select);

    [Serves("141_BTN_Confirm", "142_BTN_Confirm", "143_BTN_Confirm")]
    static void ButtonClicked_140_BTN_Confirm(PnxControl source) => Answer(source, MSGButtonClickType.Confirm);

    /// <summary>
    /// Closing counts as cancelling, so only handlers that take a DialogAnswer hear of it.
    /// </summary>
    [Serves("160_BTN_End", "161_BTN_Cancel", "161_BTN_End", "162_BTN_Cancel", "162_BTN_End")]
    static void ButtonClicked_160_BTN_Cancel(PnxControl source) => Answer(source, MSGButtonClickType.Cancel);

    static void Answer(PnxControl source, MSGButtonClickType clicked)
    {
        // Without a parent window there is no dialog to answer.
        if (source.ParentWindow is { } window)
            MsgSystem.Instance.MsgUIButtonClicked(clicked, window);
    }
}
