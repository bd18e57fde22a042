using System.Numerics;
using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>The window with the lines of the chat, in five views. It can be enlarged, emptied, moved and folded away.</summary>
sealed class ChatOutput : WindowCode<ChatOutput>
{
    static readonly Vector2 PositionInBattle = new(350, 250);

    /// <summary>The window's position unless the player moves it.</summary>
    Vector2 firstPosition;

    /// <summary>The window's position before a battle.</summary>
    Vector2 positionBeforeBattle;

    /// <summary>Whether the window waits until there are bars around the map.</summary>
    bool isWaitingForBars;

    public static string Path => GUIPath("GUI/CompulsoryGUI/ChattingUI/5101_WIN_ChatingOutput");

    /// <summary>The button that makes the window higher or lower.</summary>
    public static PnxToggle? SizeToggle => FindControl<PnxToggle>(Path, "5101_TGL_ChSizeLevelBox");

    /// <summary>The view that is shown.</summary>
    public ChatType CurSecelctedTab { get; private set; } = ChatType.ALL;

    /// <summary>Whether another player has written to this one since the window was folded away. Then the buttons that open it are marked.</summary>
    bool HasUnseenLines
    {
        get;
        set
        {
            field = value;
            Refresh(ButtonPath);
            Refresh(BottomBarPath);
        }
    }

    /// <summary>Whether there is a whisper that the player may not have seen.</summary>
    public static bool IsWhisperAlarm { set => MarkChatTab("5101_TAB_Whisper", "5101_BOX_WhisperAlarm", value); }

    /// <summary>Whether the player's guild has written a line that he may not have seen.</summary>
    public static bool IsGuildAlarm { set => MarkChatTab("5101_TAB_Guild", "5101_BOX_GuildAlarm", value); }

    static string ButtonPath => GUIPath("GUI/HUDGWar/5172_WIN_GWarChat");

    static string StripPath => GUIPath("GUI/CompulsoryGUI/ChattingUI/5103_WIN_ChatingOutputOneLine");

    /// <summary>Shows the chat after the bars have been built, and puts its text field in front of the lower bar again.</summary>
    public void BringChat()
    {
        Gui.FindGUIForm(ChatInput.Path)?.Focus();
        if (isWaitingForBars)
            SetActive_5101_WIN_ChatingOutput(true);
        isWaitingForBars = false;
    }

    /// <summary>Opens the window or folds it away.</summary>
    public void SetActive_5101_WIN_ChatingOutput(bool flag)
    {
        if (Gui.FindGUIForm(Path) is not { SingleWindow: { } window } form)
            return;
        form.Owner.ActiveSelf = flag;
        HasUnseenLines &= !flag;
        // A window that was moved too far goes back to its first position.
        if (flag && window.Location is not { X: >= 0 and <= 750, Y: >= 64 and <= 580 })
            ResetPos_5101_WIN_ChatingOutput();
        if (flag)
            RemoveMark();
        Update_5103_WIN_ChatingOutputOneLine(false);
    }

    /// <summary>Shows the button that opens the chat, unless the chat is open.</summary>
    void Onxxx_5172_WIN_GWarChat(PnxWindow window)
    {
        window.SetVisibleControl<PnxButton>("5172_BTN_Chat", Gui.FindGUIObject(Path) is not { IsActive: true });
        window.SetVisibleControl<PnxBox>("5172_BOX_WhisperAlarm", HasUnseenLines);
    }

    void Onxxx_5134_BOX_WhisperAlarm(PnxAniBox sign) => WindowLook.PlayWhile(sign, HasUnseenLines);

