using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The player's own data, and that of other accounts.</summary>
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

    /// <summary>The player's main nation; null until the server has sent it.</summary>
    public Nation? MyNation => own.MyNation;

    /// <summary>The data of an account. 0 and the player's own id return the player's data.</summary>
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

    /// <summary>Stores the values of an account and reports the changes.</summary>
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
                // For other accounts only these values are reported: the area map shows relics above castles, and the chat counts the guild's members.
                if (pair.Var is _FIN_PC_HALIDOM_ISHAVING or _FIN_PC_ISONLINE)
                    CSObserverProcess.Instance.ProcessRespons(pair.Var, pair.Value, Sentinel.ErrorValue, aid);
            }
        }
    }

    public bool IsMe(long aid) => aid == 0 || aid == AID;

    /// <summary>A value of the player's account; 0 if the server hasn't sent it.</summary>
    public long Amount(long var) => own.NormalData.GetCount(var);

    /// <summary>A percentage of the player's account; 0 if it is negative.</summary>
    long Percent(long var) => Math.Max(own.NormalData.GetVarValue(var), 0);
}
