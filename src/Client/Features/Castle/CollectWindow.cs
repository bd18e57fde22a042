using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>The window for collecting income: taxes, more taxes for gold, the salary of the player's office, and the payments of his vassals.</summary>
sealed class CollectWindow : WindowCode<CollectWindow>
{
    /// <summary>The button that collects taxes at once, for gold.</summary>
    public const string GoldButton = "5561_BTN_CoercionLevy";

    const long TaxesName = 3900374, AboutTaxes = 3900375, SalaryName = 3900376, AboutSalary = 3900377, VassalsName = 3900378, AboutVassals = 3900379;
    const long CollectAtOnce = 3900518;

    public static string Path => GUIPath("GUI/CompulsoryGUI/BuildingUI/5561_WIN_Collect");

    /// <summary>Whether collecting for gold costs one gold now, and the player has it. The price rises with each time on the same day.</summary>
    public static bool IsFirstGoldRound =>
        GoldForTaxes == 1 && Player.Level >= Taxes.LevelForGold && Player.MyMoney >= GoldForTaxes && !GlobalConfig.Instance.IsTessel;

    static long VassalShare => Player.Amount(_FIN_PC_GAIN_TAX);

    static long GoldForTaxes => Taxes.Gold(Player.Amount(_FIN_PC_FORCE_COLLECT_TAX));

    /// <summary>Opens the window, or closes it.</summary>
    [OnBuildingMenu("CASTLE_TEX")]
    public static void Open_5561_WIN_Collect()
    {
        ToggleGUIObject(Path);
        ShowShareOfVassals();
    }

    /// <summary>Shows the part for vassals if there is something to collect from them.</summary>
    [OnVarChanged(_FIN_PC_GAIN_TAX)]
    static void ShowShareOfVassals()
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        window.SetHidableControl<PnxGroup>("5561_GRP_VassalTax", VassalShare > 0);
        window.FitContent();
    }

    static void Over_5561_BOX_PeopleLevyQuestion(PnxBox question) => Explain(question, TaxesName, AboutTaxes);

    static void Over_5561_BOX_StipendQuestion(PnxBox question) => Explain(question, SalaryName, AboutSalary);

    static void Over_5561_BOX_VassalTaxQuestion(PnxBox question) => Explain(question, VassalsName, AboutVassals);

    /// <summary>Shows a tooltip with a name and an explanation, by their text ids.</summary>
    static void Explain(PnxBox question, long name, long explanation) =>
        Gui.AddFixedTooltip(question, GUIPath("GUI/CompulsoryGUI/TooltipUI/5369_TLT_BildingExplanation"), name, explanation);

    static string? Onxxx_5369_LBL_BildingComentName(long name, long explanation) => Text(name);

    static string? Onxxx_5369_LBL_BildingExplanation(long name, long explanation) => Text(explanation);

    public static void Close_5561_WIN_Collect() => DeleteGUIObject(Path);

    /// <summary>Shows the time until taxes can be collected again. Called while it runs.</summary>
    public static void Update_5561_LBL_LevyTimeCoolTime(string time, Color colour)
    {
        if (FindControl<PnxLabel>(Path, "5561_LBL_LevyTimeCoolTime") is not { } label)
            return;
        label.Text = time;
        label.Style.Normal.TextColor = colour;
        UpdateControlSpecial(Path, "5561_BTN_Levy");
    }

    static bool CanClick_5561_BTN_Levy() => TimeLines.GetAvailabeUserCommand(GainTax_TimeLine_UNIQUEID) != null && Player.Amount(_FIN_PC_COLLECT_TAX) > 0;

    static bool CanClick_5561_BTN_CoercionLevy() => Player.Level >= Taxes.LevelForGold;

    static bool CanClick_5561_BTN_StipendReceipt() => Player.Amount(_FIN_PC_STIPEND_COUNT) < 1 && Player.Amount(_FIN_PC_PUBLIC_OFFICE) > 1;

    static void ButtonClicked_5561_BTN_Levy()
    {
        TakeIn(PacketCommandID.PCCOMMAND_CG_REQ_GAINTAX);
        Player.CheckSpecialQuestComplete(Deed.CollectTaxes);
    }

    static string? Tip_5561_BTN_CoercionLevy(PnxButton button) => button.Enabled
        ? DescriptionFromTable(button, Goods.Gold(GoldForTaxes))
        : $"{HudTips.WaitsForCastle(Taxes.LevelForGold)}{{N}}{DescriptionFromTable(button)}";

    static void ButtonClicked_5561_BTN_CoercionLevy()
    {
        if (CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_FORCE_GAINTAX) && Player.MyMoney >= GoldForTaxes)
            CSBackGroundViewController.Instance.ShowCoinEffect();
        MapArrows.ClearArrowBtns();
    }

    static void ButtonClicked_5561_BTN_StipendReceipt() => TakeIn(PacketCommandID.PCCOMMAND_CG_REQ_STIPEND);

    static void ButtonClicked_5561_BTN_VassalTax() => TakeIn(PacketCommandID.PCCOMMAND_CG_REQ_COURTIER_GAINTAX);

    static void ButtonClicked_5561_BTN_End()
    {
        Close_5561_WIN_Collect();
        MapArrows.ClearArrowBtns();
    }

    /// <summary>The price for collecting at once. The Tessel edition doesn't offer that.</summary>
    static ControlContent Onxxx_5561_BTN_CoercionLevy() =>
        GlobalConfig.Instance.IsTessel ? ControlContent.Nothing : GoodsText.DeedForGold(GoldForTaxes, Text(CollectAtOnce));

    static ControlContent Onxxx_5561_PIC_CoercionLevy() =>
        GlobalConfig.Instance.IsTessel ? ControlContent.Nothing : ControlContent.Picture(ControlContent.Unchanged);

    static string Onxxx_5561_LBL_LevyCount() =>
        $"{Player.Amount(_FIN_PC_COLLECT_TAX)} / {Player.Amount(_FIN_PC_TAX_DAYCOUNT)}";

    static string Onxxx_5561_LBL_LevyMoney() => $"{Player.CollectTaxAmount}";

    static string Onxxx_5561_LBL_VassalTaxMoney() => $"{VassalShare}";

    static string Onxxx_5561_LBL_StipendMoney() => $"{Player.PlusStipendMoney}";

    static string? Onxxx_5561_LBL_General() => Data.GetKoreanName("Stipend", "STIPEND_NAME", Player.Amount(_FIN_PC_PUBLIC_OFFICE));

    static void TakeIn(int request)
    {
        CSGameConnector.Instance.Request(request);
        CSBackGroundViewController.Instance.ShowCoinEffect();
    }
}
