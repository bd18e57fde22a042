using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The window for writing a letter (5556). Game masters can enclose something.</summary>
sealed class WritingWindow : WindowCode<WritingWindow>
{
    const string NameField = "5556_TXF_SendManContent";
    const string TitleField = "5556_TXF_SendTitleLatterContent";
    const string WordsField = "5556_TXF_SendLatter";
    const string SilverField = "5556_TXF_Silver";
    const string VoucherField = "5556_TXF_SilverCheck";

    /// <summary>Visible if the letter goes to the whole guild.</summary>
    const string GuildWideMark = "5556_LBL_IsAllSend";

    static LetterDrafts Drafts => Singleton<LetterDrafts>.Instance;

    /// <summary>The player's last letter, until the server has answered.</summary>
    static SentLetter? Sent => Drafts.Sent is { } sent && sent.Writer == Player.AID ? sent : null;

    static long LettersToday => Player.Amount(ENUMLIST._FIN_PC_MAIL_CHARGE_COUNT);

    public static string Path => GUIPath("GUI/MailUI/5556_WIN_MailSend");

    /// <summary>Opens the window, or closes it and keeps the text and the enclosures.</summary>
    public void Open_5556_WIN_MailSend()
    {
        if (!DeleteGUIObject(Path))
            OpenWriting();
    }

    public static void Close_5556_WIN_MailSend()
    {
        if (DeleteGUIObject(Path))
            ForgetEnclosures();
    }

    /// <summary>Opens a letter to a player, or to all members of the player's guild.</summary>
    public void ReplyLatter(long account, bool isGuildWide)
    {
        if (account < 1 || IsOpened(Path))
            return;
        var isToAll = isGuildWide && account == Player.AID;
        OpenWriting((isToAll ? Text(3900620) : CSUsersInfo.Instance.GetPlayerName(account)) ?? "", isGuildWide: isGuildWide);
        DeleteGUIObject(LetterWindow.Path);
    }

    void ButtonClicked_5261_BTN_Reply(PnxButton button)
    {
        const string answerTo = "re";
        if (button.ParentWindow is not { } letter || IsOpened(Path))
            return;
        var title = letter.GetControl("5261_LBL_TitleLatterContent")?.Text ?? "";
        OpenWriting(
            CSUsersInfo.Instance.GetPlayerName(CSMailManager.Instance.GetMailBasicInfo(letter.VarKeyValue)?.GMB_SrcAID ?? 0) ?? "",
            title.Contains(answerTo, StringComparison.Ordinal) ? title : $"{answerTo}: {title}");
        DeleteGUIObject(LetterWindow.Path);
    }

    void OpenWriting(string name = "", string title = "", bool isGuildWide = false)
    {
        if (AddGUIObject(Path) is not { } window)
            return;
        var draft = Drafts[Player.AID];
        // For another receiver, the letter starts empty.
        (name, title, var words, isGuildWide) = name.Length == 0 || (name == draft.Name && isGuildWide == draft.IsGuildWide)
            ? draft : new(name, title, "", isGuildWide);
        MarkGuildWide(window, isGuildWide);
        foreach (var (field, text) in ((string, string)[])[(NameField, name), (TitleField, title), (WordsField, words)])
            window.GetControl(field)?.Text = text;
        window.SetHidableControl<PnxButton>("5556_BTN_Attach", Player.IsGM);
        window.SetHidableControl<PnxGroup>("5556_GRP_AddItem", Player.IsGM);
        if (Player.IsGM && window.GetControl(WordsField) is { } sheet && window.GetControl("5556_GRP_AddItem") is { } enclosures)
            sheet.ForceSetSize(sheet.InitRect.Width, sheet.InitRect.Height - enclosures.InitRect.Height);
        if (name.Length > 0)
            Gui.SetWindowInTextfieldFocus(Path, WordsField);
    }

    /// <summary>Saves the letter with each change. A new letter replaces the saved one only when it has some text.</summary>
    [Serves(NameField, TitleField)]
    static void Changed_5556_TXF_SendLatter(PnxControl field)
    {
        var draft = DraftOn(field.ParentWindow);
        if (field.Name == WordsField || draft.Words.Length > 0 || Drafts[Player.AID].Words.Length == 0)
            Drafts[Player.AID] = draft;
    }

    /// <summary>Marks a letter to the whole guild. Its receiver can't be changed.</summary>
    static void MarkGuildWide(PnxWindow window, bool isGuildWide)
    {
        window.SetHidableControl<PnxLabel>(GuildWideMark, isGuildWide);
        window.SetEnableControl<PnxTextField>(NameField, !isGuildWide);
    }

    static string Onxxx_5556_LBL_Charge() => $"{Text(3900310)}: {Player.EmailCharge}";

    static void ButtonClicked_5556_BTN_End()
    {
        DeleteGUIObject(EnclosingWindow.Path);
        Close_5556_WIN_MailSend();
    }

    static void ForgetEnclosures()
    {
        CSMailManager.Instance.CmdAttatchedList.Clear();
        CSMailManager.Instance.ItemAttatchedList.Clear();
    }

