using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>The field for typing in the chat, and the list of channels.</summary>
sealed class ChatInput : WindowCode<ChatInput>
{
    const string ChatField = "5100_TXF_ChatIn";
    const int SaySomething = 5100003;
    const int ToWhom = 5100004;

    /// <summary>
    /// The channel that the player has chosen, and to whom he whispers there. <see cref="CSPlayer.CurChatChannel"/> differs while a view with a channel of its
    /// own is shown.
    /// </summary>
    (ChatChannel Channel, string? Listener) chosen = (ChatChannel.WORLD, null);

    /// <summary>When the field was shown last, in real seconds.</summary>
    double shownAt = double.NegativeInfinity;

    /// <summary>The channel whose shortcut is in the field.</summary>
    ChatChannel typedChannel = ChatChannel.DEFAULT;

    /// <summary>Whether the text in the field is being restored. Then it isn't searched for a shortcut.</summary>
    bool isRestoringText;

    bool hasTappedBesideChat;

    public static string Path => GUIPath("GUI/CompulsoryGUI/ChattingUI/5100_WIN_ChatingInput");

    /// <summary>Whether the player uses the chat on a phone. Nothing else can be used meanwhile.</summary>
    public static bool IsPhoneTalking => GlobalConfig.Instance.IsMobile && Gui.FindGUIForm(Path) is { Owner.IsActive: true };

    /// <summary>Handles keys and clicks on the map. Enter opens the field, unless another field has the focus or a window needs the key.</summary>
    [On<MapFrame>]
    void CheckInputKey()
    {
        var input = Game.Current.Input;
        HideIdleField();
        LeavePhoneChat();
        var hasTurnedAway = input.WasPressed(PointerButton.Left)
            && Gui.GetRandomGUI(input.Pointer)?.Name is not ("5550_WIN_ChatingChannel" or "5100_WIN_ChatingInput");
        if (IsOpened(ChannelsPath) && (hasTurnedAway || input.WasPressed(Key.Escape)))
            DeleteGUIObject(ChannelsPath);
        if ((!input.WasPressed(Key.Enter) && !input.WasPressed(Key.KeypadEnter)) || Game.Current.Router.Typing != null || Gui.HasKeyAnswered
            || PnxFormsManager.Instance is { IsModalWindowOpened: true } or { OpenedDropDown: not null }
            || ResultWindow.IsBattleResultOpen || HasFrontWindowTextField)
            return;
        ChatOutput.Instance.SetActive_5101_WIN_ChatingOutput(true);
        SetActive_5100_WIN_ChatingInput(true);
    }

    /// <summary>Hides an empty field without focus. It waits until a click was handled, because that may insert a name.</summary>
    static void HideIdleField()
    {
        if (Game.Current.Input.WasReleased(PointerButton.Left))
            return;
        if (!GlobalConfig.Instance.IsMobile && Gui.FindGUIForm(Path) is { Owner.IsActive: true } && !IsOpened(ChannelsPath)
            && FindControl<PnxTextField>(Path, ChatField) is { Text: "" } field
            && Game.Current.Router.Typing != field && !Game.Current.Input.IsHeld(PointerButton.Left))
            SetActive_5100_WIN_ChatingInput(false);
    }

    /// <summary>Closes the chat on a phone after a tap beside it. The tap does nothing else.</summary>
    void LeavePhoneChat()
    {
        var input = Game.Current.Input;
        if (input.WasPressed(PointerButton.Left))
            hasTappedBesideChat = IsPhoneTalking && Gui.GetRandomGUI(input.Pointer) is not { Enabled: true };
        if (!hasTappedBesideChat || input.IsHeld(PointerButton.Left) || input.WasReleased(PointerButton.Left))
            return;
        hasTappedBesideChat = false;
        if (IsPhoneTalking)
            ChatOutput.Instance.FoldChat();
    }

    /// <summary>Shows the field and gives it the focus, or hides it.</summary>
    public static void SetActive_5100_WIN_ChatingInput(bool flag)
    {
        if (Gui.FindGUIForm(Path) is not { SingleWindow: { } window } form || window.GetControlByType<PnxTextField>(ChatField) is not { } field)
            return;
        if (GlobalConfig.Instance.IsMobile && form.Owner.ActiveSelf != flag)
            HideOthersWhileTyping(flag);
        form.Owner.ActiveSelf = flag;
        foreach (var below in (string[])["5134_BTN_Chat", "5134_BTN_BanUser"])
            FindControl<PnxButton>(BottomBarPath, below)?.Visible = !flag;
        if (flag)
        {
            if (Player.CurChatChannel != ChatChannel.WHISPER)
                Instance.FollowView();
            ChatOutput.Instance.ChangeChatoutViewMenu(Player.CurChatChannel);
            Gui.FindGUIForm(ChatOutput.Path)?.Focus();
            form.Focus();
            field.SetFocus();
            Instance.shownAt = Game.Current.Time.Real;
            return;
        }
        DeleteGUIObject(ChannelsPath);
        ChatOutput.Instance.LeaveBoard();
    }

