using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The privileges of an office: a board for the castle and one for battles. The last digit of their ids is the level, 0 if not learned.</summary>
sealed class Privileges : WindowCode<Privileges>
{
    static IReadOnlyList<long> Rows_5562_TXT_CityProperty() => CSStipendInfo.Instance.GetStipendTechDic(StipendType.AFFAIR);

    static IReadOnlyList<long> Rows_5562_TXT_BattleProperty() => CSStipendInfo.Instance.GetStipendTechDic(StipendType.BATTLE);

    /// <summary>Whether the requirements for the next level of a privilege are met.</summary>
    static bool IsUpgradableStipend(long privilege, long citySpent, long battleSpent, out bool isMax)
    {
        isMax = !PrivilegeRules.CanGrow(Data.Tables, privilege);
        return PrivilegeRules.IsOpen(Data.Tables, Player, privilege, citySpent, battleSpent);
    }

    static bool IsUpgradableStipend(long privilege, out bool isMax) =>
        IsUpgradableStipend(privilege, CSStipendInfo.Instance.AccUsingAffairCount, CSStipendInfo.Instance.AccUsingBattleCount, out isMax);

    /// <summary>Whether the requirements of a privilege are met and a point is left to pay for it.</summary>
    static bool IsUpgradableStipendState(long privilege) => PrivilegeRules.MayLearn(
        Data.Tables, Player, privilege, CSStipendInfo.Instance.AccUsingAffairCount, CSStipendInfo.Instance.AccUsingBattleCount);

    /// <summary>Learns a privilege. On phones a tap only selects it, so that the player can read about it before he spends a point.</summary>
    [Serves("5562_BTN_BattleProperty")]
    static void ButtonClicked_5562_BTN_CityProperty(PnxButton button, long privilege)
    {
        if (GlobalConfig.Instance.IsMobile && button.Parent is PnxSlot { Parent: PnxTextureTable board } cell)
            board.ChooseOnly(cell.Index);
        else
            LearnPrivilege(privilege);
    }

    static void ButtonClicked_5562_BTN_AddCityProperty(PnxButton button) => LearnPrivilege(ChosenPrivilege(button.ParentWindow!, "CityProperty"));

    static void ButtonClicked_5562_BTN_AddBattleProperty(PnxButton button) => LearnPrivilege(ChosenPrivilege(button.ParentWindow!, "BattleProperty"));

    [Serves("5562_TXT_BattleProperty")]
    static void Clicked_5562_TXT_CityProperty(PnxTextureTable board) => Check_5562_BTN_AddCityProperty(board.ParentWindow!);

    /// <summary>Shows a button in place of each board's title on phones. It learns the selected privilege.</summary>
    public static void Check_5562_BTN_AddCityProperty(PnxWindow window)
    {
        var isMobile = GlobalConfig.Instance.IsMobile;
        foreach (var board in (string[])["CityProperty", "BattleProperty"])
        {
            window.SetVisibleControl<PnxLabel>("5562_LBL_" + board, !isMobile);
            window.SetVisibleControl<PnxButton>("5562_BTN_Add" + board, isMobile);
            window.SetEnableControl<PnxButton>("5562_BTN_Add" + board,
                ChosenPrivilege(window, board) is > 0 and var privilege && IsUpgradableStipendState(privilege));
        }
    }

    static long ChosenPrivilege(PnxWindow window, string board) => window.GetSelectedKeyValueInTable("5562_TXT_" + board);

