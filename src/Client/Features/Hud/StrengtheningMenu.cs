using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>The menu below the anvil, for gear, gems, commanders and handbooks. Each entry requires a level of a building.</summary>
sealed class StrengtheningMenu : WindowCode<StrengtheningMenu>
{
    /// <summary>
    /// The building and the level that enable each button. The smith is in the market, so gear requires a level of that. The menus of buildings have
    /// the same levels for the same windows (<c>tools/world/lists/buildings.txt</c>).
    /// </summary>
    static readonly (string Button, long Building, long Level)[] Levels =
    [
        ("5149_BTN_Item", GameConstants.StoreBuildingID, 9), ("5149_BTN_Gem", GameConstants.MainBuildingID, 11),
        ("5149_BTN_Cmd", GameConstants.MainBuildingID, 41), ("5149_BTN_Book", GameConstants.MainBuildingID, 51),
    ];

    static string MenuPath => GUIPath(HudFolder + "5149_WIN_StrengtheningBtn");

    static string AnvilPath => GUIPath(HudFolder + "5121_WIN_CoolStrengthen");

    static void Changed_5121_TGL_CoolStrengthen(PnxToggle toggle)
    {
        if (!toggle.Value)
        {
            Close_5149_WIN_StrengtheningBtn();
            return;
        }
        Gui.DeHighLightControl(toggle); // a lesson that points here continues in the menu
        PhoneMenus.OpenMainMenuOnTolmiPhone(false);
        PhoneMenus.OpenCoolMainMenuOnTolmiPhone(false);
        if (GlobalConfig.Instance.IsMobile)
            PhoneMenus.MakeRoom();
        Open_5149_WIN_StrengtheningBtn();
    }

    static string? Tip_5121_TGL_CoolStrengthen(PnxToggle toggle) => GlobalConfig.Instance.IsMobile ? null : DescriptionFromTable(toggle);

    public static void Set_5121_TGL_CoolStrengthen(bool isOn)
    {
        if (FindControl<PnxToggle>(AnvilPath, "5121_TGL_CoolStrengthen") is { } toggle && toggle.Value != isOn)
            toggle.Value = isOn;
    }

    /// <summary>Escape closes the menu, because it has no button for this.</summary>
    [On<MapFrame>]
    static void CloseMenuByKey()
    {
        if (Game.Current.Input.WasPressed(Key.Escape) && !PnxFormsManager.Instance.IsModalWindowOpened)
            Set_5121_TGL_CoolStrengthen(false);
    }

    static void Open_5149_WIN_StrengtheningBtn()
    {
        if (AddGUIObject(MenuPath) is not { } window)
            return;
        foreach (var (button, building, level) in Levels)
            window.SetEnableControl<PnxButton>(button, Player.GetBuildingLV(building) >= level);
    }

    static void Close_5149_WIN_StrengtheningBtn() => DeleteGUIObject(MenuPath);

    /// <summary>The tooltip. It also says which level a disabled button requires.</summary>
    [Serves("5149_BTN_Gem", "5149_BTN_Cmd", "5149_BTN_Book")]
    static string? Tip_5149_BTN_Item(PnxButton button)
    {
        var (_, building, level) = Array.Find(Levels, one => one.Button == button.Name);
        return DescriptionFromTable(button)
            + (button.Enabled ? "" : $"{{N}}{Text(building == GameConstants.StoreBuildingID ? 5149951 : 5149950)} {level}.");
    }

    static void ButtonClicked_5149_BTN_Item()
    {
        Set_5121_TGL_CoolStrengthen(false);
        StrengthenGearWindow.Add_5366_WIN_StrengthenGear();
    }

    static void ButtonClicked_5149_BTN_Gem()
    {
        Set_5121_TGL_CoolStrengthen(false);
        GemWindow.Instance.Open_5362_WIN_StrengthenGem();
    }

    static void ButtonClicked_5149_BTN_Cmd()
    {
        Set_5121_TGL_CoolStrengthen(false);
        StrengthenCmdWindow.Open_5361_WIN_StrengthenCmd();
    }

    static void ButtonClicked_5149_BTN_Book()
    {
        Set_5121_TGL_CoolStrengthen(false);
        SkillBookWindow.Open_5402_WIN_SkillBookCmd();
    }
}
