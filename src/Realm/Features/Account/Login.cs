using System.Globalization;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The login server: checks the password, then sends the code for the game servers and a list of them.</summary>
sealed class Login(World world)
{
    readonly Census<long> leading = new(world, () => Countries.Leading(world));

    [Request(PacketCommandID.PCOMMANDID_CL_REQUEST_LOGIN)]
    void Enter(Connection client, long platform, long version)
    {
        client.Leave();
        var name = client.Text(VarTypeDef.VTD_LOGINID);
        var password = client.Text(VarTypeDef.VTD_LOGINPASSWD);
        var account = world.State.AccountsNamed(name.ToUpperInvariant()).FirstOrDefault();
        if (account is { Given: null, Password.Length: > 0 } && !client.Socket.IsFromHere)
        {
            client.Command(PacketCommandID.PCCOMMAND_LC_ONLY_FROM_HERE_PAR0);
            return;
        }
        var hash = account?.HashFor(client.Socket) ?? PasswordHash.OfNobody(world.Options.PasswordRounds);
        var trace = PasswordHash.TraceOf(password);
        client.Await(
            () => PasswordHash.Matches(hash, password),
            matches =>
            {
                account?.IsGuessedAt = !matches;
                if (matches)
                    account?.Trace = trace;
                // The account's password may have changed during the check.
                Decide(client, matches && account!.HashFor(client.Socket) == hash ? account : null, version);
            },
            isLast: account is null || account.IsGuessedAt && account.Trace != trace);
    }

    /// <summary>Ends the session of another client that plays with the account, so that the player can log in here.</summary>
    [Request(PacketCommandID.PCOMMANDID_CL_FORCE_DISCONNECT_ANOTHERLOGIN)]
    static void EndOther(Connection client)
    {
        // The password may have changed since.
        if (client.Waiting is var (account, hash) && account.HashFor(client.Socket) == hash)
            account.Client?.Replaced();
    }

    void Decide(Connection client, Account? account, long version)
    {
        if (account is null)
            client.Command(PacketCommandID.PCOMMANDID_LC_REQUEST_LOGIN_DENY);
        else if (version < world.Options.Version.AppVersion)
            client.Command(PacketCommandID.PCOMMANDID_LC_MISMATCH_VERSION);
        else if (account.IsBlocked)
            client.Command(PacketCommandID.PCOMMANDID_LC_BLOCKING_LOGIN);
        else if (world.Closed is { } notice && !account.IsGameMaster)
            client.Command(notice.Command, notice.Numbers);
        else if (account.Client is null)
            Accept(client, account);
        else
        {
            client.Waiting = (account, account.HashFor(client.Socket)!);
            client.Command(PacketCommandID.PCOMMANDID_LC_ALREADY_LOGIN);
        }
    }

    void Accept(Connection client, Account account)
    {
        account.AuthCode = BitConverter.ToInt64(RandomNumberGenerator.GetBytes(8)) & long.MaxValue | 1;
        account.ChangingTo = 0;
        SavingNews.Tell(world, client, account);
        if (world.Setback is { } setback && !account.KnowsSetback)
        {
            account.KnowsSetback = true;
            client.Message(setback);
        }
        client.Value(VarTypeDef.VTD_AuthCode, account.AuthCode);
        client.Value(VarTypeDef.VTD_PUBID, account.Id);
        client.Value(VarTypeDef.VTD_UserType_LoginStage, account.IsGameMaster ? 1 : 0);
        client.Binary(new(PacketCommandID.PCCOMMAND_GC_SERVERLIST_BIN), Servers(account, client.Socket.LocalAddress));
        var bindId = Encoding.ASCII.GetBytes(account.Id.ToString(CultureInfo.InvariantCulture));
        client.Binary(new(PacketCommandID.PCOMMANDID_LC_REQUEST_LOGIN_OK), bindId);
    }

    byte[] Servers(Account account, IPAddress address)
    {
        var list = new COutputBuffer(new byte[1024]);
        foreach (var server in GameServer.All)
        {
            var character = world.CharacterOf(account, server.Id);
            server.Write(
                ref list, address, world.GamePort, world.Online.Count(player => player.Client?.Server == server.Id),
                (int)(character?[ENUMLIST._FIN_PC_LEVEL] ?? 0), server.Id == account.LastServer, (int)leading.Answer);
        }
        return list.Written.ToArray();
    }
}

sealed partial class Account
{
    /// <summary>Whether the last typed password was wrong. Then further ones are checked one at a time, unless their trace is <see cref="Trace"/>.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public bool IsGuessedAt { get; set; }

    /// <summary>The trace of the last right password, so that the owner doesn't wait behind somebody who tries many; null if there is none.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public byte? Trace { get; set; }

    /// <summary>Whether the player was told about <see cref="World.Setback"/>.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public bool KnowsSetback { get; set; }
}
