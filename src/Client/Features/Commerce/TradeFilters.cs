using System.Collections.Immutable;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The filters of the trading post. They are used when the player searches.</summary>
sealed class TradeFilters : WindowCode<TradeFilters>
{
    const long AnyKey = GlobalVar.CONST_DOWNLIST_DEFAULT;
    const int AnyText = 3900306;

    static readonly long[] Grades = [10, 20, 30, 40, 60, 50, 70];

    static readonly long[] ItemTypes =
    [
        (long)ItemType.ITEMTYPE_All, (long)ItemType.ITEMTYPE_Weapon, (long)ItemType.ITEMTYPE_Armor, (long)ItemType.ITEMTYPE_Vehicle,
        (long)ItemType.ITEMTYPE_Accessory, (long)ItemType.ITEMTYPE_Helmet, (long)ItemType.ITEMTYPE_Cape, (long)ItemType.ITEMTYPE_Consume,
        (long)ItemType.ITEMTYPE_ConsumeMaterial, (long)ItemType.ITEMTYPE_Jewel_Red_1, (long)ItemType.ITEMTYPE_Jewel_Green_2,
        (long)ItemType.ITEMTYPE_Jewel_Blue_3, (long)ItemType.ITEMTYPE_Jewel_Yellow_4, (long)ItemType.ITEMTYPE_Jewel_Purple_5,
        (long)ItemType.ITEMTYPE_Jewel_White_6,
    ];

    /// <summary>Requests the items for sale: all, or those that match the filters.</summary>
    public static bool RequestItemList(bool isReset) => Request(isReset, TradeManager.Instance.MakeRequestItemList, window => new ItemSearch
    {
        Named = RowsNamed(window, "5576_TXF_ItemSearchName", SearchType.TRADE_ITEM),
        MinLevel = window.GetNumber("5576_TXF_ItemSearchMinLevel"),
        MaxLevel = window.GetNumber("5576_TXF_ItemSearchMaxLevel"),
        MinEnchant = window.GetNumber("5576_TXF_ItemSearchMinEnchant"),
        MaxEnchant = window.GetNumber("5576_TXF_ItemSearchMaxEnchant"),
        Grade = window.GetSelectedDownListValue("5576_DDL_ItemSearchGradeList"),
        Type = (ItemType)window.GetSelectedGridGroupValue("5576_LST_ItemTypeList"),
    });

    /// <summary>Requests the commanders for sale: all, or those that match the filters.</summary>
    public static bool RequestCommanderList(bool isReset) => Request(isReset, TradeManager.Instance.MakeRequestCmdList, window => new CommanderSearch
    {
        Named = RowsNamed(window, "5576_TXF_CmdSearchName", SearchType.TRADE_CMD),
        MinLevel = window.GetNumber("5576_TXF_CmdSearchMinLevel"),
        MaxLevel = window.GetNumber("5576_TXF_CmdSearchMaxLevel"),
        Country = window.GetSelectedDownListValue("5576_DDL_CmdSearchCountryList"),
        Grade = window.GetSelectedKeyValueInTable("5576_LST_CmdGradeList"),
        Type = window.GetSelectedDownListValue("5576_DDL_CmdSearchTypeList"),
        MosType = window.GetSelectedDownListValue("5576_DDL_CmdSearchMosList"),
    });

    /// <summary>Requests the page that the window should show. The filters can't be read if the window was closed; then nothing is requested.</summary>
    static bool Request<T>(bool isReset, Func<T, bool> request, Func<PnxWindow, T> filters) where T : TradeSearch, new()
    {
        TradeSearch? search = isReset ? new T() : FindGUIWindow(TradeWindow.Path) is { } window ? filters(window) : null;
        return search != null && request((T)(search with { Page = TradeWindow.Instance.TradeCurpage, Order = TradeWindow.Instance.TradeSortcolumn }));
    }

    [Serves("5576_BTN_CmdReset")]
    static void ButtonClicked_5576_BTN_ItemReset(PnxButton button) =>
        InitTradeSearch(button.ParentWindow!, TradeWindow.Instance.CurSelectedTogglName);

