using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

// What a lord has given for something that has not come to its end. Battles and dungeons live in memory: if the realm ends before they do,
// he has it back when the realm begins again.
sealed partial class Player
{
    /// <summary>What the battle has cost that he leads, by his own values.</summary>
    public KeptMap<long, long> Wager { get; } = [];

    /// <summary>The things that it has cost, by their rows in "Item".</summary>
    public KeptMap<long, long> WageredThings { get; } = [];

    /// <summary>The way through a dungeon that he is on.</summary>
    public Venture? Venture { get; set => Set(field, value, one => field = one); }

    /// <summary>Pays for a battle, and remembers with what: gold may have been paid in vouchers.</summary>
    public bool Stake(Goods price)
    {
        var things = price.All.Where(good => good.Kind == GoodKind.Thing).ToList();
        var held = price.All.Except(things).Select(good => good.Id).Append(_FIN_PC_SILVERCHECK).Distinct().ToDictionary(var => var, var => this[var]);
        if (!Pay(price))
            return false;
        LoseStakes();
        foreach (var (var, amount) in held.Where(one => one.Value > this[one.Key]))
            Wager[var] = amount - this[var];
        foreach (var thing in things)
            WageredThings[thing.Id] = thing.Amount;
        return true;
    }

    /// <summary>The battle has come to its end, and with it what it has cost.</summary>
    public void LoseStakes()
    {
        Wager.Clear();
        WageredThings.Clear();
    }

    public void TakeBackStakes()
    {
        if (Loot.Count > 0)
            Write("TEXTBOX_Plunder_Dropped");
        GiveBackLoot();
        foreach (var (var, amount) in Wager)
            Receive(Goods.Of(var, amount));
        var things = WageredThings.Aggregate(Goods.None, (sum, one) => sum + Goods.Thing(one.Key, one.Value));
        if (Wager.Count > 0 || things.All.Length > 0)
            Write("NSYS_BATTLE_BROKEN_OFF");
        ReceiveOrWrite(things, "NSYS_BATTLE_BROKEN_OFF");
        LoseStakes();
        if (Venture is not { } venture)
            return;
        Venture = null;
        if (venture.IsWon)
        {
            if (new DungeonRewards(World, venture.Dungeon).DrawFor(this) is { All.Length: > 0 } card)
                Write(card, "NSYS_DUNGEON_CARD_KEPT");
            return;
        }
        // Fights bring experience even when they are lost. It would have no limit if the run came back each time that the realm is closed.
        if (venture.HasFought)
        {
            Write("NSYS_DUNGEON_ABANDONED");
            return;
        }
        Write("NSYS_DUNGEON_BROKEN_OFF");
        var runs = Dungeons.KindOf(World, venture.Dungeon) == DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE ? _FIN_PC_PDUN_PLAYLEFTCOUNT : _FIN_PC_DUN_PLAYLEFTCOUNT;
        this[runs] = Math.Min(DungeonRules.RunsPerDay, this[runs] + 1);
    }
}

/// <summary>What is known of a way through a dungeon when its map is gone.</summary>
/// <param name="Dungeon">The row of "Dungeon".</param>
/// <param name="HasFought">Whether a fight has come to its end there.</param>
/// <param name="IsWon">Only a card has to be turned yet.</param>
sealed record Venture(long Dungeon, bool HasFought = false, bool IsWon = false);
