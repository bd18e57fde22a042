using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;
using static Larkon.Shared.TRADE_TYPE;

namespace ZPGUIManager;

/// <summary>The window for selling: an item or a commander, the price, and the duration. The trading post is hidden until this window closes.</summary>
sealed class StallWindow : WindowCode<StallWindow>
{
    static readonly (TRADE_TYPE Type, long Id) Nothing = (TRADE_TYPE_NONE, 0);

    /// <summary>The type and id of what the player has selected for sale.</summary>
    (TRADE_TYPE Type, long Id) selection = Nothing;

    public static string Path => GUIPath("GUI/TradeUI/5577_WIN_TradeRegistration");

    void ButtonClicked_5576_BTN_Registration()
    {
        var trades = TradeManager.Instance;
        (trades.MyGoodsItemCount, trades.MyGoodsCmdCount) = (trades.GetTradeTypeCount(TRADE_TYPE_ITEM), trades.GetTradeTypeCount(TRADE_TYPE_COMMANDER));
        Open5577_WIN_TradeRegistration();
    }

    void Open5577_WIN_TradeRegistration()
    {
        selection = Nothing;
        if (ToggleGUIObject(Path) is not { } window)
            return;
        Gui.FindGUIObject(TradeWindow.Path)?.ActiveSelf = false;
        if (GlobalConfig.Instance.IsPKServer)
            window.SetHidableControl<PnxToggle>("5577_TAB_Cmd", false);
        ShowWhetherOfferable(window);
    }

    /// <summary>Shows the trading post again, with the offers that were added meanwhile.</summary>
    static void Closed_5577_WIN_TradeRegistration()
    {
        Gui.FindGUIObject(TradeWindow.Path)?.ActiveSelf = true;
        Refresh(TradeWindow.Path);
    }

    static RowKeys Rows_5577_TXT_ItemKind() => new(GetTradeItemList(), _FIN_ITEM_EID);

    static RowKeys Rows_5577_TXT_CmdKind() => new(GetTradeCmdList(), _FIN_CMD_ID);

    /// <summary>The ids of the commanders who can be sold, the best first.</summary>
    static List<long> GetTradeCmdList() => (Player.MyNation?.GetNoShadowCommanderIDList() ?? []).FindAll(Player.IsIdleCommander);

    /// <summary>The ids of the items that can be sold, the best first.</summary>
    static List<long> GetTradeItemList()
    {
        var ranking = new StructSort();
        foreach (var item in (Player.MyNation?.Items ?? []).Where(item => TradeRules.IsTradable(Data.Tables, item, GlobalConfig.Instance.ServerMode)))
            ranking.AddData(item.EID, Data.GetCSVIntData("Item", "ITEM_GRADE", item.ID), Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", item.ID));
        ranking.Sort();
        return [.. ranking.Rows.Select(row => row.KeyValue)];
    }

    static ControlContent Onxxx_5577_LBL_NoItem() => GetTradeItemList().Count == 0 ? Text(5577909) : ControlContent.Nothing;

    static ControlContent Onxxx_5577_LBL_NoCmd() => GetTradeCmdList().Count == 0 ? Text(5577910) : ControlContent.Nothing;

    static string Onxxx_5577_LBL_ItemCount(long item) =>
        ItemValues.Onxxx_ItemEID_LBL_ItemCount(item) is { IsNothing: false, Value: { } count }
            ? count
            : CommanderGear.EnchantText(Player.GetItemByEID(item));

    /// <summary>How many of the player's places are used, for the open tab.</summary>
    static string Onxxx_5577_LBL_SlotCount(PnxLabel label)
    {
        var isThings = CurrentTab(label.ParentWindow, "5577_GRP_TAB")?.Name == "5577_TAB_Item";
        var taken = isThings ? TradeManager.Instance.MyGoodsItemCount : TradeManager.Instance.MyGoodsCmdCount;
        return $"{Text(isThings ? 3900559 : 3900560)} {Text(3900562)}: {taken}/{TradeRules.Places(TradeWindow.Expansions)}";
    }

    [Serves("5577_TXT_CmdKind")]
    void DoubleClicked_5577_TXT_ItemKind(PnxTextureTable list, long id) => OnDropUpdate5577_GRP_GoodsBox(list, id);

    [Serves("5577_TXT_CmdKind")]
    static void Clicked_5577_TXT_ItemKind() => UpdateControlSpecial(Path, "5577_BTN_Select");

    static string? Onxxx_5577_BTN_Select(PnxButton button)
    {
        button.Enabled = ListInView(button) is { SelectedKey: > 0 };
        return Text(5577006);
    }

    void ButtonClicked_5577_BTN_Select(PnxButton button)
    {
        if (ListInView(button) is { SelectedKey: > 0 and var id } list)
            OnDropUpdate5577_GRP_GoodsBox(list, id);
    }

    static bool Takes_5577_BOX_GoodsData() => Cargo.Current?.Source.Name is "5577_TXT_ItemKind" or "5577_TXT_CmdKind";

    void Dropped_5577_BOX_GoodsData()
    {
        if (Takes_5577_BOX_GoodsData() && Cargo.Current is { Source: PnxTextureTable list, Data.KeyValue: var id })
            OnDropUpdate5577_GRP_GoodsBox(list, id);
    }

    /// <summary>Selects what to sell. A commander can't be sold with a skill book, so the player is asked whether to discard it.</summary>
    void OnDropUpdate5577_GRP_GoodsBox(PnxTextureTable from, long id)
    {
        if (from.Name == "5577_TXT_ItemKind")
            SelectGoods(TRADE_TYPE_ITEM, id);
        else if (Player.GetCommander(id) is { IsTimeLeftOfSP2: true } reader)
            MsgSystem.Ask("TRDSYS_REGISTRATION_SB_CMD", [id], reader.OriginCMDID);
        else
            SelectGoods(TRADE_TYPE_COMMANDER, id);
    }

    [DialogAnswer("TRDSYS_REGISTRATION_SB_CMD")]
    void ThrowBookAway(long reader)
    {
        CSGameConnector.Instance.Request(PCCOMMAND_CG_DELETE_SPECIALITEM_TOCMD_PAR1, reader);
        SelectGoods(TRADE_TYPE_COMMANDER, reader);
    }

    void SelectGoods(TRADE_TYPE type, long id)
    {
        selection = (type, id);
        ShowSelection();
        Gui.SetWindowInTextfieldFocus(Path, "5577_TXF_Price");
    }

    [Serves("5577_DDL_PeriodList")]
    void Changed_5577_TXF_Price() => ShowSelection();

    void ShowSelection()
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        UpdateContentsGroup(window, "5577_GRP_RegistrationInput");
        ShowWhetherOfferable(window);
    }

