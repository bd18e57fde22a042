/*
 * Keeps each player's list of watched players and starts battles from it. The client gets the
 * whole list on entry; after that, requests add, remove or tick single entries in Player.Watched,
 * and each of these is answered with a result and the target's id. Attack goes through the ticked
 * entries in turn and opens a feud battle with the first player for whom Feuds.WhyNot has no
 * objection.
 */
using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The watch list. Players with the patron's pass can attack the others on it automatically, one after the other.</summary>
sealed class WatchedLords(World world)
{
    const long Done = 0, Refused = 1;

    [OnEnter]
    public static void Tell(Player lord)
    {
        // Room for the count and for four numbers of five bytes in each entry: three entries give
        // 10 + 3 * 20 = 70 bytes.
        var list = new COutputBuffer(new byte[10 + lord.Watched.Count * 4 * 5]);
        list.WriteVariant64(lord.Watched.Count);
        foreach (var (id, watched) in lord.Watched)
        {
            if (lord.World.State.Players.TryGetValue(id, out var other))
                OtherLords.Introduce(lord, other);
            foreach (var number in (long[])[id, watched.IsAttacked ? 1 : 0, watched.Won, watched.Lost])
                list.WriteVariant64(number);
        }
        lord.Client?.Serialized(PCCOMMAND_GC_ACK_WATCHED_LORD_LIST_BIN, list.Written);
    }

    [Request(PCCOMMAND_CG_REQ_ADD_WATCHED_LORD_PAR1)]
    void Add(Player lord, long target)
    {
        // TryAdd comes last, so the list changes only if the other tests hold. It is false for a
        // target that is listed already, which is then refused.
        var isPossible = target != lord.Id && world.State.Players.ContainsKey(target)
            && lord.Watched.Count < FeudRules.MostWatched && lord.Watched.TryAdd(target, new(false, 0, 0));
        // An add that takes the last place reaches the limit too, so isPossible keeps it from
        // bringing this message.
        if (lord.Watched.Count >= FeudRules.MostWatched && !isPossible)
            lord.Message("NSYS_FEUD_WATCH_FULL");
        lord.Serialized(PCCOMMAND_GC_ACK_ADD_WATCHED_LORD_PAR1, isPossible ? Done : Refused, target);
    }

    [Request(PCCOMMAND_CG_REQ_REMOVE_WATCHED_LORD_PAR1)]
    static void Remove(Player lord, long target) =>
        lord.Serialized(PCCOMMAND_GC_ACK_REMOVE_WATCHED_LORD_PAR1, lord.Watched.Remove(target) ? Done : Refused, target);

    [Request(PCCOMMAND_CG_REQ_WATCHED_LORD_AUTOATTACK_PAR2)]
    static void Choose(Player lord, long target, long isAttacked)
    {
        if (lord.Watched.TryGetValue(target, out var watched))
            lord.Watched[target] = watched with { IsAttacked = isAttacked == 1 };
        lord.Serialized(PCCOMMAND_GC_ACK_WATCHED_LORD_AUTOATTACK_PAR1, isAttacked == 1 && watched is not null ? 1 : 0, target);
    }

    /// <summary>Attacks the first player on the list who can be attacked now.</summary>
    [Request(PCCOMMAND_CG_REQ_CHAOS_AUTOATTACK_PAR0)]
    void Attack(Player lord)
    {
        // The tests stop at the first failure: without the pass, Next isn't called and sends no
        // message of its own.
        if (!Stores.IsPatron(lord) || Next(lord) is not { } target || !BattleRoom.Open(new FeudBattle(lord, target)))
            lord.Serialized(PCCOMMAND_GC_ACK_CHAOS_AUTOATTACK_NOTARGET_PAR0);
    }

    /// <summary>The player to attack; null if there is none, and then the player gets a message.</summary>
    Player? Next(Player lord)
    {
        var attacked = lord.Watched.Where(one => one.Value.IsAttacked)
            .Select(one => world.State.Players.GetValueOrDefault(one.Key)).OfType<Player>().ToList();
        var next = attacked.Find(other => Feuds.WhyNot(lord, other) is null);
        // WhyNot had a reason against everyone here, so it isn't null for attacked[0]. The list is
        // also empty if the ticked players are no longer in the state.
        if (next is null)
            lord.Message(attacked.Count == 0 ? "NSYS_FEUD_NOBODY_TICKED"
                : attacked.Exists(Feuds.IsSafe) ? "NSYS_FEUD_ALL_SAFE" : Feuds.WhyNot(lord, attacked[0])!);
        return next;
    }
}

/// <param name="IsAttacked">Whether the watched player is attacked automatically.</param>
sealed record WatchedLord(bool IsAttacked, long Won, long Lost);

sealed partial class Player
{
    public KeptMap<long, WatchedLord> Watched { get; } = [];
}
