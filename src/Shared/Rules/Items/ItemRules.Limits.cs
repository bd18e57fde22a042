/*
 * Calculates how far an item can be strengthened and how high its plus effects can go. Both limits
 * grow with the tempering level stored on the item. MostPlus takes that level as an argument, so
 * that GetPlusAfterReset can ask for the untempered maximum of a tempered item.
 */
using static Larkon.Shared.ItemPlusProperty;
using static Larkon.Shared.ItemType;

namespace Larkon.Shared;

public partial class ItemRules
{
    public long GetMaxTranscendLevel() => 1;

    public long GetMaxReviveLevel() => 2;

    /// <summary>The highest level to which an item can be strengthened.</summary>
    public long GetMaxEnchantLevelOfItem(IVarRecord item)
    {
        var limit = Cell(item.GetVarValue(ENUMLIST._FIN_ITEM_ID), "ITEM_LIMIT_ENCHANT");
        // Integer division rounds down: a limit of 15 becomes 22 at level 1 and 27 from level 2
        // on.
        return item.GetVarValue(ENUMLIST._FIN_ITEM_TRANSCEND_LEVEL) switch
        {
            >= 2 => limit + limit * 80 / 100,
            1 => limit + limit / 2,
            _ => limit,
        };
    }

    /// <summary>The highest value of a plus effect on an item; at least 1.</summary>
    public float GetMaxPlusValueOfItem(IVarRecord item, long grade, ItemPlusProperty kind) =>
        MostPlus(item, grade, kind, item.GetVarValue(ENUMLIST._FIN_ITEM_TRANSCEND_LEVEL));

    float MostPlus(IVarRecord item, long grade, ItemPlusProperty kind, long tempered)
    {
        var id = item.GetVarValue(ENUMLIST._FIN_ITEM_ID);
        // Required levels from 101 to 110 all count as 110; others stay as they are.
        var level = Cell(id, "ITEM_REQ_UP_LV") is var own and not (> 100 and <= 110) ? own : 110;
        var value = (float)(ByGrade(grade, [2, 7, 15, 25, 35, 25, 50]) * level) * PlusRate(GetItemType(id), kind);
        value += tempered switch { 2 => value * 80 / 100, 1 => value * 0.5f, _ => 0 };
        // The result is at least 1, even at rate 0. A value of 250 at tempering level 1 grows to
        // 375 and ends as 374.
        return MathF.Floor(Math.Max(value - 1, 1));
    }

    /// <summary>
    /// GetPlusKinds offers only properties with a rate above 0, so a new entry here also makes that
    /// property available.
    /// </summary>
    static float PlusRate(ItemType type, ItemPlusProperty kind) => (type, kind) switch
    {
        (ITEMTYPE_Weapon or ITEMTYPE_3_1, ITEM_EQP_PATK or ITEM_EQP_TATK or ITEM_EQP_MAX_FORCE) => 0.1f,
        (ITEMTYPE_Weapon or ITEMTYPE_3_1, ITEM_EQP_HIT or ITEM_EQP_CRI or ITEM_EQP_CATK) => 0.05f,
        (ITEMTYPE_Armor, ITEM_EQP_PDEF or ITEM_EQP_MAX_FORCE) => 0.1f,
        (ITEMTYPE_Armor, ITEM_EQP_PDOD or ITEM_EQP_GRD or ITEM_EQP_PDMG_COR or ITEM_EQP_TDMG_COR or ITEM_EQP_CURE) => 0.05f,
        (ITEMTYPE_Vehicle, ITEM_EQP_TDEF or ITEM_EQP_MAX_FORCE) => 0.1f,
        (ITEMTYPE_Vehicle, ITEM_EQP_TDOD) => 0.05f,
        (ITEMTYPE_Vehicle, ITEM_EQP_SPD) => 0.005f,
        (ITEMTYPE_Accessory or ITEMTYPE_Cape, ITEM_EQP_PATK or ITEM_EQP_PDEF or ITEM_EQP_TATK or ITEM_EQP_TDEF or ITEM_EQP_MAX_FORCE) => 0.07f,
        (ITEMTYPE_Accessory or ITEMTYPE_Cape, ITEM_EQP_HIT or ITEM_EQP_CRI or ITEM_EQP_CATK) => 0.035f,
        (ITEMTYPE_Accessory or ITEMTYPE_Cape, ITEM_EQP_PDOD or ITEM_EQP_TDOD) => 0.025f,
        _ => 0,
    };
}