    static bool CanClick_5556_BTN_DelCollect(PnxButton button) => DraftOn(button.ParentWindow) is not { Name: "", Title: "", Words: "" };

    void ButtonClicked_5556_BTN_DelCollect(PnxButton button)
    {
        if (button.ParentWindow is not { } window)
            return;
        string TextOf(string field) => window.GetControl(field)?.Text ?? "";
        var (name, title) = (TextOf(NameField), TextOf(TitleField));
        var isGuildWide = window.GetControl(GuildWideMark)?.Visible == true;
        if (WhyNotSent(name, title, isGuildWide) is { } message)
        {
            MsgSystem.OnMsg(message);
            return;
        }
        var letter = new NewLetter(
            isGuildWide && GuildManager.IsGuildMaster(Guilds.GetDutyID(Player.AID))
                ? GlobalConfig.Instance.Settings.MailGuildWideRecipient
                : name,
            CSBanString.Instance.GetFiltedContainingBanChatField(title), CSBanString.Instance.GetFiltedContainingBanChatField(TextOf(WordsField)))
        {
            Silver = Math.Max(0, CSVStream.GetInt(TextOf(SilverField))), Vouchers = Math.Max(0, CSVStream.GetInt(TextOf(VoucherField))),
            People = [.. CSMailManager.Instance.CmdAttatchedList], Things = [.. CSMailManager.Instance.ItemAttatchedList],
        };
        Drafts.Sent = new(DraftOn(window), Player.AID, LettersToday);
        CSGameConnector.Instance.SendMail(letter.Write());
    }

    static LetterDraft DraftOn(PnxWindow? sheet)
    {
        string TextOf(string field) => sheet?.GetControl(field)?.Text ?? "";
        return new(TextOf(NameField), TextOf(TitleField), TextOf(WordsField), sheet?.GetControl(GuildWideMark)?.Visible == true);
    }

    /// <summary>Clears the window, unless the player has changed the text since.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENDMAIL_TOOTHER_COMPLETE)]
    void MailSent()
    {
        Player.CheckSpecialQuestComplete(Deed.WriteLetter);
        if (Sent is not { Letter: var letter })
            return;
        Drafts.Sent = null;
        MsgSystem.OnMsgWithString("CHATLOG_Letter_Sent", letter.IsGuildWide ? letter.Name.ToLowerInvariant() : letter.Name);
        ForgetEnclosures();
        Refresh(EnclosingWindow.Path);
        if (FindOpen(Path) is { } window && DraftOn(window) == letter)
        {
            foreach (var field in (string[])[NameField, TitleField, WordsField, SilverField, VoucherField])
                window.GetControl(field)?.Text = "";
            MarkGuildWide(window, false);
            UpdateContents(window);
        }
        if (Drafts[Player.AID] == letter)
            Drafts[Player.AID] = LetterDraft.Empty;
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENDMAIL_FAILED)]
    static void MailRefused() => Drafts.Sent = null;

    /// <summary>
    /// If the connection was lost before the answer, the number of sent letters tells at the next login whether the last one has arrived. If so, the player
    /// must not send it again. Later the number tells nothing, because other machines can send letters too.
    /// </summary>
    [OnMapBegun(2)]
    void FindOutWhetherSent()
    {
        if (Sent?.LettersBefore + 1 == LettersToday)
            MailSent();
        Drafts.Sent = null;
    }

    [DialogAnswer("MSYS_RECEIVE_WARNING")]
    [DialogAnswer("MSYS_NO_SELFMAIL")]
    [DialogAnswer("MSYS_ITEM_WARNING")]
    static void AskForReceiver() => Gui.SetWindowInTextfieldFocus(Path, NameField);

    [DialogAnswer("MSYS_TITLE_WARNING")]
    static void AskForTitle() => Gui.SetWindowInTextfieldFocus(Path, TitleField);

    static string? WhyNotSent(string name, string title, bool isGuildWide) =>
        name.Length == 0 || !isGuildWide && name == GlobalConfig.Instance.Settings.MailGuildWideRecipient ? "MSYS_RECEIVE_WARNING"
        : name == CSUsersInfo.Instance.GetPlayerName(Player.AID) ? "MSYS_NO_SELFMAIL"
        : title.Length == 0 ? "MSYS_TITLE_WARNING"
        : null;
}

/// <summary>A letter that is being written.</summary>
sealed record LetterDraft(string Name, string Title, string Words, bool IsGuildWide)
{
    public static readonly LetterDraft Empty = new("", "", "", false);
}

/// <summary>A letter on its way to the server.</summary>
/// <param name="LettersBefore">How many letters the player had sent before on that day.</param>
sealed record SentLetter(LetterDraft Letter, long Writer, long LettersBefore);

/// <summary>The unsent letter of each player. It is kept after a logout or a lost connection.</summary>
sealed class LetterDrafts
{
    readonly Dictionary<long, LetterDraft> drafts = [];

    /// <summary>The last letter of all players here, until the server has answered.</summary>
    public SentLetter? Sent { get; set; }

    public LetterDraft this[long writer]
    {
        get => drafts.GetValueOrDefault(writer, LetterDraft.Empty);
        set => drafts[writer] = value;
    }
}
