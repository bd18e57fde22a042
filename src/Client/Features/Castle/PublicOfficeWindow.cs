/*
 * Fills the window of the public office and sends the requests for a promotion and for taking
 * spent points back. Opening adds the window and then calls Update5562_WIN_PublicOffice, which
 * also runs when the office, its points, the fame or the justice change, and when Privileges
 * reports a learned privilege. The update refills the window, restores the selected privileges and
 * then sets the buttons. The promotion button only sends a request, and the view follows when the
 * changed values arrive.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The player's public office: its salary, the requirements for the next one, and the privileges.</summary>
sealed class PublicOfficeWindow : WindowCode<PublicOfficeWindow>
{
    public static string Path => GUIPath("GUI/CollectUI/5562_WIN_PublicOffice");

    static long Office => Player.Amount(_FIN_PC_PUBLIC_OFFICE);

    [OnBuildingMenu("CASTLE_PROMOTION")]
    static void Open_5562_WIN_PublicOffice()
    {
        AddGUIObject(Path);
        Update5562_WIN_PublicOffice();
    }

    static void Close_5562_WIN_PublicOffice() => DeleteGUIObject(Path);

    [OnVarChanged(_FIN_PC_PUBLIC_OFFICE)]
    [OnVarChanged(_FIN_PC_PUBLIC_OFFICE_POINT)]
    [OnVarChanged(_FIN_PC_FAME)]
    [OnVarChanged(_FIN_PC_JUSTICE)]
    public static void Update5562_WIN_PublicOffice()
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        // The selected place of each board is noted before the refill and put back after it
        // without an event, so that it doesn't count as a tap. Check_5562_BTN_AddCityProperty
        // comes later because it reads the selection.
        var chosen = window.GetControlByTypes<PnxTextureTable>().ConvertAll(board => (Board: board, Place: board.FirstSelected));
        UpdateContents(window);
        chosen.ForEach(one => one.Board.ChooseOnly(one.Place, raiseEvent: false));
        Privileges.Check_5562_BTN_AddCityProperty(window);
        Check_5562_BTN_Promotion(window);
    }

    static void Check_5562_BTN_Promotion(PnxWindow window)
    {
        // The next office is the current one plus 1: from office 3, the needs of office 4 are
        // read. A needed level of 0 or less means that there is nothing to be promoted to, so the
        // button stays disabled.
        var (next, level) = (Office + 1, OfficeNeeds("CASTLELV", Office + 1));
        window.SetEnableControl<PnxButton>(
            "5562_BTN_Promotion",
            level > 0 && Player.Level >= level && Player.Amount(_FIN_PC_FAME) >= OfficeNeeds("FAME", next)
            && Player.Amount(_FIN_PC_JUSTICE) >= OfficeNeeds("JUSTICE", next));
        window.SetEnableControl<PnxButton>("5562_BTN_INIT",
            CSStipendInfo.Instance.AccUsingAffairCount + CSStipendInfo.Instance.AccUsingBattleCount > 0);
        // The two groups share label methods, such as the one for the salary: one group has the
        // current office as its key, the other the next.
        UpdateContentsGroup(window, "5562_GRP_NowPublicOffice", _FIN_PC_PUBLIC_OFFICE, Office);
        UpdateContentsGroup(window, "5562_GRP_NextPublicOffice", _FIN_PC_PUBLIC_OFFICE, next);
    }

    static void ButtonClicked_5562_BTN_End()
    {
        Close_5562_WIN_PublicOffice();
        MapArrows.ClearArrowBtns();
    }

    static void ButtonClicked_5562_BTN_Promotion() => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_PROMOTION);

    static string? Tip_5562_BTN_INIT(PnxButton button) => DescriptionFromTable(button, Goods.Gold(Prices.PointsOfOffice));

    static void ButtonClicked_5562_BTN_INIT() => MsgSystem.OnMsg("NSYS_INIT_STIPENDSKILL", Prices.PointsOfOffice);

    [DialogAnswer("NSYS_INIT_STIPENDSKILL")]
    static void TakePointsBack() => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_INIT_STIPEND_PAR0);

    [Serves("5562_LBL_NextOffice")]
    public static string Onxxx_5562_LBL_Office(long office) => Data.GetKoreanName("Stipend", "STIPEND_NAME", office) ?? "-";

    [Serves("5562_LBL_NextPay")]
    static string Onxxx_5562_LBL_Pay(long office) =>
        CSUtils.GetString_Currency(Taxes.Salary(Data.Tables, office, Player.Amount(_FIN_PC_STIPEND_PRO)));

    static string? Onxxx_5562_LBL_PublicOfficeEffect() => Text(GlobalConfig.Instance.IsMobile ? 3900814 : 3900813);

    static string Onxxx_5562_LBL_ReqPromotionFame(PnxLabel label, long office) =>
        Needed(label, 3900408, OfficeNeeds("FAME", office), Player.Amount(_FIN_PC_FAME)) ?? "-";

    static string Onxxx_5562_LBL_ReqPromotionJustice(PnxLabel label, long office) =>
        Needed(label, 3900714, OfficeNeeds("JUSTICE", office), Player.Amount(_FIN_PC_JUSTICE)) ?? "";

    static string Onxxx_5562_LBL_ReqPromotionLevel(PnxLabel label, long office) =>
        Needed(label, 3900409, OfficeNeeds("CASTLELV", office), Player.Level) ?? "-";

    static long OfficeNeeds(string what, long office) => Data.GetCSVIntData("Stipend", "STIPEND_REQ_" + what, office);

    /// <summary>A requirement of an office, in red if the player doesn't meet it; null if there is none.</summary>
    static string? Needed(PnxLabel label, int name, long asked, long owned)
    {
        // The color is set on each call, so red from an earlier office doesn't stay. With 500
        // asked, 499 owned gives red and 500 doesn't, as in the test for the promotion button.
        label.Style.Normal.TextColor = owned < asked ? CSColors.BrightRedColor : CSColors.DarkBeigeColor;
        return asked < 1 ? null : Text(name) + CSUtils.GetString_Currency(asked);
    }
}
