namespace Larkon.Client;

/// <summary>Commanders and items in any of the account's realms.</summary>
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

    /// <summary>The realm that a commander serves, or -1.</summary>
    public long GetNationIDByCommander(long commanderID) => GetNationOfCommander(commanderID)?.NationID ?? Sentinel.NonSelectedValue;

    public bool IsMyNationCommander(long commanderID) => GetNationIDByCommander(commanderID) == GlobalVar.CONST_PLAYERNATIONID;

    /// <summary>The item with this id of its own, in a bag.</summary>
    public ItemComponent? GetItem(long itemEID)
    {
        foreach (var (_, nation) in nations)
        {
            if (nation.GetItemByEID(itemEID) is { } item)
                return item;
        }
        return null;
    }

    /// <summary>The item with this id of its own, in a bag or worn by a commander.</summary>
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
