/*
 * Shows the letters page by page and answers the player's clicks and the server's completion
 * commands. Opening usually starts with a request: MailListArrived then sorts the pages and opens
 * the window. A click on a letter either shows it at once or requests its details and remembers it
 * in wanted, until MailArrived shows it. The letters and the open page are kept in CSMailManager,
 * and the open letter in LetterWindow, so each handler changes those first and then draws the
 * window through TurnMailPage or UpdateContents.
 */
using Larkon.Client;
using static Larkon.Client.RequestPageType;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.LetterWords;

namespace ZPGUIManager;

/// <summary>The letter box (5557): a page of letters, newest first. The open letter is shown beside it.</summary>
sealed class LetterBox : WindowCode<LetterBox>
{
    const int DaysOfWarning = 3;
    const long NeverDeleted = 5557957;

    public static string Path => GUIPath("GUI/MailUI/5557_WIN_MailBox");

    /// <summary>The selected letter, which opens when its details have arrived, or 0.</summary>
    long wanted;

    static CSMailManager Mails => CSMailManager.Instance;

    static void ButtonClicked_5133_BTN_Letter() => OpenOrCloseLetters();

    public static void OpenOrCloseLetters()
    {
        // If the box was open, this click only closes it. Otherwise the list is requested anew,
        // and the box opens in MailListArrived.
        if (DeleteGUIObject(Path))
            return;
        HudMenu.CloseSubMenus();
        Mails.RequestLoadMail();
    }

    /// <summary>Opens the letter box. The first time, it opens when the list has arrived.</summary>
    public static void Open_5557_WIN_MailBox()
    {
        // MailListArrived calls this method again. HasAskedForList is true by then, so the request
        // isn't repeated.
        if (!Mails.HasAskedForList)
        {
            Mails.RequestLoadMail();
            return;
        }
        if (AddGUIObject(Path) is not { } window)
            return;
        window.SetHidableControl<PnxButton>("5557_BTN_SendMail", !GlobalConfig.Instance.IsTessel || Player.IsGM);
        TurnMailPage(window, RPType_Refresh);
    }

    /// <summary>Lists the letters, and selects the open one.</summary>
    static void Rows_5557_TXT_MailBox(PnxTextureTable list)
    {
        list.Fill(Mails.GetMailBasicInfoEIDList(), _FIN_MAIL_EID);
        // The selection is only restored here, so it must not raise the event of a choice by the
        // player.
        list.ChooseOnly(list.GetIndexByKeyValue(LetterWindow.OpenLetter), raiseEvent: false);
    }

    /// <summary>
    /// Looks at the letters of all pages, not only at the open one.
    /// </summary>
    static bool CanClick_5557_BTN_AutoGet() => Mails.MayHaveEnclosures;

    static ControlContent Onxxx_5557_PIC_State(long mail) =>
        ControlContent.Picture("CompulsoryImg/UI/" + (Mails.GetMailBasicInfo(mail)?.GMB_Read == true ? "post_open" : "post_close"));

    /// <summary>The title of a letter; highlighted if it is unread.</summary>
    static ControlContent Onxxx_5557_LBL_ThemeConts(PnxLabel label, long mail)
    {
        // The colour below relies on this: once the open letter is ruled out, bold can only mean
        // unread. A letter that is no longer known counts as neither.
        label.Style.Bold = mail == LetterWindow.OpenLetter || Mails.GetMailBasicInfo(mail)?.GMB_Read == false;
        label.Style.Normal.TextColor = mail == LetterWindow.OpenLetter ? CSColors.GoldColor
            : label.Style.Bold ? CSColors.BeigeColor : CSColors.DarkBeigeColor;
        return LetterWords.TitleOf(mail);
    }

    static ControlContent Onxxx_5557_LBL_SendManConts(long mail) => SenderOf(mail);

