namespace Larkon.Client;

/// <summary>Who the player is for the servers.</summary>
public sealed partial class CSPlayer
{
    /// <summary>The login id of the current login.</summary>
    public string myID { get; set; } = "";

    /// <summary>What the login server calls this login.</summary>
    public string m_MobileBindID { get; set; } = "";

    /// <summary>A character was asked for since the program began.</summary>
    public bool IsCreatedCharacter { get; set; }

    /// <summary>The player's account id, 0 until the game server has told it.</summary>
    public long AID => Received(VarTypeDef.VTD_AID);

    /// <summary>Proves to the game server and the chat that the login server let this player in.</summary>
    public long AuthCode => Received(VarTypeDef.VTD_AuthCode);

    public long PublisherID => Received(VarTypeDef.VTD_PUBID);

    /// <summary>Forgets everything that belongs to the account: at a logout and before another login.</summary>
    public void ForgetAccount()
    {
        myID = m_MobileBindID = "";
        foreach (var slot in (ReadOnlySpan<int>)
            [VarTypeDef.VTD_AID, VarTypeDef.VTD_AuthCode, VarTypeDef.VTD_UserType_LoginStage, VarTypeDef.VTD_PUBID])
            GlobalVar.Instance.PopMyVar(slot, out _);
        CSGlobalGameServerInfo.Instance.ResetGameServerList();
        CSGlobalGameServerInfo.Instance.ResetUserCharacterList();
    }

    /// <summary>Whether the login server has marked the account as a game master's.</summary>
    internal static bool IsGMAtLogin => Received(VarTypeDef.VTD_UserType_LoginStage) == 1;

    static long Received(int slot) => GlobalVar.Instance.GetMyVar(slot, out var value) ? value : 0;
}
