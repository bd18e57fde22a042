using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What a lord's battles are counted for: the present war or the last one, this week, this month.</summary>
public enum CWarUserInfoType { One, Week, Month }

/// <summary>How a lord has done in the war of the countries.</summary>
public sealed class CSCWarUserInfo() : InventoryBase(_FIN_CWAR_START, _FIN_CWAR_END)
{
    public long AID => GetVarValue(_FIN_CWAR_USER_AID);

    public long Wins => this.GetCount(_FIN_CWAR_WINCOUNT);

    public long Losses => this.GetCount(_FIN_CWAR_LOSECOUNT);

    public long Points => this.GetCount(_FIN_CWAR_USER_POINT);

    /// <summary>His place, from 1 on; 0 for none.</summary>
    public long Order => this.GetCount(_FIN_CWAR_ORDER);

    /// <summary>How many of his battles he has won, from 0 to 1.</summary>
    public double Share => Wins == 0 ? 0 : (double)Wins / (Wins + Losses);
}

/// <summary>The rankings of the country war as the server has told them last.</summary>
public sealed class CSCWarManager : IAccountState
{
    const int BestOfCountry = 10;

    readonly Dictionary<CWarUserInfoType, RecordMap<CSCWarUserInfo>> rankings =
        Enum.GetValues<CWarUserInfoType>().ToDictionary(type => type, _ => new RecordMap<CSCWarUserInfo>(_FIN_CWAR_USER_AID));

    public static CSCWarManager Instance => Singleton<CSCWarManager>.Instance;

    public CSCWarUserInfo? FindCWarUserInfo(long aid, CWarUserInfoType type = CWarUserInfoType.One) => rankings[type][aid];

    /// <summary>All who are listed, the first one first.</summary>
    public List<CSCWarUserInfo> GetCWarUserInfo(CWarUserInfoType type) => [.. rankings[type].Select(one => one.Value).OrderBy(one => one.Order)];

    /// <summary>
    /// This month in another order: by victories, or by the share of battles won, for which a few lucky ones are not enough. Whoever
    /// is equal has more points, and then the better share or more victories.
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

    /// <summary>The accounts of a country's best lords in this war.</summary>
    public List<long> GetCwarTopRankCountryInUserList(long country) =>
        [.. GetCWarUserInfo(CWarUserInfoType.One).Where(one =>
        one.GetVarValue(_FIN_CWAR_COUNTRYID) == country && one.Order > 0).Take(BestOfCountry).Select(one => one.AID)];

    /// <summary>Asks for all rankings anew. Until they come they are empty.</summary>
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

    /// <summary>Who has gained points for the player's guild in this war, the best first (<c>GetCwarMemberList</c>).</summary>
    public List<long> OwnGuild => [.. GuildManager.Instance.GetMyGuildInMemberList().Select(one => FindCWarUserInfo(one)).OfType<CSCWarUserInfo>()
        .Where(one => one.Points > 0).OrderByDescending(one => one.Points).ThenBy(one => one.AID).Select(one => one.AID)];
}
