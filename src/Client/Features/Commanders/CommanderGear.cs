using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.ItemValues;

namespace ZPGUIManager;

/// <summary>What the chosen commander wears, and what lies in the bag for it.</summary>
public sealed partial class GUIManager
{
    const string BagTable = "5554_TXT_Gear";
    const string GearTab = "5554_TAB_DetailItem";
    const string GemTab = "5554_TAB_DetailGem";
    const int BagPlaces = 10;
    internal const long LessonOfGear = 9;

    static bool IsGemTab(PnxWindow window) => CurrentTab(window, "5554_GRP_DetailGoodsTAB")?.Name == GemTab;

    static string WornTable(PnxWindow window) => (IsGemTab(window) ? "5554_TXT_DetailGemList" : "5554_TXT_DetailItemList") + (GlobalConfig.Instance.IsMobile ? PhonePage : "");

    /// <summary>The names beside what is worn take another line on phones: the bag below moves down.</summary>
    static void MakeRoomForNames(PnxWindow window)
    {
        const float line = 28;
        foreach (var name in (string[])["5554_GRP_Bag", "5554_BTN_Equip", "5554_BTN_EquipCancel", "5554_BTN_EquipCancelAll"])
        {
            if (GlobalConfig.Instance.IsMobile && window.GetControl(name) is { } below)
                below.ForceSetYPosition(below.Rect.Y + line);
        }
    }

    void Changed_5554_GRP_DetailGoodsTAB(PnxToggle tab)
    {
        if (tab.ParentWindow is not { } window)
            return;
        ShowPage(window, tab);
        Update5554_GRP_DetailSkill(window);
        QuestHighLightWindowTglStep(window);
    }

    /// <summary>The newest first.</summary>
    static void Rows_5554_TXT_Gear(PnxTextureTable table)
    {
        if (table.ParentWindow is not { } window)
            return;
        var (isGem, rules, index) = (IsGemTab(window), CSItemBasicInfo.Instance, 0);
        table.IntKeyVarName = _FIN_ITEM_ID;
        table.InitDataWithoutDelete();
        foreach (var item in (Player.MyNation?.Items ?? []).Where(item => rules.IsEquipable(rules.GetItemType(item.ID)) && rules.IsGem(rules.GetItemType(item.ID)) == isGem)
            .OrderByDescending(item => item.EID))
            table.AddData(index++, null, item.ID, item.Index, item.EID, 0);
        while (index < BagPlaces || index % table.ColumnCount > 0)
            table.AddData(index++, null, 0, isHavingData: false);
        table.ReMakeTable();
        window.SetEnableControl<PnxButton>("5554_BTN_Equip", false);
    }

    [Serves(WornPlaces.OtherTables)]
    static void Rows_5554_TXT_DetailItemList(PnxTextureTable table, long commander)
    {
        table.InitDataWithoutDelete();
        table.IntKeyVarName = commander;
        foreach (var (place, type) in WornThings.Places(table).Index())
        {
            var worn = Player.GetCommander(commander)?.GetItemByType(type)?.ID ?? 0;
            table.AddData(place, null, worn, 0, commander, worn > 0 ? 1 : 0);
        }
        table.ReMakeTable();
        table.ParentWindow?.SetEnableControl<PnxButton>("5554_BTN_EquipCancel", false);
    }

    /// <summary>An empty place shows in the dark what belongs there.</summary>
    [Serves(WornPlaces.OtherTables)]
    static void Shown_5554_TXT_DetailItemList(PnxTextureTable table, long item, int place)
    {
        if (table.GetSlot(place)?.GetControlByType<PnxDrawTexture>() is not { } picture)
            return;
        picture.Color = Color.White.WithAlpha(item > 0 ? 1 : 0.14f);
        if (item <= 0)
            picture.Image = ImgFactory.LoadImage("Img/" + WornThings.Shadow(WornThings.Places(table)[place]));
    }

    /// <summary>What it is called; in an empty place, what belongs there.</summary>
    static string Onxxx_5554_LBL_DetailItemName(PnxLabel label, long item, int place)
    {
        label.Style.Normal.TextColor = label.Style.Disabled.TextColor;
        return item > 0 ? $"{Onxxx_ItemID_LBL_ItemName(label, item)} {EnchantText(WornBy(label, item))}"
            : label.Parent?.Parent is PnxTextureTable table ? ItemSymbolicManager.Instance.GetStrItemType(WornThings.Places(table)[place]) : "";
    }

