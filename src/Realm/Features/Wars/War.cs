using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>
/// A war that players can join and leave at any time. A player who is ready gets one opponent after another, with a similar power, until the end. Neighbours
/// take part too, so that there is always an opponent.
/// </summary>
abstract partial class War
{
    const int ShortestInMinutes = 5;

    readonly WarTerm term;
    readonly WarHours hours;
    readonly long state;
    readonly long nextTime;

    /// <param name="state">The var of the realm that tells whether the war is on.</param>
    /// <param name="nextTime">The var with the time at which that changes.</param>
    protected War(World world, WarTerm term, WarHours hours, long state, long nextTime)
    {
        (World, this.term, this.hours, this.state, this.nextTime) = (world, term, hours, state, nextTime);
        // The correction of a wrong clock has moved this time like all others, but wars keep their hours.
        if (world.State.Leap is not null)
            SetNextTime();
        // The realm was closed during the war.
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
            SetNextTime();
        }
    }

    /// <summary>The beginning of the current or last war.</summary>
    public DateTime Since => World.State.Wars.GetValueOrDefault(term);

    public List<Placed> Ranking => Tally.Ranking(World, term, Since);

    /// <summary>Whether a player has joined and wants to fight now.</summary>
    protected abstract bool IsReady(Player lord);

    /// <summary>Called when a player has no soldiers to fight with.</summary>
    protected abstract void Rest(Player lord);

    /// <summary>Ends the war for a player.</summary>
    protected abstract void Dismiss(Player lord);

    protected abstract bool AreEnemies(Player one, Player other);

    /// <summary>All periods in which a battle counts.</summary>
    protected virtual IEnumerable<(WarTerm Term, DateTime Since)> Terms => [(term, Since)];

    protected abstract void Settle(List<Placed> ranking);

    protected abstract Goods RewardOf(Placed one);

    /// <summary>The message with a player's rank and points.</summary>
    protected abstract string Result { get; }

    /// <summary>The message for players who have joined but are busy.</summary>
    protected abstract string Waiting { get; }

    /// <summary>The message for players who have joined but didn't fight before the end.</summary>
    protected abstract string Missed { get; }

    protected virtual void TellReward(Player lord, Goods reward) => lord.TellGain(reward);

    /// <summary>Tells online players about a war.</summary>
    /// <param name="level">The level from which on players are told.</param>
    protected void Announce(string message, long level)
    {
        foreach (var lord in World.Online.Where(lord => lord[_FIN_PC_LEVEL] >= level))
            lord.Message(message);
    }

    /// <summary>Sets the time that clients show: the end of this war, or the beginning of the next one.</summary>
    void SetNextTime() => World.State.GlobalValues[nextTime] = ServerTime.FromDate(IsOn ? hours.End(World.Now) : hours.Next(World.Now));

    /// <summary>Announces the next war. After a pause of the realm it may be too late for that.</summary>
    protected void AnnounceNext(string message, long level)
    {
        if (hours.IsNear(World.Now))
            Announce(message, level);
    }

    /// <summary>Begins a war, or the rest of one whose beginning was missed.</summary>
    /// <returns>False if too little time is left.</returns>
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

    /// <summary>Continues a war until its end, which may already be past.</summary>
    void GoOn(DateTime from)
    {
        var since = Since;
        foughtUntil = from > since ? from : since;
        World.At(hours.End(since), () => End(since));
        World.At(World.Now, () => Meet(since));
    }

    /// <summary>Ends the war. Players in a battle see how it would have ended.</summary>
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

    /// <summary>Gives a player his reward, by letter if he is offline.</summary>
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

    /// <summary>Creates the results of a player who takes part.</summary>
    protected void Enlist(Player lord)
    {
        foreach (var (one, since) in Terms)
        {
            if (lord.TallyOf(one, since) is null)
                lord.Tallies[one] = new Tally(since);
        }
    }

    /// <summary>Counts a battle for one of its players.</summary>
    /// <param name="lost">The number of soldiers that he has lost.</param>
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

    /// <summary>Called for each battle, for example to add its points to those of a country.</summary>
    protected virtual void Gain(Player lord, int points)
    {
    }

    /// <summary>The number of soldiers that this war can still take from a player.</summary>
    public long SoldiersAtStake(Player lord) => Losses.AtStake(lord, lord.TallyOf(term, Since)?.Fallen ?? 0);
}

sealed partial class RealmState
{
    /// <summary>The beginning of the last war of each kind.</summary>
    public KeptMap<WarTerm, DateTime> Wars { get; } = [];

    /// <summary>The time up to which neighbours have fought in the last war of each kind.</summary>
    public KeptMap<WarTerm, DateTime> WarsFoughtUntil { get; } = [];
}
