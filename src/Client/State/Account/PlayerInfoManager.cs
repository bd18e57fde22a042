namespace Larkon.Client;

/// <summary>All that the client knows of one account: its own values, and its realms with everything in them.</summary>
public sealed partial class PlayerInfoManager
{
    readonly OrderedDictionary<long, Nation> nations = [];

    /// <summary>The account, 0 for the player's own.</summary>
    public long PAID { get; init; }

    /// <summary>The account's own values: money, level, settings.</summary>
    public InventoryBase NormalData { get; } = new();

    public Nation? GetNation(long nationID) => nations.GetValueOrDefault(nationID);

    /// <summary>The account's realm itself.</summary>
    public Nation? GetMyNation() => GetNation(GlobalVar.CONST_PLAYERNATIONID);

    /// <summary>A realm of the account, or a new one.</summary>
    public Nation AddNewNation(long nationID)
    {
        if (!nations.TryGetValue(nationID, out var nation))
            nations.Add(nationID, nation = new Nation(nationID));
        return nation;
    }

    /// <summary>A commander in any of the account's realms.</summary>
    public Commander? GetCommander(long commanderID)
    {
        foreach (var (_, nation) in nations)
        {
            if (nation.GetCommander(commanderID) is { } commander)
                return commander;
        }
        return null;
    }
}
