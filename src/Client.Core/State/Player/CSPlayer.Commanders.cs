using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Finds any commander that the client knows, and checks conditions about the player's own.</summary>
public sealed partial class CSPlayer
{
    /// <summary>
    /// The id of the player's leader; 0 without commanders. If the chosen leader has gone, another commander is chosen, preferably from the
    /// formation for attacks.
    /// </summary>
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

    /// <summary>The leader's row id in the table "Commander". Some servers only send the leader's own id.</summary>
    public long LeaderOriginID => own.NormalData.GetVarValue(_FIN_PC_LEADER_ORI_CMDID) is > 0 and var origin
        ? origin : GetOriginCMDID(own.NormalData.GetVarValue(_FIN_PC_LEADER_CMDID));

    /// <summary>Finds any commander that the client knows, the player's own first.</summary>
    public Commander? GetCommander(long id) => GetCommander(id, out _);

    /// <inheritdoc cref="GetCommander(long)"/>
    /// <param name="isOther">Whether the commander belongs to another account.</param>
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

    /// <summary>A commander's row id in the table "Commander"; 0 if the client doesn't know the commander.</summary>
    public long GetOriginCMDID(long id) => GetCommander(id)?.OriginCMDID ?? 0;

    /// <summary>The picture of the troops of an account's leader. If his current troops are not known, those that he has at the start are used.</summary>
    public string? GetUserLeaderCmdPath(long aid)
    {
        const long spears = 10;
        var account = GetPlayerInfo(aid);
        var troops = account.GetPlayerData(account.NormalData.GetVarValue(_FIN_PC_LEADER_CMDID), _FIN_CUR_TMOS);
        if (troops < 1)
            troops = Cell("Commander2", "CMD_CUR_TMOS", account.NormalData.GetVarValue(_FIN_PC_LEADER_ORI_CMDID));
        return CSVDataParser.Instance.GetCSVData("Mos", "MOS_SPR", troops < 1 ? spears : troops);
    }

    /// <summary>Whether the account has this commander, in any of its nations.</summary>
    bool IsMyChampion(long id) => own.GetCommander(id) != null;

    /// <summary>Whether a commander belongs to the player's main nation.</summary>
    public bool IsMyCommander(long id) =>
        GetCommander(id, out var isOther) is { } commander && !isOther && commander.GetVarValue(_FIN_CMD_NAT) == GlobalVar.CONST_PLAYERNATIONID;

    public bool IsEquipedItem(long id) => GetCommander(id)?.IsEquipedItem == true;

    public bool IsTraingingCMD(long id) => MyNation?.IsTraingingCMD(id) == true;

    public bool IsPackingCommander(long id) => GetCommander(id)?.IsPackingCommander == true;

    /// <summary>Whether a commander can be given away: he has no gear, and is not in a formation, in training or in a letter.</summary>
    public bool IsIdleCommander(long id) => GetCommander(id) is { IsPackingCommander: false } && WhyBusy(id) is null;

    /// <summary>Whether commanders with this row id can be traded.</summary>
    public bool IsTradableCMD_OriginID(long originID) => TradeRules.IsTradable(CSVDataParser.Instance.Tables, originID);

    public bool IsTradableCMD_EID(long id) =>
        GetCommander(id) is { IsUsable: true, IsPackingCommander: false } commander && IsTradableCMD_OriginID(commander.OriginCMDID);

    /// <summary>The ids of the two commanders that are chosen for a merge; 0 for none.</summary>
    public (long Left, long Right) OnMergeCards { get; set; }

    public bool IsAlreadyAddedOnMix(long id) => id > 0 && (id == OnMergeCards.Left || id == OnMergeCards.Right);

    /// <summary>Makes a commander the leader, on the client at once and on the server.</summary>
    public void RequestLeaderCommander(long id)
    {
        CSGameConnector.Instance.RequestChangeLeaderCMD(id);
        own.NormalData.UpdateVar(_FIN_PC_LEADER_CMDID, id);
    }

    /// <summary>The name of the message that tells why a commander can't be given away; null if he can.</summary>
    public string? WhyBusy(long id) =>
        IsTraingingCMD(id) ? "MSYS_COMMANDER_TRAINING"
        : IsCMDInAllPos(id) ? "MSYS_COMMANDER_FORMATION"
        : IsEquipedItem(id) ? "MSYS_COMMANDER_EQUIPITEM"
        : IsAlreadyAddedOnMix(id) ? "NSYS_NOFORMATION_CMD_SUBMIX"
        : null;
}
