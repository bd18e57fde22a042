namespace Larkon.Client;

/// <summary>What the connections have reached, for the features that show it. See <see cref="OnConnectionAttribute"/>.</summary>
public enum ConnectionStep
{
    /// <summary>A login has ended, well or badly: the player may try again.</summary>
    LoginOver,

    /// <summary>The player isn't let in. A message says why.</summary>
    LoginRefused,

    /// <summary>The login server knows the player: the login window can go.</summary>
    LoggedIn,

    /// <summary>The player has to choose a server.</summary>
    ChooseServer,

    /// <summary>The account's characters are there, and the player has to choose one.</summary>
    ChooseCharacter,

    /// <summary>The game server has told of the chat, and the player is in it.</summary>
    ChatJoined,

    /// <summary>The player is leaving for another game server: all data of this one goes, the empty scene comes.</summary>
    ChangingServer,

    /// <summary>The other game server cannot be reached: the title is the way on.</summary>
    ServerChangeFailed,
}
