using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What the player has, and what the client knows of other accounts.</summary>
public sealed partial class CSPlayer
{
    readonly PlayerInfoManager own = new();
    readonly Dictionary<long, PlayerInfoManager> others = [];

    public long Level => Amount(_FIN_PC_LEVEL);

    public long Gold => Amount(_FIN_PC_GOLD);

    public long Silver => Amount(_FIN_PC_SILVER);

    long Food => Amount(_FIN_PC_FOOD);

    public long Iron => Amount(_FIN_PC_IRON);

    /// <summary>Whether the player is a game master.</summary>
    public bool IsGM => IsDBDataDownLoaded ? own.IsGameMaster : IsGMAtLogin;

    /// <summary>The player's own realm, or none before it came in.</summary>
    public Nation? MyNation => own.MyNation;

    /// <summary>What is known of an account; 0 and the player's own id stand for the player.</summary>
    public PlayerInfoManager GetPlayerInfo(long aid)
    {
        if (IsMe(aid))
            return own;
        if (!others.TryGetValue(aid, out var other))
            others.Add(aid, other = new PlayerInfoManager { PAID = aid });
        return other;
    }

    /// <inheritdoc cref="PlayerInfoManager.GetPlayerData"/>
    public long GetPlayerData(long key, long var) => own.GetPlayerData(key, var);

    /// <summary>Takes in values of an account, and tells those who wait for them.</summary>
    internal void UpdateNormalData(long aid, ReadOnlySpan<VarDataPair> dataList)
    {
        var data = GetPlayerInfo(aid).NormalData;
        if (!IsDBDataDownLoaded)
            data.UpdateDataPair(dataList);
        else if (IsMe(aid))
            CSObserverProcess.Instance.Update(data, dataList, AID);
        else
        {
            data.UpdateDataPair(dataList);
            foreach (var pair in dataList)
            {
                // Of others only the relic shows, over their estates.
                if (pair.Var == _FIN_PC_HALIDOM_ISHAVING)
                    CSObserverProcess.Instance.ProcessRespons(pair.Var, pair.Value, Sentinel.ErrorValue, aid);
            }
        }
    }

    internal bool IsMe(long aid) => aid == 0 || aid == AID;

    /// <summary>A value of the player's own, 0 when it never came.</summary>
    public long Amount(long var) => own.NormalData.GetCount(var);

    /// <summary>A percentage of the player's own; negative ones count as 0.</summary>
    long Percent(long var) => Math.Max(own.NormalData.GetVarValue(var), 0);
}