    static void LearnPrivilege(long privilege)
    {
        if (IsUpgradableStipendState(privilege))
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_UPGRADE_STIPENDSKILL_PAR2, privilege, privilege + 1);
    }

    /// <summary>Shows the picture of a privilege, disabled until its requirements are met, and its level.</summary>
    [Serves("5562_BTN_BattleProperty")]
    static string Onxxx_5562_BTN_CityProperty(PnxButton button, long privilege)
    {
        Onxxx_5562_BOX_CityProperty(button, privilege);
        return Onxxx_5562_LBL_CityPropertyCount(privilege);
    }

    /// <summary>Shows the picture of a privilege, disabled until its requirements are met.</summary>
    [Serves("5562_BOX_BattleProperty")]
    static void Onxxx_5562_BOX_CityProperty(PnxControl picture, long privilege)
    {
        if (picture.Parent is not { } cell)
            return;
        cell.Visible = privilege > 0;
        if (privilege <= 0)
            return;
        var icon = "Img/" + Data.GetCSVData("StipendTech", "STPDT_ICON", privilege - privilege % 10 + 1);
        picture.Style.Normal.Background = ImgFactory.LoadImage(icon);
        picture.Style.Hover.Background = ImgFactory.LoadImage(icon + "_Over");
        picture.Style.Active.Background = ImgFactory.LoadImage(icon + "_Active");
        picture.Style.Disabled.Background = ImgFactory.LoadImage(icon + "_Disable");
        cell.Enabled = IsUpgradableStipend(privilege, out var isMax) || isMax;
    }

    /// <summary>The level of a privilege and the highest one, such as "1/3".</summary>
    [Serves("5562_LBL_BattlePropertyCount")]
    static string Onxxx_5562_LBL_CityPropertyCount(long privilege)
    {
        var level = privilege % 10;
        return privilege > 0 && (level > 0 || IsUpgradableStipend(privilege, out _))
            ? $"{level}/{Cell("STPDT_MAXLV", level > 0 ? privilege : privilege + 1)}"
            : "";
    }

    static string Onxxx_5562_LBL_CharacteristicPointContents() => $"{Player.Amount(_FIN_PC_PUBLIC_OFFICE_POINT)}";

    static string? Onxxx_5562_LBL_CityPropertyPoint() => Text(GlobalConfig.Instance.IsMobile ? 3900831 : 3900830);

    static string? Onxxx_5562_LBL_BattlePropertyPoint() => Text(GlobalConfig.Instance.IsMobile ? 3900832 : 3900830);

    static string Onxxx_5562_LBL_CityPropertyPointContents() => $"{CSStipendInfo.Instance.AccUsingAffairCount}";

    static string Onxxx_5562_LBL_BattlePropertyPointContents() => $"{CSStipendInfo.Instance.AccUsingBattleCount}";

    [OnCommand(PacketCommandID.PCCOMMAND_GC_UPGRADED_STISKILL_PAR1)]
    static void OnPrivilegeLearned()
    {
        Game.Current.AtEndOfStep(PublicOfficeWindow.Update5562_WIN_PublicOffice);
        Game.Current.AtEndOfStep(PrivilegeTooltip.Instance.TellAgain);
    }

    /// <summary>The control to click next to learn a privilege for battles, or null. On phones first the privilege, then the button that learns it.</summary>
    public static PnxControl? NextToLearn()
    {
        if (FindGUIWindow(PublicOfficeWindow.Path) is not { IsClosing: false } office
            || office.GetControlByType<PnxTextureTable>("5562_TXT_BattleProperty") is not { } board)
            return null;
        if (GlobalConfig.Instance.IsMobile && office.GetControl("5562_BTN_AddBattleProperty") is { Enabled: true } learn)
            return learn;
        return board.SlotsInView
            .FirstOrDefault(static cell => cell.IsShown && IsUpgradableStipendState(cell.Data.KeyValue))?.GetControl("5562_BTN_BattleProperty");
    }

    /// <summary>Removes the highlights that guide new players, because the next point may be for another privilege.</summary>
    [OnVarChanged(_FIN_PC_PUBLIC_OFFICE_POINT)]
    [OnRecordChanged(_FIN_PBUF_ID)]
    static void PointAnew()
    {
        if (FindGUIWindow(PublicOfficeWindow.Path) is { } office)
            GUIManager.DeHighLightControls(office);
    }

    [OnRecordChanged(_FIN_PBUF_ID)]
    static void OnPrivilegesChanged(long nation, long buff) => PublicOfficeWindow.Update5562_WIN_PublicOffice();

    public static long Cell(string column, long id) => Data.GetCSVIntData("StipendTech", column, id);
}
