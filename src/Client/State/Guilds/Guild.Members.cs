using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Who is who in a guild, in the orders in which its windows show them. A value that never came counts as the lowest.</summary>
public sealed partial class Guild
{
    const long Participates = 2;

    IEnumerable<KeyValuePair<long, GuildMember>> FullMembers => Members.Where(member => GuildRules.IsMember(member.Value.Duty));

    /// <summary>The full members: by their duty, then by what they have given.</summary>
    public List<long> GetMemberList() =>
        AccountsOf(FullMembers.OrderBy(one => one.Value.Duty).ThenByDescending(one => one.Value.GetVarValue(_FIN_GMEM_ACC_CONTRI)));

    /// <summary>The full members who have something of a value, most of it first.</summary>
    public List<long> GetMemberValueListByAscending(long enumKey) =>
        AccountsOf(FullMembers.Where(one => one.Value.GetVarValue(enumKey) > 0).OrderByDescending(one => one.Value.GetVarValue(enumKey)));

    /// <summary>Whose place it is by what members have given; 0 for nobody of them.</summary>
    public long GetInMemberContributieRank(long userAID) =>
        1 + AccountsOf(FullMembers.OrderByDescending(one => one.Value.GetVarValue(_FIN_GMEM_ACC_CONTRI)).ThenBy(one => one.Value.Duty)).IndexOf(userAID);

    public List<long> GetApplicantList() => AccountsOf(Members.Where(one => one.Value.Duty == (long)GuildDuty.GuildDuty_Pending));

    /// <summary>Counts those who have applied, and tells whether somebody may decide about them.</summary>
    public bool GetApplicantCount(long myAID, out long count)
    {
        count = GetApplicantList().Count;
        return Members[myAID] is { } member && GuildRules.IsOfficer(member.Duty);
    }

    public long GetOnlineMemberCount() => FullMembers.Count(one => IsOnline(one.Key));

    /// <summary>The place in the last war of the guilds, -1 for whoever took no part.</summary>
    public long GetGWarRank(long userAID) => GWarResults().IndexOf(userAID) is >= 0 and var index ? index + 1 : Sentinel.NonSelectedValue;

    /// <summary>Who took part in the last war of the guilds, the best first; none while the next one is prepared.</summary>
    public List<long>? GetMyGWarResultInfoList() => GuildManager.IsGWarPrepared ? null : GWarResults();

    /// <summary>Who is there and could be taken into the war of the guilds, the strongest first, but the player before all.</summary>
    public List<long> GetCwarApplicantListList() => OwnFirst(AccountsOf(FullMembers
        .Where(one => one.Value.GetVarValue(_FIN_GMEM_GWAR_APPLY_STATE) < Participates && IsOnline(one.Key)).OrderByDescending(PowerOf)));

    /// <summary>Who goes to the war of the guilds: its leaders first, but the player before all.</summary>
    public List<long> GetCWarParticipantList() => OwnFirst(AccountsOf(FullMembers
        .Where(one => one.Value.GetVarValue(_FIN_GMEM_GWAR_APPLY_STATE) == Participates)
        .OrderByDescending(one => one.Value.GetVarValue(_FIN_GMEM_GWAR_ROLE)).ThenByDescending(PowerOf)));

    /// <summary>Who has come deepest into the cellars, three at most: account, floor, account, floor ...</summary>
    public List<long> GetGuildDungeonInTopMemberList() => [.. ByFloor().Take(3).SelectMany(one => (long[])[one.Key, FloorOf(one)])];

    /// <summary>The help of those who have been deeper in the cellars, see <see cref="CellarRules.HelpOn"/>.</summary>
    /// <param name="buffFloor">How many floors the last of them has won.</param>
    public long GetGuildDungeonBuffIDInMember(long dunFloor, out long buffFloor)
    {
        (var helpers, buffFloor) = CellarRules.HelpOn(dunFloor, Members.Select(FloorOf));
        return CellarRules.BlessingOf(helpers);
    }

    List<long> GWarResults() => AccountsOf(FullMembers.Where(one => one.Value.GetVarValue(_FIN_GMEM_LAST_ATTACKPOWER) >= 1)
        .OrderByDescending(one => one.Value.GetVarValue(_FIN_GMEM_LAST_GWAR_POINT))
        .ThenByDescending(one => one.Value.GetVarValue(_FIN_GMEM_LAST_GWAR_WIN_COUNT))
        .ThenBy(one => one.Value.GetVarValue(_FIN_GMEM_LAST_GWAR_LOSE_COUNT)));

    IEnumerable<KeyValuePair<long, GuildMember>> ByFloor() => Members.OrderByDescending(FloorOf);

    static long FloorOf(KeyValuePair<long, GuildMember> member) => member.Value.GetVarValue(_FIN_GMEM_AGITDUN_MAX_FLOOR);

    static long PowerOf(KeyValuePair<long, GuildMember> member) => ValueOf(member.Key, _FIN_PC_CURRENT_POWER);

    static bool IsOnline(long account) => ValueOf(account, _FIN_PC_ISONLINE) == 1;

    static long ValueOf(long account, long var) => CSPlayer.Instance.GetPlayerInfo(account).NormalData.GetVarValue(var);

    static List<long> AccountsOf(IEnumerable<KeyValuePair<long, GuildMember>> members) => [.. members.Select(one => one.Key)];

    static List<long> OwnFirst(List<long> accounts) => [.. accounts.OrderByDescending(CSPlayer.Instance.IsMe)];
}
