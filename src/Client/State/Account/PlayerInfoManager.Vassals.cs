namespace Larkon.Client;

/// <summary>Whom the account serves, and who serves it.</summary>
public sealed partial class PlayerInfoManager
{
    readonly OrderedDictionary<long, long> courtiers = [];

    /// <summary>The account's master, 0 for none.</summary>
    public long MasterAID { get; set; }

    /// <summary>The account's vassals, in the order in which they came.</summary>
    public IReadOnlyList<long> CourtierList => courtiers.Keys;

    /// <summary>The tax that a vassal has brought in.</summary>
    public long GetGainedTax(long aid) => courtiers.GetValueOrDefault(aid);

    public void AddCourtier(long aid, long gainedTax) => courtiers[aid] = gainedTax;

    public void DeleteCourtier(long aid) => courtiers.Remove(aid);
}
