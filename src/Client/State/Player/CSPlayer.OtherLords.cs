namespace Larkon.Client;

/// <summary>What another account's realm was asked for.</summary>
public enum RequestOtherPlayerInfoType
{
    RequestOtherPlayerInfoType_NONE,
    RequestOtherPlayerInfoType_CITY,
    RequestOtherPlayerInfoType_MAIL,
}

/// <summary>Looking into the realms of others.</summary>
public sealed partial class CSPlayer
{
    const double RealmAnswerLimit = 15;

    double realmDue;

    /// <summary>The request that waits for its answer. One that gets none is over after a while.</summary>
    public RequestOtherPlayerInfoType IsRequestingOtherPlayerInfo
    {
        get => Game.Current.Time.Real < realmDue ? field : RequestOtherPlayerInfoType.RequestOtherPlayerInfoType_NONE;
        private set;
    }

    /// <summary>Asks for an account's realm, unless another request waits.</summary>
    public void RequestOtherUserinfo(RequestOtherPlayerInfoType type, long aid)
    {
        if (aid <= 0 || IsRequestingOtherPlayerInfo != RequestOtherPlayerInfoType.RequestOtherPlayerInfoType_NONE)
            return;
        others.Remove(aid);
        (IsRequestingOtherPlayerInfo, realmDue) = (type, Game.Current.Time.Real + RealmAnswerLimit);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_OTHERPLAYERINFO_INLOCAL_PAR1, aid);
    }

    /// <summary>The answer has been read, or the player has gone elsewhere: one that is still on its way is not waited for.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_ACK_OTHERPLAYERINFO_INLOCAL_PAR1, Order = 1)]
    public void ForgetRequestOfOther() => realmDue = 0;

    /// <summary>Forgets the realm of an enemy that was sent along with the player's own for a battle.</summary>
    public void ResetOtherAINationInfoInMyNation() => own.DeleteNation(GlobalVar.CONST_OTHERNATIONID);

    /// <summary>Forgets the realms of all others.</summary>
    public void ResetOtherPlayerMainNationInfo()
    {
        foreach (var other in others.Values)
            other.DeleteNation(GlobalVar.CONST_PLAYERNATIONID);
    }

}
