namespace Larkon.Client;

/// <summary>The account's master and its vassals.</summary>
public sealed partial class PlayerInfoManager
{
    readonly OrderedDictionary<long, long> courtiers = [];

    /// <summary>The account id of the master; 0 for none.</summary>
    public long MasterAID { get; set; }

    /// <summary>The account ids of the vassals, in the order in which they were added.</summary>
    public IReadOnlyList<long> CourtierList => courtiers.Keys;

    /// <summary>The taxes received from a vassal so far, in silver.</summary>
    public long GetGainedTax(long aid) => courtiers.GetValueOrDefault(aid);

    public void AddCourtier(long aid, long gainedTax) => courtiers[aid] = gainedTax;

    public void DeleteCourtier(long aid) => courtiers.Remove(aid);
}
