/*
 * Reacts to the server's message about a finished building upgrade and sums up a new castle level
 * in a reward slip. Tell filters the messages and builds the slip from two fixed lines plus the
 * names that OpenedAt gathers from the building, menu and HUD tables. No state is kept, so each
 * message is judged by its own level.
 */
using Larkon.Client;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Shows what a new castle level has unlocked. New players learn this from dialogs instead.</summary>
static class CastleNews
{
    const long Title = 5129961;
    const long HigherBuildings = 5129962;
    const long HigherCommanders = 5129963;

    [OnCommand(PacketCommandID.PCCOMMAND_GC_BUILDING_UPGRADE_PAR2)]
    static void Tell(long building, long castle)
    {
        // The level LedUntil itself still shows nothing; the first slip comes one level above it.
        if (building != MainBuildingID || castle <= LessonPointers.LedUntil)
            return;
        RewardSlip.Show(Say(Title), [Part("house", Say(HigherBuildings)), Part("commander", Say(HigherCommanders)),
            .. OpenedAt(castle).Select(name => Part("key", name))]);

        string Say(long text) => StringManager.Instance.MakeString(Text(text), [castle]) ?? "";

        static RewardPart Part(string icon, string text) => new(ImgFactory.LoadImage("Img/icons/" + icon), text);
    }

    /// <summary>The names of the buildings, menu entries and windows that this castle level unlocks.</summary>
    static IEnumerable<string> OpenedAt(long castle)
    {
        var buildings = BuildingProperties.BuiltAt(castle);
        // Entries count from 1, as in the column names. Matching the exact level keeps earlier
        // unlocks out.
        var works = Enumerable.Range(1, BuildingMenu.Entries)
            .Where(entry => BuildingMenu.KeyOf(MainBuildingID, entry).Length > 1
                && Data.GetCSVIntData("BldBase", $"BLD_MENU_REQ_{entry}", MainBuildingID) == castle)
            .Select(entry => Data.GetKoreanName("BldBase", $"BLD_MENU_{entry}", MainBuildingID) ?? "");
        // A window's name is the first non-empty text among its buttons, so a window that isn't
        // found yields "".
        var windows = HudLevels.Rows
            .Where(row => row.Number("HUDMENU_USE") == 1 && row.Number("HUDMENU_BUILDING_ID") == MainBuildingID
                && row.Number("HUDMENU_BUILDING_LV") == castle)
            .Select(row => Gui.FindGUIWindow(HudLevels.PathOf(row)))
            .Select(window => window?.GetControlByTypes<PnxButton>().Select(button => button.Text).FirstOrDefault(text => text != "") ?? "");
        // Drops the "" that stands for a missing name above, which would otherwise give a key icon
        // without text.
        return buildings.Concat(works).Concat(windows).Where(name => name != "");
    }
}
