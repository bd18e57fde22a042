using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.TRADE_STATUS;
using static ZPGUIManager.PlayerValues;
using static ZPGUIManager.TradeGoods;

namespace ZPGUIManager;

/// <summary>The rows with the offers of other players, and buying them. The key of each control is the id of the offer.</summary>
sealed class TradeRows : WindowCode<TradeRows>
{
    const float CoinDistance = 6;

    const long StopSale = 5576932;

    /// <summary>The text that a commander's level is higher than the player's. The drill yard has it, too.</summary>
    const long NobodyAboveCastle = 7000222;

    static IReadOnlyList<long> Rows_5576_TXT_ItemList() => TradeManager.Instance.GetTradeTypeList(TRADE_TYPE.TRADE_TYPE_ITEM);

    static IReadOnlyList<long> Rows_5576_TXT_CmdList() => TradeManager.Instance.GetTradeTypeList(TRADE_TYPE.TRADE_TYPE_COMMANDER);

    static ControlContent Onxxx_5576_LBL_NoItem() => Rows_5576_TXT_ItemList().Count == 0 ? Text(5576913) : ControlContent.Nothing;

    static ControlContent Onxxx_5576_LBL_NoCmd() => Rows_5576_TXT_CmdList().Count == 0 ? Text(5576914) : ControlContent.Nothing;

    [Serves("5576_BOX_GoodsGrade", "5344_BOX_ItemGrade")]
    static ControlContent Onxxx_5576_BOX_ItemGrade(long trade) => ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(ThingIn(trade)?.ID ?? 0);

    [Serves("5344_PIC_Item")]
    public static ControlContent Onxxx_5576_PIC_Item(long trade) => ItemValues.Onxxx_ItemID_BOX_ItemIconImg(ThingIn(trade)?.ID ?? 0);

    [Serves("5344_LBL_ItemName")]
    public static string Onxxx_5576_LBL_ItemName(PnxLabel label, long trade) =>
        ItemValues.Onxxx_ItemEID_LBL_ItemName(label, ThingIn(trade)?.EID ?? 0);

    [Serves("5344_LBL_ItemCount", "5576_LBL_GoodsCount")]
    static ControlContent Onxxx_5576_LBL_ItemCount(long trade) => ItemValues.Onxxx_ItemEID_LBL_ItemCount(ThingIn(trade)?.EID ?? 0);

