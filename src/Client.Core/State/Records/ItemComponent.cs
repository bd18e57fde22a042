namespace Larkon.Client;

/// <summary>A single item: in the bag, worn by a commander, in a letter or at the trading post.</summary>
public sealed class ItemComponent() : InventoryBase(ENUMLIST._FIN_ITEM_START, ENUMLIST._FIN_ITEM_END)
{
    /// <summary>The unique id of the item.</summary>
    public long EID => GetVarValue(ENUMLIST._FIN_ITEM_EID);

    /// <summary>The row id in the table "Item".</summary>
    public long ID => GetVarValue(ENUMLIST._FIN_ITEM_ID);

    /// <summary>
    /// Distinguishes items in the bag with the same row id. Requests name an item by both. Some servers send its place in the bag, others count the
    /// items of each row id.
    /// </summary>
    public long Index => GetVarValue(ENUMLIST._FIN_ITEM_INDEX);

    public bool IsPackingItem => GetVarValue(ENUMLIST._FIN_ITEM_OWNER_AID) > 0;
}