    /// <summary>Enables the button if something is selected and the price is high enough.</summary>
    void ShowWhetherOfferable(PnxWindow window) => window.SetEnableControl<PnxButton>(
        "5577_BTN_Registration", GoodsOf(selection) != null && window.GetNumber("5577_TXF_Price") >= TermsOf(selection, window).LeastGold);

    ControlContent Onxxx_5577_BOX_Goods() => selection.Type switch
    {
        TRADE_TYPE_ITEM => ItemValues.Onxxx_ItemEID_BOX_ItemIconImg(selection.Id),
        TRADE_TYPE_COMMANDER => CommanderPictures.Onxxx_CmdID_BOX_CmdImgMR(selection.Id),
        _ => ControlContent.Picture(ControlContent.NoPicture),
    };

    ControlContent Onxxx_5577_BOX_SoltItemGrade() =>
        selection.Type == TRADE_TYPE_ITEM ? ItemValues.Onxxx_ItemEID_BOX_ItemGrade(selection.Id) : ControlContent.Picture(ControlContent.NoPicture);

    ControlContent Onxxx_5577_LBL_CmdGrade(PnxLabel label) =>
        selection.Type == TRADE_TYPE_COMMANDER ? CommanderNames.Onxxx_CmdID_LBL_GradeStr(label, selection.Id) : ControlContent.Nothing;

    ControlContent Onxxx_5577_LBL_GoodsCount() => selection.Type == TRADE_TYPE_ITEM ? Onxxx_5577_LBL_ItemCount(selection.Id) : ControlContent.Nothing;

    void Over_5577_BOX_GoodsData(PnxBox box)
    {
        if (selection.Type == TRADE_TYPE_ITEM)
            ItemTooltips.OpenEIDItemTooltip(box, selection.Id);
        else
            CommanderTooltips.OpenEIDCmdInfo(box, selection.Id);
    }

    ControlContent Onxxx_5577_LBL_PriceDesc() => GoodsOf(selection) is null ? ControlContent.Nothing : Text(5577902);

    ControlContent Onxxx_5577_LBL_PriceDescConts(PnxLabel label) =>
        GoodsOf(selection) is null ? ControlContent.Nothing : CSUtils.GetString_Currency(TermsOf(selection, label.ParentWindow!).LeastGold) + ")";

    string Onxxx_5577_LBL_CommissionSilver(PnxLabel label) => TradeRows.ShowPrice(label, TermsOf(selection, label.ParentWindow!).Silver);

