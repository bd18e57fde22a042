/*
 * Offers the next castle level in two steps: a click opens a dialog that names the price, and only
 * the player's answer to it raises the castle. If that isn't possible yet, the click leads to
 * another message instead. The dialog names in the click handler and in the DialogAnswer
 * attributes must match.
 */
using Larkon.Client;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>A short way to upgrade the castle, shown whenever the player can pay for the next level.</summary>
sealed class UpgradeCastleButton : WindowCode<UpgradeCastleButton>
{
    /// <summary>At lower levels the player learns to use the building itself.</summary>
    public const long FirstLevel = 6;

    static ControlContent Onxxx_5133_BTN_UpgradeCastle(PnxButton button)
    {
        var level = Player.Level;
        // Levels 5 and 140 are both outside the range, so the button stays empty there whatever
        // the player owns.
        return level is >= FirstLevel and <= 139 && Player.IsCanMainBuildingLevelUP(level) && Player.IsMainBuildingResource(level)
            ? StringManager.Instance.GetOriginStringFromUITable(button.Name)
            : ControlContent.Nothing;
    }

    static void ButtonClicked_5133_BTN_UpgradeCastle()
    {
        HudMenu.CloseSubMenus();
        // True is the case in which the upgrade is offered, whatever the method's name suggests.
        if (BuildingUpgrades.IsRestricBldLv(Player.Level, MainBuildingID))
            MsgSystem.OnMsgWithString("NSYS_BUILDUP_CASTLE", BuildingUpgrades.PriceOfNext(MainBuildingID, 1).InWords());
        else
            MsgSystem.OnMsg(HudLevels.IsOpenAt("5133_BTN_World", Player.Level) ? "NSYS_FIND_PROVINCE" : "NSYS_CANTUPGRADE_MAIN_BLD");
    }

    [DialogAnswer("NSYS_FIND_PROVINCE")]
    static void FindProvince() => MapButtons.GoTo(BGMapState.BGMapS_World);

    static string? Tip_5133_BTN_UpgradeCastle(PnxButton button) => DescriptionFromTable(button, BuildingUpgrades.PriceOfNext(MainBuildingID, 1));

    /// <summary>
    /// Uses the same building and step of 1 as the price in the dialog and the tooltip; change them
    /// together.
    /// </summary>
    [DialogAnswer("NSYS_BUILDUP_CASTLE")]
    static void RaiseCastle() => BuildingUpgrades.Raise(MainBuildingID, 1);
}