    static string? Onxxx_5557_LBL_DeadLIneConts(PnxLabel label, long mail)
    {
        // A letter without enclosures is coloured as a warning with 2 days left, but not with 3.
        label.Style.Normal.TextColor = !StaysFilled(mail) && GetDeadline(mail) < DaysOfWarning ? CSColors.CoralColor : CSColors.DarkBeigeColor;
        return DaysLeft(mail);
    }

    public static string? DaysLeft(long mail) => StaysFilled(mail) ? Text(NeverDeleted) : GetDeadline(mail) + Text(3900069);

    /// <summary>Whether a letter has enclosures. Such letters are not deleted automatically.</summary>
    static bool StaysFilled(long mail) => Mails.GetMailBasicInfo(mail)?.HasEnclosures == true;

    static string Onxxx_5557_LBL_MailMark() =>
        $"{Mails.MailInven.CurPageNumber} / {Mails.MailInven.MaxPageCount} ({StringManager.Instance.MakeString(Text(5557954), [Mails.GetTotalMailCount])})";

    static ControlContent Onxxx_5557_LBL_Empty() => Mails.GetTotalMailCount == 0 ? Text(5557951) : ControlContent.Nothing;

    static void ButtonClicked_5557_BTN_MailArrowLeft(PnxButton button) => TurnMailPage(button.ParentWindow, RPType_Before);

    static void ButtonClicked_5557_BTN_MailArrowRight(PnxButton button) => TurnMailPage(button.ParentWindow, RPType_After);

    static void ButtonClicked_5557_BTN_SendMail()
    {
        DeleteGUIObject(LetterWindow.Path);
        WritingWindow.Instance.Open_5556_WIN_MailSend();
    }

    static void ButtonClicked_5557_BTN_End()
    {
        WritingWindow.Close_5556_WIN_MailSend();
        DeleteGUIObject(EnclosingWindow.Path);
        DeleteGUIObject(Path);
    }

    /// <summary>
    /// Tied to the closing of the window, not to its end button, because OpenOrCloseLetters and
    /// EnclosingWindow also delete the box.
    /// </summary>
    static void Closed_5557_WIN_MailBox()
    {
        DeleteGUIObject(LetterChoice.Path);
        DeleteGUIObject(LetterWindow.Path);
    }

    /// <summary>Opens a letter, and closes the one that the player is writing. Its text is kept as a draft, but what a game master has enclosed is lost, so he is asked first.</summary>
    void Clicked_5557_TXT_MailBox(long mail)
    {
        if (IsOpened(WritingWindow.Path) && Mails.CmdAttatchedList.Count + Mails.ItemAttatchedList.Count > 0)
            MsgSystem.Ask("MSYS_NEWSEND_LOSE", [mail]);
        else
            OpenInsteadOfWriting(mail);
    }

    [DialogAnswer("MSYS_NEWSEND_LOSE")]
    void OpenInsteadOfWriting(long mail)
    {
        // The writing window has to be closed first, because ShowMail does nothing while it is
        // open.
        WritingWindow.Close_5556_WIN_MailSend();
        OnMailListClicked(mail);
    }

    void OnMailListClicked(long id)
    {
        if (Mails.GetMailBasicInfo(id) is not { } mail)
            return;
        if (mail.GMB_Type == MailType.MailTYPE_SystemBattle)
            Player.RequestOtherUserinfo(mail.GMB_SrcAID);
        // A letter can have its details and still be unread, after CSMailRequestController has
        // looked into it. It is requested again, because the usual request marks it as read. A new
        // click replaces the letter waited for: after clicks on A and then B, the answer for A no
        // longer opens A.
        wanted = mail is { IsHavingDetailInfo: true, GMB_Read: true } ? 0 : id;
        if (wanted == 0)
            ShowMail(id);
        else
            CSGameConnector.Instance.RequestDetailInfoOfMail(id);
    }

    /// <summary>Opens a letter beside the letter box, unless another one is being written.</summary>
    static void ShowMail(long mail)
    {
        if (FindOpen(Path) is not { } box || IsOpened(WritingWindow.Path))
            return;
        LetterWindow.Open_5261_WIN_MailReceive(mail);
        // The list is drawn after the letter has opened, so that its row is highlighted as the
        // open one.
        UpdateContents(box);
    }