    /// <summary>Clears the filters of a tab, and gives the name field the focus.</summary>
    public static void InitTradeSearch(PnxWindow window, string tab)
    {
        var group = tab == TradeWindow.ItemTab ? "5576_GRP_ItemFilter" : "5576_GRP_CmdFilter";
        if (tab == TradeWindow.GoodsTab || window.GetControlByType<PnxGroup>(group) is not { } filters)
            return;
        var fields = filters.GetControlByTypes<PnxTextField>();
        fields.ForEach(field => field.Text = "");
        fields[0].SetFocus();
        filters.GetControlByTypes<PnxDropDownList>().ForEach(list => list.Clear());
        filters.GetControlByTypes<PnxSlotList>().ForEach(list => list.ChooseOnly(0));
        UpdateContentsGroup(window, filters.Name);
    }

    static void Onxxx_5576_DDL_ItemSearchGradeList(PnxDropDownList list) =>
        Offer(list, Grades.Select(grade => (grade, ItemSymbolicManager.Instance.GetStrGradeName(grade))));

    static void Onxxx_5576_DDL_CmdSearchCountryList(PnxDropDownList list) =>
        Offer(list, Enumerable.Range(1, 4).Select(country => ((long)country, Data.GetKoreanName("Country", "COUNTRY_NAME", country))));

    static void Onxxx_5576_DDL_CmdSearchTypeList(PnxDropDownList list) => Offer(list, [(1, Text(3900546)), (2, Text(3900547)), (3, Text(3900548))]);

    /// <summary>Updates the list of troops, which depends on the way of fighting.</summary>
    static void Changed_5576_DDL_CmdSearchTypeList(PnxDropDownList types) => UpdateControlSpecial(TradeWindow.Path, "5576_DDL_CmdSearchMosList");

    /// <summary>Lists the troops. Several rows of the table can have the same name, which is shown only once.</summary>
    static void Onxxx_5576_DDL_CmdSearchMosList(PnxDropDownList list)
    {
        var type = (MosType)(list.ParentWindow?.GetSelectedDownListValue("5576_DDL_CmdSearchTypeList") ?? 0);
        Offer(list, (Data.GetDicMosTypeList(type) ?? []).Select(troops => (troops, Data.GetKoreanName("Mos", "MOS_NAME", troops)))
            .DistinctBy(troops => troops.Item2));
    }

    static void Rows_5576_LST_ItemTypeList(PnxGridGroup list) =>
        FillAgain(list, GlobalConfig.Instance.ServerMode == ServerMode.COMBAT
            ? [(long)ItemType.ITEMTYPE_All, (long)ItemType.ITEMTYPE_Consume] : ItemTypes);

    static string Onxxx_5576_LST_ItemTypeList0(long type) => ItemSymbolicManager.Instance.GetStrItemType((ItemType)type);

    static void Rows_5576_LST_CmdGradeList(PnxSlotList list) => FillAgain(list, [.. Enumerable.Range(0, 11)]);

    static string? Onxxx_5576_LST_CmdGradeList0(PnxControl label, long grade)
    {
        if (grade > 0 && label is PnxLabel)
            label.Style.Normal.TextColor = CSCMDBasicInfo.Instance.GetCMDColor(grade);
        return grade == 0 ? Text(3900545) : grade + Text(3900079);
    }

    [Serves("5576_TXF_CmdSearchName")]
    static void Onxxx_5576_TXF_ItemSearchName(PnxTextField field) => field.Hint = Text(5576906) ?? "";

    /// <summary>The ids of rows whose names contain the typed text; null if the field is empty.</summary>
    static ImmutableArray<long>? RowsNamed(PnxWindow window, string field, SearchType type) =>
        CSVDataSearch.Instance.GetList_SearchName(type, window.GetControl(field)?.Text.Trim())?.ToImmutableArray();

    /// <summary>Fills a list again. If the selected entry no longer exists, "any" is selected.</summary>
    static void Offer(PnxDropDownList list, IEnumerable<(long Key, string? Name)> entries)
    {
        var chosen = list.GetSelectedKeyLong();
        list.Clear();
        list.AddItem(AnyKey, Text(AnyText) ?? "");
        foreach (var (key, name) in entries)
            list.AddItem(key, name ?? "");
        (list.Items.FirstOrDefault(entry => entry.Key == chosen) ?? list.Items[0]).Selected = true;
    }

    /// <summary>Fills a list in which one row is always selected, and keeps the position of that row.</summary>
    public static void FillAgain(PnxSlotList list, IReadOnlyList<long> keys)
    {
        var chosen = Math.Max(0, list.FirstSelected);
        list.Fill(keys, 0);
        list.ChooseOnly(chosen, raiseEvent: false);
    }
}
