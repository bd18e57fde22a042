using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The login on a game server, and the change to another one.</summary>
sealed class GameLogin(World world)
{
    /// <param name="home">The id of the server to which the player belongs, even if he is changing to another one.</param>
    [Request(PacketCommandID.PCOMMANDID_CG_REQUEST_LOGIN2)]
    void Enter(Connection client, long publisher, long authCode, long home)
    {
        if (authCode == 0 || !world.State.Accounts.TryGetValue(publisher, out var account) || GameServer.Find(home) is not { IsHome: true } server)
        {
            client.Words(new(PacketCommandID.PCCOMMAND_GC_AID_LIST), "");
            return;
        }
        if (account.IsBlocked || account.HashFor(client.Socket) is null)
        {
            client.Message("SYS_LogOut_Banishment"); // The account was closed on the player's way to this server.
            return;
        }
        if (account.AuthCode != authCode)
        {
            client.Command(PacketCommandID.PCOMMANDID_GC_DISCONNECTED_BY_ANOTHER_LOGINREQUEST); // The account has logged in again since.
            return;
        }

        client.Join(account);
        client.Home = client.Server = server.Id;
        if (account.ChangingTo != 0)
            (client.Server, account.ChangingTo) = (account.ChangingTo, 0);
        if (world.CharacterOf(account, server.Id) is { } character)
            world.Enter(client, character); // An account has one player on each server, so there is nothing to choose.
        else
            client.Command(PacketCommandID.PCCOMMAND_GC_INSERT_NEWCHARRACTER_NAME);
    }

    [Request(PacketCommandID.PCCOMMAND_CG_REQ_CHANGE_SERVER_VAR1)]
    static void Change(Player player, long target)
    {
        if (GameServer.Find(target) is not { } server || server.IsHome && server.Id != player.Home)
            return;
        player.Client!.Account!.ChangingTo = server.Id;
        player.Serialized(PacketCommandID.PCCOMMAND_GC_ACK_REQ_CHANGE_SERVER_VAR1, server.Id);
    }

    /// <summary>Tells the client which rules and tables the realm uses.</summary>
    [OnEnter]
    void TellMode(Player player) => player.Command(PacketCommandID.PCCOMMANDID_GC_SERVERINFO_PAR2, (long)world.Options.Mode, 0);

    /// <summary>Called when the client shows the map.</summary>
    [Request(PacketCommandID.PCOMMANDID_CG_CLIENT_LOADING_COMPLETE)]
    void Begin(Player player)
    {
        See(player);
        world.LeadBack(player);
    }

    /// <summary>Saves the time, because other players can see when a player was last online.</summary>
    [OnLeave]
    void See(Player player) => player[ENUMLIST._FIN_PC_LAST_PLAYTIME] = ServerTime.FromDate(world.Now);
}
