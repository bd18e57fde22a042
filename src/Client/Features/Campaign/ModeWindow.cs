using Larkon.Client;
using static Larkon.Client.CSLocalMapViewController;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.CommanderPictures;

namespace ZPGUIManager;

/// <summary>Lets the player repeat the campaign against stronger enemies. The button beside a front's sign shows the current mode.</summary>
sealed class ModeWindow : WindowCode<ModeWindow>
{
    const long Hard = 1;

    /// <summary>Whether the player can change the mode: he has reached this front in the other one.</summary>
    public static bool HasOther => IsEnterableNation(OtherOf(PlayedFront));

    static string Path => GUIPath("GUI/PVPUI/5297_WIN_ScenarioModeUI");

    [Serves("5111_BTN_ScenarioHero")]
    static void ButtonClicked_5111_BTN_ScenarioNormal() => Open_5297_WIN_ScenarioModeUI();

    static ControlContent Onxxx_5111_BTN_ScenarioNormal() => IsHard(PlayedFront) ? ControlContent.Nothing : CSUtilManager.GetNationMode(PlayedFront);

    static ControlContent Onxxx_5111_BTN_ScenarioHero() => IsHard(PlayedFront) ? CSUtilManager.GetNationMode(PlayedFront) : ControlContent.Nothing;

    static void Open_5297_WIN_ScenarioModeUI()
    {
        if (ToggleGUIObject(Path, _FIN_LAST_PLAYSCENARO_NATID, PlayedFront) is not { } window)
            return;
        var other = OtherOf(PlayedFront);
        foreach (var tab in window.GetControlByType<PnxGroup>("5297_GRP_TAB")!.GetControlByTypes<PnxToggle>())
        {
            var isNow = IsHard(PlayedFront) == (tab.Name == "5297_TAB_Hero");
            // There are three modes, but two tabs: each tab shows the name of the mode that it leads to.
            if (other > 0)
                tab.Text = CSUtilManager.GetNationMode(isNow ? PlayedFront : other);
            tab.SetTABValueWithoutEvent(isNow);
            tab.Enabled = isNow || IsEnterableNation(other);
        }
    }

    static void ButtonClicked_5297_BTN_End() => DeleteGUIObject(Path);

    static ControlContent Onxxx_5297_PIC_EnemyGeneral(long front) => Portrait("CMD_PORTRAIT_FR", Data.GetCSVIntData("Nation", "NAT_REP_CMD", front));

    static string? Onxxx_5297_LBL_Front(long front) => Data.GetKoreanName("Nation", "NAT_NAME", front);

    static string? Onxxx_5297_LBL_Line(long front) => Data.GetKoreanName("Nation", "NAT_STRING", front);

    /// <summary>Asks the server for the same front in the other mode. The map follows when it has changed.</summary>
    static void Changed_5297_GRP_TAB(PnxToggle tab)
    {
        if (IsHard(PlayedFront) != (tab.Name == "5297_TAB_Hero"))
            CSGameConnector.Instance.RequestChangePlayScenario(OtherOf(PlayedFront));
    }

    static bool IsHard(long front) => Data.GetCSVIntData("Nation", "NAT_MODE_CLASS", front) == Hard;

    /// <summary>The same front in the other mode.</summary>
    static long OtherOf(long front) => Data.GetCSVIntData("Nation", "NAT_MODE_LINK", front);
}