    /// <summary>Shows the newest line in a strip while the window is folded away: always on phones, on desktops only where it folds by itself.</summary>
    public static void Update_5103_WIN_ChatingOutputOneLine(bool flag) =>
        Gui.FindGUIObject(StripPath)?.Get<KXChatOutLine>()?.Update_OUtlineText(
            flag && Gui.FindGUIObject(Path) is { IsActive: false } && (GlobalConfig.Instance.IsMobile || CoversTroops(Player.CurBGMapState)));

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
        var isLarge = SizeToggle is { Value: true };
        FindGUIWindow(Path)?.ForceSetPosition(firstPosition.X, firstPosition.Y - (isLarge ? GlobalVar.CONST_CHATTING_CHANGEDHEIGHT : 0));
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

    /// <summary>Called when the player has finished typing. Folds the window away where it would cover troops, unless it is pinned.</summary>
    public void LeaveBoard()
    {
        if (!GlobalConfig.Instance.IsMobile && CoversTroops(Player.CurBGMapState)
            && FindGUIWindow(Path) is { } window && !window.GetTglValue("5101_TGL_AutoCall"))
            SetActive_5101_WIN_ChatingOutput(false);
    }

    /// <summary>Makes the window higher or lower. Its lower edge stays where it is.</summary>
    static void Changed_5101_TGL_ChSizeLevelBox(PnxToggle toggle)
    {
        Gui.DeHighLightControl(toggle);
        var more = toggle.Value ? GlobalVar.CONST_CHATTING_CHANGEDHEIGHT : -GlobalVar.CONST_CHATTING_CHANGEDHEIGHT;
        if (toggle.ParentWindow is not { } window)
            return;
        window.ForceSetSize(window.Rect.Width, window.Rect.Height + more);
        window.ForceSetPosition(window.Rect.X, window.Rect.Y - more);
        ChangeHeight(window, "5101_BOX_Panel", more);
        ChangeHeight(window, "5101_LBL_ChatOut", more);
        window.GetControlByType<PnxLabel>("5101_LBL_ChatOut")?.SetScrollBottom();
    }

    /// <summary>Highlights the button that makes the enlarged window smaller if it covers the next step that new players are shown on the map.</summary>
    public static void MakeWay()
    {
        var next = MissionOffers.Instance.IsOfferPointedAt ? Gui.PointedControl?.CurViewPosition.Centre : MapArrows.Place;
        if (next is { } place && SizeToggle is { Value: true, ParentWindow: { } window } smaller && window.Rect.Contains(place))
            Gui.HighLightControl(smaller, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LS);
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
        RemoveMark();
        Update_5101_LBL_ChatOut();
        tab.ParentWindow?.GetControlByType<PnxLabel>("5101_LBL_ChatOut")?.SetScrollBottom();
        // While the field is hidden, other players may still whisper. It answers the last of them when it opens.
        if (CurSecelctedTab != ChatType.WHISPER || Gui.FindGUIObject(ChatInput.Path) is { IsActive: true })
            ChatInput.Instance.FollowView();
    }

    /// <summary>Removes the mark for new lines from the view that is shown.</summary>
    void RemoveMark()
    {
        if (CurSecelctedTab == ChatType.WHISPER)
            IsWhisperAlarm = false;
        if (CurSecelctedTab == ChatType.GUILD)
            IsGuildAlarm = false;
    }

    /// <summary>Opens a view with the lines of the channel on which the player talks, so that he sees answers. The first two views have them anyway.</summary>
    public void ChangeChatoutViewMenu(ChatChannel channel)
    {
        if (CurSecelctedTab is ChatType.ALL or ChatType.NORMAL || channel == ChatChannel.WHISPER
            || (channel == ChatChannel.GUILD && CurSecelctedTab == ChatType.GUILD))
            return;
        Gui.OpenTab(FindGUIWindow(Path), channel == ChatChannel.GUILD ? "5101_TAB_Guild" : "5101_TAB_All");
    }

