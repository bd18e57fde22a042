/*
 * Closes the window that holds the clicked button, through one handler shared by many windows.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Buttons that only close their window. Those with names that end in "_BTN_End" need not be listed.</summary>
sealed class CloseButtons : WindowCode<CloseButtons>
{
    /// <summary>
    /// The whole ending counts: "5281_BTN_CityEnd" ends in "End" but not in "_BTN_End", so it has
    /// to be listed.
    /// </summary>
    [Serves(
        "5119_BTN_Cancel", "5220_BTN_FarmCancel", "5261_BTN_Send", "5281_BTN_CityEnd", "5282_BTN_Cancel", "5283_BTN_Cancel", "5286_BTN_FarmEnd",
        "5289_BTN_MyCatsleEnd", "5290_BTN_AllyEnd", "5292_BTN_CorpsEnd", "5296_BTN_Cancel", "5391_BTN_Cancel", "5404_BTN_Cancel",
        "5520_BTN_Refusal", "5522_BTN_Cancel", "5527_BTN_Confirmation", "5528_BTN_Confirmation", "5540_BTN_Close", "5541_BTN_GuildCancel",
        "5542_BTN_Cancel", "5543_BTN_Cancel", "5545_BTN_Cancel", "5546_BTN_Cancel", "5547_BTN_Cancel", "5548_BTN_Cancel", "5549_BTN_Cancel",
        "5551_BTN_Cancel", "5553_BTN_Cancel", "5584_BTN_Cancel", "5590_BTN_Cancel", "5603_BTN_Cancel")]
    static void ButtonClicked_COMMON_BTN_End(PnxControl source)
    {
        // This happens for each button served here, so a button that must keep the repeat going
        // needs its own handler.
        Player.IsRepeatManToMan = false;
        DeleteGUIObject(source.ParentWindow);
    }
}
