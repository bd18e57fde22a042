using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The filters of the stores. In stores that take items instead of money, they also show how many of each the player has.</summary>
sealed class StoreFilters : WindowCode<StoreFilters>
{
    static readonly long[] Grades = [50, 60, 40, 30, 20];
    static readonly long[] GradesForTrophies = [70, 50, 60, 40, 30];

    static (long Key, string Text) Everything => (StoreItemsInven.All, ItemSymbolicManager.Instance.GetStrItemType(ItemType.ITEMTYPE_All));

    static IEnumerable<(long Key, string Text)> Kinds => new long[] { 60, 50, 40, 30, 20, 10, 70, 1 }
        .Select(type => (type, ItemSymbolicManager.Instance.GetStrItemType((ItemType)type)));

    [Serves("5367_DDL_TypeFilter_02")]
    static void Changed_5367_DDL_TypeFilter_01(PnxDropDownList list, long store, long key)
    {
        if (list.ParentWindow is not { } window || list.GetSelectedKeyLong() is not (>= 1 and var chosen))
            return;
        var (first, second) = (Chosen(window, "5367_DDL_TypeFilter_01"), Chosen(window, "5367_DDL_TypeFilter_02"));
        StoreItemsInven.Instance.InitBuyItemInven((ShopType)store, CashType.Default, first, second);
        if (window.GetControlByType<PnxTextureTable>(StoreWindow.WareCells) is { } table)
            StoreWindow.ShowWares(table, (ShopType)store, RequestPageType.RPType_Refresh);
        if (Shop.Of((ShopType)store).IsBarter && chosen != StoreItemsInven.All)
            Update_5367_DDL_MoneyType(window, chosen);
    }

    static void Changed_5367_DDL_MoneyType(PnxDropDownList list)
    {
        if (list.ParentWindow is { } window)
            Update_5367_LBL_MoneyValue(window);
    }

    public static void Update_5367_DDL_TypeFilter_01(PnxWindow window, ShopType store)
    {
        var entries = EntriesOf(store).ToList();
        Offer(window, "5367_DDL_TypeFilter_01", entries);
        window.SetHidableControl<PnxDropDownList>("5367_DDL_TypeFilter_01", entries.Count > 1);
        window.SetHidableControl<PnxLabel>("5367_LBL_TypeFilter_01", entries.Count > 1);
    }

    public static void Update_5367_DDL_TypeFilter_02(PnxWindow window) =>
        Offer(window, "5367_DDL_TypeFilter_02",
            [.. Kinds.Where(kind => StoreItemsInven.IsUseful(ShopType.Keepsake, StoreItemsInven.All, kind.Key)), Everything]);

    /// <param name="selectType">The id of the item to show; below 1 for the first one.</param>
    public static void Update_5367_DDL_MoneyType(PnxWindow window, long selectType)
    {
        var moneys = MoneysOf((ShopType)window.VarKeyName).ToList();
        Offer(window, "5367_DDL_MoneyType", moneys.Select(NameOfItem), selectType < 1 ? moneys.FirstOrDefault() : selectType);
        Update_5367_LBL_MoneyValue(window);
    }

    public static void Update_5367_LBL_MoneyValue(PnxWindow window)
    {
        var chosen = Chosen(window, "5367_DDL_MoneyType");
        window.GetControl("5367_LBL_MoneyValue")?.Text = CSUtils.GetString_Currency(CSItemBasicInfo.Instance.GetItemAmountTID(chosen));
        var icon = chosen > 0 ? CSItemBasicInfo.Instance.GetItemIconName_TID(chosen) : ControlContent.NoPicture;
        window.GetControl("5367_PIC_MoneyValue")?.Image = ImgFactory.LoadImage("Img/" + icon);
    }

    static string? Onxxx_5367_LBL_TypeFilter_01(long store, long key) =>
        Text((ShopType)store is ShopType.Fame or ShopType.Keepsake ? 3900715 : 3900716);

    /// <summary>The entries of a store's filter, with "all" at the end. Entries that match no item or all items are left out.</summary>
    static IEnumerable<(long Key, string Text)> EntriesOf(ShopType store) => store switch
    {
        ShopType.SkillBook => MoneysOf(store).Select(NameOfItem),
        ShopType.Item or ShopType.ItemEvent => MoneysOf(store).Select(NameOfItem).Append(Everything),
        _ => FiltersOf(store).Where(filter => StoreItemsInven.IsUseful(store, filter.Key, StoreItemsInven.All)).Append(Everything),
    };

    static IEnumerable<(long Key, string Text)> FiltersOf(ShopType store) => store switch
    {
        ShopType.Silver => Kinds,
        ShopType.Fame => Grades.Select(NameOfGrade),
        ShopType.Keepsake => GradesForTrophies.Select(NameOfGrade),
        ShopType.Contest => [(3, Text(3900635) ?? ""), (2, Text(3900634) ?? ""), (1, Text(3900633) ?? "")],
        _ => [],
    };

    /// <summary>The ids of the items that a store takes instead of money.</summary>
    static IEnumerable<long> MoneysOf(ShopType store) => store switch
    {
        ShopType.Item => CSVDataParser.Instance.ListStoreMoneyType,
        ShopType.ItemEvent => CSVDataParser.Instance.ListStoreMoneyType_Event,
        ShopType.SkillBook => [GlobalVar.CONST_ITEMID_SBEXCHANGE],
        _ => [],
    };

    static (long, string) NameOfItem(long item) => (item, CSVDataParser.Instance.GetKoreanName("Item", "ITEM_NAME", item) ?? "");

    static (long, string) NameOfGrade(long grade) => (grade, ItemSymbolicManager.Instance.GetStrGradeName(grade) ?? "");

    static long Chosen(PnxWindow window, string list) =>
        window.GetControlByType<PnxDropDownList>(list)?.GetSelectedKeyLong() ?? GlobalVar.NonSelectedValue;

    /// <summary>Fills a list and selects an entry; the last one if the parameter is 0.</summary>
    static void Offer(PnxWindow window, string name, IEnumerable<(long Key, string Text)> entries, long chosen = 0)
    {
        if (window.GetControlByType<PnxDropDownList>(name) is not { } list)
            return;
        list.Clear();
        foreach (var (key, text) in entries)
            list.AddItem(key, text).Selected = key == chosen;
        if (chosen == 0 && list.Items.Count > 0)
            list.Items[^1].Selected = true;
    }
}
