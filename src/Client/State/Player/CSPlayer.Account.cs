namespace Larkon.Client;

/// <summary>Who the player is for the servers. All of it outlives a change from one game server to another.</summary>
public sealed partial class CSPlayer
{
    /// <summary>What is known of the login beside the received values.</summary>
    sealed class Login
    {
        public string Id { get; set; } = "";

        public string MobileBindID { get; set; } = "";

        public bool IsCreatedCharacter { get; set; }
    }

    static Login Current => Singleton<Login>.Instance;

    /// <summary>The login id of the current login.</summary>
    public string myID { get => Current.Id; set => Current.Id = value; }

    /// <summary>What the login server calls this login.</summary>
    public string m_MobileBindID { get => Current.MobileBindID; set => Current.MobileBindID = value; }

    public bool IsBindingIDInMobile => m_MobileBindID.Length > 1;

    /// <summary>The account's character is new: it was asked for in this login.</summary>
    public bool IsCreatedCharacter { get => Current.IsCreatedCharacter; set => Current.IsCreatedCharacter = value; }

    /// <summary>The player's account id, 0 until the game server has told it.</summary>
    public long AID => Received(VarTypeDef.VTD_AID);

    /// <summary>Proves to the game server and the chat that the login server let this player in.</summary>
    public long AuthCode => Received(VarTypeDef.VTD_AuthCode);

    public long PublisherID => Received(VarTypeDef.VTD_PUBID);

    /// <summary>Whether the login server has marked the account as a game master's.</summary>
    internal static bool IsGMAtLogin => Received(VarTypeDef.VTD_UserType_LoginStage) == 1;

    /// <summary>
    /// Forgets who the player is: at a logout and before another login. What the player has goes with <see cref="AccountState"/>.
    /// </summary>
    public void ForgetAccount()
    {
        Game.Current.Singletons.Remove<Login>();
        Game.Current.Singletons.Remove<GlobalVar>();
        CSGlobalGameServerInfo.Instance.ResetGameServerList();
        CSGlobalGameServerInfo.Instance.ResetUserCharacterList();
        GlobalConfig.Instance.ForgetGameServer();
    }

    /// <summary>Asks to move to the server on which players of all servers meet, or back from it.</summary>
    public void ReqChangeGameServer() => ServerChange.Instance.Request();

    static long Received(int slot) => GlobalVar.Instance.GetMyVar(slot, out var value) ? value : 0;
}
