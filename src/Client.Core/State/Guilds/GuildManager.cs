using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>All guilds that the client knows, and the membership of accounts.</summary>
public sealed partial class GuildManager : IAccountState
{
    readonly OrderedDictionary<long, Guild> m_GuildH = [];

    public static GuildManager Instance => Singleton<GuildManager>.Instance;

    static CSPlayer Player => CSPlayer.Instance;

    /// <summary>Whether the next guild war is being prepared. The last results are hidden meanwhile.</summary>
    internal static bool IsGWarPrepared => GlobalInfo.Instance.GetVarValue(_FIN_GLO_GWAR_STATE) == 1;

    public Guild? FindGuild(long guildID) => m_GuildH.GetValueOrDefault(guildID);

    public Guild GetNewGuild(long guildID, out bool isNew)
    {
        isNew = !m_GuildH.TryGetValue(guildID, out var guild);
        if (isNew)
        {
            m_GuildH.Add(guildID, guild = new Guild());
            guild.UpdateVar(_FIN_GLD_ID, guildID);
        }
        return guild!;
    }

    /// <summary>The id of the guild that an account is in or has applied to.</summary>
    public long GetGuildID(long aid) => Player.GetPlayerInfo(aid).NormalData.GetVarValue(_FIN_PC_GUILD_ID);

    public long GetMyGuildID() => GetGuildID(Player.AID);

    public Guild? GetGuildByAID(long memberAID) => GetGuildID(memberAID) is > 0 and var guild ? FindGuild(guild) : null;

    /// <summary>The player's own guild; null unless the player is a full member.</summary>
    public Guild? GetMyGuild() => GuildRules.IsMember(GetDutyID(Player.AID)) ? GetGuildByAID(Player.AID) : null;

    public GuildMember? FindGuildMember(long guildID, long memberAID) => FindGuild(guildID)?.Members[memberAID];

    public GuildMember? FindGuildMemberByAID(long memberAID) => GetGuildByAID(memberAID)?.Members[memberAID];

    public GuildBuilding? FindGuildBuiling(long guildID, long buildingID) => FindGuild(guildID)?.Buildings[buildingID];

    /// <summary>An account's duty (<see cref="GuildDuty"/>) in a guild; -1 if it is not a member.</summary>
    public long GetDutyID(long guildID, long memberID) => FindGuildMember(guildID, memberID)?.Duty ?? Sentinel.NonSelectedValue;

    /// <summary>An account's duty in its own guild; -1 without a guild.</summary>
    public long GetDutyID(long memberID) => FindGuildMemberByAID(memberID)?.Duty ?? Sentinel.NonSelectedValue;

    /// <summary>Reads a value of an account's member record; 0 without a guild.</summary>
    public long GetKeyValueByKeyName(long memberAID, long enumKey) => FindGuildMemberByAID(memberAID)?.GetVarValue(enumKey) ?? 0;

    public long GetGuildMasterAID(long guildID) => FindGuild(guildID)?.MasterAID ?? Sentinel.NonSelectedValue;

    public long GetMyGuildRank(long guildID) => FindGuild(guildID)?.GetVarValue(_FIN_GLD_TEMP_ORDER) ?? 0;

    /// <summary>The account id of the full member with this name; -1 if there is none.</summary>
    public long GetMemberAIDfromMemberName(long guildID, string memberName)
    {
        foreach (var member in GetGuildInMemberList(guildID))
        {
            if (string.Equals(CSUsersInfo.Instance.GetPlayerName(member), memberName, StringComparison.OrdinalIgnoreCase))
                return member;
        }
        return Sentinel.NonSelectedValue;
    }

    /// <summary>Whether both the account and the player are full members of the same guild.</summary>
    public bool CheckIsMyGuidMember(long otherAID) => GetMyGuild() is { } own && own == GetGuildByAID(otherAID) && CheckGuildJoinComplete(otherAID);

    public bool CheckGuildMemberDutyID(long guildID, params ReadOnlySpan<long> accounts)
    {
        foreach (var account in accounts)
        {
            if (!GuildRules.IsMember(GetDutyID(guildID, account)))
                return false;
        }
        return true;
    }

    public bool CheckGuildJoinComplete(long otherAID) => GuildRules.IsMember(GetDutyID(otherAID));

    /// <summary>Whether the player is in a guild or has applied to one.</summary>
    public bool IsGuildJoin() => GetMyGuildID() > 0;

    public static bool IsGuildJoining(long dutyID) => dutyID == (long)GuildDuty.GuildDuty_Pending;

    public static bool IsGuildMaster(long dutyID) => dutyID == (long)GuildDuty.GuildDuty_Master;

    /// <summary>Whether a duty is that of the master or a deputy.</summary>
    public static bool IsGuildVisMaster(long dutyID) => GuildRules.IsOfficer(dutyID);

    public static bool IsMemeberSelfSelect(long userAID) => Player.IsMe(userAID);

    List<long> GetGuildInMemberList(long guildID) => FindGuild(guildID)?.GetMemberList() ?? [];

    public List<long> GetMyGuildInMemberList() => GetGuildInMemberList(GetMyGuildID());

    List<long> GetGuildInMemberListByAscendValue(long guildID, long enumKey) => FindGuild(guildID)?.GetMemberValueListByAscending(enumKey) ?? [];

    public List<long> GetMyGuildInMemberListAscendValue(long enumKey) => GetGuildInMemberListByAscendValue(GetMyGuildID(), enumKey);

    public long GetContributieRank(long guildID, long userAID) => FindGuild(guildID)?.GetInMemberContributieRank(userAID) ?? Sentinel.NonSelectedValue;

    public long GetGWarMemberRank(long userAID) => GetGuildByAID(userAID)?.GetGWarRank(userAID) ?? Sentinel.NonSelectedValue;

    /// <summary>Whether the player hasn't answered today's roll call yet.</summary>
    public bool IsGuildAttendable() =>
        FindGuildMemberByAID(Player.AID) is { } member && GlobalInfo.Instance.GetPassedDay(member.GetVarValue(_FIN_GMEM_PRETURN)) > 0;

    /// <summary>Whether the player's defeated troop can recover. Only a guild war limits how often it can.</summary>
    public bool IsCanBuwhalState() => DungeonManager.Instance.GetDefaultDungeonType() != DUNGEON_TYPE.DUNGEON_TYPE_GWAR
        || FindGuildMemberByAID(Player.AID) is not { } member
        || member.GetVarValue(_FIN_GMEM_LAST_GWAR_LOSE_COUNT) <= GuildWarRules.Recoveries(CSVDataParser.Instance.Tables);
}
