/*
 * Opens a tooltip above a building site and removes it again; the site's Par1 is the building id
 * for the table lookups and the labels.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The tooltip of a building site: the building's name, and the castle level from which it can be built.</summary>
sealed class BuildingSiteTooltip : WindowCode<BuildingSiteTooltip>
{
    const float TooltipGap = 6;

    static string Path => GUIPath("GUI/CompulsoryGUI/TooltipUI/5382_TLT_BeginningBldInfo");

    public static void OpenMyBuildingTooltip(CSObjectSprite site)
    {
        if (site.Sprite is not { } sprite || AddGUIObject(Path, ENUMLIST._FIN_PC_BLD_ID, site.Par1) is not { } window)
            return;
        var tables = CSVDataParser.Instance.Tables;
        var top = tables.GetCSVIntData("BldBase", "BLD_BASE_YPOS", site.Par1) - (sprite.Centre.Y + sprite.Size.Y / 2) / CSCameraManager.WorldUnit;
        // Centred over the site, then clamped to the screen: at X 20, a window 100 wide gets -30
        // and so 0. It must not be wider than the screen, as Math.Clamp throws if the maximum is
        // below the minimum.
        var left = tables.GetCSVIntData("BldBase", "BLD_BASE_XPOS", site.Par1) - window.Size.X / 2;
        // A smaller Y is higher up: with top at 220 and a window 50 high, it is put at 220 - 50 -
        // 6 = 164.
        window.ForceSetPosition(Math.Clamp(left, 0, Game.Current.Screen.X - window.Size.X), top - window.Size.Y - TooltipGap);
    }

    public static void CloseMyBuildingTooltip() => DeleteGUIObject(Path);

    static string? Onxxx_5382_LBL_Name(long building) => CSVDataParser.Instance.GetKoreanName("BldBase", "BLD_BASE_NAME", building);

    static string Onxxx_5382_LBL_Level(long building) =>
        Text(3900409) + Data.GetCSVIntData("BldBase", "BLD_REQ_CASTLE_LV", building);
}
