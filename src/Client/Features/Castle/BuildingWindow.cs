using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>Shows one of the player's buildings: what it does, what its next level brings and costs, and its menu.</summary>
sealed class BuildingWindow : WindowCode<BuildingWindow>
{
    const int HighestCastle = 150;

    /// <summary>The controls that describe the next level. They are hidden at the highest one.</summary>
    static readonly string[] NextLevel =
        ["5129_GRP_Next", "5129_LBL_Cost", "5129_BOX_Rule", "5129_GRP_ReqFame", "5129_GRP_ReqSilver", "5129_GRP_ReqIron"];

    /// <summary>An upgrade by several levels needs a confirmation if it costs at least a third of the player's silver.</summary>
    const int PartOfPurse = 3;

    public static string Path => GUIPath("GUI/CompulsoryGUI/BuildingUI/5129_WIN_Building");

    /// <summary>The building in the open window, or 0.</summary>
    public static long ShownBuilding => FindGUIWindow(Path)?.VarKeyValue ?? 0;

    /// <summary>Shows a building. If the window is open for another one, it is used again.</summary>
    public static void Open_5129_WIN_Building(long building)
    {
        if (!IsOpened(Path))
            Gui.AddGUIObjectWithoutUpdate(Path);
        Update_5129_WIN_Building(FindGUIWindow(Path), building);
    }

    static void Update_5129_WIN_Building(long building) => Update_5129_WIN_Building(FindGUIWindow(Path), building);

    public static void Close_5129_WIN_Building()
    {
        MapArrows.ClearArrowBtns();
        DeleteGUIObject(Path);
    }

    static void Update_5129_WIN_Building(PnxWindow? window, long building)
    {
        if (window is null)
            return;
        window.SetVisibleControl<PnxButton>("5129_BTN_PromotionMax", true);
        UpdateContents(window, _FIN_PC_BLD_ID, building);
        CheckPromotionButton(window, building);
        BuildingMenu.CheckBuildingMenuButton(window, building);
        BuildingLessons.CheckQuest_5129_WIN_Building(window, building);
    }

    static string Onxxx_5129_WIN_Building(long building) =>
        $"{Data.GetKoreanName("BldBase", "BLD_BASE_NAME", building)}  {Player.GetBuildingLV(building)}";

    static void CheckPromotionButton(PnxWindow window, long building)
    {
        var level = Player.GetBuildingLV(building);
        var price = BuildingUpgrades.PriceOfNext(building, BuildingUpgrades.LevelsAtOnce(building));
        if (window.GetControlByType<PnxDrawTexture>("5129_PIC_Building") is { } picture)
            picture.Image = ImgFactory.LoadImage("Img/" + PictureOf(building));
        ShowCost(window, "5129_GRP_ReqFame", "5129_LBL_ReqFameConts", price, _FIN_PC_FAME);
        ShowCost(window, "5129_GRP_ReqIron", "5129_LBL_ReqIronConts", price, _FIN_PC_IRON);
        ShowCost(window, "5129_GRP_ReqSilver", "5129_LBL_ReqSilverConts", price, _FIN_PC_SILVER);
        BuildingProperties.UpdateBuildingComent(window, building, level);
        foreach (var part in NextLevel)
            window.GetControl(part)?.SetHidableControl(level < HighestCastle);

        ExplainBuilding(window, building);
        var mayRise = BuildingUpgrades.MayRise(building);
        window.SetEnableControl<PnxButton>("5129_BTN_Promotion", mayRise);
        window.SetEnableControl<PnxButton>("5129_BTN_PromotionMax", mayRise);
    }

    static string Onxxx_5129_LBL_Next(long building) => NameOfNext(building) ?? Text(5129904) ?? "";

    static string Onxxx_5129_LBL_Cost(long building) => NameOfNext(building) is { } next ? $"{next} {Text(5129953)}" : Text(5129905) ?? "";

    /// <summary>The level that a single click reaches because of a lesson; null if it adds only one.</summary>
    static string? NameOfNext(long building) =>
        BuildingUpgrades.LevelsAtOnce(building) is > 1 and var levels ? $"{Text(5129952)} {Player.GetBuildingLV(building) + levels}" : null;

    public static int GetStrNumber5129_LBL_Explanation(long building, long level) => building switch
    {
        _ when BuildingUpgrades.IsRestricBldLv(level, building) => BuildingProperties.GetStrNumDefaultCExplanation(building),
        MainBuildingID => level == HighestCastle ? 3900117 : BuildingUpgrades.ProvinceLimit,
        _ when level >= HighestCastle => BuildingProperties.GetStrNumDefaultCExplanation(building),
        _ => 3900057,
    };

    static void ButtonClicked_5129_BTN_BuildingEnd() => Close_5129_WIN_Building();

    static void ButtonClicked_5129_BTN_Promotion(PnxButton button) => UpgradeShownBuilding(button, 1);