    [Serves(WornPlaces.OtherTables)]
    static void Clicked_5554_TXT_DetailItemList(PnxTextureTable table, long item) =>
        table.ParentWindow?.SetEnableControl<PnxButton>("5554_BTN_EquipCancel", item > 0);

    [Serves(WornPlaces.OtherTables)]
    void DoubleClicked_5554_TXT_DetailItemList(long item) => TakeOff(item, GetSelectedCommanderInCommanderListT());

    void Clicked_5554_TXT_Gear(PnxTextureTable table, long item)
    {
        if (table.ParentWindow is not { } window)
            return;
        window.SetEnableControl<PnxButton>("5554_BTN_Equip", item > 0 && CheckUsedItem(item, GetSelectedCommanderInCommanderListT()));
        QuestHighLightWindowTglStep(window);
    }

    void DoubleClicked_5554_TXT_Gear(PnxTextureTable table, int index) => PutOn(table.GetSortData(index));

    /// <summary>A thing out of the bag fits into one place.</summary>
    [Serves(WornPlaces.OtherTables)]
    static bool Takes_5554_TXT_DetailItemList(PnxTextureTable table, int place) => Cargo.Current is { Source.Name: BagTable or BagWindow.BagCells, Data.KeyValue: var item }
        && WornThings.Places(table)[place] == CSItemBasicInfo.Instance.GetItemType(item);

    /// <summary>Whatever comes out of the bag goes to its own place.</summary>
    [Serves(WornPlaces.OtherTables)]
    void Dropped_5554_TXT_DetailItemList()
    {
        if (Cargo.Current is { Source.Name: BagTable or BagWindow.BagCells, Data: var item })
            PutOn(item);
    }

    static bool Takes_5554_TXT_Gear() => IsCarryingWorn;

    static void Dropped_5554_TXT_Gear() => TakeOffCarried();

    static bool IsCarryingWorn => Cargo.Current is { Source.Name: var name, Data: { KeyValue: > 0, Par4: > 0 } }
        && (name.StartsWith("5554_TXT_Detail", StringComparison.Ordinal) || name.StartsWith("5554_PIC_", StringComparison.Ordinal));

    /// <summary>What a commander wears was let go over a bag.</summary>
    static void TakeOffCarried(long place = 0)
    {
        if (IsCarryingWorn)
            TakeOff(Cargo.Current!.Data.KeyValue, Cargo.Current.Data.Par4, place);
    }

    void ButtonClicked_5554_BTN_Equip() => PutOn(TroopsWindow?.GetSelectedItemInTable(BagTable));

    void ButtonClicked_5554_BTN_EquipCancel()
    {
        if (TroopsWindow is { } window)
            TakeOff(window.GetSelectedKeyValueInTable(WornTable(window)), GetSelectedCommanderInCommanderListT());
    }

    void ButtonClicked_5554_BTN_EquipCancelAll() => Player.EquipCancelAll(GetSelectedCommanderInCommanderListT());

    static string? Onxxx_5554_BTN_EquipCancelAll() => Text(GlobalConfig.Instance.IsMobile ? 3901071 : 3901073);

    /// <summary>Whether a commander's level allows an item.</summary>
    static bool CheckUsedItem(long item, long commander) =>
        commander > 0 && Player.GetPlayerData(commander, _FIN_LV) >= Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", item);

    /// <summary>What lies in the bag for the empty places of a commander, or is better than what he wears.</summary>
    internal static IEnumerable<long> ThingsFor(long commander) =>
        Player.GetCommander(commander) is { } bare ? (Player.MyNation?.Items ?? []).Select(item => item.ID).Where(item => IsOfUse(item, bare)) : [];

    /// <summary>Whether a commander has an empty place for a thing, or something worse, and can wear it.</summary>
    internal static bool IsOfUse(long item, Commander bare)
    {
        var rules = CSItemBasicInfo.Instance;
        var type = rules.GetItemType(item);
        return rules.IsEquipable(type) && !rules.IsGem(type) && CanWear(item, bare) && WornThings.Suits(item, bare.OriginCMDID)
            && (bare.GetItemByType(type) is not { } worn || WornThings.Worth(item) > WornThings.WorthBeforeSteps(worn));
    }

