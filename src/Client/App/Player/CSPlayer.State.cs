namespace Larkon.Client;

/// <summary>What the player has, and what the client knows of other accounts.</summary>
public sealed partial class CSPlayer
{
    readonly PlayerInfoManager own = new();
    readonly Dictionary<long, PlayerInfoManager> others = [];

    public long Level => Amount(ENUMLIST._FIN_PC_LEVEL);

    public long Gold => Amount(ENUMLIST._FIN_PC_GOLD);

    public long Silver => Amount(ENUMLIST._FIN_PC_SILVER);

    public long Food => Amount(ENUMLIST._FIN_PC_FOOD);

    public long Iron => Amount(ENUMLIST._FIN_PC_IRON);

    /// <summary>The player's own realm, or none before it came in.</summary>
    public Nation? MyNation => own.GetMyNation();

    /// <summary>What is known of an account; 0 and the player's own id stand for the player.</summary>
    public PlayerInfoManager GetPlayerInfo(long aid)
    {
        if (aid == 0 || aid == AID)
            return own;
        if (!others.TryGetValue(aid, out var other))
            others.Add(aid, other = new PlayerInfoManager { PAID = aid });
        return other;
    }

    /// <inheritdoc cref="PlayerInfoManager.GetPlayerData"/>
    public long GetPlayerData(long key, long var) => own.GetPlayerData(key, var);

    /// <summary>Any commander that the client knows, the player's own first.</summary>
    public Commander? GetCommander(long id)
    {
        if (id < 1)
            return null;
        if (own.GetCommander(id) is { } mine)
            return mine;
        foreach (var other in others.Values)
        {
            if (other.GetCommander(id) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>A value of the player's own, 0 when it never came.</summary>
    long Amount(long var) => own.NormalData.GetCount(var);
}
