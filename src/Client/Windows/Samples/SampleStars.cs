/*
 * Lists the rows of the table "StarEffect" with the castle level and silver that each star
 * requires, and whether the player can take it. The row keys are the star IDs, which the column
 * methods use to look up their values. The buttons below only animate the window's scale, and one
 * of them also closes it.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Sample: the conditions for a formation's stars, and animations that change the window's size.</summary>
sealed class SampleStars : WindowCode<SampleStars>
{
    static IReadOnlyList<long> Rows_9009_LST_Stars() => [.. Data.Tables.Rows("StarEffect").Select(star => star.ID)];

    static string Onxxx_9009_LST_Stars0(long star) => $"{star}";

    static string Onxxx_9009_LST_Stars1(long star) => $"{Data.GetCSVIntData("StarEffect", "STAR_EFFECT_REQ_BLD_LV", star)}";

    static string Onxxx_9009_LST_Stars2(long star) => CSUtils.GetString_Currency(Data.GetCSVIntData("StarEffect", "STAR_EFFECT_REQ_UPG_SILVER", star));

    /// <summary>
    /// The order matters: "More silver" is what remains when the other tests have ruled out their
    /// cases.
    /// </summary>
    static string Onxxx_9009_LST_Stars3(long star) => CSUtilManager.IsUpgradeFormation(star) ? "Yours to take"
        : !CSUtilManager.IsConditionMaxLV(star) ? "There is none"
        : !CSUtilManager.IsConditionLV(star) ? "Larger castle" : "More silver";

    static void ButtonClicked_9009_BTN_Again(PnxButton button) => UIController.ScaleOriginalFromZero(button.ParentWindow, 0.4, 0, "easeOutBack");

    static void ButtonClicked_9009_BTN_Away(PnxButton button)
    {
        UIController.ScaleZero(button.ParentWindow, 0.3, 0, "easeInQuad");
        // The delay equals the 0.3 seconds of the shrinking, so the window isn't deleted before
        // the animation has ended.
        Gui.DeleteGUIObjectWithDelay("GUI/Samples/9009_WIN_Stars", 0.3f);
    }

    static void ButtonClicked_9009_BTN_Smaller(PnxButton button) => UIController.ScaleMultiply(button.ParentWindow, 0.25, 0, 0.8f, 0.8f, "easeOutQuad");

    /// <summary>
    /// 1.25 is the inverse of 0.8, so one click on each button restores the size.
    /// </summary>
    static void ButtonClicked_9009_BTN_Larger(PnxButton button) => UIController.ScaleMultiply(button.ParentWindow, 0.25, 0, 1.25f, 1.25f, "easeOutQuad");
}