    /// <summary>Whether somebody has the level for a thing, and it was made for him or for everybody.</summary>
    static bool CanWear(long item, Commander wearer) =>
        CheckUsedItem(item, wearer.CMDID) && (WornThings.Users(item) is { Count: 0 } || WornThings.Users(item).Contains(wearer.OriginCMDID));

    /// <summary>Opens the commanders on the first one whom a thing suits and who has nothing as good yet, with the thing in hand.</summary>
    void ShowWhoCouldWear(long item)
    {
        Add_5554_WIN_Troops(GeneralTab);
        if (TroopsWindow is not { } window || window.GetControlByType<PnxTextureTable>(CommanderTable) is not { } people)
            return;
        for (var index = 0; index < people.SlotCount; index++)
        {
            if (!ThingsFor(people.GetSortData(index)!.KeyValue).Contains(item))
                continue;
            people.ScrollTo(index);
            people.SelectChild(index, 0);
            break;
        }
        OnSelectDetailGoodsListViewMenu(item);
        window.GetControlByType<PnxTextureTable>(BagTable)?.SelectByKeyValue(item);
    }

    void PutOn(SortingData? item) => PutOn(item, GetSelectedCommanderInCommanderListT());

    void PutOn(SortingData? item, long wearer)
    {
        if (item is null || Player.MyNation?.GetCommander(wearer) is not { } commander)
            return;
        var (kind, id, users) = (item.KeyValue, commander.CMDID, WornThings.Users(item.KeyValue));
        if (IsAlreadyAddedOnMix(id))
            MsgSystem.OnMsg("MSYS_COMMANDER_CMD_SUBMIX");
        else if (users.Count > 0 && !users.Contains(commander.OriginCMDID))
            MsgSystem.OnMsg("NSYS_ITEM_CMD_NA", Data.GetCSVIntData("Commander2", "CMD_GRADE", users[0]), users[0]);
        else if (!CheckUsedItem(kind, id))
            MsgSystem.OnMsg("NSYS_NOEQUIP_COMMANDERLV");
        else if (Player.GetBuildingLV(MainBuildingID) <= WornThings.LastWarnedLevel && !WornThings.Suits(kind, commander.OriginCMDID))
            MsgSystem.OnMsgSetKeyvalue("NSYS_EQUIP_UNSUITABLE", 0, [kind, id, item.Par3]);
        else
            PutOn(kind, id, item.Par3);
    }

    static void PutOn(long kind, long commander, long place)
    {
        CSGameConnector.Instance.RequestEquipItem(kind, commander, place);
        Player.CheckSpecialQuestComplete(Deed.WearGear);
    }

    [DialogAnswer("NSYS_EQUIP_UNSUITABLE")]
    static void PutOnAllTheSame(DialogAnswer answer)
    {
        if (answer.IsYes && answer.Window.Param.Param is [long kind, long commander, long place])
            PutOn(kind, commander, place);
    }

    /// <param name="place">Where in the bag it should lie, if that is free.</param>
    static void TakeOff(long item, long commander, long place = 0)
    {
        if (item > 0 && commander > 0)
            CSGameConnector.Instance.RequestUnEquipItem(item, commander, place);
    }

    /// <summary>Something has changed hands: the bag and the worn things are shown anew, and the page that it is on.</summary>
    [OnRecordChanged(_FIN_ITEM_ID)]
    void UpdateItemUI(long nation, long item, long type, long index, long commander)
    {
        if (TroopsWindow is not { } window || CurrentTab(window, "5554_GRP_TAB")?.Name != GeneralTab)
            return;
        if (type == (long)ListDataUpdateType.ADD && commander == GetSelectedCommanderInCommanderListT())
        {
            Sounds.PlayOnce("CompulsorySound/UISound/item_equip");
            OnSelectDetailGoodsListViewMenu(item);
            if (ArmyPointers.KnowsGear && !ArmyPointers.HasMoreToDo())
                LessonPointers.LeaveWhenDone(TroopsPath);
        }
        IsNeedUpdateCommanderList = true;
    }

