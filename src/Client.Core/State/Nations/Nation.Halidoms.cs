namespace Larkon.Client;

/// <summary>Relics. Six pieces make a set. The id of a piece, without its last digit, tells the set.</summary>
public sealed partial class Nation
{
    static readonly long[] Sets = [10, 20, 30, 40, 50, 60];

    /// <summary>The ids of all pieces, ascending.</summary>
    public List<long> GetHalidomList() => [.. Halidoms.Keys.Order()];

    /// <summary>The ids of the pieces of a set, ascending.</summary>
    public List<long> GetHalidomSetList(long setID) =>
        [.. Halidoms.Keys.Where(piece => piece > setID && piece <= setID + GlobalVar.CONST_MAX_BALLIDOMCOUNT).Order()];

    public int GetHalidomSetCount(long setID) => GetHalidomSetList(setID).Count;

    /// <summary>Whether the set that a piece belongs to is complete.</summary>
    public bool IsAllCollectHalidomPieces(long halidomID) => GetHalidomSetCount(halidomID / 10 * 10) == GlobalVar.CONST_MAX_BALLIDOMCOUNT;

    public bool IsAllCollectHalidom => Array.Exists(Sets, IsAllCollectHalidomPieces);
}
