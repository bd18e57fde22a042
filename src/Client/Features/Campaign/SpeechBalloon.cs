/*
 * Opens one balloon window near a campaign position, placed from its TroopsPosition coordinates,
 * gives it a random line, and later removes it by the same path.
 */
using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>What an enemy position says when the pointer comes near.</summary>
static class SpeechBalloon
{
    const int Left = 77;
    const int Height = 130;
    const long FirstLine = 5484901;
    /// <summary>
    /// Random.Next excludes this bound, so the texts 5484901 to 5484939 must exist without gaps.
    /// </summary>
    const int Lines = 39;

    static string Path => GUIPath("GUI/CompulsoryGUI/BattleTalkBalloonUI/5484_WIN_Scenario_NPC_Dialog");

    public static void MakeNPCDialLog(long position)
    {
        if (Gui.AddGUIObject(Path) is not { } window)
            return;
        var screen = MainScreenController.Instance;
        // The offsets are subtracted before the conversion, so they count in the table's units: an
        // X of 500 becomes 423.
        window.Set_Location(
            screen.GetXLength(Data.GetCSVIntData("TroopsPosition", "TPOS_POS_X", position) - Left),
            screen.GetYLength(Data.GetCSVIntData("TroopsPosition", "TPOS_POS_Y", position) - GlobalVar.CONST_SECNARIO_SPRITE_MARGIN - Height));
        window.GetControl("5484_LBL_Dialog")?.Text = Text(FirstLine + Game.Current.Random.Next(Lines)) ?? "";
    }

    public static void CloseNPCDialLog() => Gui.DeleteGUIObject(Path);
}
