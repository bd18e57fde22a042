using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

// What a player has paid for a battle or dungeon that isn't over. Battles aren't saved: if the realm ends during one, he gets the price back.
sealed partial class Player
{
    /// <summary>The price of the battle that the player leads: amounts by their vars.</summary>
    public KeptMap<long, long> Wager { get; } = [];

    /// <summary>The items in the price of the battle, by their row ids in the table "Item".</summary>
    public KeptMap<long, long> WageredThings { get; } = [];

    /// <summary>The player's current run through a dungeon; null if there is none.</summary>
    public Venture? Venture { get; set => Set(field, value, one => field = one); }

    /// <summary>Pays for a battle, and remembers how: vouchers may have replaced gold.</summary>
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

    /// <summary>Forgets the price of the battle, which is over, so that it can't be given back any more.</summary>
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
        if (IsBattleUndecided && Venture is null)
            Write("NSYS_BATTLE_BROKEN_OFF");
        IsBattleUndecided = false;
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
        // Lost fights bring experience too. If the run was given back after a fight, players could gain it without limit by closing the realm.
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

/// <summary>What is saved of a run through a dungeon.</summary>
/// <param name="Dungeon">The row id in the table "Dungeon".</param>
/// <param name="HasFought">Whether a fight is over.</param>
/// <param name="IsWon">Whether the run is won, and only a reward card is left to turn.</param>
sealed record Venture(long Dungeon, bool HasFought = false, bool IsWon = false);
