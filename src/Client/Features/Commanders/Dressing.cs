using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>What a commander can wear, whether it would be better for him, and the requests to put it on or take it off.</summary>
static class Dressing
{
    /// <summary>Players above this level are no longer warned of unsuitable weapons.</summary>
    const long LastWarnedLevel = 20;

    const long AnyWeapon = 3;

    /// <summary>Whether a commander's level allows an item.</summary>
    public static bool CheckUsedItem(long item, long commander) =>
        commander > 0 && Player.GetPlayerData(commander, _FIN_LV) >= Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", item);

    /// <summary>The row ids of the items in the bag that are better than what a commander wears, or fill an empty place.</summary>
    public static IEnumerable<long> ThingsFor(long commander) =>
        Player.GetCommander(commander) is { } wearer ? (Player.MyNation?.Items ?? []).Select(item => item.ID).Where(item => IsOfUse(item, wearer)) : [];

    /// <summary>Whether a piece of gear is better than what a commander wears, or fills an empty place. False for gems.</summary>
    public static bool IsOfUse(long item, Commander wearer) => !CSItemBasicInfo.Instance.IsGem(CSItemBasicInfo.Instance.GetItemType(item)) && Improves(item, wearer);

    /// <summary>Whether an item, which may be a gem, is better than what a commander wears, or fills an empty place.</summary>
    public static bool Improves(long item, Commander wearer)
    {
        var rules = CSItemBasicInfo.Instance;
        var type = rules.GetItemType(item);
        return rules.IsEquipable(type) && CanWear(item, wearer) && Helps(item, wearer)
            && (wearer.GetItemByType(type) is not { } worn || !Helps(worn.ID, wearer) || Worth(item) > WorthBeforeSteps(worn));
    }

    /// <summary>Whether a commander has the level for an item, and the item isn't reserved for others.</summary>
    public static bool CanWear(long item, Commander wearer) =>
        CheckUsedItem(item, wearer.CMDID) && (Users(item) is { Count: 0 } || Users(item).Contains(wearer.OriginCMDID));

    /// <summary>Opens the window of commanders. Selects the item, and the first commander for whom it would be better than what he wears.</summary>
    public static void ShowWhoCouldWear(long item)
    {
        TroopsWindow.Add_5554_WIN_Troops(TroopsWindow.GeneralTab);
        if (TroopsWindow.Window is not { } window || TroopsWindow.People is not { } people)
            return;
        for (var index = 0; index < people.SlotCount; index++)
        {
            if (!ThingsFor(people.GetSortData(index)!.KeyValue).Contains(item))
                continue;
            people.ScrollTo(index);
            people.SelectChild(index, 0);
            break;
        }
        CommanderGear.OnSelectDetailGoodsListViewMenu(item);
        window.GetControlByType<PnxTextureTable>(CommanderGear.BagTable)?.SelectByKeyValue(item);
    }

    public static void PutOn(SortingData? item) => PutOn(item, TroopsWindow.GetSelectedCommanderInCommanderListT());

    public static void PutOn(SortingData? item, long wearer)
    {
        if (item is null || Player.MyNation?.GetCommander(wearer) is not { } commander || CSSupportManager.Instance.IsRequestConsumeMaterial)
            return;
        var (kind, id, users) = (item.KeyValue, commander.CMDID, Users(item.KeyValue));
        if (Player.IsAlreadyAddedOnMix(id))
            MsgSystem.OnMsg("MSYS_COMMANDER_CMD_SUBMIX");
        else if (users.Count > 0 && !users.Contains(commander.OriginCMDID))
            MsgSystem.OnMsg("NSYS_ITEM_CMD_NA", Data.GetCSVIntData("Commander2", "CMD_GRADE", users[0]), users[0]);
        else if (!CheckUsedItem(kind, id))
            MsgSystem.OnMsg("NSYS_NOEQUIP_COMMANDERLV");
        else if (Player.Level <= LastWarnedLevel && !Suits(kind, commander.OriginCMDID))
            MsgSystem.Ask("NSYS_EQUIP_UNSUITABLE", [kind, id, item.Index]);
        else
            PutOn(kind, id, item.Index);
    }

    static void PutOn(long kind, long commander, long place)
    {
        CSGameConnector.Instance.RequestEquipItem(kind, commander, place);
        CommanderGear.OnSelectDetailGoodsListViewMenu(kind);
        Player.CheckSpecialQuestComplete(Deed.WearGear);
    }

    [DialogAnswer("NSYS_EQUIP_UNSUITABLE")]
    static void PutOnAllTheSame(long kind, long commander, long place) => PutOn(kind, commander, place);

    /// <param name="place">The wanted place in the bag, if it is free.</param>
    public static void TakeOff(long item, long commander, long place = 0)
    {
        if (item > 0 && commander > 0)
            CSGameConnector.Instance.RequestUnEquipItem(item, commander, place);
    }

    /// <summary>Whether a weapon is of a kind that the commander's troops carry: for arms, for ruses, or both. True for other items.</summary>
    static bool Suits(long item, long commander)
    {
        var troops = Data.GetCSVIntData("Commander2", "CMD_TYPE_TMOS", commander);
        return troops == AnyWeapon || !IsWeapon(item) || troops == (IsForArms(item) ? 1 : 2);
    }

    /// <summary>Whether a weapon adds to the kind of attack that the commander uses. Archers carry both kinds, but never use ruses. True for other items.</summary>
    public static bool Helps(long item, Commander wearer) => !IsWeapon(item) || IsForArms(item) != ArmyPointers.UsesRuses(wearer);

    static bool IsWeapon(long item) => Data.GetCSVIntData("Item", "ITEM_TYPE", item) == (long)ItemType.ITEMTYPE_Weapon;

    static bool IsForArms(long item) => Data.GetCSVIntData("Item", "ITEM_EQP_PATK", item) >= 1;

    /// <summary>The sum of all values that an item adds. Items of the same type add the same values, so the sums can be compared.</summary>
    static long Worth(long item) =>
        ItemProperties.All.Sum(property => Math.Max(0, Data.GetCSVIntData("Item", property.Column(), item)));

    /// <summary>
    /// The sum of all values that a single piece adds, with its own bonuses. Strengthening doesn't count, because a new item can soon be strengthened too.
    /// </summary>
    static long WorthBeforeSteps(ItemComponent item) =>
        Worth(item.ID) + GearValues.Of(Data.Tables, item).Where(gain => gain.IsPlus).Sum(gain => gain.Value);

    /// <summary>The commanders for whom an item is reserved; empty if all can wear it.</summary>
    static List<long> Users(long item) => [.. Data.GetUniqueUsers(item)];
}
