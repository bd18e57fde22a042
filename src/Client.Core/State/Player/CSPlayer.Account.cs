namespace Larkon.Client;

/// <summary>The player's identity for the servers. It is kept when the player changes to another game server.</summary>
public sealed partial class CSPlayer
{
    /// <summary>The parts of the login that are not received values.</summary>
    sealed class Login
    {
        public string Id { get; set; } = "";

        public string MobileBindID { get; set; } = "";

        public bool IsCreatedCharacter { get; set; }
    }

    static Login Current => Singleton<Login>.Instance;

    /// <summary>The login id of the current login.</summary>
    public string myID { get => Current.Id; set => Current.Id = value; }

    /// <summary>The bind id that the login server has sent for this login; empty if there is none.</summary>
    public string m_MobileBindID { get => Current.MobileBindID; set => Current.MobileBindID = value; }

    public bool IsBindingIDInMobile => m_MobileBindID.Length > 1;

    /// <summary>Whether the account's character was created during this login.</summary>
    public bool IsCreatedCharacter { get => Current.IsCreatedCharacter; set => Current.IsCreatedCharacter = value; }

    /// <summary>The account id; 0 until the game server has sent it.</summary>
    public long AID => Received(VarTypeDef.VTD_AID);

    /// <summary>The code with which the game server and the chat server check that the player has passed the login server.</summary>
    public long AuthCode => Received(VarTypeDef.VTD_AuthCode);

    public long PublisherID => Received(VarTypeDef.VTD_PUBID);

    /// <summary>Whether the login server has marked the account as a game master.</summary>
    public static bool IsGMAtLogin => Received(VarTypeDef.VTD_UserType_LoginStage) == 1;

    /// <summary>Clears the identity, at a logout and before another login. <see cref="AccountState"/> clears the player's data.</summary>
    public void ForgetAccount()
    {
        Game.Current.Singletons.Remove<Login>();
        Game.Current.Singletons.Remove<GlobalVar>();
        CSGlobalGameServerInfo.Instance.ResetGameServerList();
        CSGlobalGameServerInfo.Instance.ResetUserCharacterList();
        GlobalConfig.Instance.ForgetGameServer();
    }

    /// <summary>Asks to move to the server that players of all realms share, or back.</summary>
    public void ReqChangeGameServer() => ServerChange.Instance.Request();

    static long Received(int slot) => GlobalVar.Instance.GetMyVar(slot, out var value) ? value : 0;
}
