namespace Larkon.Client;

/// <summary>The steps of a connection that features react to, through <see cref="OnConnectionAttribute"/>.</summary>
public enum ConnectionStep
{
    /// <summary>A login has ended, with or without success. The player can try again.</summary>
    LoginOver,

    /// <summary>The login has failed. A message says why.</summary>
    LoginRefused,

    /// <summary>The login server has accepted the player. The login window can close.</summary>
    LoggedIn,

    ChooseServer,

    /// <summary>The list of the account's characters has arrived, and the player has to choose one.</summary>
    ChooseCharacter,

    /// <summary>The player has joined the chat.</summary>
    ChatJoined,

    /// <summary>The player is leaving for another game server. All data of the present one is deleted.</summary>
    ChangingServer,

    /// <summary>The other game server can't be reached. The player has to return to the title.</summary>
    ServerChangeFailed,
}
