/*
 * Lets the player choose how many of an item to buy, shows the total price and sends the request.
 * Open_5404_WIN_Purchase stores the option in the window's Param, where the price, the picture of
 * the currency and the request read it back through OptionOf. Each change of the number
 * recalculates the price, and RequestBuyItem stops a purchase only where TooLittleMoney has a
 * message for the store. The server's confirmation arrives separately in OpenItemBuyTextMsg, when
 * the dialog is already closed.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The dialog for a purchase: the item, the number and the price. The window's var is the store, its key is the item.</summary>
sealed class PurchaseWindow : WindowCode<PurchaseWindow>
{
    public const string CountField = "5404_TXF_InputText";
    /// <summary>
    /// The number of a text with a place for the level, which is filled in by Onxxx_5404_LBL_Desc.
    /// </summary>
    const int NeedsLevel = 5404901;

    /// <summary>The messages for too little money, in stores with a single currency. In all others, the server checks the price.</summary>
    static readonly Dictionary<ShopType, string> TooLittleMoney = new()
    {
        [ShopType.Gold] = "NSYS_USEDGOLDONLY_WARNING", [ShopType.Mileage] = "NSYS_NOMONEY_MILEAGE", [ShopType.CashBag] = "NSYS_LACKSCASHPOINT_MILEAGE",
    };

    public static string Path => GUIPath("GUI/CompulsoryGUI/StoreUI/5404_WIN_Purchase");

    /// <param name="option">Which of two prices is paid, 1 or 2, in stores that take items instead of money.</param>
    public static void Open_5404_WIN_Purchase(ShopType store, long option, long item)
    {
        // An open dialog is left as it is. A new one is added without an update, because its
        // contents need the option that is set next.
        if (IsOpened(Path) || AddGUIObject(Path, (long)store, item, update: false) is not { } window)
            return;
        window.Param.Param = [option];
        UpdateContents(window, (long)store, item);
        // More than one can be bought only of items that stack and have no quest tied to a single
        // purchase; otherwise the limit is 1.
        var most = CSItemBasicInfo.Instance.IsOverlapItemCounts(item) && CSItemBasicInfo.Instance.Get_QuestID_OnceItem(item) < 1
            ? GetMaxBuyItemCount(store, option, item)
            : 1;
        if (window.GetControlByType<PnxTextField>(CountField) is not { } field)
            return;
        (field.MinValue, field.MaxValue, field.Text) = (1, most, "1");
        // With a limit of 1 there is nothing to choose, so the field and its buttons are disabled.
        field.Enabled = most > 1;
        foreach (var step in (string[])["5404_BTN_Minus", "5404_BTN_Plus", "5404_BTN_Max"])
            window.SetEnableControl<PnxButton>(step, most > 1);
        // Called directly so that the price is there before the player changes anything.
        Changed_5404_TXF_InputText(field);
    }

    static void ButtonClicked_5404_BTN_Purchase(PnxButton button, long store, long item)
    {
        // The option is turned into the id of what is paid with. The dialog closes afterwards,
        // even if only a message about missing money came up.
        if (button.ParentWindow is { } window)
            RequestBuyItem(item, (ShopType)store, StoreItemsInven.Instance.GetItemReqTypeID(OptionOf(window), item), CountIn(window));
        DeleteGUIObject(Path);
    }

    /// <summary>
    /// Shows the price of at least one item: with 0 in the field and a price of 50, the label says
    /// 50.
    /// </summary>
    public static void Changed_5404_TXF_InputText(PnxTextField field)
    {
        if (field.ParentWindow is { } window)
            window.GetControl("5404_LBL_MoneyConts")?.Text = CSUtils.GetString_Currency(
                Math.Max(1, CountIn(window))
                    * StoreItemsInven.Instance.GetItemStorePrice((ShopType)window.VarKeyName, OptionOf(window), window.VarKeyValue));
    }

    /// <summary>Requests a purchase. In stores with a single currency, a player with too little money gets a message instead.</summary>
    public static void RequestBuyItem(long item, ShopType store, long payment, long count)
    {
        // Money that is exactly enough passes: 2 items at 50 with 100 in hand are requested.
        // Stores without an entry skip the comparison.
        if (TooLittleMoney.TryGetValue(store, out var message)
            && StoreItemsInven.Instance.GetMyCurrentMoney(store) < count * StoreItemsInven.Instance.GetItemStorePrice(store, 0, item))
            MsgSystem.OnMsg(message);
        else
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQUEST_BUY_ITEM_PAR4, item, Shop.Of(store).Kind, payment, count);
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_PURCHASE_ITEM_PAR1)]
    static void OpenItemBuyTextMsg(long ItemID)
    {
        CSTextBoardManager.Instance.OnTextBoard($"{Data.GetKoreanName("Item", "ITEM_NAME", ItemID)} {Text(3900442)}");
        SpecialOffers.ShowAsBought(ItemID);
    }

    static string Onxxx_5404_LBL_Desc(long store, long item)
    {
        var isTrade = (ShopType)store == ShopType.Contribute;
        var colour = CSItemBasicInfo.Instance.GetIndexOfRichTextColor(Data.GetCSVIntData("Item", "ITEM_GRADE", item));
        // The closing colour tag here belongs to the opening one in colour, so
        // GetIndexOfRichTextColor has to return an opening tag.
        var name = $"{colour}<size=18>{Data.GetKoreanName("Item", "ITEM_NAME", item)}</size></color>";
        // A level that no commander has reached takes the place of the usual remark, as a warning
        // before the purchase.
        var remark = LevelNobodyHas(item) is > 0 and var level
            ? $"<color=#f44562ff>{StringManager.Instance.MakeString(Text(NeedsLevel), [level])}</color>"
            : $"<color=#f0dcbeff>{Text(isTrade ? 3901084 : 3900970)}</color>";
        return $"<color=#faf01eff>{Text(isTrade ? 3901083 : 3900969)}</color>\n{name}\n{remark}";
    }

    /// <summary>The level that an item needs, if none of the player's commanders has it; otherwise 0.</summary>
    static long LevelNobodyHas(long item)
    {
        var rules = CSItemBasicInfo.Instance;
        // Skill books need the reader's level and equipment its own required level. Other items
        // need 0, which leads to 0 in any case.
        var needed = Data.GetCSVIntData("Item", "ITEM_SKILLBOOK", item) == 1 ? HandbookRules.ReadersLevel
            : rules.IsEquipable(rules.GetItemType(item)) ? Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", item)
            : 0;
        // If 30 is needed and the best usable commander has 25, the result is 30; with one at 30
        // it is 0. Without a nation, the needed level itself is returned.
        return Player.MyNation?.UsableCommanders.Any(one => one.Level >= needed) == true ? 0 : needed;
    }

    static string? Onxxx_5404_LBL_InputDesc(long store, long item) => Text((ShopType)store == ShopType.Contribute ? 3901085 : 3900981);

    static string? Onxxx_5404_LBL_Money(long store, long item) => Text((ShopType)store == ShopType.Contribute ? 3901086 : 3900982);

    static string? Onxxx_5404_LBL_OptionDesc(long store, long item) => Text((ShopType)store == ShopType.Contribute ? 3901087 : 3901088);

    static ControlContent Onxxx_5404_PIC_Item(long item) => ItemValues.Onxxx_ItemID_BOX_ItemIconImg(item);

    static ControlContent Onxxx_5404_BOX_ItemGrade(long item) => ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(item);

    static ControlContent Onxxx_5404_PIC_Money(PnxControl picture, long store, long item) =>
        ControlContent.Picture(StoreItemsInven.Instance.GetStringStoreItemPath((ShopType)store, OptionOf(picture.ParentWindow!), item));

    /// <summary>
    /// Falls back to 0 if Param doesn't start with a long, so a window without an option still gets
    /// a price.
    /// </summary>
    static long OptionOf(PnxWindow window) => window.Param.Param is [long option, ..] ? option : 0;

    static long CountIn(PnxWindow window) => CSVStream.GetInt(window.GetControl(CountField)?.Text);

    /// <summary>The highest number that the player can pay; at least 1.</summary>
    static int GetMaxBuyItemCount(ShopType store, long option, long item)
    {
        var price = StoreItemsInven.Instance.GetItemStorePrice(store, option, item);
        // With 1000 in hand and a price of 300 the result is 3. Too little money or a price of 0
        // gives 0, which is raised to 1. Clamping before the cast keeps large quotients within the
        // range of int.
        return (int)Math.Clamp(price > 0 ? StoreItemsInven.Instance.GetMyCurrentMoney(store, option, item) / price : 0, 1, Shop.MostAtOnce);
    }
}
