namespace Larkon.Client;

/// <summary>Requests and clears the data of other players.</summary>
public sealed partial class CSPlayer
{
    /// <summary>The account that the player has chosen last on a map; 0 for none.</summary>
    long awaitedLord;

    /// <summary>Requests another player's data in order to show it. The answer for an account that was chosen earlier is then ignored.</summary>
    public void Seek(long lord)
    {
        awaitedLord = lord;
        RequestOtherUserinfo(lord);
    }

    /// <summary>Cancels <see cref="Seek"/>, because the player has left the map. An answer that comes later is ignored.</summary>
    public void SeekNobody() => awaitedLord = 0;

    /// <summary>Returns whether the player is waiting for this account's data, and ends the waiting.</summary>
    public bool HasFound(long lord)
    {
        if (lord != awaitedLord)
            return false;
        SeekNobody();
        return true;
    }

    /// <summary>Requests an account's data. What is known about it is removed first.</summary>
    public void RequestOtherUserinfo(long aid)
    {
        if (aid <= 0)
            return;
        others.Remove(aid);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_OTHERPLAYERINFO_INLOCAL_PAR1, aid);
    }

    /// <summary>Removes the enemy nation that was sent for a battle.</summary>
    public void ResetOtherAINationInfoInMyNation() => own.DeleteNation(GlobalVar.CONST_OTHERNATIONID);

    /// <summary>Removes the main nations of all other accounts.</summary>
    public void ResetOtherPlayerMainNationInfo()
    {
        foreach (var other in others.Values)
            other.DeleteNation(GlobalVar.CONST_PLAYERNATIONID);
    }
}
