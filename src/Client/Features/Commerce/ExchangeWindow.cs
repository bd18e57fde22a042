/*
 * Lets the player turn fame into trophies at the rate Shop.FameForTrophy. Opening the window,
 * typing and changes of fame or trophies all end in Changed_5381_TXF_InputText, which recalculates
 * the labels and the button from the typed number. The exchange itself is only requested from the
 * server here.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The window for exchanging fame for trophies.</summary>
sealed class ExchangeWindow : WindowCode<ExchangeWindow>
{
    public static string Path => GUIPath("GUI/StoreUI/5381_WIN_ExchangeResource");

    static long Fame => Player.Amount(_FIN_PC_FAME);

    /// <summary>
    /// Whole trophies only, as the division drops the rest: 250 fame at a rate of 100 would give 2.
    /// </summary>
    static long Affordable => Fame / Shop.FameForTrophy;

    static void ButtonClicked_5367_BTN_Exchange() => Open_5381_WIN_ExchangeResource();

    static void Open_5381_WIN_ExchangeResource()
    {
        if (ToggleGUIObject(Path) is not { } window)
            return;
        BagWindow.Delete_5202_WIN_Gear();
        if (window.GetControlByType<PnxTextField>("5381_TXF_InputText") is not { } field)
            return;
        (field.MaxValue, field.Text) = ((int)Affordable, "0");
        Changed_5381_TXF_InputText(field);
    }

    static void ButtonClicked_5381_BTN_Exchange(PnxButton button)
    {
        var count = CSVStream.GetInt(button.ParentWindow?.GetControl("5381_TXF_InputText")?.Text);
        // Checks the number again at the click. The window closes afterwards with either outcome.
        if (count < 1 || count > Affordable)
            MsgSystem.OnMsg("NSYS_NO_FAME");
        else
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_CHANGE_FAMETOKEEPSAKE_PAR1, count);
        DeleteGUIObject(Path);
    }

    static void Changed_5381_TXF_InputText(PnxTextField field)
    {
        // Caps the number, so the labels never show more than the player can pay for.
        var count = Math.Min(CSVStream.GetInt(field.Text), Affordable);
        field.ParentWindow?.SetEnableControl<PnxButton>("5381_BTN_Exchange", count > 0);
        field.ParentWindow?.GetControl("5381_LBL_KeepsakeConts")?.Text = $"{CSUtils.GetString_Currency(count)}/{CSUtils.GetString_Currency(Affordable)}";
        field.ParentWindow?.GetControl("5381_LBL_FameConts")?.Text =
            $"{CSUtils.GetString_Currency(count * Shop.FameForTrophy)}/{CSUtils.GetString_Currency(Fame)}";
    }

    [OnVarChanged(_FIN_PC_FAME)]
    [OnVarChanged(_FIN_PC_KEEPSAKE)]
    static void Update_5381_WIN_ExchangeResource()
    {
        if (FindControl<PnxTextField>(Path, "5381_TXF_InputText") is not { } field)
            return;
        // The limit follows the new fame before the labels are recalculated.
        field.MaxValue = (int)Affordable;
        Changed_5381_TXF_InputText(field);
    }
}
