/*
 * Keeps the client's copy of the server's watch list, which the rest of the game reads through
 * WatchedLordList and GetWatchedLordInfo. The packet handlers at the end drive every change: the
 * list packet replaces all entries, while the other three add, remove or alter a single one. They
 * go through the small private methods, which share watchedLords and find entries by TargetAID.
 */
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>Another player on the watch list.</summary>
/// <param name="AutoAttack">Not 0 if he is attacked automatically whenever possible.</param>
public sealed record WatchedLordInfo(int TargetAID, int AutoAttack, int WinCount, int LossCount);

public sealed partial class CSPlayer
{
    readonly List<WatchedLordInfo> watchedLords = [];

    /// <summary>
    /// This is a live view and not a copy, so a loop over it throws if the list changes meanwhile.
    /// </summary>
    public IReadOnlyList<WatchedLordInfo> WatchedLordList => watchedLords;

    public WatchedLordInfo? GetWatchedLordInfo(long targetAID) => watchedLords.Find(lord => lord.TargetAID == targetAID);

    void ClearWatchedLordList() => watchedLords.Clear();

    void AddWatchedLord(int targetAID, int autoAttack, int winCount, int lossCount) =>
        watchedLords.Add(new WatchedLordInfo(targetAID, autoAttack, winCount, lossCount));

    void RemoveWatchedLord(int targetAID)
    {
        if (GetWatchedLordInfo(targetAID) is { } lord)
            watchedLords.Remove(lord);
    }

    void SetWatchedLordAutoAttack(int targetAID, int autoAttack)
    {
        var index = watchedLords.FindIndex(lord => lord.TargetAID == targetAID);
        // The entry is immutable, so a changed copy takes its place at the same index and the
        // order stays. An unknown id gives index -1 and is ignored.
        if (index >= 0)
            watchedLords[index] = watchedLords[index] with { AutoAttack = autoAttack };
    }

    [OnSerialized(PCCOMMAND_GC_ACK_WATCHED_LORD_LIST_BIN)]
    void OnAckWatchedLordList(Packet packet)
    {
        ClearWatchedLordList();
        var body = new CInputBuffer(packet.Body);
        // The body holds a count and then four numbers per entry, read in argument order: a count
        // of 2 means eight more reads. An empty body counts as 0 and leaves the list cleared.
        for (var left = body.Remaining > 0 ? body.ReadVarint64() : 0; left > 0; left--)
            AddWatchedLord(body.ReadVarint32(), body.ReadVarint32(), body.ReadVarint32(), body.ReadVarint32());
    }

    [OnSerialized(PCCOMMAND_GC_ACK_ADD_WATCHED_LORD_PAR1)]
    void OnAckAddWatchedLord(long result, int target)
    {
        if (result == 0)
            AddWatchedLord(target, autoAttack: 0, winCount: 0, lossCount: 0);
    }

    [OnSerialized(PCCOMMAND_GC_ACK_REMOVE_WATCHED_LORD_PAR1)]
    void OnAckRemoveWatchedLord(long result, int target)
    {
        if (result == 0)
            RemoveWatchedLord(target);
    }

    /// <summary>
    /// The packet gives the flag before the target, the reverse of the method called here. Both are
    /// int, so the compiler wouldn't notice a mix-up.
    /// </summary>
    [OnSerialized(PCCOMMAND_GC_ACK_WATCHED_LORD_AUTOATTACK_PAR1)]
    void OnAckWatchedLordAutoAttack(int flag, int target) => SetWatchedLordAutoAttack(target, flag);
}
