namespace Larkon.Client;

/// <summary>Finds commanders and items in all nations of the account.</summary>
public sealed partial class PlayerInfoManager
{
    public Commander? GetCommander(long commanderID)
    {
        foreach (var (_, nation) in nations)
        {
            if (nation.GetCommander(commanderID) is { } commander)
                return commander;
        }
        return null;
    }

    Nation? GetNationOfCommander(long commanderID)
    {
        foreach (var (_, nation) in nations)
        {
            if (nation.GetCommander(commanderID) != null)
                return nation;
        }
        return null;
    }

    /// <summary>The id of the nation that a commander belongs to, or -1.</summary>
    public long GetNationIDByCommander(long commanderID) => GetNationOfCommander(commanderID)?.NationID ?? Sentinel.NonSelectedValue;

    public bool IsMyNationCommander(long commanderID) => GetNationIDByCommander(commanderID) == GlobalVar.CONST_PLAYERNATIONID;

    /// <summary>Finds an item by its unique id, in the bags only.</summary>
    public ItemComponent? GetItem(long itemEID)
    {
        foreach (var (_, nation) in nations)
        {
            if (nation.GetItemByEID(itemEID) is { } item)
                return item;
        }
        return null;
    }

    /// <summary>Finds an item by its unique id, in the bags or worn by a commander.</summary>
    public ItemComponent? Find_Item_All(long itemEID)
    {
        foreach (var (_, nation) in nations)
        {
            if ((nation.GetItemByEID(itemEID) ?? nation.GetItemInCMDByEID(itemEID)) is { } item)
                return item;
        }
        return null;
    }
}
