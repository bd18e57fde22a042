using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The way from the server list into the world, and from one server to another.</summary>
sealed class GameLogin(World world)
{
    /// <summary>The server is the one where the player lives, wherever he is going.</summary>
    [Request(PacketCommandID.PCOMMANDID_CG_REQUEST_LOGIN2)]
    void Enter(Connection client, long publisher, long authCode, long home)
    {
        var isKnown = world.State.Accounts.TryGetValue(publisher, out var account);
        if (isKnown && authCode != 0 && account!.AuthCode != authCode && !account.IsBlocked)
        {
            client.Command(PacketCommandID.PCOMMANDID_GC_DISCONNECTED_BY_ANOTHER_LOGINREQUEST); // Somebody has logged in with it since.
            return;
        }
        if (!isKnown || authCode == 0 || account!.IsBlocked
            || GameServer.Find(home) is not { IsHome: true } server)
        {
            client.Words(new(PacketCommandID.PCCOMMAND_GC_AID_LIST), "");
            return;
        }

        client.Join(account);
        client.Home = client.Server = server.Id;
        if (account.ChangingTo != 0)
            (client.Server, account.ChangingTo) = (account.ChangingTo, 0);
        if (world.CharacterOf(account, server.Id) is { } character)
            world.Enter(client, character); // An account has one lord on each server, so there is nothing to choose.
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

    /// <summary>By which rules and tables the server plays.</summary>
    [OnEnter]
    void TellMode(Player player) => player.Command(PacketCommandID.PCCOMMANDID_GC_SERVERINFO_PAR2, (long)world.Options.Mode, 0);

    /// <summary>The map is open, and the lord plays.</summary>
    [Request(PacketCommandID.PCOMMANDID_CG_CLIENT_LOADING_COMPLETE)]
    void Begin(Player player)
    {
        See(player);
        world.LeadBack(player);
    }

    /// <summary>Others read when he was here last.</summary>
    [OnLeave]
    void See(Player player) => player[ENUMLIST._FIN_PC_LAST_PLAYTIME] = ServerTime.FromDate(world.Now);
}
