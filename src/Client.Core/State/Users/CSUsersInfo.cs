using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>Another player, as lists and the chat show him.</summary>
public sealed class USER_INFO
{
    /// <summary>Null until the server has sent it.</summary>
    public string? PlayerName { get; set; }

    public long PlayerLevel { get; set; }

    public long PublicOffice { get; set; }

    public long ProvinceID { get; set; }

    public long CastleFloorIndex { get; set; }

    public long GuildID { get; set; }

    public long OnlineType { get; set; }

    public DateTime LastConnectedTime { get; set; }
}

/// <summary>Reports that a player's name has arrived, and that it was unknown or another one before.</summary>
public sealed record PlayerNamed(long Account);

/// <summary>Names and other data of players. An unknown name is requested from the server when it is first needed.</summary>
public sealed partial class CSUsersInfo : IAccountState
{
    /// <summary>The string that is shown if a player has written no greeting.</summary>
    public const int NoNotice = 5289901;

    const string NameColumn = "USER_NAME";
    const long OwnName = 3900168;
    const double AnswerLimit = 10;

    readonly Dictionary<long, USER_INFO> users = [];
    readonly Dictionary<long, double> nextRequest = [];

    public static CSUsersInfo Instance => Singleton<CSUsersInfo>.Instance;

    /// <summary>How often the name of a player or guild was read before it had arrived. It shows whether a text that was just written lacks a name.</summary>
    public int MissedNames { get; internal set; }

    public USER_INFO? GetUserInfo(long aid) => users.GetValueOrDefault(aid);

    public bool IsHavingUserInfo(long aid) => users.ContainsKey(aid);

    /// <summary>A player's greeting, or the string <see cref="NoNotice"/>.</summary>
    public string GetUserPlayerNotice(long aid) =>
        CSPlayer.Instance.GetPlayerInfo(aid).NoticeStr is { Length: > 0 } notice ? notice : StringManager.Instance.GetString_KR(NoNotice) ?? "";

    /// <summary>A player's name as the player writes it. The argument may differ in upper and lower case; an unknown name is returned unchanged.</summary>
    public string SpellingOf(string typed) =>
        users.Values.Select(user => user.PlayerName).FirstOrDefault(name => string.Equals(name, typed, StringComparison.OrdinalIgnoreCase)) ?? typed;

    /// <summary>The name of an account. Empty without an account, and until the server has answered the request for it.</summary>
    public string? GetPlayerName(long aid)
    {
        if (aid == 0)
            return StringManager.Instance.GetString_KR(OwnName);
        if (aid < 0)
            return "";
        if (GetUserInfo(aid)?.PlayerName is { } name)
            return name;
        var now = Game.Current.Time.Real;
        if (now >= nextRequest.GetValueOrDefault(aid, now))
        {
            nextRequest[aid] = now + AnswerLimit;
            CSGameConnector.Instance.RequestUserInfo(aid);
        }
        MissedNames++;
        return "";
    }

    /// <summary>Returns the name, or the account id if another column is asked for. Used by texts.</summary>
    public string? GetPlayerName(string var, long aid) => aid == 0 || var == NameColumn ? GetPlayerName(aid) : $"{aid}";

    /// <summary>The level of an account; 0 if it is not known.</summary>
    public long GetPlayerLevel(long aid) => Math.Max(CSPlayer.Instance.GetPlayerInfo(aid).NormalData.GetVarValue(_FIN_PC_LEVEL), 0);

    public void UpdateUserPlayerNameInfo(string userName, long userAID)
    {
        if (GetUserInfo(userAID) is not { } user)
            return;
        user.PlayerName = userName;
        News.Tell(new PlayerNamed(userAID));
    }

    [OnText(PCCOMMAND_GC_PLAYERNAME_PAR4)]
    void NameArrived(Packet packet)
    {
        var (account, level, country, guild) = (packet.Param.par1, packet.Param.par2, packet.Param.par3, packet.Param.par4);
        var user = FindOrAdd(account);
        var isNew = user.PlayerName != packet.UnicodeText;
        (user.PlayerName, user.PlayerLevel) = (packet.UnicodeText, level);
        nextRequest.Remove(account);
        var data = CSPlayer.Instance.GetPlayerInfo(account).NormalData;
        data.Update(_FIN_PC_LEVEL, level);
        data.Update(_FIN_PC_COUNTRY, country);
        data.Update(_FIN_PC_GUILD_ID, guild);
        if (isNew)
            News.Tell(new PlayerNamed(account));
    }

    [OnText(PCCOMMAND_GC_NOTICETXT_PAR1)]
    static void NoticeArrived(Packet packet) => CSPlayer.Instance.GetPlayerInfo(packet.Param.par1).NoticeStr = packet.UnicodeText;

    [OnCommand(PCCOMMAND_GC_GUILDIDANDPUBLICOFFICE_PAR7)]
    void UpdateGuildInfoAndPublicOffice(long aid, long office, long province, long floor, long guild, long online, long unused)
    {
        var user = FindOrAdd(aid);
        (user.PublicOffice, user.ProvinceID, user.CastleFloorIndex) = (office, province, floor);
        (user.GuildID, user.OnlineType) = (guild, online);
    }

    [OnBinary(PCCOMMAND_GC_OTHERPLAYER_LAST_CONNECTED_TIME_BIN)]
    void LastConnectedTimeUpdated(Packet packet)
    {
        if (GetUserInfo(packet.Param.par1) is { } user)
            user.LastConnectedTime = CSPlayer.ReadDate(packet.Body);
    }

    USER_INFO FindOrAdd(long aid)
    {
        if (!users.TryGetValue(aid, out var user))
            users.Add(aid, user = new USER_INFO());
        return user;
    }
}
