/*
 * Shows one open letter and turns clicks on its enclosures into requests to the server. Handlers
 * get the letter's id from the window or a table and look the letter up in CSMailManager, so they
 * must cope with a letter that is no longer there. Opening arranges the controls and then fills
 * them, and the same path runs again when content arrives or an enclosure was taken. Take sends a
 * single request through the letter; the answer comes back in OnReceiveMoveAttatchedData, which
 * updates the letter before anything is redrawn.
 */
using Larkon.Client;
using static Larkon.Client.GlobalVar;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.LetterWords;

namespace ZPGUIManager;

/// <summary>An open letter (5261): the text above, the enclosures below. The window's key is the letter.</summary>
sealed class LetterWindow : WindowCode<LetterWindow>
{
    /// <summary>
    /// Each number is both the place and the key of a cell in the resource table. VarOf and
    /// AmountIn read every key other than SilverCell as vouchers.
    /// </summary>
    const int VoucherCell = 0, SilverCell = 1;

    public static string Path => GUIPath("GUI/MailUI/5261_WIN_MailReceive");

    /// <summary>The open letter, or 0.</summary>
    public static long OpenLetter => FindOpen(Path)?.VarKeyValue ?? 0;

    /// <summary>
    /// Also used to redraw the open letter. Closing the writing window drops the enclosures chosen
    /// there, but its text stays in the drafts.
    /// </summary>
    public static void Open_5261_WIN_MailReceive(long mail)
    {
        WritingWindow.Close_5556_WIN_MailSend();
        if (AddGUIObject(Path, update: false) is not { } window)
            return;
        // Layout comes before UpdateContents, so the controls already have their size and
        // visibility when this letter's values are filled in.
        ArrangeLetter(window, CSMailManager.Instance.GetMailBasicInfo(mail));
        UpdateContents(window, _FIN_MAIL_EID, mail);
    }

    /// <summary>Updates the open letter. Some servers send its content after the end of their answer.</summary>
    [OnBinary(PacketCommandID.PCCOMMAND_GC_ACK_MAILDETAIL_PAR1, Order = 1), OnRecord(_FIN_MAIL_EID, Order = 1)]
    static void ContentArrived() => Game.Current.AtEndOfStep(Refresh_5261_WIN_MailReceive);

    static void Refresh_5261_WIN_MailReceive()
    {
        // OpenLetter is 0 when no letter is open, so a late answer doesn't bring back a window
        // that the player has closed.
        if (OpenLetter is > 0 and var mail)
            Open_5261_WIN_MailReceive(mail);
    }

    /// <summary>Gives the text more room if there are no enclosures, and shows a seal on letters from the game.</summary>
    static void ArrangeLetter(PnxWindow window, MailBasic_INFO? mail)
    {
        if (mail is null || window.GetControlByType<PnxGroup>("5261_GRP_Enclosures") is not { } enclosures)
            return;
        enclosures.SetHidableControl(mail.HasEnclosures);
        window.SetHidableControl<PnxButton>("5261_BTN_GetAll", mail.HasEnclosures);
        // The height is added to InitRect, not to the current size, so repeated refreshes don't
        // add up. With a group 120 high, a sheet of 200 grows to 320 once nothing is enclosed, and
        // a further refresh gives 320 again.
        var more = mail.HasEnclosures ? 0 : enclosures.InitRect.Height;
        foreach (var name in (string[])["5261_LBL_SendLatterBg", "5261_LBL_SendLatter"])
        {
            if (window.GetControl(name) is { } sheet)
                sheet.ForceSetSize(sheet.InitRect.Width, sheet.InitRect.Height + more);
        }
        if (window.GetControl("5261_BOX_Seal") is { } seal)
        {
            seal.SetHidableControl(mail.IsFromGame);
            seal.ForceSetYPosition(seal.InitRect.Y + more);
        }
        window.SetHidableControl<PnxButton>("5261_BTN_Reply", !GlobalConfig.Instance.IsTessel);
        window.SetEnableControl<PnxButton>("5261_BTN_Reply", mail.CanBeAnswered);
        window.SetHidableControl<PnxButton>("5261_BTN_Revenge", mail.GMB_Type == MailType.MailTYPE_SystemBattle);
    }

    static ControlContent Onxxx_5261_LBL_TitleLatterContent(long mail) => LetterWords.TitleOf(mail);