    /// <summary>Hides the field and keeps its text. Returns false if it was hidden.</summary>
    public static bool Leave()
    {
        if (Gui.FindGUIForm(Path) is not { Owner.IsActive: true })
            return false;
        SetActive_5100_WIN_ChatingInput(false);
        return true;
    }

    /// <summary>Whether the field was shown so recently that the player may only now begin to write.</summary>
    public static bool HasJustOpened => Game.Current.Time.Real < Instance.shownAt + 3;

    /// <summary>Whether the player is typing and the field isn't empty.</summary>
    public static bool IsTalking => FindControl<PnxTextField>(Path, ChatField) is { Text.Length: > 0 } talk && Game.Current.Router.Typing == talk;

    /// <summary>
    /// Switches to the channel of the view that is shown: in the guild's view to the guild, and among the whispers to the last player who has whispered, unless
    /// the player is whispering already. The other views have no channel, so there the player's choice counts, or the world channel if that one has closed.
    /// </summary>
    public void FollowView()
    {
        var isSwitched = ChatOutput.Instance.CurSecelctedTab switch
        {
            ChatType.GUILD => Player.SetCheckChatChannel(ChatChannel.GUILD, isSilent: true),
            ChatType.WHISPER => Player.CurChatChannel == ChatChannel.WHISPER
                || (CSChatManager.Instance.AnswerWhisper() == ChatChannel.WHISPER && Player.SetCheckChatChannel(ChatChannel.WHISPER)),
            _ => false,
        };
        if (!isSwitched)
        {
            if (!Player.SetCheckChatChannel(chosen.Channel, isSilent: true))
                Player.SetCheckChatChannel(chosen.Channel = ChatChannel.WORLD);
            if (chosen.Channel == ChatChannel.WHISPER)
                CSChatManager.Instance.WhisperUserName = chosen.Listener;
        }
        ShowChannel(Player.CurChatChannel);
    }

    /// <summary>Shows on which channel the player talks, and empties the field.</summary>
    public static void Update_5100_WIN_ChatingInput(ChatChannel channel)
    {
        ShowChannel(channel);
        FindControl<PnxTextField>(Path, ChatField)?.Text = "";
    }

    static void ShowChannel(ChatChannel channel)
    {
        if (FindGUIWindow(Path) is not { } window
            || window.GetControlByType<PnxButton>("5100_BTN_SelectChannel") is not { } button
            || window.GetControlByType<PnxTextField>(ChatField) is not { } field)
            return;
        var look = ChannelLook.Of(channel);
        button.Text = look.Name;
        button.Style.Normal.TextColor = button.Style.Hover.TextColor = button.Style.Active.TextColor = look.Color;
        field.Style.Normal.TextColor = field.Style.Focused.TextColor = look.Color;
        field.Hint = (channel == ChatChannel.WHISPER ? CSChatManager.Instance.WhisperUserName ?? Text(ToWhom) : Text(SaySomething)) ?? "";
    }

    /// <summary>Switches to the channel that everybody reads.</summary>
    public static void Set_ChatChannel_WORLD() => SwitchToChannel(ChatChannel.WORLD);

    /// <summary>Opens the chat for whispering to a player.</summary>
    public static void Set_ChatChannel_Wishper(string name)
    {
        CSChatManager.Instance.WhisperUserName = name;
        if (!SwitchToChannel(ChatChannel.WHISPER))
            return;
        ChatOutput.Instance.SetActive_5101_WIN_ChatingOutput(true);
        SetActive_5100_WIN_ChatingInput(true);
    }

    /// <summary>Inserts the name of a commander into the typed text. Other players can click it.</summary>
    public static void LinkChat_Commander(long commander) => Link(field => CSChatManager.Instance.AddLinkChat_Commander(commander, field.Text));

    /// <inheritdoc cref="LinkChat_Commander"/>
    public static void LinkChat_Item(long item, long index) => Link(field => CSChatManager.Instance.AddLinkChat_Item(item, index, field.Text));

    /// <summary>
    /// Switches to the channel of a shortcut such as "/g " as soon as it is typed. If the channel is refused, the message appears only once. A text that
    /// doesn't begin with the shortcut stays in the field, because a slash can also be a part of a word.
    /// </summary>
    void Changed_5100_TXF_ChatIn(PnxTextField field)
    {
        if (isRestoringText)
            return;
        var channel = CSChatManager.Instance.GetChatChannelShortuctKey(field.Text);
        if (channel == typedChannel)
            return;
        typedChannel = channel;
        var typed = field.Text;
        if (channel == ChatChannel.DEFAULT || !SwitchToChannel(channel) || typed.StartsWith('/'))
            return;
        (isRestoringText, typedChannel) = (true, channel);
        field.Text = typed;
        field.MoveCursorEndLine();
        isRestoringText = false;
    }

