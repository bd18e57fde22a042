using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Guides new players to the smith, where they can strengthen gear, if they have lost a battle or a mission asks for it.</summary>
static class SmithPointers
{
    /// <summary>The player must have silver for this many steps. With less he would spend what he saves for something else.</summary>
    const int StepsInPurse = 40;

    const long GoodChance = 80;

    /// <summary>After a lost battle the market must allow this many steps, or it must be upgraded first.</summary>
    const int StepsAtOnce = 4;

    /// <summary>An upgrade of the market may cost at most a quarter of the spare silver. The rest is for the castle.</summary>
    const long PartOfPurse = 4;

    const string Series = "5366_TGL_AutoBuild";

    static bool IsNeeded => Defeats.Hurt || (Player.CurBGMapState == BGMapState.BGMapS_MYCity && MissionTexts.IsAskedFor(Deed.StrengthenGear));

    /// <returns>Whether there was something to point at.</returns>
    public static bool Show()
    {
        if (!Player.HasLearned(LessonOf.Smithy))
            return false;
        if (Gui.FindGUIWindow(StrengthenGearWindow.Path) is { IsClosing: false } smithy)
            return PointIn(smithy);
        if (IsNeeded && IsMarketTooSmall && IsMarketCheap)
            ArmyPointers.PointInto(GameConstants.StoreBuildingID, BuildingGoals.PromotionButton);
        else if (IsNeeded && Worn.Any(IsWorthIt))
            ArmyPointers.PointInto(GameConstants.StoreBuildingID, "5129_BTN_Unsettled3");
        else
            return false;
        return true;
    }

    /// <summary>Points at the next step in the smithy. If strengthening isn't needed, the player can look around without a pointer.</summary>
    static bool PointIn(PnxWindow smithy)
    {
        if (StrengthenGearWindow.Instance.IsRequestStrengthen)
            return true;
        if (!IsNeeded)
            return false;
        var next = StrengthenGearWindow.Get5366_BOX_Item(smithy) is { } laid && IsWorthIt(laid)
            ? smithy.GetControlByType<PnxToggle>(Series) is { Value: false } series ? series : smithy.GetControl("5366_BTN_BuildUp")
            : smithy.GetControlByType<PnxTextureTable>(StrengthenGearWindow.GearList) is { } rows && rows.IndexOf(IsRowWorthIt) >= 0
                ? GearLessons.WayToTake(rows.TurnTo(IsRowWorthIt), "5366_PIC_Item", "5366_BTN_Select")
            : smithy.GetControl("5366_BTN_End");
        Gui.HighLightControl(next, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        return true;
    }

    static bool IsRowWorthIt(SortingData row) => row is { Wearer: > 0 and var wearer, KeyValue: var item } && ArmyPointers.WhoFights().Contains(wearer)
        && Player.GetItemByEID(0, item) is { } worn && IsWorthIt(worn);

    static IEnumerable<ItemComponent> Worn => ArmyPointers.WhoFights().SelectMany(one => Player.GetCommander(one)?.EquipedItems ?? []);

    /// <summary>Whether the market should be upgraded first, because it allows too few steps. Otherwise the player would have to come back soon.</summary>
    static bool IsMarketTooSmall =>
        Worn.Where(CouldGoOn).ToList() is { Count: > 0 } worn && worn.TrueForAll(static one => StepsLeft(one) < (Defeats.Hurt ? StepsAtOnce : 1));

    static bool IsMarketCheap => BuildingUpgrades.MayRise(GameConstants.StoreBuildingID)
        && BuildingUpgrades.PriceOfNext(GameConstants.StoreBuildingID, 1)[ENUMLIST._FIN_PC_SILVER] * PartOfPurse <= Purse.Spare;

    /// <summary>Whether the smith should take the next step now.</summary>
    static bool IsWorthIt(ItemComponent item) => CouldGoOn(item) && StepsLeft(item) > 0;

    /// <summary>How many more steps the market allows.</summary>
    static long StepsLeft(ItemComponent item) =>
        ItemRules.GetMarketLimit(Player.GetBuildingLV(GameConstants.StoreBuildingID), item.GetCount(ENUMLIST._FIN_ITEM_TRANSCEND_LEVEL))
            - item.GetCount(ENUMLIST._FIN_ITEM_CUR_ENCHANT);

    /// <summary>Whether the next step is cheap and likely to succeed. Only for weapons: each step takes time, and helps little on other gear.</summary>
    static bool CouldGoOn(ItemComponent item)
    {
        var (rules, steps) = (CSItemBasicInfo.Instance, item.GetCount(ENUMLIST._FIN_ITEM_CUR_ENCHANT));
        return rules.GetItemType(item.ID) == ItemType.ITEMTYPE_Weapon && Data.GetCSVIntData("Item", "ITEM_ABLE_ENCHANT", item.ID) == 1
            && steps < rules.GetMaxEnchantLevelOfItem(item) && rules.GetChanceToStrengthen(steps) >= GoodChance
            && Purse.Spare >= StepsInPurse * Smithy.PriceOfStep(item);
    }
}
