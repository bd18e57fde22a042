namespace Larkon.Client;

/// <summary>A single item: in the bag, worn by a commander, in a letter or on the market.</summary>
public sealed class ItemComponent() : InventoryBase(ENUMLIST._FIN_ITEM_START, ENUMLIST._FIN_ITEM_END)
{
    /// <summary>The id of this one item.</summary>
    public long EID => GetVarValue(ENUMLIST._FIN_ITEM_EID);

    /// <summary>The row of "Item".</summary>
    public long ID => GetVarValue(ENUMLIST._FIN_ITEM_ID);

    /// <summary>Tells apart items of the same row.</summary>
    public long Index => GetVarValue(ENUMLIST._FIN_ITEM_INDEX);

    public bool IsPackingItem => GetVarValue(ENUMLIST._FIN_ITEM_OWNER_AID) > 0;
}
