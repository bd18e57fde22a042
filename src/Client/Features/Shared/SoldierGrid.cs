using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The kinds of troops at a position of "TroopsPosition".</summary>
static class SoldierGrid
{
    /// <summary>Shows the troops at a position of the campaign. The enemies face the player, so each row is mirrored. Free places stay empty.</summary>
    /// <param name="first">The first place to show. The helpers begin at 10.</param>
    public static void Fill(PnxTextureTable table, long position, int first = 1, int count = 9)
    {
        table.InitDataWithoutDelete();
        for (var place = 0; place < count; place++)
        {
            var commander = GUIManager.Data.GetCSVIntData("TroopsPosition", $"TPOS_CORD_{first + place}", position);
            var troops = commander < 1 ? 0 : GUIManager.Data.GetCSVIntData("Commander2", "CMD_CUR_TMOS", commander);
            table.AddData(place / 3 * 3 + 2 - place % 3, troops < 1 ? null : GUIManager.Data.GetStringData("Mos", "MOS_ICON", troops),
                troops, isHavingData: troops > 0);
        }
        table.ReMakeTable();
    }
}