    static void TurnMailPage(PnxWindow? window, RequestPageType page)
    {
        // Callers may pass the result of FindOpen unchecked. Without a window, the page isn't
        // turned either.
        if (window is null)
            return;
        // Called for its effect on the page number, which the rows, the page label and the arrows
        // read afterwards. On page 1 of 3, only the right arrow is enabled.
        Mails.MailInven.GetItemList(page);
        UpdateContents(window);
        window.SetEnableControl<PnxButton>("5557_BTN_MailArrowLeft", Mails.MailInven.CurPageNumber > 1);
        window.SetEnableControl<PnxButton>("5557_BTN_MailArrowRight", Mails.MailInven.CurPageNumber < Mails.MailInven.MaxPageCount);
    }

    /// <summary>Updates the open letter box. Some servers send the list after the end of their answer.</summary>
    [OnBinary(PacketCommandID.PCCOMMAND_GC_ACKLOAD_MAIL_BIN, Order = 1)]
    static void LettersArrived()
    {
        if (FindOpen(Path) is not { } window)
            return;
        Mails.InitMailInvenAndRefresh();
        TurnMailPage(window, RPType_Refresh);
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENDCOMPLETE_MAILLIST_PAR1)]
    static void MailListArrived(long unused)
    {
        // False only after RequestLoadMail, when the player has asked for the letters. Then the
        // first page opens; otherwise the present page stays and a closed box remains closed.
        if (!Mails.IsRefreshMailList)
        {
            Mails.InitMailInven();
            if (!GUIManager.HasTurnedAway)
                Open_5557_WIN_MailBox();
        }
        else
        {
            Mails.InitMailInvenAndRefresh();
            TurnMailPage(FindOpen(Path), RPType_Refresh);
            // The new list has replaced the entry of the open letter, so its details are missing
            // and have to be fetched again.
            if (LetterWindow.OpenLetter is > 0 and var open)
                CSGameConnector.Instance.RequestDetailInfoOfMail(open);
        }
        // Set back for the next list, which must not open the box unless the player asks again.
        Mails.IsRefreshMailList = true;
        // The setter keeps the alarm on while any letter is unread, so this turns it off only if
        // none is.
        LetterNews.Instance.IsMailAlarmState = false;
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENDCOMPLETE_MAILDETAIL_PAR1)]
    void MailArrived(long id)
    {
        if (Mails.GetMailBasicInfo(id) is not { } mail)
            return;
        // CSMailRequestController waits for this flag before it takes the enclosures out.
        mail.IsHavingDetailInfo = true;
        // A letter that has enclosures but wasn't marked as filled in the list proves the marks
        // incomplete. One such letter is enough, and later letters don't turn the flag on again.
        Mails.IsListMarked &= mail.IsFilled || !mail.HasEnclosures;
        // Details requested by CSMailRequestController for other letters arrive here too. They
        // must neither open a letter nor mark it as read.
        if (id == wanted || id == LetterWindow.OpenLetter)
        {
            wanted = 0;
            mail.GMB_Read = true;
            ShowMail(id);
        }
        LetterNews.Instance.IsMailAlarmState = false;
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_DELETE_COMPLETE_PAR1)]
    static void MailDeleted(long mail)
    {
        // The letter is removed before the page is drawn, or its row would remain.
        // CSMailRequestController also waits for this removal before it goes on.
        Mails.DeleteMail(mail);
        if (LetterWindow.OpenLetter == mail)
            DeleteGUIObject(LetterWindow.Path);
        TurnMailPage(FindOpen(Path), RPType_Refresh);
    }

    /// <summary>
    /// LetterChoice has already cleared the local letters, so the box is filled again from what the
    /// server still lists.
    /// </summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_DELETE_MAILALL_COMPLETE)]
    static void MailsDeleted() => Mails.RefreshMailList();
}
