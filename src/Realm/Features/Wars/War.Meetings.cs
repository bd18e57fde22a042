using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

// Finds opponents for the players.
abstract partial class War
{
    const int PointsForEquals = 20, FewestPoints = 10, MostPoints = 40, MostPointsForDefeat = 5;

    /// <summary>The difference in power, in percent, that changes the points for a victory by one.</summary>
    const int PercentForPoint = 5;

    /// <summary>For each victory, a player's next opponents are stronger by this, in percent. For each defeat they are weaker.</summary>
    const int StepAfterVictory = 3;

    /// <summary>Each battle between the same two players counts as this additional difference, in percent.</summary>
    const int StepAfterBattle = 10;

    /// <summary>Players don't wait for a better opponent if the difference isn't greater than this, in percent.</summary>
    const long SmallDifference = 10;

    /// <summary>The share of the free neighbours who begin a battle at each check.</summary>
    const double ShareOfNeighbours = 1 / 60.0;

    static readonly TimeSpan LookAround = TimeSpan.FromSeconds(2);

    /// <summary>The time from the call to the battle.</summary>
    static readonly TimeSpan Warning = TimeSpan.FromSeconds(5);

    /// <summary>The time after a battle in which a player isn't called.</summary>
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(10);

    /// <summary>The time for which a player waits for an opponent with a similar power.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(4);

    static readonly TimeSpan BattleOfNeighbours = TimeSpan.FromMinutes(1);

    /// <summary>The time for which a player isn't called again if he didn't come.</summary>
    static readonly TimeSpan Penalty = TimeSpan.FromMinutes(1);

    /// <summary>The progress of a war is saved only this often. After a restart, the war goes on from there.</summary>
    static readonly TimeSpan SaveInterval = TimeSpan.FromMinutes(1);

    /// <summary>The current battles.</summary>
    readonly List<WarBattle> battles = [];

    /// <summary>Players who can't get an opponent, with the end of that time.</summary>
    readonly Dictionary<Player, DateTime> taken = [];

    /// <summary>The number of battles between two players in this war.</summary>
    readonly Dictionary<(Player, Player), int> met = [];

    /// <summary>Players who wait for an opponent, with the beginning of that time.</summary>
    Dictionary<Player, DateTime> waiting = [];

    /// <summary>Players who were told that the war waits for them.</summary>
    readonly HashSet<Player> reminded = [];

    /// <summary>The time up to which neighbours have fought. It is long past if the realm was closed.</summary>
    DateTime foughtUntil;

    /// <summary>Finds opponents regularly, as long as the war is on.</summary>
    void Meet(DateTime since)
    {
        if (!IsOn || since != Since || World.Now >= hours.End(since))
            return;
        World.At(World.Now + LookAround, () => Meet(since));
        CatchUp(World.Now);
        World.Try(PairPlayers, "Who meets whom in a war");
        Remind();
        FightAmongNeighbours();
    }

    /// <summary>Makes up for the battles of neighbours that were missed while the realm was closed or paused.</summary>
    void CatchUp(DateTime now)
    {
        for (; now - foughtUntil > 2 * LookAround; foughtUntil += LookAround)
            FightAmongNeighbours();
        foughtUntil = now;
        if (now - World.State.WarsFoughtUntil.GetValueOrDefault(term) >= SaveInterval)
            World.State.WarsFoughtUntil[term] = now;
    }

    void FightAmongNeighbours()
    {
        foreach (var neighbour in World.Neighbours.Where(one => IsFree(one) && Joins(one) && World.Random.NextDouble() < ShareOfNeighbours).ToList())
            World.Try(() => FightUnseen(neighbour), $"A battle of {neighbour.Name}");
    }

    void PairPlayers()
    {
        var now = World.Now;
        waiting = World.Online.Where(IsReady).ToDictionary(lord => lord, lord => IsElsewhere(lord) ? now + Pause : waiting.GetValueOrDefault(lord, now));
        var ready = waiting.Where(one => one.Value <= now && IsFree(one.Key)).OrderBy(one => one.Value).ToList();
        foreach (var (lord, since) in ready.Where(one => IsFree(one.Key)))
        {
            var isPatient = now < since + Patience;
            var others = ready.Select(one => one.Key).Concat(World.Neighbours.Where(one => !isPatient || Joins(one)));
            if (Nearest(lord, others, isPatient ? SmallDifference : long.MaxValue) is { } other)
                Call(lord, other);
        }
    }

    /// <summary>Tells players who have joined but are busy that the war waits for them.</summary>
    void Remind()
    {
        foreach (var lord in World.Online.Where(one => IsReady(one) && one.Battle is null && IsElsewhere(one) && reminded.Add(one)))
            lord.Message(Waiting);
    }

    /// <summary>Tells both players who their opponent is. The battle begins some seconds later.</summary>
    void Call(Player lord, Player other)
    {
        taken[lord] = taken[other] = World.Now + Warning + LookAround;
        Warn(lord, other);
        Warn(other, lord);
        World.At(World.Now + Warning, () => Fight(lord, other));

        static void Warn(Player lord, Player enemy)
        {
            OtherLords.Introduce(lord, enemy);
            lord.Message("TEXTBOX_War_Enemy", enemy.Id);
        }
    }

