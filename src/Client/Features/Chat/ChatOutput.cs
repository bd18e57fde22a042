using System.Numerics;
using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>What is said and what happens, in five views. It can be made larger, emptied, moved and folded away.</summary>
sealed class ChatOutput : WindowCode<ChatOutput>
{
    static readonly Vector2 InBattle = new(350, 250);

    /// <summary>Where the chat stands unless the player moves it.</summary>
    Vector2 chatHome;

    /// <summary>Where it stood before a battle.</summary>
    Vector2 chatPlace;

    /// <summary>The chat has been made, but there is nothing around it yet.</summary>
    bool isChatAwaited;

    public static string Path => GUIPath("GUI/CompulsoryGUI/ChattingUI/5101_WIN_ChatingOutput");

    /// <summary>The view that is shown.</summary>
    ChatType CurSecelctedTab { get; set; } = ChatType.ALL;

    /// <summary>Whether somebody has talked to the player since the chat was folded. The buttons that bring it back show that.</summary>
    bool IsCalled
    {
        get;
        set
        {
            field = value;
            Refresh(ButtonPath);
            Refresh(BottomBarPath);
        }
    }

    /// <summary>A whisper has come that the player may not have seen.</summary>
    public static bool IsWhisperAlarm { set => MarkChatTab("5101_TAB_Whisper", "5101_BOX_WhisperAlarm", value); }

    /// <summary>Somebody of the player's guild has said something that he may not have seen.</summary>
    public static bool IsGuildAlarm { set => MarkChatTab("5101_TAB_Guild", "5101_BOX_GuildAlarm", value); }

    static string ButtonPath => GUIPath("GUI/HUDGWar/5172_WIN_GWarChat");

    static string StripPath => GUIPath("GUI/CompulsoryGUI/ChattingUI/5103_WIN_ChatingOutputOneLine");

    public void BringChat()
    {
        if (isChatAwaited)
            SetActive_5101_WIN_ChatingOutput(true);
        isChatAwaited = false;
    }

    /// <summary>Shows what is said, or folds it away.</summary>
    public void SetActive_5101_WIN_ChatingOutput(bool flag)
    {
        if (Gui.FindGUIForm(Path) is not { SingleWindow: { } window } form)
            return;
        form.Owner.ActiveSelf = flag;
        IsCalled &= !flag;
        // Whoever has moved it out of reach finds it at its old place.
        if (flag && window.Location is not { X: >= 0 and <= 750, Y: >= 64 and <= 580 })
            ResetPos_5101_WIN_ChatingOutput();
        if (flag)
            ReadView();
        Update_5103_WIN_ChatingOutputOneLine(false);
    }

    /// <summary>A pinned chat is there before the button that would bring it.</summary>
    void Onxxx_5172_WIN_GWarChat(PnxWindow window)
    {
        window.SetVisibleControl<PnxButton>("5172_BTN_Chat", Gui.FindGUIObject(Path) is not { IsActive: true });
        window.SetVisibleControl<PnxBox>("5172_BOX_WhisperAlarm", IsCalled);
    }

    void Onxxx_5134_BOX_WhisperAlarm(PnxAniBox sign) => WindowLook.PlayWhile(sign, IsCalled);

    /// <summary>Shows the newest line in a strip while the chat is folded: on phones always, on desktops where the chat makes way by itself.</summary>
    public static void Update_5103_WIN_ChatingOutputOneLine(bool flag) =>
        Gui.FindGUIObject(StripPath)?.Get<KXChatOutLine>()?.Update_OUtlineText(
            flag && Gui.FindGUIObject(Path) is { IsActive: false } && (GlobalConfig.Instance.IsMobile || MakesWay(Player.CurBGMapState)));

    public void Update_5101_LBL_ChatOut()
    {
        if (FindControl<PnxLabel>(Path, "5101_LBL_ChatOut") is { } label)
            label.Text = CSChatManager.Instance.GetChatString(CurSecelctedTab) ?? "";
    }

    [Serves("5134_BTN_Chat", "5284_BTN_Chat")]
    void ButtonClicked_5172_BTN_Chat()
    {
        ResetPos_5101_WIN_ChatingOutput();
        SetActive_5101_WIN_ChatingOutput(true);
        ChatInput.SetActive_5100_WIN_ChatingInput(true);
    }

