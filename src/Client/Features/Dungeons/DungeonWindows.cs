namespace ZPGUIManager;

/// <summary>What the windows of dungeons have in common: their folders, and the table of dungeons.</summary>
static class DungeonWindows
{
    public const float GaugeSeconds = 0.6f;

    /// <summary>All runs of the day are used up.</summary>
    public const long NoMoreToday = 5524954;

    public static string OperationPath => HudPath("5531_WIN_Operation");

    public static string HudPath(string window) => GUIManager.Convert("GUI/HUDDungeon/" + window);

    public static string DungeonPath(string window) => GUIManager.Convert("GUI/UIDungeon/" + window);

    public static long Cell(string column, long dungeon) => GUIManager.Data.GetCSVIntData("Dungeon", column, dungeon);
}
