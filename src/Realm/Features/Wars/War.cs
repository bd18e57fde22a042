using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>
/// A war to which lords come and go. Whoever is ready meets somebody of his strength, then the next one, until it is over. It waits for
/// nobody: neighbours fight on all sides, and somebody always has time for a player.
/// </summary>
abstract partial class War
{
    const int ShortestInMinutes = 5;

    readonly WarTerm term;
    readonly WarHours hours;
    readonly long state;
    readonly long nextTime;

    /// <param name="state">The var of the realm that tells whether it is on.</param>
    /// <param name="nextTime">The one that tells when that changes.</param>
    protected War(World world, WarTerm term, WarHours hours, long state, long nextTime)
    {
        (World, this.term, this.hours, this.state, this.nextTime) = (world, term, hours, state, nextTime);
        // The realm has stopped in the middle of it.
        if (IsOn)
            GoOn(from: world.State.WarsFoughtUntil.GetValueOrDefault(term));
    }

    public World World { get; }

    public abstract BattleDetailType Kind { get; }

    public bool IsOn
    {
        get => World.State.Globals[state] == 1;
        private set
        {
            World.State.Globals[state] = value ? 1 : 0;
            World.State.GlobalValues[nextTime] = ServerTime.FromDate(value ? hours.End(World.Now) : hours.Next(World.Now));
        }
    }

    /// <summary>When this one or the last one has begun.</summary>
    public DateTime Since => World.State.Wars.GetValueOrDefault(term);

    public List<Placed> Ranking => Tally.Ranking(World, term, Since);

    /// <summary>Whether a player has joined, and wants to fight.</summary>
    protected abstract bool IsReady(Player lord);

    /// <summary>He has nobody who could fight.</summary>
    protected abstract void Rest(Player lord);

    /// <summary>The war is over for him.</summary>
    protected abstract void Dismiss(Player lord);

    protected abstract bool AreEnemies(Player one, Player other);

    /// <summary>All terms in which a battle counts.</summary>
    protected virtual IEnumerable<(WarTerm Term, DateTime Since)> Terms => [(term, Since)];

    protected abstract void Settle(List<Placed> ranking);

    protected abstract Goods RewardOf(Placed one);

    /// <summary>The message that tells a lord his place and his points.</summary>
    protected abstract string Result { get; }

    /// <summary>The message to whoever has joined and is held up elsewhere.</summary>
    protected abstract string Waiting { get; }

    /// <summary>The message to whoever has joined and has not fought before it was over.</summary>
    protected abstract string Missed { get; }

    protected virtual void TellReward(Player lord, Goods reward) => lord.TellGain(reward);

    /// <summary>Calls those to war who could fight in it.</summary>
    /// <param name="level">From which one on a lord wants to hear of it.</param>
    protected void Announce(string message, long level)
    {
        foreach (var lord in World.Online.Where(lord => lord[_FIN_PC_LEVEL] >= level))
            lord.Message(message);
    }

    /// <summary>Says that the next war is near. A realm that wakes up too late for that says nothing.</summary>
    protected void AnnounceNext(string message, long level)
    {
        if (hours.IsNear(World.Now))
            Announce(message, level);
    }

    /// <summary>Begins a war, or the rest of one that the realm has slept through.</summary>
    /// <returns>Whether it is worth while.</returns>
    protected bool Begin()
    {
        End(Since);
        IsOn = World.Now <= hours.End(World.Now).AddMinutes(-ShortestInMinutes);
        if (!IsOn)
            return false;
        World.State.Wars[term] = hours.Latest(World.Now);
        met.Clear();
        reminded.Clear();
        GoOn(from: World.Now);
        return true;
    }

    /// <summary>It lasts until its time is over, even if that has passed by now.</summary>
    void GoOn(DateTime from)
    {
        var since = Since;
        foughtUntil = from > since ? from : since;
        World.At(hours.End(since), () => End(since));
        World.At(World.Now, () => Meet(since));
    }

    /// <summary>Whoever is still in a battle sees how it would have ended.</summary>
    void End(DateTime since)
    {
        if (!IsOn || since != Since)
            return;
        foreach (var battle in battles.ToList())
            World.Try(() => battle.Room?.EndNow(), "The end of the last battles");
        IsOn = false;
        var ready = World.Online.Where(IsReady).ToList();
        foreach (var lord in World.State.Players.Values)
            Dismiss(lord);
        CatchUp(hours.End(since));
        var ranking = Ranking;
        Settle(ranking);
        foreach (var one in ranking.Where(one => one.Lord.Habits is null))
            World.Try(() => Pay(one), $"The reward of {one.Lord.Name}");
        foreach (var lord in ready.Where(lord => !ranking.Exists(one => one.Lord == lord)))
            lord.Message(Missed);
    }

    /// <summary>Whoever has gone finds it in a letter.</summary>
    void Pay(Placed one)
    {
        var reward = RewardOf(one);
        if (one.Lord.Client is null)
            one.Lord.Write(reward, Result, one.Place, one.Tally.Points);
        else
        {
            one.Lord.Message(Result, one.Place, one.Tally.Points);
            TellReward(one.Lord, one.Lord.ReceiveOrWrite(reward, "NSYS_LATE_THINGS"));
        }
    }

    /// <summary>Writes somebody down who takes part.</summary>
    protected void Enlist(Player lord)
    {
        foreach (var (one, since) in Terms)
        {
            if (lord.TallyOf(one, since) is null)
                lord.Tallies[one] = new Tally(since);
        }
    }

    /// <summary>A battle is over for one of its lords.</summary>
    /// <param name="lost">So many of his soldiers do not come back.</param>
    public void Count(Player lord, Player enemy, bool isWon, int points, long lost)
    {
        Enlist(lord);
        met[(lord, enemy)] = met.GetValueOrDefault((lord, enemy)) + 1;
        foreach (var (one, since) in Terms)
            lord.Tallies[one] = lord.TallyOf(one, since)!.Add(isWon, points, lost);
        if (isWon && lord.Habits is null)
            lord.Guild?.Credit(lord, GuildRules.PointsForVictory);
        if (isWon)
            World.Happened(lord, Deed.BeatLord, enemy.Id);
        lord.Message(isWon ? "CHATLOG_War_Won" : "CHATLOG_War_Lost", enemy.Id, points);
        Gain(lord, points);
    }

    /// <summary>What a battle brings others than the lord himself.</summary>
    protected virtual void Gain(Player lord, int points)
    {
    }

    /// <summary>So many soldiers this war can still take from a lord.</summary>
    public long SoldiersAtStake(Player lord) => Losses.AtStake(lord, lord.TallyOf(term, Since)?.Fallen ?? 0);
}

sealed partial class RealmState
{
    /// <summary>When each war has begun last.</summary>
    public KeptMap<WarTerm, DateTime> Wars { get; } = [];

    /// <summary>Up to when the neighbours have fought in each of them.</summary>
    public KeptMap<WarTerm, DateTime> WarsFoughtUntil { get; } = [];
}
