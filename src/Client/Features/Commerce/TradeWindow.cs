using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The trading post. The realm sorts the offers and sends one page at a time. A tab opens when its page has arrived.</summary>
sealed class TradeWindow : WindowCode<TradeWindow>
{
    public const string ItemTab = "5576_TAB_BuyItem";
    const string CommanderTab = "5576_TAB_BuyCmd";
    public const string GoodsTab = "5576_TAB_Goods";

    /// <summary>The ascending order for each column title. The descending order has the next number.</summary>
    static readonly Dictionary<string, TRADE_SORT> Orders = new()
    {
        ["5576_TGL_ItemSortPrice"] = TRADE_SORT.TRADE_SORT_ITEM_PRICE_ASCE,
        ["5576_TGL_CmdSortPrice"] = TRADE_SORT.TRADE_SORT_CMD_PRICE_ASCE,
        ["5576_TGL_CmdSortCountry"] = TRADE_SORT.TRADE_SORT_CMD_NATION_ASCE,
        ["5576_TGL_CmdSortSkill"] = TRADE_SORT.TRADE_SORT_CMD_PASSIVE_ASCE,
    };

    public static string Path => GUIPath("GUI/TradeUI/5576_WIN_Trade");

    /// <summary>The tab whose page was requested last.</summary>
    public string CurSelectedTogglName { get; private set; } = ItemTab;

    /// <summary>Whether the player has chosen another tab. Its filters are cleared when it opens.</summary>
    bool ToggleChanged { get; set; }

    public long TradeCurpage { get; private set; } = 1;

    long TradeTotalpage { get; set; } = 1;

    /// <summary>The <see cref="TRADE_SORT"/> of the page; 0 for the usual one.</summary>
    public long TradeSortcolumn { get; private set; }

    /// <summary>Whether something was sold that the player hasn't seen yet.</summary>
    public bool IsTradeAlarmState { get; set => HudAlarms.LightSign(ref field, value, "5114_WIN_Trade"); }

    /// <summary>How often the player has bought more places for his offers.</summary>
    public static long Expansions => Player.Amount(_FIN_PC_EXPAND_TRADESLOT);

    /// <summary>Closes the window, or requests a page. The window opens when the page has arrived.</summary>
    void Open5576_WIN_Trade()
    {
        if (FindOpen(Path) is { } open)
            DeleteGUIObject(open);
        else if (CurSelectedTogglName == ItemTab)
            SelectedTradeViewTabRequestList(ItemTab, TradeCurpage, TradeSortcolumn, isDefault: true);
        else
            SelectedTradeViewTabRequestList(ItemTab, 1, 0, isDefault: true);
    }

    void ButtonClicked_5114_BTN_HUDBOTTOM_Trade()
    {
        HudMenu.CloseSubMenus();
        IsTradeAlarmState = false;
        Open5576_WIN_Trade();
    }

    void Onxxx_5114_BOX_TradeAlarm(PnxAniBox sign) => WindowLook.PlayWhile(sign, IsTradeAlarmState);

    [OnRaised("CHATLOG_Trade_Sell_CMD")]
    [OnRaised("CHATLOG_Trade_Sell_Item")]
    void TellOfSale() => IsTradeAlarmState = !IsOpened(Path);

    static void Closed_5576_WIN_Trade()
    {
        TradeManager.Instance.IsTradeSendRequest = false;
        DeleteGUIObject(StallWindow.Path);
    }

    /// <summary>Requests a page. If that isn't possible now, nothing changes.</summary>
    /// <param name="isDefault">Whether the filters are ignored.</param>
    bool SelectedTradeViewTabRequestList(string toggleName, long page, long order, bool isDefault)
    {
        var shown = (CurSelectedTogglName, TradeCurpage, TradeSortcolumn);
        (CurSelectedTogglName, TradeCurpage, TradeSortcolumn) = (toggleName, page, order);
        var isAsked = toggleName switch
        {
            ItemTab => TradeFilters.RequestItemList(isDefault),
            CommanderTab => TradeFilters.RequestCommanderList(isDefault),
            _ => TradeManager.Instance.RequestTraadeMyList(1),
        };
        if (!isAsked)
            (CurSelectedTogglName, TradeCurpage, TradeSortcolumn) = shown;
        return isAsked;
    }

    void Changed_5576_GRP_TAB(PnxToggle tab)
    {
        if (!TradeManager.Instance.IsTradeSendRequest && tab.Name != CurSelectedTogglName)
            ToggleChanged |= SelectedTradeViewTabRequestList(tab.Name, 1, 0, isDefault: true);
    }

    /// <summary>Called when the requested page has arrived.</summary>
    [OnBinary(PCCOMMAND_GC_ACK_TRADE_ITEM_LIST_BIN)]
    [OnBinary(PCCOMMAND_GC_ACK_TRADE_COMMANDER_LIST_BIN)]
    [OnBinary(PCCOMMAND_GC_ACK_TRADE_MYLIST)]
    void Receive5576_WIN_Trade(Packet packet)
    {
        TradeManager.Instance.IsTradeSendRequest = false;
        TradeManager.Instance.ClearOutdated();
        TradeTotalpage = Math.Max(1, packet.Param.par2);
        var window = FindOpen(Path);
        if (TradeCurpage > TradeTotalpage)
        {
            // So much was sold since the request that this page no longer exists.
            TradeCurpage = TradeTotalpage;
            SelectedTradeViewTabRequestList(CurSelectedTogglName, TradeCurpage, TradeSortcolumn, isDefault: window is null);
            return;
        }
        window ??= OpenTradingPost();
        if (ToggleChanged && window != null)
            TradeFilters.InitTradeSearch(window, CurSelectedTogglName);
        ToggleChanged = false;
        Gui.SelectTab(window?.GetControlByType<PnxToggle>(CurSelectedTogglName));
    }