    /// <summary>
    /// Begins the battle. If a player has gone or is busy, he has to wait, and the other one gets a new opponent. So a player can't choose his opponent by
    /// being busy.
    /// </summary>
    void Fight(Player lord, Player other)
    {
        taken.Remove(lord);
        taken.Remove(other);
        if (!IsOn || !AreEnemies(lord, other) || IsMissing(lord, other) | IsMissing(other, lord))
            return;
        var battle = new WarBattle(this, lord, other);
        foreach (var idle in new[] { battle.Left, battle.Right }.Where(army => !army.HasSomebody))
        {
            idle.Lord!.Message("NSYS_NOBODY_FIGHTS");
            Rest(idle.Lord!);
        }
        if (battle.HasSomebody && BattleRoom.Open(battle) && other.Habits is not null && other[_FIN_PC_ISONLINE] == 0)
            lord.Message("CHATLOG_CWar_AIMatching");

        bool IsMissing(Player one, Player enemy)
        {
            if (one.Habits is not null || one.Client is not null && IsReady(one) && !IsElsewhere(one))
                return false;
            taken[one] = World.Now + Penalty;
            // A player who has left the war or paused isn't waiting for the next opponent.
            if (!IsReady(one))
                return true;
            OtherLords.Introduce(one, enemy);
            one.Message("CHATLOG_War_Missed", enemy.Id);
            return true;
        }
    }

    /// <summary>Decides a battle between two neighbours at once.</summary>
    void FightUnseen(Player neighbour)
    {
        if (!IsFree(neighbour) || Nearest(neighbour, World.Neighbours.Where(Joins)) is not { } other)
            return;
        new WarBattle(this, neighbour, other).Decide(World);
        taken[neighbour] = taken[other] = foughtUntil + BattleOfNeighbours;
    }

    /// <summary>The best opponent for a player; null for none.</summary>
    /// <param name="furthest">The highest difference that is allowed, in percent.</param>
    Player? Nearest(Player lord, IEnumerable<Player> others, long furthest = long.MaxValue)
    {
        var power = lord.Strength;
        var challenge = lord.TallyOf(term, Since) is { } tally ? StepAfterVictory * (tally.Wins - tally.Losses) : 0;
        return others.Where(other => other != lord && IsFree(other) && AreEnemies(lord, other)).Select(other => (Enemy: other, Distance: DistanceTo(other)))
            .Where(one => one.Distance <= furthest).OrderBy(one => one.Distance).ThenBy(one => one.Enemy.Id).FirstOrDefault().Enemy;

        long DistanceTo(Player enemy) =>
            Math.Abs(Difference(power, enemy.Strength) - challenge) + StepAfterBattle * met.GetValueOrDefault((lord, enemy));
    }

    bool IsFree(Player lord) => taken.GetValueOrDefault(lord) <= foughtUntil;

    /// <summary>Gives both players of a battle no other opponent until its end.</summary>
    public void Hold(WarBattle battle)
    {
        battles.Add(battle);
        taken[battle.Left.Lord!] = taken[battle.Right.Lord!] = DateTime.MaxValue;
        Attempt.IfItFails(() => Release(battle));
    }

    public void Release(WarBattle battle)
    {
        battles.Remove(battle);
        taken.Remove(battle.Left.Lord!);
        taken.Remove(battle.Right.Lord!);
    }

    /// <summary>Whether a player is in a battle or on a field, from which he isn't called.</summary>
    static bool IsElsewhere(Player lord) => BattleRoom.IsBusy(lord) || lord.Field?.IsHere(lord) == true;

    /// <summary>
    /// Whether a neighbour takes part in the war. Fighters always do; of the others who are online, one half does, and the other half in the next war.
    /// </summary>
    bool Joins(Player neighbour) =>
        neighbour.Plays("fighter") || Visits.Since(neighbour.Habits!.There, foughtUntil, neighbour.Habits.Late) is not null
            && (neighbour.Id + (long)(Since - DateTime.MinValue).TotalHours / (hours.Period / 60)) % 2 == 0;

    /// <summary>By how many percent the opponent is stronger.</summary>
    static long Difference(long power, long enemyPower) => 100 * (enemyPower - power) / Math.Max(1, power);

    /// <summary>The fame for a victory, which is similar to that in the campaign.</summary>
    public static long FameFor(Player enemy) => 10 + 2 * enemy[_FIN_PC_LEVEL];

    /// <summary>The points for a victory. A stronger opponent gives more.</summary>
    public static int PointsForVictory(long power, long enemyPower) =>
        (int)Math.Clamp(PointsForEquals + Difference(power, enemyPower) / PercentForPoint, FewestPoints, MostPoints);

    /// <summary>
    /// The points for a defeat: one for each tenth of the opponent's soldiers that have fallen, up to five. So a player who gives up all his battles early
    /// doesn't get more than one who fights.
    /// </summary>
    /// <param name="standing">The share of the opponent's soldiers that is left, from 0 to 1.</param>
    public static int PointsForDefeat(double standing) => (int)Math.Min(MostPointsForDefeat, Math.Round(10 * (1 - standing)));
}
