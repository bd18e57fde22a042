using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The period of a ranking: the present war or the last one, this week, this month.</summary>
public enum CWarUserInfoType { One, Week, Month }

/// <summary>The results of a player in the country war.</summary>
public sealed class CSCWarUserInfo() : InventoryBase(_FIN_CWAR_START, _FIN_CWAR_END)
{
    public long AID => GetVarValue(_FIN_CWAR_USER_AID);

    public long Wins => this.GetCount(_FIN_CWAR_WINCOUNT);

    public long Losses => this.GetCount(_FIN_CWAR_LOSECOUNT);

    public long Points => this.GetCount(_FIN_CWAR_USER_POINT);

    /// <summary>The player's rank, from 1; 0 for none.</summary>
    public long Order => this.GetCount(_FIN_CWAR_ORDER);

    /// <summary>The share of battles that the player has won, 0 to 1.</summary>
    public double Share => Wins == 0 ? 0 : (double)Wins / (Wins + Losses);
}

/// <summary>The rankings of the country war, as the server sent them last.</summary>
public sealed class CSCWarManager : IAccountState
{
    const int BestOfCountry = 10;

    readonly Dictionary<CWarUserInfoType, RecordMap<CSCWarUserInfo>> rankings =
        Enum.GetValues<CWarUserInfoType>().ToDictionary(type => type, _ => new RecordMap<CSCWarUserInfo>(_FIN_CWAR_USER_AID));

    public static CSCWarManager Instance => Singleton<CSCWarManager>.Instance;

    public CSCWarUserInfo? FindCWarUserInfo(long aid, CWarUserInfoType type = CWarUserInfoType.One) => rankings[type][aid];

    /// <summary>All listed players, best first.</summary>
    public List<CSCWarUserInfo> GetCWarUserInfo(CWarUserInfoType type) => [.. rankings[type].Select(one => one.Value).OrderBy(one => one.Order)];

    /// <summary>
    /// This month's ranking by victories, or by the share of battles won, which requires some battles. Players with equal values are ordered by points.
    /// </summary>
    public List<CSCWarUserInfo> MakeMonthRankList(bool byWinRate)
    {
        const int fewestBattles = 10;
        var month = rankings[CWarUserInfoType.Month].Select(one => one.Value);
        return byWinRate
            ? [.. month.Where(one => one.Wins + one.Losses >= fewestBattles).OrderByDescending(one => one.Share)
                .ThenByDescending(one => one.Points).ThenByDescending(one => one.Wins)]
            : [.. month.Where(one => one.Wins > 0).OrderByDescending(one => one.Wins)
                .ThenByDescending(one => one.Points).ThenByDescending(one => one.Share)];
    }

    /// <summary>The accounts of a country's best players in this war.</summary>
    public List<long> GetCwarTopRankCountryInUserList(long country) =>
        [.. GetCWarUserInfo(CWarUserInfoType.One).Where(one =>
        one.GetVarValue(_FIN_CWAR_COUNTRYID) == country && one.Order > 0).Take(BestOfCountry).Select(one => one.AID)];

    /// <summary>Requests all rankings again. They are empty until they arrive.</summary>
    public void ReqeustCwarUerinfo()
    {
        foreach (var ranking in rankings.Values)
            ranking.Clear();
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_CWAR_REQ_UPDATE_CON_PAR0);
    }

    [OnRecord(_FIN_CWAR_USER_AID)]
    void UserArrived(CategoryRecord record)
    {
        if (!rankings.TryGetValue((CWarUserInfoType)record.Sub.Value, out var ranking))
        {
            Unhandled.Warn($"Wrong CWarUserInfoType: {record.Sub.Value}");
            return;
        }
        var user = ranking.FindOrAdd(record.Category.Value, out _);
        user.UpdateDataPair([record.Category]);
        user.UpdateDataPair(record.Fields);
        if (user.AID == CSPlayer.Instance.AID)
            Game.Current.AtEndOfStep(CountryWarWindow.UpdateCWarUI);
    }

    /// <summary>The members who have gained points for the player's guild in this war, best first (<c>GetCwarMemberList</c>).</summary>
    public List<long> OwnGuild => [.. GuildManager.Instance.GetMyGuildInMemberList().Select(one => FindCWarUserInfo(one)).OfType<CSCWarUserInfo>()
        .Where(one => one.Points > 0).OrderByDescending(one => one.Points).ThenBy(one => one.AID).Select(one => one.AID)];
}