    static string Onxxx_5577_LBL_CommissionSell() => $"{Text(3900619)} {GlobalInfo.Instance.GetCount(_FIN_GLOVAR_TRADE_CHARGE)}%";

    static void Onxxx_5577_DDL_PeriodList(PnxDropDownList periods)
    {
        var chosen = Math.Max(0, periods.GetSelectedKeyLong());
        periods.Clear();
        foreach (var (key, days) in TradeRules.Periods.Index())
            periods.AddItem(key, days + Text(3900069)).Selected = key == chosen;
    }

    void ButtonClicked_5577_BTN_Registration(PnxButton button)
    {
        var window = button.ParentWindow!;
        AskAboutOffer(selection.Type, selection.Id, window.GetNumber("5577_TXF_Price"), window.GetSelectedDownListValue("5577_DDL_PeriodList"));
    }

    static void AskAboutOffer(TRADE_TYPE type, long id, long price, long period)
    {
        if (GoodsOf((type, id)) is not { } goods)
            return;
        long[] kept = [(long)type, id, price, period];
        if (type == TRADE_TYPE_COMMANDER)
            MsgSystem.Ask("TRDSYS_REGISTRATION_CMD", kept, goods.GetVarValue(_FIN_ORIGIN_ID), price);
        else if (goods.GetVarValue(_FIN_ITEM_VAL) is > 1 and var count)
            MsgSystem.Ask("TRDSYS_REGISTRATION_HEAP", [.. kept, count], count, goods.GetVarValue(_FIN_ITEM_ID), price);
        else
            MsgSystem.Ask("TRDSYS_REGISTRATION_ITEM", [.. kept, 1], goods.GetVarValue(_FIN_ITEM_ID), price);
    }

    [DialogAnswer("TRDSYS_REGISTRATION_CMD")]
    static void OfferCommander(long type, long id, long price, long period) =>
        TradeManager.Instance.RequestTraadeAddGoods((TRADE_TYPE)type, id, price, period);

    /// <summary>Offers a stack of items, which is sold as a whole. If its number has changed since the question, the player is asked again.</summary>
    [DialogAnswer("TRDSYS_REGISTRATION_HEAP")]
    [DialogAnswer("TRDSYS_REGISTRATION_ITEM")]
    static void OfferThing(long type, long id, long price, long period, long count)
    {
        if (Math.Max(1, Player.GetItemByEID(id)?.GetCount(_FIN_ITEM_VAL) ?? 0) == count)
            TradeManager.Instance.RequestTraadeAddGoods((TRADE_TYPE)type, id, price, period);
        else
            Game.Current.AtEndOfStep(() => AskAboutOffer((TRADE_TYPE)type, id, price, period)); // By then the old question is closed.
    }

    /// <summary>Called after an offer. If it was accepted, clears the selection for the next one.</summary>
    public void ResultTradeRegistrationGroup(TRADE_RESULT commandResult, long itemCount, long cmdCount)
    {
        if (commandResult != TRADE_RESULT.TRADE_RESULT_OK)
            return;
        // Some servers only count the kind that was offered.
        if (itemCount > 0)
            TradeManager.Instance.MyGoodsItemCount = itemCount;
        if (cmdCount > 0)
            TradeManager.Instance.MyGoodsCmdCount = cmdCount;
        selection = Nothing;
        FindGUIWindow(Path)?.GetControl("5577_TXF_Price")?.Text = "";
        Refresh(Path);
    }

    /// <summary>Called when the player has received or lost an item or a commander.</summary>
    [OnRecordChanged(_FIN_ITEM_ID)]
    [OnRecordChanged(_FIN_CMD_ID)]
    static void ShowWhatCanBeOffered() => Refresh(Path);

    static PnxTextureTable? ListInView(PnxButton button) => button.ParentWindow!.GetControlByTypes<PnxTextureTable>().Find(list => list.IsShown);

    static IVarRecord? GoodsOf((TRADE_TYPE Type, long Id) selected) => selected.Type switch
    {
        TRADE_TYPE_ITEM => Player.MyNation?.GetItemByEID(selected.Id),
        TRADE_TYPE_COMMANDER => Player.MyNation?.GetCommander(selected.Id),
        _ => null,
    };

    /// <summary>The fee in silver, and the lowest possible price in gold; both 0 without a selection.</summary>
    static (long Silver, long LeastGold) TermsOf((TRADE_TYPE Type, long Id) selected, PnxWindow window) => GoodsOf(selected) is { } goods
        ? TradeRules.Terms(Data.Tables, selected.Type, goods, Math.Max(0, window.GetSelectedDownListValue("5577_DDL_PeriodList")),
            GlobalInfo.Instance.GetCount(_FIN_GLOVAR_TRADE_MINPRICE))
        : default;
}