    /// <summary>Opens the window. On servers where players only fight each other, commanders can't be sold, so that tab is hidden.</summary>
    PnxWindow? OpenTradingPost()
    {
        CurSelectedTogglName = ItemTab;
        var window = ShowAnswer(Path);
        if (GlobalConfig.Instance.IsPKServer && window?.GetControl(CommanderTab) is { } gone)
        {
            gone.SetHidableControl(false);
            window.GetControl(GoodsTab)?.ForceSetXPosition(gone.Rect.X);
        }
        return window;
    }

    [OnCommand(PCCOMMAND_GC_TRADE_COMMAND_PAR3)]
    void OnTradeAnswer(long trade, TRADE_COMMAND_TYPE command, TRADE_RESULT commandResult, long itemCount, long cmdCount)
    {
        TradeManager.Instance.IsTradeSendRequest = false;
        if (command == TRADE_COMMAND_TYPE.TRADE_COMMAND_GET)
            IsTradeAlarmState = false;
        ResultTradeRequestList(commandResult);
        StallWindow.Instance.ResultTradeRegistrationGroup(commandResult, itemCount, cmdCount);
    }

    /// <summary>Requests the page again if it has changed, or if it shows an offer that no longer exists.</summary>
    void ResultTradeRequestList(TRADE_RESULT commandResult)
    {
        if (commandResult <= TRADE_RESULT.TRADE_RESULT_NOT_FOUND_COMMANDER && IsOpened(Path))
            SelectedTradeViewTabRequestList(CurSelectedTogglName, TradeCurpage, TradeSortcolumn, isDefault: false);
    }

    /// <summary>Sorts the page by a column. The value of the title tells the direction.</summary>
    [Serves("5576_TGL_CmdSortPrice", "5576_TGL_CmdSortCountry", "5576_TGL_CmdSortSkill")]
    void Changed_5576_TGL_ItemSortPrice(PnxToggle title)
    {
        var order = (long)Orders[title.Name] + (title.Value ? 0 : 1);
        if (!SelectedTradeViewTabRequestList(CurSelectedTogglName, TradeCurpage, order, isDefault: false))
            title.SetValueWithoutEvent(!title.Value);
    }

    /// <summary>Marks the title by which the page is sorted. Without a choice, the realm lists the cheapest offers first.</summary>
    [Serves("5576_TGL_CmdSortPrice", "5576_TGL_CmdSortCountry", "5576_TGL_CmdSortSkill")]
    string Onxxx_5576_TGL_ItemSortPrice(PnxToggle title)
    {
        var rising = (long)Orders[title.Name];
        var isUp = TradeSortcolumn == rising || (TradeSortcolumn == 0 && title.Name.EndsWith("Price", StringComparison.Ordinal));
        var isInUse = isUp || TradeSortcolumn == rising + 1;
        title.SetValueWithoutEvent(isUp);
        title.Style.Normal.TextColor = title.Style.OnNormal.TextColor = isInUse ? CSColors.GoldColor : CSColors.DarkBeigeColor;
        title.Style.Bold = isInUse;
        return $"{StringManager.Instance.GetOriginStringFromUITable(title.Name)} {(isInUse && !isUp ? '▼' : '▲')}";
    }

    [Serves("5576_BTN_ItemRefresh", "5576_BTN_CmdSearch", "5576_BTN_CmdRefresh")]
    void ButtonClicked_5576_BTN_ItemSearch() => SelectedTradeViewTabRequestList(CurSelectedTogglName, 1, 0, isDefault: false);

    [Serves("5576_BTN_CmdArrowLeft")]
    void ButtonClicked_5576_BTN_ItemArrowLeft() => TurnPage(-1);

    [Serves("5576_BTN_CmdArrowRight")]
    void ButtonClicked_5576_BTN_ItemArrowRight() => TurnPage(1);

    void TurnPage(long step)
    {
        if (TradeCurpage + step >= 1 && TradeCurpage + step <= TradeTotalpage)
            SelectedTradeViewTabRequestList(CurSelectedTogglName, TradeCurpage + step, TradeSortcolumn, isDefault: false);
    }

    [Serves("5576_BTN_CmdArrowLeft")]
    void Onxxx_5576_BTN_ItemArrowLeft(PnxButton arrow) => arrow.Enabled = TradeCurpage > 1;

    [Serves("5576_BTN_CmdArrowRight")]
    void Onxxx_5576_BTN_ItemArrowRight(PnxButton arrow) => arrow.Enabled = TradeCurpage < TradeTotalpage;

    [Serves("5576_LBL_CmdMark")]
    string Onxxx_5576_LBL_ItemMark() => $"{TradeCurpage} / {TradeTotalpage}";

    [Serves("5577_BTN_AddSlot")]
    static void ButtonClicked_5576_BTN_AddSlot()
    {
        if (Expansions >= TradeRules.MostExpansions)
            MsgSystem.OnMsg("TRDSYS_TRADESLOT_MAX");
        else
            MsgSystem.OnMsg("TRDSYS_SLOTADD_TRADE", TradeRules.AddTradeSlotGold(Expansions));
    }

    [Serves("5577_BTN_AddSlot")]
    static string? Tip_5576_BTN_AddSlot(PnxButton button) => DescriptionFromTable(button, Goods.Gold(TradeRules.AddTradeSlotGold(Expansions)));

    [OnVarChanged(_FIN_PC_EXPAND_TRADESLOT)]
    static void ShowPlaces()
    {
        Refresh(Path);
        Refresh(StallWindow.Path);
    }
}
