using System.Text.RegularExpressions;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Sends chat lines to all players on a channel. Only players on the channel can write there.</summary>
sealed partial class Chat(World world)
{
    const long WhisperChannel = 999;
    const long Everybody = 1000;
    const long Countries = 3;
    const long LastProvince = 99;

    /// <summary>The limit for a line. It is more than clients allow, links included, and less than fits into a packet.</summary>
    const int LongestLine = 1_000;

    /// <summary>Tells clients of the chat, which uses the same connection. They choose the world channel then.</summary>
    [OnEnter]
    static void Announce(Player player) => player.Command(PacketCommandID.PCOMMANDID_GC_CHATTING_SERVER_INFO_PAR2, 0, 0);

    [Request(PacketCommandID.PCOMMANDID_CH_LOGIN_CHATTING_PAR2)]
    static void Join(Player player, long id, long authCode)
    {
        if (id == player.Id && authCode == player.Client!.Account!.AuthCode)
            player.Command(PacketCommandID.PCOMMANDID_HC_LOGINOK);
    }

    [Request(PacketCommandID.PCOMMANDID_CHC_CHATTING)]
    [Request(PacketCommandID.PCOMMANDID_CHC_DUNCHATTING_DUN)]
    void Say(Player player, long channel, long unused, long isNotice, string text)
    {
        if (text.Length > LongestLine)
            return;
        if (isNotice == 1 && player.IsGameMaster)
            world.Everybody.Words(new(PacketCommandID.PCCOMMAND_GC_GMNOTICE_BIN), Signed(player, text));
        else if (!IsSilenced(player) && Listeners(player, channel) is { } isThere)
            Tell(world.Online.Where(one => isThere(one) && (IsOfGuild(channel) || one.Client!.Server == player.Client!.Server)), player, channel, text);
    }

    [Request(PacketCommandID.PCCOMMAND_CHC_WHISPERCHATTING_BIN)]
    void Whisper(Player player, byte[] body)
    {
        var reader = new CInputBuffer(body);
        var nameLength = reader.ReadInt64();
        var textLength = reader.ReadInt64();
        var name = reader.ReadFixedLenString(reader.Count(nameLength, 1));
        var text = reader.ReadFixedLenString(reader.Count(textLength, 1));

        if (IsSilenced(player) || text.Length > LongestLine)
            return;
        if (world.FindPlayer(name) is not { } other)
            player.Message("CHATLOG_NoExist_User");
        else if (other.Client is null)
            player.Message("CHATLOG_NoConnect_User");
        else if (other.Hears(player))
            Tell([other], player, WhisperChannel, text);
    }

    /// <summary>Whether a channel is a guild's. Such a channel reaches players on all servers.</summary>
    static bool IsOfGuild(long channel) => channel > Rooms.Last;

    static bool IsSilenced(Player player) => player[ENUMLIST._FIN_PC_CHATTING_STATE] == 1;

    /// <summary>Returns whether a player is on the channel; null if the speaker isn't.</summary>
    static Func<Player, bool>? Listeners(Player speaker, long channel)
    {
        Func<Player, bool> hears = channel switch
        {
            Everybody => _ => true,
            > Everybody and <= Everybody + Countries => one => one[ENUMLIST._FIN_PC_COUNTRY] == channel - Everybody,
            > 0 and <= LastProvince => one => one[ENUMLIST._FIN_PC_PROVINCEID] == channel,
            >= Rooms.First and <= Rooms.Last => one => (one.Room?.Id ?? one.Field?.Aim.Channel) == channel,
            _ when IsOfGuild(channel) => one => one.Guild?.Id == channel,
            _ => _ => false,
        };
        return hears(speaker) ? hears : null;
    }

    /// <summary>Sends a line to all listeners who keep up. The others would lose their connections if somebody wrote too much.</summary>
    static void Tell(IEnumerable<Player> listeners, Player speaker, long channel, string text)
    {
        var line = new VariableStringPacket_Parameter(
            PacketCommandID.PCOMMANDID_CHC_CHATTING, channel, speaker.Id,
            speaker[ENUMLIST._FIN_PC_USERID_TYPE], speaker[ENUMLIST._FIN_PC_USERID_GRADE]);
        var signed = Signed(speaker, text);
        foreach (var one in listeners.Where(one => !one.Client!.Socket.IsBehind))
            one.Words(line, signed);
    }

    /// <summary>Clients sign their lines. The signature is replaced, so that nobody can write under another name.</summary>
    static string Signed(Player speaker, string text)
    {
        var signature = $"{{AID {speaker.Id}}}[{speaker.Name}]";
        var signed = Signature().Match(text);
        return signed.Success ? signature + text[signed.Length..] : $"{signature} {text}";
    }

    [GeneratedRegex(@"^\{AID [^}]*\}\[[^\]]*\]")]
    private static partial Regex Signature();
}
