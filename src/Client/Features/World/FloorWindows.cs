using System.Globalization;
using Larkon.Client;
using static Larkon.Client.WorldAssetType;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The windows for changing the map within a province: to other castles, and between fields and mines.</summary>
sealed class FloorWindows : WindowCode<FloorWindows>
{
    static readonly List<(string Tab, WorldAssetType Land, BGMapState Map, string Column)> Tabs =
    [
        ("5295_TAB_Grain", WorldAssetType_Farm, BGMapState.BGMapS_Farm, ""),
        ("5295_TAB_Silver", WorldAssetType_Silver, BGMapState.BGMapS_Silver, "WP_SILVER"),
        ("5295_TAB_Iron", WorldAssetType_Iron, BGMapState.BGMapS_Iron, "WP_IRON"),
    ];

    public static string AreaPath => GUIPath("GUI/UIMovement/5294_WIN_AreaMovement");

    public static string LandPath => GUIPath("GUI/UIMovement/5295_WIN_ResourceMovement");

    /// <summary>Shows which map has arrived, and the buttons for the maps beside it.</summary>
    public static void SetFloorOnGUI(long ProID, long assetType, long Floor)
    {
        if (assetType == (long)WorldAssetType_City)
            ShowArea(AddOnMap(AreaPath, BGMapState.BGMapS_City), ProID, Floor);
        else
            ShowLand(AddOnMap(LandPath, BGMapState.BGMapS_Farm, BGMapState.BGMapS_Silver, BGMapState.BGMapS_Iron), ProID, assetType);
    }

    [Serves("5295_BTN_LeftArrow")]
    static void ButtonClicked_5294_BTN_LeftArrow()
    {
        Gui.DeleteResourceSubInfoWindow();
        CSCurLocalMapInfo.Instance.ResourceMovementLeftButtonClicked();
    }

    [Serves("5295_BTN_Arrow")]
    static void ButtonClicked_5294_BTN_Arrow()
    {
        Gui.DeleteResourceSubInfoWindow();
        CSCurLocalMapInfo.Instance.ResourceMovementRightButtonClicked();
    }

    static void Entered_5294_TXF_AreaNumber() => ButtonClicked_5294_BTN_Area();

    /// <summary>Goes to the area whose number was typed. If the text is not a number, the player stays on his map.</summary>
    static void ButtonClicked_5294_BTN_Area()
    {
        if (FindControl<PnxTextField>(AreaPath, "5294_TXF_AreaNumber") is not { } field)
            return;
        if (!long.TryParse(field.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) || number < 1)
        {
            field.Text = $"{CSCurLocalMapInfo.Instance.LastReqFloor + 1}";
            return;
        }
        Gui.DeleteResourceSubInfoWindow();
        CSCurLocalMapInfo.Instance.ResourceMovementAreaButtonClicked(number);
    }

    /// <summary>Opens the map for a tab. The tab of the map in view stays selected.</summary>
    [Serves("5295_TAB_Silver", "5295_TAB_Iron")]
    static void Changed_5295_TAB_Grain(PnxToggle tab)
    {
        Gui.DeHighLightControl(tab);
        var land = Tabs.Find(one => one.Tab == tab.Name);
        if (land.Map == Player.CurBGMapState)
        {
            ChooseTab(tab.ParentWindow!, CSCurLocalMapInfo.Instance.LastReqResourceType);
            return;
        }
        Gui.DeleteResourceSubInfoWindow();
        ChooseTab(tab.ParentWindow!, (long)land.Land);
        if (CSBackGroundViewController.Instance.ChangeState(land.Map))
            CSBackGroundViewController.Instance.RequestLocalInfo(CSCurLocalMapInfo.Instance.LastRequestProID, (long)land.Land, 0);
    }

    /// <summary>The window, or null if the player has left the map meanwhile. The window doesn't take the keyboard focus.</summary>
    public static PnxWindow? AddOnMap(string path, params ReadOnlySpan<BGMapState> maps)
    {
        if (!maps.Contains(Player.CurBGMapState))
            return null;
        var keyTarget = Game.Current.Router.KeyTarget;
        var window = AddGUIObject(path);
        Game.Current.Router.KeyTarget = keyTarget;
        return window;
    }

    static void ShowArea(PnxWindow? window, long province, long floor)
    {
        if (window is null)
            return;
        window.GetControl("5294_TXF_AreaNumber")?.Text = $"{floor + 1}";
        window.GetControl("5294_LBL_Name")?.Text = Data.GetKoreanName("WorldProvince", "WP_NAME", province) ?? "";
        window.SetHidableControl<PnxGroup>("5294_GRP_Left", floor > 0);
        window.SetHidableControl<PnxGroup>(
            "5294_GRP_Right", floor + 1 <= CWorldMapDataMgr.Instance.GetWorldProvinceVar(province, _FIN_PROVI_LAST_USER_INDEX));
    }

    /// <summary>Shows the tabs for the lands of a province, as not every province has mines. They are side by side, below the middle of the sign.</summary>
    static void ShowLand(PnxWindow? window, long province, long land)
    {
        if (window is null)
            return;
        window.GetControl("5295_LBL_Name")?.Text = Data.GetKoreanName("WorldProvince", "WP_NAME", province) ?? "";
        var places = Tabs.ConvertAll(tab => window.GetControlByType<PnxToggle>(tab.Tab)?.InitRect.X ?? 0);
        var shown = Tabs.FindAll(tab => tab.Column.Length == 0 || Data.GetCSVIntData("WorldProvince", tab.Column, province) > 0);
        var left = (places[^1] - places[shown.Count - 1]) / 2;
        foreach (var tab in Tabs)
        {
            window.SetHidableControl<PnxToggle>(tab.Tab, shown.Contains(tab));
            window.GetControlByType<PnxToggle>(tab.Tab)?.ForceSetXPosition(left + places[Math.Max(0, shown.IndexOf(tab))]);
        }
        ChooseTab(window, land);
    }

    static void ChooseTab(PnxWindow window, long land)
    {
        foreach (var (tab, own, _, _) in Tabs)
            window.SetToggleValue(tab, (long)own == land);
    }
}
