using Larkon.Client;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.WindowLook;

namespace ZPGUIManager;

/// <summary>Opens what an entry in the menu of a building leads to. The key is the one in the table of buildings.</summary>
public sealed class OnBuildingMenuAttribute(string key) : HandlerAttribute(key);

/// <summary>The menu in the window of a building. Its entries open other windows.</summary>
sealed class BuildingMenu : WindowCode<BuildingMenu>
{
    public const int Entries = 5;

    const int OpensAtLevel = 3900343;
    const int OpensAtCastleLevel = 5129964;

    public static readonly Lazy<HandlerTable<string, Action<long[]>>> Openers = new(() =>
        new HandlerTable<string, Action<long[]>>("building menu")
            .With<OnBuildingMenuAttribute>(Handlers.OfClient, Handlers.BindNumbers));

    public static void CheckBuildingMenuButton(PnxWindow window, long building)
    {
        window.GetControlByType<PnxGroup>("5129_GRP_Menu")?.SetHidableControl(KeyOf(building, 1).Length > 1);
        FitFoot(window, "5129_GRP_Menu");
        for (var entry = 1; entry <= Entries; entry++)
        {
            if (window.GetControlByType<PnxButton>($"5129_BTN_Unsettled{entry}") is not { } button)
                continue;
            var key = KeyOf(building, entry);
            button.SetHidableControl(key.Length > 1);
            if (key.Length <= 1)
                continue;
            (button.StrPar1, button.IntPar1, button.IntPar2) = (key, building, entry);
            button.Text = Data.GetKoreanName("BldBase", $"BLD_MENU_{entry}", building) ?? "";
            button.Enabled = IsOpen(button);
        }
    }

    [Serves("5129_BTN_Unsettled1..5")]
    static void ButtonClicked_5129_BTN_Unsettled(PnxButton button)
    {
        if (Openers.Value.Find(button.StrPar1) is { } open)
            open([]);
        else
            Openers.Value.ReportMissing(button.StrPar1);
        DeleteGUIObject(BuildingWindow.Path);
    }

    /// <summary>While the pointer is on an entry, the window explains what it is for, or which level it requires.</summary>
    [Serves("5129_BTN_Unsettled1..5")]
    static void Over_5129_BTN_Unsettled(PnxButton button)
    {
        // For a small castle, the limit that its province sets is more important.
        const long grown = 50;
        var level = Player.GetBuildingLV(button.IntPar1);
        if (level < grown && BuildingWindow.GetStrNumber5129_LBL_Explanation(button.IntPar1, level) == BuildingUpgrades.ProvinceLimit)
            return;
        if (button.ParentWindow?.GetControlByType<PnxLabel>("5129_LBL_Explanation") is { } label)
        {
            label.Text = HasLevel(button)
                ? Data.GetKoreanName("BldBase", $"BLD_MENU_EXP_{button.IntPar2}", button.IntPar1) ?? ""
                : StringManager.Instance.MakeString(Text(DecidingBuilding(button) == button.IntPar1 ? OpensAtLevel : OpensAtCastleLevel),
                    [LevelOf(button)]) ?? "";
        }
    }

    [Serves("5129_BTN_Unsettled1..5")]
    static void Out_5129_BTN_Unsettled(PnxButton button)
    {
        if (button.ParentWindow is { } window)
            BuildingWindow.ExplainBuilding(window, button.IntPar1);
    }

    public static string KeyOf(long building, int entry) => Data.GetCSVData("BldBase", $"BLD_MENU_ID_{entry}", building) ?? "";

    static bool IsOpen(PnxButton button) =>
        HasLevel(button) && (button.StrPar1 != "CASTLE_HALIDOM" || Player.MyCountryID is >= CONST_COUNTRY_YUI and <= CONST_COUNTRY_O);

    static bool HasLevel(PnxButton button) => Player.GetBuildingLV(DecidingBuilding(button)) >= LevelOf(button);

    /// <summary>The building whose level unlocks an entry: for some entries the castle, as for the same windows in the bars.</summary>
    static long DecidingBuilding(PnxButton button) =>
        button.StrPar1 is "SHOP_BUY" or "GEM_UP" or "GET_MIX_COMMANDER" or "GET_MASTERY" or "TAVERN_SHADOW" ? MainBuildingID : button.IntPar1;

    static long LevelOf(PnxButton button) => Data.GetCSVIntData("BldBase", $"BLD_MENU_REQ_{button.IntPar2}", button.IntPar1);
}
