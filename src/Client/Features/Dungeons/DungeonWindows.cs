using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What the windows of dungeons have in common: their folders, and the table of dungeons.</summary>
static class DungeonWindows
{
    const float GaugeSeconds = 0.6f;

    /// <summary>The text that no run is left today.</summary>
    public const long NoMoreToday = 5524954;

    public static string OperationPath => HudPath("5531_WIN_Operation");

    public static string HudPath(string window) => GUIManager.GUIPath("GUI/HUDDungeon/" + window);

    public static string DungeonPath(string window) => GUIManager.GUIPath("GUI/UIDungeon/" + window);

    /// <summary>Moves a gauge to a new value. A gauge that has just been opened shows its value at once.</summary>
    public static void ShowLeft(PnxGauge gauge, long left, long most)
    {
        if (gauge.Max_Value == most)
            gauge.UpdateCurValueWithAni(0, GaugeSeconds, left);
        else
            (gauge.Max_Value, gauge.CurrentValue) = (most, left);
    }

    public static long Cell(string column, long dungeon) => GUIManager.Data.GetCSVIntData("Dungeon", column, dungeon);
}