    public static string Onxxx_5576_LBL_ItemLevel(long trade) =>
        $"{Math.Max(0, Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", ThingIn(trade)?.ID ?? 0))}";

    static string? Onxxx_5576_LBL_ItemType(long trade) => Data.GetKoreanName("Item", "ITEM_STRTYPE", ThingIn(trade)?.ID ?? 0);

    public static ControlContent Onxxx_5576_PIC_Cmd(long trade) => CommanderPictures.Portrait("CMD_PORTRAIT_MR", OriginIn(trade));

    public static ControlContent Onxxx_5576_BOX_CmdRim(long trade) => StrengthenCmdWindow.Onxxx_5361_BOX_InCmdRim(NumberIn(trade));

    public static ControlContent Onxxx_5576_BOX_CmdLock(long trade) => ControlContent.Picture(CommanderPictures.MasteryPicture(CommanderIn(trade)));

    [Serves("5345_BOX_DetailRevive")]
    public static ControlContent Onxxx_5576_BOX_CmdRevive(long trade) => CommanderPictures.Onxxx_CmdID_BOX_CmdReviveAllImg(NumberIn(trade));

    public static string Onxxx_5576_LBL_CmdGrade(PnxLabel label, long trade)
    {
        label.Style.Normal.TextColor = CSCMDBasicInfo.Instance.GetCMDColorByOriginID(OriginIn(trade));
        return Data.GetCSVIntData("Commander2", "CMD_GRADE", OriginIn(trade)) + Text(3900079);
    }

    /// <summary>The name of a commander. Noble and peerless ones have colours of their own.</summary>
    public static string Onxxx_5576_LBL_CmdName(PnxLabel label, long trade)
    {
        label.Style.Normal.TextColor = NameColour(CommanderIn(trade), CSColors.GoldColor);
        return CommanderNames.GetCommanderName(OriginIn(trade));
    }

    public static string? Onxxx_5576_LBL_CmdMos(long trade) =>
        Data.GetKoreanName("Mos", "MOS_NAME", CommanderIn(trade)?.GetVarValue(_FIN_CUR_TMOS) ?? 0);

    /// <summary>The name of a commander's country. It needs no colour, because the flag beside it has one.</summary>
    static string? Onxxx_5576_LBL_CmdCountry(long trade) => CountryName(CountryIn(trade));

    public static ControlContent Onxxx_5576_PIC_CmdCountry(PnxControl picture, long trade) => CountryFlag(CountryIn(trade), picture);

    public static string Onxxx_5576_LBL_CmdLevel(long trade) => $"{CommanderIn(trade)?.Level}";

    static string Onxxx_5576_LBL_CmdSkill(long trade) =>
        SkillTexts.NameOfPassive(CommanderIn(trade)?.GetVarValue(_FIN_TPSK_SP) ?? 0);

    static void Over_5576_LBL_CmdSkill(PnxLabel name, long trade) =>
        Gui.AddTooltip(name, SkillTooltips.Path, _FIN_TPSK_SP, NumberIn(trade));

    [Serves("5576_LBL_CmdSeller")]
    static ControlContent Onxxx_5576_LBL_ItemSeller(PnxLabel label, long trade)
    {
        label.Style.Normal.TextColor = IsOwn(trade) ? CSColors.GreenColor : CSColors.BrightBrownColor;
        return ControlContent.Typed(CSUsersInfo.Instance.GetPlayerName(TradeOf(trade)?.Seller ?? 0));
    }

    [Serves("5576_BOX_CmdPrice", "5576_BOX_GoodsPrice")]
    static string Onxxx_5576_BOX_ItemPrice(PnxBox box, long trade) => TradeOf(trade) is { } offer ? ShowPrice(box, offer.Price) : "";

    [Serves("5576_BTN_CmdBuy")]
    static ControlContent Onxxx_5576_BTN_ItemBuy(PnxButton button, long trade)
    {
        button.Enabled = IsForSale(trade);
        return TextWhile(trade, TRADE_STATUS_SELLING, 3900550);
    }

    /// <summary>Warns that a server may refuse to sell the commander.</summary>
    static string? Tip_5576_BTN_CmdBuy(long trade) =>
        CommanderIn(trade) is { } commander && !TradeRules.CanServe(Player, commander) ? Text(NobodyAboveCastle) : null;

    [Serves("5576_BTN_CmdWaiting", "5576_BTN_GoodsWaiting")]
    static ControlContent Onxxx_5576_BTN_ItemWaiting(long trade) => TextWhile(trade, TRADE_STATUS_INIT, 3900413);

    [Serves("5576_BTN_CmdHold")]
    static ControlContent Onxxx_5576_BTN_ItemHold(long trade) =>
        Player.IsGM && TradeOf(trade)?.Status != TRADE_STATUS_SUSPEND ? Text(StopSale) : ControlContent.Nothing;

    [Serves("5576_BTN_CmdFree")]
    static ControlContent Onxxx_5576_BTN_ItemFree(long trade) =>
        Player.IsGM ? TextWhile(trade, TRADE_STATUS_SUSPEND, 3900561) : ControlContent.Nothing;

    static void ButtonClicked_5576_BTN_ItemBuy(long trade) =>
        Ask(PiecesIn(trade) > 1 ? "NSYS_TRADE_BUY_PIECES" : "TRDSYS_TRADE_BUY_ITEM", trade, withPrice: true);

    /// <summary>Asks before a commander is bought. If he is from another country, the question warns that he can't join the player's formations.</summary>
    static void ButtonClicked_5576_BTN_CmdBuy(long trade) => Ask(
        CountryRow(CountryIn(trade)) is var country
            && (country == GlobalVar.CONST_COUNTRY_Share || country == CountryRow(Player.Amount(_FIN_PC_COUNTRY)))
            ? "TRDSYS_TRADE_BUY_CMD"
            : "TRDSYS_PURCHASE_FOREIGNER",
        trade, withPrice: true);

    [Serves("5576_BTN_CmdHold")]
    static void ButtonClicked_5576_BTN_ItemHold(long trade) => TradeManager.Instance.RequestTraadeGoodsHold(trade, isHeld: true);

    [Serves("5576_BTN_CmdFree")]
    static void ButtonClicked_5576_BTN_ItemFree(long trade) => TradeManager.Instance.RequestTraadeGoodsHold(trade, isHeld: false);

    static bool IsOwn(long trade) => Player.IsMe(TradeOf(trade)?.Seller ?? 0);

    /// <summary>Whether the player can buy an offer. The server may not have sent its price.</summary>
    static bool IsForSale(long trade) => TradeOf(trade) is { Price: > 0 } && !IsOwn(trade);

    /// <summary>The text of a button while an offer has this status. Otherwise the button is hidden.</summary>
    public static ControlContent TextWhile(long trade, TRADE_STATUS status, long text) =>
        TradeOf(trade)?.Status == status ? Text(text) : ControlContent.Nothing;

    /// <summary>Returns a price as text, and puts the coin directly before it. The seller's name is shortened to end before the coin.</summary>
    public static string ShowPrice(PnxControl amount, long price)
    {
        var (text, style) = (CSUtils.GetString_Currency(price), amount.Style);
        if (amount.Parent is not PnxContainerControl around || around.GetControl(amount.Name.Replace("BOX", "PIC").Replace("LBL", "PIC")) is not { } coin)
            return text;
        coin.ForceSetXPosition(amount.Rect.Right - TextLayout.WidthOf(text, style.FontSize, style.Bold) - CoinDistance - coin.Size.X);
        if (around.GetControl(amount.Name.Replace("BOX", "LBL").Replace("Price", "Seller")) is { } seller && seller != amount)
            seller.ForceSetSize(Math.Min(seller.InitRect.Width, coin.Rect.X - CoinDistance - seller.Rect.X), seller.Rect.Height);
        return text;
    }

    /// <summary>Asks a question about an offer. The answer applies to this offer, whatever is shown by then.</summary>
    public static void Ask(string question, long trade, bool withPrice = false)
    {
        if (TradeOf(trade) is not { } offer)
            return;
        var row = offer.Goods.GetVarValue(offer is TradeItem ? _FIN_ITEM_ID : _FIN_ORIGIN_ID);
        MsgSystem.Ask(question, [trade], withPrice ? [row, offer.Price, PiecesIn(trade)] : [row]);
    }

    [DialogAnswer("TRDSYS_TRADE_BUY_ITEM")]
    [DialogAnswer("NSYS_TRADE_BUY_PIECES")]
    [DialogAnswer("TRDSYS_TRADE_BUY_CMD")]
    [DialogAnswer("TRDSYS_PURCHASE_FOREIGNER")]
    static void Buy(long trade) => TradeManager.Instance.RequestTraadeBuy(trade);
}