    /// <summary>Upgrades the building by several levels. Asks first if that takes much of the silver.</summary>
    static void ButtonClicked_5129_BTN_PromotionMax(PnxButton button)
    {
        var (building, levels) = (ShownBuilding, BuildingUpgrades.GetUpgradeBldOnceMaxLevel(ShownBuilding, isRealUp: true));
        var price = BuildingUpgrades.PriceOfNext(building, levels);
        if (price[_FIN_PC_SILVER] * PartOfPurse < Player.Amount(_FIN_PC_SILVER))
            UpgradeShownBuilding(button, levels);
        else
            MsgSystem.Ask("NSYS_RAISE_MANY", [building, levels], $"{levels}", price.InWords());
    }

    [DialogAnswer("NSYS_RAISE_MANY")]
    static void RaiseMany(long building, long levels) => BuildingUpgrades.Raise(building, levels);

    /// <summary>The price of several levels. The rest of the window shows the price of one.</summary>
    static string? Onxxx_5129_LBL_PromotionMax(PnxLabel label, long building) =>
        label.ParentWindow?.GetControl("5129_BTN_PromotionMax") is { Visible: true }
        && BuildingUpgrades.GetUpgradeBldOnceMaxLevel(building, isRealUp: true) is > 1 and var levels
            ? StringManager.Instance.MakeStringWithStrParam(Text(5129955), [BuildingUpgrades.PriceOfNext(building, levels).InWords()])
            : "";

    static string? Tip_5129_BTN_Promotion(PnxButton button, long building) =>
        DescriptionFromTable(button, BuildingUpgrades.PriceOfNext(building, BuildingUpgrades.LevelsAtOnce(building)));

    static string? Tip_5129_BTN_PromotionMax(PnxButton button, long building) =>
        DescriptionFromTable(button, BuildingUpgrades.PriceOfNext(building, BuildingUpgrades.GetUpgradeBldOnceMaxLevel(building, isRealUp: true)));

    static string Onxxx_5129_BTN_PromotionMax(PnxButton button, long building)
    {
        const long fewestLevels = 21;
        var levels = BuildingUpgrades.GetUpgradeBldOnceMaxLevel(building, isRealUp: true);
        button.Visible = levels > 1 && (building is not (MainBuildingID or StoreBuildingID or TrainingBuildingID or TavernBuildingID)
            || Player.GetBuildingLV(building) > fewestLevels);
        return $"{Text(3900063)} +<color=#aafaa0ff>{levels}</color>";
    }

    /// <summary>Removes the frame around a button when a building has grown, because a mission may have asked only for that.</summary>
    [OnVarChanged(_FIN_PC_BLD_LV, Order = -1)]
    static void RemoveFrame()
    {
        if (FindGUIWindow(Path) is { } window)
            GUIManager.DeHighLightControls(window);
    }

    [OnVarChanged(_FIN_PC_SILVER)]
    [OnVarChanged(_FIN_PC_FAME)]
    [OnVarChanged(_FIN_PC_IRON)]
    [OnVarChanged(_FIN_PC_BLD_LV)]
    [OnRecordChanged(_FIN_QUESTING_ID)]
    static void RefreshBuildingWindow() => Update_5129_WIN_Building(ShownBuilding);

    /// <summary>The building's picture. As on the map, small buildings have other pictures than large ones.</summary>
    static string PictureOf(long building)
    {
        if (Data.GetCSVData("BldBase", "BLD_UI_IMG_PATH", building) is not { Length: > 1 } path)
            return "CompulsoryImg/UI/City_infoBox_BldTavern";
        var stage = CSLocalMapViewController.GetBldSpriteName(building, Player.GetBuildingLV(building))?[^1];
        return stage is '1' or '2' ? $"{path}_{stage}" : path;
    }

    static void ShowCost(PnxWindow window, string group, string amount, Goods price, long var)
    {
        var (cost, owned) = (price[var], Player.Amount(var));
        if (window.GetControlByType<PnxGroup>(group) is { Style: var style })
            style.Normal.Background = cost <= owned ? style.Active.Background : style.OnActive.Background;
        if (window.GetControlByType<PnxLabel>(amount) is not { } label)
            return;
        label.Text = CSUtils.GetString_Currency(cost);
        label.Style.Normal.TextColor = cost <= owned ? CSColors.BeigeColor : CSColors.PinkColor;
    }

    /// <summary>Explains what the building is for, or why it can't grow.</summary>
    public static void ExplainBuilding(PnxWindow window, long building)
    {
        if (window.GetControlByType<PnxLabel>("5129_LBL_Explanation") is not { Style: var style } label)
            return;
        var text = GetStrNumber5129_LBL_Explanation(building, Player.GetBuildingLV(building));
        label.Text = Text(text) ?? "";
        style.Normal.TextColor = text == BuildingProperties.GetStrNumDefaultCExplanation(building) ? CSColors.DarkBeigeColor : CSColors.CoralColor;
        style.Normal.Background = text == BuildingUpgrades.ProvinceLimit ? style.OnActive.Background : style.Active.Background;
    }

    static void UpgradeShownBuilding(PnxButton button, long levels)
    {
        BuildingUpgrades.RequestUpgradeBLDSub(ShownBuilding, levels);
        Gui.DeHighLightControl(button);
    }
}