    static void ButtonClicked_ChatSendButton()
    {
        if (FindControl<PnxTextField>(Path, ChatField) is not { } field)
            return;
        DeleteGUIObject(ChannelsPath);
        if (CSChatManager.Instance.RequestChat(field.Text))
            field.Text = "";
        field.SetFocus();
    }

    /// <summary>Enter sends the text, or hides the field if it is empty.</summary>
    static void Entered_5100_TXF_ChatIn(PnxTextField field)
    {
        if (field.Text.Length > 0)
            ButtonClicked_ChatSendButton();
        else
            SetActive_5100_WIN_ChatingInput(false);
    }

    static void ButtonClicked_5100_BTN_SelectChannel()
    {
        if (ToggleGUIObject(ChannelsPath) is { } list && FindGUIWindow(Path) is { } input)
            list.ForceSetPosition(input.Rect.X, input.Rect.Y - list.Rect.Height);
    }

    static IReadOnlyList<long> Rows_5550_TXT_ChatingChannelList() =>
        [.. ChannelLook.Spoken.Where(channel => channel != ChatChannel.WHISPER || !GlobalConfig.Instance.IsTessel).Select(channel => (long)channel)];

    static string Onxxx_5550_LBL_ChannelName(PnxLabel label, long channel) => InColour(label, channel).Name;

    static string Onxxx_5550_LBL_ChannelKey(PnxLabel label, long channel) => InColour(label, channel).Shortcut;

    static void Clicked_5550_TXT_ChatingChannelList(long channel)
    {
        DeleteGUIObject(ChannelsPath);
        if (SwitchToChannel((ChatChannel)channel))
            FindControl<PnxTextField>(Path, ChatField)?.SetFocus();
    }

    /// <summary>Hides windows that are in the way while the player types on a phone, and prevents taps on the map.</summary>
    static void HideOthersWhileTyping(bool isTyping)
    {
        foreach (var path in (string[])[Path, ChatOutput.Path])
            Gui.FindGUIForm(path)?.FormDepth = isTyping ? GUIDepth.Middle : GUIDepth.Bottom;
        CSUtils.Instance.IsDisalbeDisPlay = isTyping || Player.IsAutoBattling;
        foreach (var path in Gui.OpenWindows.Where(IsInTheWay).ToList())
            Gui.FindGUIForm(path)!.Visible = !isTyping;
    }

    /// <summary>Whether a small window covers the place of the chat on phones. Large windows stay open, because the player may be writing about them.</summary>
    static bool IsInTheWay(string path) => path != Path && path != ChatOutput.Path
        && Gui.FindGUIForm(path) is { FormDepth: not GUIDepth.Bottom, SingleWindow: { Frame: not WindowFrame.Framed, FormMode: FormModes.Modeless } window }
        && FindGUIWindow(Path) is { } chat && !window.Rect.Intersect(chat.Rect).IsEmpty;

    /// <summary>Whether the front window has a text field. Then Enter is meant for that, even if the player has clicked beside the field.</summary>
    static bool HasFrontWindowTextField => PnxFormsManager.Instance.Forms
        .Where(form => form is { Visible: true, Owner.IsActive: true }).Select(form => form.SingleWindow)
        .LastOrDefault(window => window is { Frame: WindowFrame.Framed, IsShown: true, IsClosing: false })?
        .GetControlByTypes<PnxTextInput>().Exists(words => words is { IsShown: true, Enabled: true }) == true;

    static void Link(Func<PnxTextField, string?> add)
    {
        if (Gui.FindGUIForm(Path) is not { Owner.IsActive: true } || FindControl<PnxTextField>(Path, ChatField) is not { } field)
            return;
        field.Text += add(field);
        field.SetFocus();
        field.MoveCursorEndLine();
    }

    static bool SwitchToChannel(ChatChannel channel)
    {
        if (!Player.SetCheckChatChannel(channel))
            return false;
        Instance.chosen = (channel, CSChatManager.Instance.WhisperUserName);
        Update_5100_WIN_ChatingInput(channel);
        ChatOutput.Instance.ChangeChatoutViewMenu(channel);
        return true;
    }

    static ChannelLook InColour(PnxLabel label, long channel)
    {
        var look = ChannelLook.Of((ChatChannel)channel);
        label.Style.Normal.TextColor = look.Color;
        return look;
    }
}
