namespace Larkon.Client;

/// <summary>Relics: six pieces make a set. The tens of a piece's id name its set.</summary>
public sealed partial class Nation
{
    static readonly long[] Sets = [10, 20, 30, 40, 50, 60];

    /// <summary>All pieces by rising id.</summary>
    public List<long> GetHalidomList() => [.. Halidoms.Keys.Order()];

    /// <summary>The pieces of a set by rising id.</summary>
    public List<long> GetHalidomSetList(long setID) =>
        [.. Halidoms.Keys.Where(piece => piece > setID && piece <= setID + GlobalVar.CONST_MAX_BALLIDOMCOUNT).Order()];

    public int GetHalidomSetCount(long setID) => GetHalidomSetList(setID).Count;

    /// <summary>Whether the set that a piece belongs to is complete.</summary>
    public bool IsAllCollectHalidomPieces(long halidomID) => GetHalidomSetCount(halidomID / 10 * 10) == GlobalVar.CONST_MAX_BALLIDOMCOUNT;

    /// <summary>Whether any set is complete.</summary>
    public bool IsAllCollectHalidom => Array.Exists(Sets, IsAllCollectHalidomPieces);
}