    void ResetPos_5101_WIN_ChatingOutput()
    {
        var isLarge = FindControl<PnxToggle>(Path, "5101_TGL_ChSizeLevelBox") is { Value: true };
        FindGUIWindow(Path)?.ForceSetPosition(chatHome.X, chatHome.Y - (isLarge ? GlobalVar.CONST_CHATTING_CHANGEDHEIGHT : 0));
    }

    void ButtonClicked_5101_BTN_Clear()
    {
        CSChatManager.Instance.Clear(CurSecelctedTab);
        Update_5101_LBL_ChatOut();
    }

    void Changed_5101_TGL_ChattingCheckBox(PnxToggle toggle)
    {
        toggle.SetValueWithoutEvent(false);
        FoldChat();
    }

    public bool LeavePhoneChat()
    {
        if (!ChatInput.IsPhoneTalking)
            return false;
        FoldChat();
        return true;
    }

    public void FoldChat()
    {
        SetActive_5101_WIN_ChatingOutput(false);
        ChatInput.SetActive_5100_WIN_ChatingInput(false);
    }

    /// <summary>The player has done talking, and sees the troops again unless the chat is pinned.</summary>
    public void LeaveBoard()
    {
        if (!GlobalConfig.Instance.IsMobile && MakesWay(Player.CurBGMapState)
            && FindGUIWindow(Path) is { } window && !window.GetTglValue("5101_TGL_AutoCall"))
            SetActive_5101_WIN_ChatingOutput(false);
    }

    /// <summary>The chat grows upwards.</summary>
    static void Changed_5101_TGL_ChSizeLevelBox(PnxToggle toggle)
    {
        var more = toggle.Value ? GlobalVar.CONST_CHATTING_CHANGEDHEIGHT : -GlobalVar.CONST_CHATTING_CHANGEDHEIGHT;
        if (toggle.ParentWindow is not { } window)
            return;
        window.ForceSetSize(window.Rect.Width, window.Rect.Height + more);
        window.ForceSetPosition(window.Rect.X, window.Rect.Y - more);
        Heighten(window, "5101_BOX_Panel", more);
        Heighten(window, "5101_LBL_ChatOut", more);
        window.GetControlByType<PnxLabel>("5101_LBL_ChatOut")?.SetScrollBottom();
    }

    void Changed_5101_GRP_TAB(PnxToggle tab)
    {
        Gui.SelectTab(tab);
        CurSecelctedTab = tab.Name switch
        {
            "5101_TAB_Chating" => ChatType.NORMAL,
            "5101_TAB_System" => ChatType.SYSTEM,
            "5101_TAB_Guild" => ChatType.GUILD,
            "5101_TAB_Whisper" => ChatType.WHISPER,
            _ => ChatType.ALL,
        };
        ReadView();
        Update_5101_LBL_ChatOut();
        tab.ParentWindow?.GetControlByType<PnxLabel>("5101_LBL_ChatOut")?.SetScrollBottom();
    }

    /// <summary>What is new in the view that is shown is being read.</summary>
    void ReadView()
    {
        if (CurSecelctedTab == ChatType.WHISPER)
            IsWhisperAlarm = false;
        if (CurSecelctedTab == ChatType.GUILD)
            IsGuildAlarm = false;
    }

    /// <summary>Whoever talks on another channel wants to read the answers. The first two views have them anyway.</summary>
    public void ChangeChatoutViewMenu(ChatChannel channel)
    {
        if (CurSecelctedTab is ChatType.ALL or ChatType.NORMAL || channel == ChatChannel.WHISPER
            || (channel == ChatChannel.GUILD && CurSecelctedTab == ChatType.GUILD))
            return;
        Gui.OpenTab(FindGUIWindow(Path), channel == ChatChannel.GUILD ? "5101_TAB_Guild" : "5101_TAB_All");
    }

