using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Uses an item of the bag: puts on gear, opens boxes, puts pieces together, or opens the window for the item.</summary>
static class ItemUse
{
    const long Nobody = -1;

    static long ChosenCommander => Math.Max(Nobody, TroopsWindow.GetSelectedCommanderInCommanderListT());

    /// <returns>Whether an item was used up and the next one can be used in the same way.</returns>
    public static bool EquipItem(long item, long place)
    {
        var rules = CSItemBasicInfo.Instance;
        var type = rules.GetItemType(item);
        if (item <= 0 || CSSupportManager.Instance.IsRequestConsumeMaterial)
            return false;
        if (rules.IsEquipable(type))
        {
            if (TroopsWindow.Window is null)
                Dressing.ShowWhoCouldWear(item);
            else if (TroopsWindow.GetSelectedCommanderInCommanderListT() > 0)
                Dressing.PutOn(new SortingData { KeyValue = item, Index = place });
            else
                MsgSystem.OnMsg("NSYS_NOEQUIP_NOCMDWINDOW");
        }
        else if (!rules.IsConsumables(type))
            return false;
        else if (Player.Level < Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", item))
            MsgSystem.OnMsg("NSYS_NO_REQLV_USEITEM");
        else if (Data.GetCSVIntData("Item", "ITEM_SKILLBOOK", item) == 1)
        {
            BagWindow.Delete_5202_WIN_Gear();
            SkillBookWindow.Open_5402_WIN_SkillBookCmd();
        }
        else if (rules.IsOverlapItemCounts(type))
            return UsePieces(item, place);
        else if (item == CONST_CHANGED_ITEMID)
            RenameWindow.Add_5153_WIN_ChangedName(item, place);
        else if (item == CONST_CHANGECONTRY_ITEMID)
            ChangeCountryWindow.Add_10001_WIN_ChangeCountry(item);
        else if (rules.IsSilveBox(item))
            SilverBox.OpenSilverBox(item, place);
        else if (Data.GetCSVIntData("Item", "ITEM_GET_CMD_AMOUNT", item) < 1 && BagSale.IsCheckedGroupItemUse())
            UseAll(BagSale.GetSameItemList(item, place, exceptEnchant: false));
        else
        {
            UseUp(item, place, ChosenCommander);
            return true;
        }
        return false;
    }

    /// <summary>Uses pieces, if there are enough of them to make an item.</summary>
    static bool UsePieces(long item, long place)
    {
        if (Data.GetCSVIntData("Item", "ITEM_PIECE_COUNT", item) is not (> 0 and var pieces)
            || Player.MyNation?.GetItem(item, place)?.GetCount(_FIN_ITEM_VAL) is not { } count || count < pieces || !Player.IsItemEquipEffect())
            return false;
        CSSupportManager.Instance.IsRequestConsumeMaterial = true;
        UseUp(item, place);
        return true;
    }

    /// <param name="commander">The commander who is chosen while the item is used. Some servers may apply it to him.</param>
    public static void UseUp(long item, long place, long commander = Nobody)
    {
        CSGameConnector.Instance.RequestEquipItem(item, commander, place);
        Player.CheckSpecialQuestComplete(Deed.UseThing);
    }

    static void UseAll(List<ItemComponent> things)
    {
        foreach (var thing in things)
            UseUp(thing.ID, thing.Index, ChosenCommander);
    }
}
