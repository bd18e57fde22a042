using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The window for dismissing a commander for good. The player has to type a word first.</summary>
sealed class DismissWindow : WindowCode<DismissWindow>
{
    const long WordForDismissing = 3900880;

    static string Path => GUIPath("GUI/CompulsoryGUI/CommanderUI/5590_WIN_ConfirmDismiss");

    static void ButtonClicked_5554_BTN_Dismiss()
    {
        if (TroopsWindow.GetSelectedCommanderInCommanderListT() is not (> 0 and var commander))
            return;
        ResetWindow.Delete_5589_WIN_ResetMos();
        Open_5590_WIN_ConfirmDismiss(commander);
    }

    static void Open_5590_WIN_ConfirmDismiss(long commander) => AddGUIObject(Path, 0, commander);

    /// <summary>The id of a circle that can never be completed without this commander, because he was a gift; 0 for all who can be found again.</summary>
    /// <param name="origin">The commander's row id in the table.</param>
    public static long CircleThatMisses(long origin)
    {
        const long gift = 2;
        return Data.GetCSVIntData("Commander2", "CMD_REQ_MIX_1", origin) == gift ? CircleRules.Of(Data.Tables, origin).FirstOrDefault() : 0;
    }

    static string Onxxx_5590_LBL_Explain(long commander)
    {
        var circle = CircleThatMisses(Player.GetCommander(commander)?.OriginCMDID ?? 0);
        var farewell = circle > 0 ? StringManager.Instance.MakeString(Text(5590903), [circle]) : Text(5590902);
        return $"{CommanderNames.Onxxx_CmdID_LBL_CmdName(commander)} {farewell}";
    }

    static void ButtonClicked_5590_BTN_Confirm(PnxButton button, long commander)
    {
        var isMeant = string.Equals(button.ParentWindow?.GetControl("5590_TXF_InputText")?.Text.Trim(), Text(WordForDismissing), StringComparison.OrdinalIgnoreCase);
        DeleteGUIObject(Path);
        if (isMeant)
            RequestFireCommander(commander);
        else
            MsgSystem.OnMsg("NSYS_NODISMISS_DISCORD");
    }

    /// <summary>Dismisses a commander. If he is busy or wears something, a message tells it instead.</summary>
    public static void RequestFireCommander(long commander)
    {
        if (Player.IsAttachableCommander(commander))
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_FIRE_PAR1, commander);
    }

    /// <summary>Dismisses a commander after a question that other servers may ask themselves.</summary>
    [DialogAnswer("NSYS_DISMISS_SHADOW")]
    static void Dismiss(long commander) => RequestFireCommander(commander);
}