    /// <summary>Makes the chat, what is said and the field to talk. It is seen with the first bars.</summary>
    [OnMapBegun(Order = 1)]
    void OpenChat()
    {
        if (AddGUIObject(Path) is not { } output || AddGUIObject(ChatInput.Path) is null)
            return;
        output.SetHidableControl<PnxToggle>("5101_TAB_Whisper", !GlobalConfig.Instance.IsTessel);
        chatHome = output.InitRect.Position;
        chatPlace = output.Location;
        ChatInput.Update_5100_WIN_ChatingInput(Player.CurChatChannel);
        Update_5101_LBL_ChatOut();
        Game.Current.Router.KeyTarget = null;
        ChatInput.SetActive_5100_WIN_ChatingInput(false);
        AddGUIObject(StripPath);
        isChatAwaited = !GlobalConfig.Instance.IsMobile && HudMenu.Instance.HUDUIList.Count == 0;
        SetActive_5101_WIN_ChatingOutput(!GlobalConfig.Instance.IsMobile && !isChatAwaited);
    }

    /// <summary>
    /// Folds the chat where it would lie over troops, unless it is pinned or the player is writing. In a battle it stands in the middle, without a ground.
    /// </summary>
    public void MoveChat(BGMapState before, BGMapState now)
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        var isFighting = now == BGMapState.BGMapS_None;
        if (GlobalConfig.Instance.IsMobile)
        {
            FoldChat();
            Gui.FindGUIForm(Path)?.FormDepth = isFighting ? GUIDepth.Middle : GUIDepth.Bottom;
        }
        else if (MakesWay(before) || MakesWay(now))
        {
            var isTalking = ChatInput.IsTalking;
            if (!isTalking)
                ChatInput.SetActive_5100_WIN_ChatingInput(false);
            SetActive_5101_WIN_ChatingOutput(!MakesWay(now) || isTalking || window.GetTglValue("5101_TGL_AutoCall"));
            if (isFighting != (before == BGMapState.BGMapS_None))
                PlaceChat(window, isFighting);
            // The window about a troop lies there, too, and must not cover what the player writes.
            foreach (var path in (string[])[Path, ChatInput.Path])
                Gui.FindGUIForm(path)?.FormDepth = MakesWay(now) ? GUIDepth.Middle : GUIDepth.Bottom;
        }
    }

    /// <summary>Whether troops stand where the chat lies. A button or Enter brings it back there.</summary>
    static bool MakesWay(BGMapState map) =>
        map is BGMapState.BGMapS_None or BGMapState.BGMapS_Dungeon || (map == BGMapState.BGMapS_Guild_House && GuildManager.Instance.IsEquipableGuildAgitID);

    void PlaceChat(PnxWindow window, bool isFighting)
    {
        window.SetVisibleControl<PnxBox>("5101_BOX_Panel", !isFighting);
        window.SetVisibleControl<PnxButton>("5101_BTN_Clear", !isFighting);
        if (isFighting)
            chatPlace = window.Location;
        var isLarge = window.GetTglValue("5101_TGL_ChSizeLevelBox");
        var higher = new Vector2(0, isLarge ? GlobalVar.CONST_CHATTING_CHANGEDHEIGHT : 0);
        var place = isFighting ? MainScreenController.Instance.CalculationSizeByViewRect(InBattle) - higher : chatPlace;
        window.ForceSetPosition(place.X, place.Y);
        if (FindGUIWindow(ChatInput.Path) is not { } field)
            return;
        // The board lies where the field is elsewhere.
        var below = isFighting ? place with { Y = place.Y + window.Size.Y } : field.InitRect.Position;
        field.ForceSetPosition(below.X, below.Y);
    }

    static void Heighten(PnxWindow window, string control, float more)
    {
        if (window.GetControl(control) is { } found)
            found.ForceSetSize(found.Rect.Width, found.Rect.Height + more);
    }

    /// <summary>Marks a view with something new, unless the player is reading it, and the way to a folded chat.</summary>
    static void MarkChatTab(string tab, string mark, bool isNew)
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        if (isNew)
            Instance.CallPlayer();
        var isRead = window.Owner.IsActive && window.GetTglValue(tab);
        window.SetVisibleControl<PnxControl>(mark, isNew && !isRead);
    }

    /// <summary>Marks the buttons that bring the chat back, if it is folded.</summary>
    public void CallPlayer() => IsCalled |= Gui.FindGUIObject(Path) is { IsActive: false };
}