    static ControlContent Onxxx_5261_LBL_SendManContent(long mail) => SenderOf(mail);

    static string Onxxx_5261_LBL_DayContent(long mail) => DateOf(mail);

    static ControlContent Onxxx_5261_LBL_SendLatter(long mail) => WordsOf(mail);

    static string Onxxx_5261_LBL_SendSilver(PnxLabel label, long mail) => AmountOn(label, AmountIn(mail, SilverCell));

    static string Onxxx_5261_LBL_SendGrain(PnxLabel label, long mail) => AmountOn(label, AmountIn(mail, VoucherCell));

    /// <summary>
    /// Colours the label as a side effect: gold above 0, otherwise gray.
    /// </summary>
    static string AmountOn(PnxLabel label, long amount)
    {
        label.Style.Normal.TextColor = amount > 0 ? CSColors.GoldColor : CSColors.GrayColor;
        return $"{amount}";
    }

    static void Rows_5261_TST_GeneralGoods(PnxTextureTable table, long var, long mail)
    {
        table.InitDataWithoutDelete();
        // The place is the commander's current position, which moves up when an earlier one is
        // removed. Commander holds the CMDID, because the tooltip and Take need that id and not
        // the OriginCMDID in KeyValue.
        foreach (var (place, commander) in CSMailManager.Instance.GetMailBasicInfo(mail)?.Commanders.Index() ?? [])
            table.AddData(place, new SortingData { KeyValue = commander.OriginCMDID, Commander = commander.CMDID });
        table.ReMakeTable();
    }

    static void Rows_5261_TST_ItemGoods(PnxTextureTable table, long var, long mail)
    {
        table.InitDataWithoutDelete();
        // Items keep their places when others are taken, so gaps are skipped and not closed. Items
        // in places 0 and 2 stay in cells 0 and 2, and Take sends that same place to the server.
        for (var place = 0; place < NewLetter.MostOfAKind; place++)
        {
            if (CSMailManager.Instance.GetMailBasicInfo(mail)?.GetItemByOrder(place) is { } thing)
                table.AddThing(place, thing);
        }
        table.ReMakeTable();
    }

    /// <summary>Fills the cells for vouchers and silver. Their var is the letter.</summary>
    static void Rows_5261_TST_Resource(PnxTextureTable table, long var, long mail)
    {
        table.IntKeyVarName = mail;
        table.InitDataWithoutDelete();
        // Both cells are added even if their amount is 0. Then isHavingData is false, which keeps
        // the cell from being taken.
        foreach (var place in (int[])[VoucherCell, SilverCell])
            table.AddData(place, null, place, isHavingData: AmountIn(mail, place) > 0);
        table.ReMakeTable();
    }

    static ControlContent Onxxx_5261_BOX_InIcon(long mail, long money) =>
        ControlContent.Picture(AmountIn(mail, money) < 1 ? null : GoodsLook.PictureOf(VarOf(money)));

    static long VarOf(long money) => money == SilverCell ? _FIN_PC_SILVER : _FIN_PC_SILVERCHECK;

    /// <summary>
    /// Gives 0 for a missing letter, so callers treat it like one without money.
    /// </summary>
    static long AmountIn(long id, long money) =>
        CSMailManager.Instance.GetMailBasicInfo(id) is { } mail ? money == SilverCell ? mail.GMB_Silver : mail.GMB_SilverCheck : 0;

    static void Over_5261_TST_GeneralGoods(PnxTextureTable table, int place) =>
        CommanderTooltips.OpenEIDCmdInfo(table, table.GetSortData(place)?.Commander ?? 0);

    static void Over_5261_TST_ItemGoods(PnxTextureTable table, int place) =>
        ItemTooltips.OpenEIDItemTooltip(table, table.GetSortData(place)?.EID ?? 0);

    static void Over_5261_TST_Resource(PnxTextureTable table, long mail, long money)
    {
        if (AmountIn(mail, money) is > 0 and var amount)
            Gui.Open_5131_TLT_DescriptionTip(table, $"{Text(GoodsLook.NameOf(VarOf(money)))}: {CSUtils.GetString_Currency(amount)}");
    }

