using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The name of the server that the player is on, in a corner of the map.</summary>
sealed class CurrentServerWindow : WindowCode<CurrentServerWindow>
{
    static string Onxxx_5155_LBL_ServerName() =>
        ServerListWindow.Servers.FindServerData(GlobalConfig.Instance.CurGameServerID) is { } server
            ? $"{Text(3900668)}: {server.ServerName}"
            : "";
}