    void OnSelectDetailGoodsListViewMenu(long item)
    {
        var tab = CSItemBasicInfo.Instance.IsGem(CSItemBasicInfo.Instance.GetItemType(item)) ? GemTab : GearTab;
        if (TroopsWindow is { } window && CurrentTab(window, "5554_GRP_DetailGoodsTAB")?.Name != tab)
            OpenTab(window, tab);
    }

    static ControlContent Onxxx_5554_PIC_Transcend(PnxControl picture, long item) =>
        TranscendMark(picture.Parent is PnxSlot { Data: var data } ? Player.MyNation?.GetItem(item, data.Par3) : null);

    static ControlContent Onxxx_5554_PIC_DetailTranscend(PnxControl picture, long item) => TranscendMark(WornBy(picture, item));

    static string Onxxx_5554_LBL_ItemEnLv(PnxControl label, long item) =>
        EnchantText(label.Parent is PnxSlot { Data: var data } ? Player.MyNation?.GetItem(item, data.Par3) : null);

    static string Onxxx_5554_LBL_DetailItemEnLv(PnxControl label, long item) => EnchantText(WornBy(label, item));

    static string Onxxx_5554_LBL_DetailReqLv(long item) => Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", item) is > 0 and var level ? $"Lv {level}" : "";

    static ItemComponent? WornBy(PnxControl control, long item) =>
        control.Parent is PnxSlot { Data: var data } ? Player.GetCommander(data.Par4)?.GetItem(item) : null;

    static string EnchantText(ItemComponent? item) => item?.GetCount(_FIN_ITEM_CUR_ENCHANT) is > 0 and var steps ? $"+{steps}" : "";

    static ControlContent TranscendMark(ItemComponent? item) => ControlContent.Picture(item?.GetCount(_FIN_ITEM_TRANSCEND_LEVEL) switch
    {
        null or < 1 => null,
        2 => RevivedPicture,
        _ => "CompulsoryImg/UI/Cmd_Up_10",
    });
}

file static class WornThings
{
    /// <summary>Whoever has a larger castle knows which weapon is for whom.</summary>
    public const long LastWarnedLevel = 20;

    const long Anything = 3;

    static readonly string[] UserColumns =
        ["ITEM_UNIQUE_USER", "ITEM_UNIQUE_USER2", "ITEM_UNIQUE_USER3", "ITEM_UNIQUE_USER4", "ITEM_UNIQUE_USER5", "ITEM_UNIQUE_USER6"];

    public static ItemType[] Places(PnxTextureTable table) => table.Name.Contains("Gem", StringComparison.Ordinal) ? WornPlaces.Gems : WornPlaces.Gear;

    /// <summary>The simplest thing of a kind stands for all of them.</summary>
    public static string Shadow(ItemType type) =>
        CSVDataParser.Instance.GetStringData("Item", "ITEM_ICON", CSVDataParser.Instance.GetColumnSameKey("Item", "ITEM_TYPE", (long)type)) ?? "";

    /// <summary>Weapons for blows are wasted on those who fight by ruse, and the other way round.</summary>
    public static bool Suits(long item, long commander)
    {
        var tables = CSVDataParser.Instance;
        var troops = tables.GetCSVIntData("Commander2", "CMD_TYPE_TMOS", commander);
        return troops == Anything || tables.GetCSVIntData("Item", "ITEM_TYPE", item) != (long)ItemType.ITEMTYPE_Weapon
            || troops == (tables.GetCSVIntData("Item", "ITEM_EQP_PATK", item) >= 1 ? 1 : 2);
    }

    /// <summary>All that a thing of the shelf adds. Of one type all add the same kinds.</summary>
    public static long Worth(long item) => ItemProperties.All.Sum(property => Math.Max(0, CSVDataParser.Instance.GetCSVIntData("Item", property.Column(), item)));

    /// <summary>All that a thing adds with its extras. The smith's steps count for nothing: the next piece gets them soon, and cheaply.</summary>
    public static long WorthBeforeSteps(ItemComponent item) => Worth(item.ID) + GearValues.Of(CSVDataParser.Instance.Tables, item).Where(gain => gain.IsPlus).Sum(gain => gain.Value);

    /// <summary>For whom alone an item was made; nobody means for everybody.</summary>
    public static List<long> Users(long item) =>
        [.. UserColumns.Select(column => CSVDataParser.Instance.GetCSVIntData("Item", column, item)).Where(user => user > 0)];
}
