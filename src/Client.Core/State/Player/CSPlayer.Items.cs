using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Finds any item that the client knows.</summary>
public sealed partial class CSPlayer
{
    /// <summary>The ids that the client gives are above this one, and those of servers below.</summary>
    const long LastServerItemID = 1L << 62;

    long lastGivenItemID = LastServerItemID;

    /// <summary>
    /// Finds an item by its unique id: in the player's bag, worn by the player's commanders, in other accounts' bags, then in letters and at
    /// the trading post.
    /// </summary>
    public ItemComponent? GetItemByEID(long eid) => eid < 1 ? null
        : GetMyItem(eid) ?? First(eid, static (other, eid) => other.GetItem(eid)) ?? Elsewhere.Find(Sought.Item, eid) as ItemComponent;

    /// <summary>Finds an item by its unique id. Unlike <see cref="GetItemByEID"/>, it also finds what commanders of other accounts wear.</summary>
    public ItemComponent? GetItemByEID_All(long eid) => eid < 1 ? null
        : GetMyItem(eid) ?? First(eid, static (other, eid) => other.Find_Item_All(eid)) ?? Elsewhere.Find(Sought.Item, eid) as ItemComponent;

    /// <summary>Finds an item of an account, in the bag or worn.</summary>
    public ItemComponent? GetItemByEID(long aid, long eid) => eid < 1 ? null
        : GetPlayerInfo(aid) is var account ? account.GetItem(eid) ?? account.MyNation?.GetItemInCMDByEID(eid) : null;

    /// <summary>The id of the player's commander who wears an item, or 0.</summary>
    public long Find_CmdIDbyItemEID_Me(long eid) => Math.Max(MyNation?.GetCmdIDInCmdByEID(eid) ?? 0, 0);

    /// <summary>The commander who wears an item, the player's own first.</summary>
    public Commander? Find_CommanderbyItemEID_All(long eid) =>
        MyNation?.Find_CommanderInCmdByItemEID(eid) ?? First(eid, static (other, eid) => other.MyNation?.Find_CommanderInCmdByItemEID(eid));

    public bool IsMyItem(long eid) => eid >= 1 && own.GetItem(eid) != null;

    public bool IsMyCmdEquipedItem(long eid) => Find_CmdIDbyItemEID_Me(eid) > 0;

    public bool IsPackingItem(long itemID, long itemIndex) => MyNation?.GetItem(itemID, itemIndex)?.IsPackingItem == true;

    public bool IsPackingItem(long eid) => MyNation?.GetItemByEID(eid)?.IsPackingItem == true;

    /// <summary>Whether the player can still buy an item. Some can be bought only a few times.</summary>
    public bool IsBuyable(long itemID) => IsBuyable(itemID, out _);

    /// <param name="left">The remaining and the allowed number of purchases, such as "(2/3)"; empty if there is no limit.</param>
    /// <inheritdoc cref="IsBuyable(long)"/>
    public bool IsBuyable(long itemID, out string left)
    {
        left = "";
        return CSItemBasicInfo.Instance.Get_QuestID_OnceItem(itemID) is not (> 0 and var quest) || !own.Is_QuestCom_OnceItem(quest, out left);
    }

    /// <summary>Gives an item a unique id if the server hasn't sent one. Lists and tooltips find items by it.</summary>
    public void EnsureItemID(ItemComponent item)
    {
        if (item.EID < 1)
            item.UpdateVar(_FIN_ITEM_EID, ++lastGivenItemID);
    }

    /// <summary>
    /// Removes the items in the bag that only the client has numbered. Called before the server sorts the bag: it sends them all again, and at another
    /// place they can't be recognised.
    /// </summary>
    public void ForgetUnnumberedItems() => MyNation?.DeleteItems(static item => item.EID > LastServerItemID);

    /// <summary>
    /// Removes the items in the bag that the server hasn't sent again while it sorted the bag. Those that only the client has numbered are all new, see
    /// <see cref="ForgetUnnumberedItems"/>.
    /// </summary>
    /// <param name="received">The unique ids of the items that the server has sent.</param>
    public void ForgetItemsExcept(IReadOnlySet<long> received) =>
        MyNation?.DeleteItems(item => item.EID <= LastServerItemID && !received.Contains(item.EID));

    public int ItemCount => MyNation?.Items.Count ?? 0;

    ItemComponent? GetMyItem(long eid) => own.GetItem(eid) ?? MyNation?.GetItemInCMDByEID(eid);

    T? First<T>(long id, Func<PlayerInfoManager, long, T?> find) where T : class
    {
        foreach (var other in others.Values)
        {
            if (find(other, id) is { } found)
                return found;
        }
        return null;
    }
}