    /// <summary>Creates the window and the field. The window becomes visible together with the first bars.</summary>
    [OnMapBegun(Order = 1)]
    void OpenChat()
    {
        if (AddGUIObject(Path) is not { } output || AddGUIObject(ChatInput.Path) is null)
            return;
        output.SetHidableControl<PnxToggle>("5101_TAB_Whisper", !GlobalConfig.Instance.IsTessel);
        firstPosition = output.InitRect.Position;
        positionBeforeBattle = output.Location;
        ChatInput.Update_5100_WIN_ChatingInput(Player.CurChatChannel);
        Update_5101_LBL_ChatOut();
        Game.Current.Router.KeyTarget = null;
        ChatInput.SetActive_5100_WIN_ChatingInput(false);
        AddGUIObject(StripPath);
        isWaitingForBars = !GlobalConfig.Instance.IsMobile && HudMenu.Instance.HUDUIList.Count == 0;
        SetActive_5101_WIN_ChatingOutput(!GlobalConfig.Instance.IsMobile && !isWaitingForBars);
    }

    /// <summary>
    /// Folds the window away where it would cover troops, unless it is pinned or the player is typing. In battles it is in the middle of the screen, without a
    /// background.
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
        else if (CoversTroops(before) || CoversTroops(now))
        {
            var isTalking = ChatInput.IsTalking;
            if (!isTalking)
                ChatInput.SetActive_5100_WIN_ChatingInput(false);
            SetActive_5101_WIN_ChatingOutput(!CoversTroops(now) || isTalking || window.GetTglValue("5101_TGL_AutoCall"));
            if (isFighting != (before == BGMapState.BGMapS_None))
                PlaceChat(window, isFighting);
            // The window about a troop has the same place, and must not cover what the player types.
            foreach (var path in (string[])[Path, ChatInput.Path])
                Gui.FindGUIForm(path)?.FormDepth = CoversTroops(now) ? GUIDepth.Middle : GUIDepth.Bottom;
        }
    }

    /// <summary>Whether the window would cover troops on this map, so that it is folded away. A button or Enter opens it.</summary>
    static bool CoversTroops(BGMapState map) =>
        map is BGMapState.BGMapS_None or BGMapState.BGMapS_Dungeon || (map == BGMapState.BGMapS_Guild_House && GuildManager.Instance.IsEquipableGuildAgitID);

    void PlaceChat(PnxWindow window, bool isFighting)
    {
        window.SetVisibleControl<PnxBox>("5101_BOX_Panel", !isFighting);
        window.SetVisibleControl<PnxButton>("5101_BTN_Clear", !isFighting);
        if (isFighting)
            positionBeforeBattle = window.Location;
        var isLarge = window.GetTglValue("5101_TGL_ChSizeLevelBox");
        var higher = new Vector2(0, isLarge ? GlobalVar.CONST_CHATTING_CHANGEDHEIGHT : 0);
        var place = isFighting ? MainScreenController.Instance.CalculationSizeByViewRect(PositionInBattle) - higher : positionBeforeBattle;
        window.ForceSetPosition(place.X, place.Y);
        if (FindGUIWindow(ChatInput.Path) is not { } field)
            return;
        // In battles the field's usual place is needed for the battle's icons.
        var below = isFighting ? place with { Y = place.Y + window.Size.Y } : field.InitRect.Position;
        field.ForceSetPosition(below.X, below.Y);
    }

    static void ChangeHeight(PnxWindow window, string control, float more)
    {
        if (window.GetControl(control) is { } found)
            found.ForceSetSize(found.Rect.Width, found.Rect.Height + more);
    }

    /// <summary>Marks a view with new lines, unless it is being read, and the buttons that open the window.</summary>
    static void MarkChatTab(string tab, string mark, bool isNew)
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        if (isNew)
            Instance.CallPlayer();
        var isRead = window.Owner.IsActive && window.GetTglValue(tab);
        window.SetVisibleControl<PnxControl>(mark, isNew && !isRead);
    }

    /// <summary>Marks the buttons that open the window, if it is folded away.</summary>
    public void CallPlayer() => HasUnseenLines |= Gui.FindGUIObject(Path) is { IsActive: false };
}
