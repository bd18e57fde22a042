namespace Larkon.Client;

/// <summary>Looking into the realms of others.</summary>
public sealed partial class CSPlayer
{
    /// <summary>The lord whom the player has chosen last on a map.</summary>
    long soughtLord;

    /// <summary>Asks for a lord's realm, to show it. Whoever was chosen before him is no longer waited for.</summary>
    public void Seek(long lord)
    {
        soughtLord = lord;
        RequestOtherUserinfo(lord);
    }

    /// <summary>The player has gone elsewhere: whoever is still on his way is not waited for.</summary>
    public void SeekNobody() => soughtLord = 0;

    /// <summary>A lord's realm has come in. Tells whether the player waited for it.</summary>
    public bool HasFound(long lord)
    {
        if (lord != soughtLord)
            return false;
        SeekNobody();
        return true;
    }

    /// <summary>Asks for an account's realm.</summary>
    public void RequestOtherUserinfo(long aid)
    {
        if (aid <= 0)
            return;
        others.Remove(aid);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_OTHERPLAYERINFO_INLOCAL_PAR1, aid);
    }

    /// <summary>Forgets the realm of an enemy that was sent along with the player's own for a battle.</summary>
    public void ResetOtherAINationInfoInMyNation() => own.DeleteNation(GlobalVar.CONST_OTHERNATIONID);

    /// <summary>Forgets the realms of all others.</summary>
    public void ResetOtherPlayerMainNationInfo()
    {
        foreach (var other in others.Values)
            other.DeleteNation(GlobalVar.CONST_PLAYERNATIONID);
    }
}