    /// <summary>Deselects the enclosures in other tables, because only one can be selected at a time.</summary>
    [Serves("5261_TST_ItemGoods", "5261_TST_Resource")]
    static void Clicked_5261_TST_GeneralGoods(PnxTextureTable table)
    {
        // The clicked table is left out so that it keeps its new selection. ChosenIn relies on
        // this, because it returns the first table with a selection.
        foreach (var other in table.ParentWindow!.GetControlByTypes<PnxTextureTable>().Where(other => other != table))
            other.DeSelectItemAll();
    }

    [Serves("5261_TST_ItemGoods", "5261_TST_Resource")]
    static void DoubleClicked_5261_TST_GeneralGoods(PnxTextureTable table, int place) => Take(table, place);

    /// <summary>
    /// A selected cell isn't enough: an empty money cell has no data and leaves the button
    /// disabled.
    /// </summary>
    static bool CanClick_5261_BTN_Get(PnxButton button) => ChosenIn(button) is { } table && table.GetSortData(table.FirstSelected) is { IsHavingData: true };

    static void ButtonClicked_5261_BTN_Get(PnxButton button)
    {
        if (ChosenIn(button) is { } table)
            Take(table, table.FirstSelected);
    }

    static PnxTextureTable? ChosenIn(PnxButton button) =>
        button.ParentWindow?.GetControlByTypes<PnxTextureTable>().Find(static table => table.FirstSelected >= 0);

    /// <summary>Takes the enclosure in a cell.</summary>
    static void Take(PnxTextureTable table, int place)
    {
        // Double clicks come here without the button's check, so empty cells must be refused here
        // too.
        if (CSMailManager.Instance.GetMailBasicInfo(table.ParentWindow!.VarKeyValue) is not { } mail
            || table.GetSortData(place) is not { IsHavingData: true } chosen)
            return;
        // The table's name decides the kind of enclosure. Money needs no id or place, while items
        // and commanders are requested with both. RequestGetMailGoods clears the letter's queue,
        // so taking one enclosure ends a running "get all".
        if (table.Name == "5261_TST_Resource")
            mail.RequestGetMailGoods(chosen.KeyValue == SilverCell ? Enclosure.Silver : Enclosure.Vouchers);
        else if (table.Name == "5261_TST_ItemGoods")
            mail.RequestGetMailGoods(Enclosure.Thing, chosen.EID, place);
        else
            mail.RequestGetMailGoods(Enclosure.Person, chosen.Commander, place);
    }

    static void ButtonClicked_5261_BTN_GetAll(long mail)
    {
        // Only the first request is sent here; each answer triggers the next one. A letter with
        // vouchers, silver and two commanders needs four answers, in that order. Without room,
        // nothing is queued or sent.
        if (CSMailManager.Instance.GetMailBasicInfo(mail) is { } found && found.SetRequestGetMailGoods())
            found.RequestGetMailGoodsAll();
    }

    /// <summary>Called when an enclosure was taken out of a letter.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_ACK_REQUEST_MOVE_ATTATCHED_DATA_PAR3)]
    static void OnReceiveMoveAttatchedData(long mail, long kind, long thing)
    {
        // This must come before the refreshes, because it sets taken money to 0 and sends the next
        // queued request. It doesn't depend on the window, so the queue goes on after the letter
        // is closed.
        CSMailManager.Instance.GetMailBasicInfo(mail)?.OnReceiveGetMailGoods((Enclosure)kind);
        Refresh_5261_WIN_MailReceive();
        Refresh(LetterBox.Path);
    }

    static void ButtonClicked_5261_BTN_DelCollect(long mail)
    {
        // Comparing with true also stops here for a missing letter, where the result is null.
        if (CSMailManager.Instance.GetMailBasicInfo(mail)?.CheckDeletable() != true)
            return;
        CSGameConnector.Instance.RequestDeleteMail(mail);
        DeleteGUIObject(Path);
    }

    /// <summary>Attacks the player whose attack the letter reports. A warning may come first.</summary>
    static void ButtonClicked_5261_BTN_Revenge(long mail)
    {
        if (CSMailManager.Instance.GetMailBasicInfo(mail) is { GMB_SrcAID: var enemy } && Player.IsAttackState(CONST_LACKTROOPS_MAILUSERATTACK, enemy))
            AttackOrders.RequestAttackOrder(CONST_LACKTROOPS_MAILUSERATTACK, enemy, 0, 0);
    }

    static void ButtonClicked_5261_BTN_End() => DeleteGUIObject(Path);

    static void Closed_5261_WIN_MailReceive() => Refresh(LetterBox.Path);
}
