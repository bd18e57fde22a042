using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Lists of a guild's members, in the orders that the windows need. A missing value sorts as the lowest.</summary>
public sealed partial class Guild
{
    const long Participates = 2;

    IEnumerable<KeyValuePair<long, GuildMember>> FullMembers => Members.Where(member => GuildRules.IsMember(member.Value.Duty));

    /// <summary>The accounts of the full members, ordered by duty, then by the merit they have given, the most first.</summary>
    public List<long> GetMemberList() =>
        AccountsOf(FullMembers.OrderBy(member => member.Value.Duty).ThenByDescending(member => member.Value.GetVarValue(_FIN_GMEM_ACC_CONTRI)));

    /// <summary>The accounts of the full members whose value is above 0, the highest value first.</summary>
    public List<long> GetMemberValueListByAscending(long enumKey) =>
        AccountsOf(FullMembers.Where(member => member.Value.GetVarValue(enumKey) > 0).OrderByDescending(member => member.Value.GetVarValue(enumKey)));

    /// <summary>A member's place by merit given, from 1; 0 if the account is not a full member.</summary>
    public long GetInMemberContributieRank(long userAID) =>
        1 + AccountsOf(FullMembers
            .OrderByDescending(member => member.Value.GetVarValue(_FIN_GMEM_ACC_CONTRI)).ThenBy(member => member.Value.Duty)).IndexOf(userAID);

    public List<long> GetApplicantList() => AccountsOf(Members.Where(member => member.Value.Duty == (long)GuildDuty.GuildDuty_Pending));

    /// <summary>Counts the applicants. Returns whether the account is an officer, who can decide about them.</summary>
    public bool GetApplicantCount(long myAID, out long count)
    {
        count = GetApplicantList().Count;
        return Members[myAID] is { } member && GuildRules.IsOfficer(member.Duty);
    }

    public long GetOnlineMemberCount() => FullMembers.Count(member => IsOnline(member.Key));

    /// <summary>A member's place in the last guild war, from 1; -1 if he didn't take part.</summary>
    public long GetGWarRank(long userAID) => GWarResults().IndexOf(userAID) is >= 0 and var index ? index + 1 : Sentinel.NonSelectedValue;

    /// <summary>The accounts of those who took part in the last guild war, the best first; null while the next war is being prepared.</summary>
    public List<long>? GetMyGWarResultInfoList() => GuildManager.IsGWarPrepared ? null : GWarResults();

    /// <summary>
    /// The accounts of online members who could be added to the guild war's team: first the player, then by power, the highest first. Members about whom
    /// the server has sent nothing may be online, too.
    /// </summary>
    public List<long> GetCwarApplicantListList() => OwnFirst(AccountsOf(FullMembers
        .Where(member => member.Value.GetVarValue(_FIN_GMEM_GWAR_APPLY_STATE) < Participates
            && ValueOf(member.Key, _FIN_PC_ISONLINE) is 1 or Sentinel.ErrorValue).OrderByDescending(PowerOf)));

    /// <summary>The accounts of the guild war's team: first the player, then by role, then by power.</summary>
    public List<long> GetCWarParticipantList() => OwnFirst(AccountsOf(FullMembers
        .Where(member => member.Value.GetVarValue(_FIN_GMEM_GWAR_APPLY_STATE) == Participates)
        .OrderByDescending(member => member.Value.GetVarValue(_FIN_GMEM_GWAR_ROLE)).ThenByDescending(PowerOf)));

    /// <summary>The three members who have come deepest into the cellars, as a flat list: account, floor, account, floor and so on.</summary>
    public List<long> GetGuildDungeonInTopMemberList() => [.. ByFloor().Take(3).SelectMany(member => (long[])[member.Key, FloorOf(member)])];

    /// <summary>The bonus on a cellar floor from members who have been deeper, see <see cref="CellarRules.HelpOn"/>; 0 for none.</summary>
    /// <param name="buffFloor">The floor up to which this bonus holds.</param>
    public long GetGuildDungeonBuffIDInMember(long dunFloor, out long buffFloor)
    {
        (var helpers, buffFloor) = CellarRules.HelpOn(dunFloor, Members.Select(FloorOf));
        return CellarRules.BlessingOf(helpers);
    }

    List<long> GWarResults() => AccountsOf(FullMembers.Where(member => member.Value.GetVarValue(_FIN_GMEM_LAST_ATTACKPOWER) >= 1)
        .OrderByDescending(member => member.Value.GetVarValue(_FIN_GMEM_LAST_GWAR_POINT))
        .ThenByDescending(member => member.Value.GetVarValue(_FIN_GMEM_LAST_GWAR_WIN_COUNT))
        .ThenBy(member => member.Value.GetVarValue(_FIN_GMEM_LAST_GWAR_LOSE_COUNT)));

    IEnumerable<KeyValuePair<long, GuildMember>> ByFloor() => Members.OrderByDescending(FloorOf);

    static long FloorOf(KeyValuePair<long, GuildMember> member) => member.Value.GetVarValue(_FIN_GMEM_AGITDUN_MAX_FLOOR);

    static long PowerOf(KeyValuePair<long, GuildMember> member) => ValueOf(member.Key, _FIN_PC_CURRENT_POWER);

    static bool IsOnline(long account) => ValueOf(account, _FIN_PC_ISONLINE) == 1;

    static long ValueOf(long account, long var) => CSPlayer.Instance.GetPlayerInfo(account).NormalData.GetVarValue(var);

    static List<long> AccountsOf(IEnumerable<KeyValuePair<long, GuildMember>> members) => [.. members.Select(member => member.Key)];

    static List<long> OwnFirst(List<long> accounts) => [.. accounts.OrderByDescending(CSPlayer.Instance.IsMe)];
}
