using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Commanders, wherever the client knows them from.</summary>
public sealed partial class CSPlayer
{
    /// <summary>The commander who speaks for the player; 0 without any. When the chosen one has gone, another one takes over, rather one who fights.</summary>
    public long LeaderCommander
    {
        get
        {
            var leader = own.NormalData.GetVarValue(_FIN_PC_LEADER_CMDID);
            if (leader > 0 && IsMyChampion(leader))
                return leader;
            var next = own.GetFormation(FormationType.OFFENSE)?.GetRandomCMDID() is > 0 and var fighter ? fighter : MyNation?.GetRandomCommander()?.CMDID ?? 0;
            if (next > 0)
                RequestLeaderCommander(next);
            return next;
        }
    }

    /// <summary>The leader's row of "Commander".</summary>
    public long LeaderOriginID => own.NormalData.GetVarValue(_FIN_PC_LEADER_ORI_CMDID);

    /// <summary>Any commander that the client knows, the player's own first.</summary>
    public Commander? GetCommander(long id) => GetCommander(id, out _);

    /// <inheritdoc cref="GetCommander(long)"/>
    /// <param name="isOther">Whether he serves another account.</param>
    public Commander? GetCommander(long id, out bool isOther)
    {
        isOther = false;
        if (id < 1)
            return null;
        if (own.GetCommander(id) is { } mine)
            return mine;
        foreach (var other in others.Values)
        {
            if (other.GetCommander(id) is not { } found)
                continue;
            isOther = true;
            return found;
        }
        return Elsewhere.Find(Sought.Commander, id) as Commander;
    }

    /// <summary>The row of "Commander" for any commander that the client knows, or 0.</summary>
    public long GetOriginCMDID(long id) => GetCommander(id)?.OriginCMDID ?? 0;

    /// <summary>The picture of the troops that an account's leader commands: those that he has now, if that is known, or else those that he came with.</summary>
    public string? GetUserLeaderCmdPath(long aid)
    {
        const long spears = 10;
        var account = GetPlayerInfo(aid);
        var troops = account.GetPlayerData(account.NormalData.GetVarValue(_FIN_PC_LEADER_CMDID), _FIN_CUR_TMOS);
        if (troops < 1)
            troops = Cell("Commander2", "CMD_CUR_TMOS", account.NormalData.GetVarValue(_FIN_PC_LEADER_ORI_CMDID));
        return CSVDataParser.Instance.GetCSVData("Mos", "MOS_SPR", troops < 1 ? spears : troops);
    }

    /// <summary>Whether the player's own records have a commander, whomever he serves.</summary>
    bool IsMyChampion(long id) => own.GetCommander(id) != null;

    /// <summary>Whether a commander serves the player's own realm.</summary>
    public bool IsMyCommander(long id) =>
        GetCommander(id, out var isOther) is { } commander && !isOther && commander.GetVarValue(_FIN_CMD_NAT) == GlobalVar.CONST_PLAYERNATIONID;

    public bool IsEquipedItem(long id) => GetCommander(id)?.IsEquipedItem == true;

    public bool IsTraingingCMD(long id) => MyNation?.IsTraingingCMD(id) == true;

    public bool IsPackingCommander(long id) => GetCommander(id)?.IsPackingCommander == true;

    /// <summary>Whether a commander has nothing to do, nothing on and no place, so that he can be given away.</summary>
    public bool IsIdleCommander(long id) => GetCommander(id) is { IsPackingCommander: false } && WhyBusy(id) is null;

    /// <summary>Whether commanders of a row can be traded at all.</summary>
    public bool IsTradableCMD_OriginID(long originID) => MarketRules.IsTradable(CSVDataParser.Instance.Tables, originID);

    public bool IsTradableCMD_EID(long id) =>
        GetCommander(id) is { IsUsable: true, IsPackingCommander: false } commander && IsTradableCMD_OriginID(commander.OriginCMDID);

    /// <summary>Who lies on the two cards of a merge; 0 for nobody.</summary>
    public (long Left, long Right) OnMergeCards { get; set; }

    public bool IsAlreadyAddedOnMix(long id) => id > 0 && (id == OnMergeCards.Left || id == OnMergeCards.Right);

    /// <summary>Makes a commander the leader, here at once and on the server.</summary>
    public void RequestLeaderCommander(long id)
    {
        CSGameConnector.Instance.RequestChangeLeaderCMD(id);
        own.NormalData.UpdateVar(_FIN_PC_LEADER_CMDID, id);
    }

    /// <summary>The message that says what keeps a commander, or none.</summary>
    public string? WhyBusy(long id) =>
        IsTraingingCMD(id) ? "MSYS_COMMANDER_TRAINING"
        : IsCMDInAllPos(id) ? "MSYS_COMMANDER_FORMATION"
        : IsEquipedItem(id) ? "MSYS_COMMANDER_EQUIPITEM"
        : IsAlreadyAddedOnMix(id) ? "NSYS_NOFORMATION_CMD_SUBMIX"
        : null;
}
