using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

// Who meets whom, and when.
abstract partial class War
{
    const int PointsForEquals = 20, FewestPoints = 10, MostPoints = 40, PointsForDefeat = 5;

    /// <summary>For so many percent that the enemy is stronger there is one point more.</summary>
    const int PercentForPoint = 5;

    /// <summary>Whoever wins meets stronger ones next, by so many percent.</summary>
    const int Challenge = 3;

    /// <summary>And nobody meets the same ones again and again: that counts as if they were so many percent less alike.</summary>
    const int Boredom = 10;

    /// <summary>Up to this difference, in percent, nobody waits for somebody better.</summary>
    const long Alike = 10;

    /// <summary>How many of the neighbours who are free begin a battle at each look around.</summary>
    const double Eagerness = 1 / 60.0;

    static readonly TimeSpan LookAround = TimeSpan.FromSeconds(2);

    /// <summary>From the call to the battle.</summary>
    static readonly TimeSpan Warning = TimeSpan.FromSeconds(5);

    /// <summary>So long nobody bothers whoever comes out of a battle.</summary>
    static readonly TimeSpan Breath = TimeSpan.FromSeconds(10);

    /// <summary>So long a lord waits for somebody who is like him.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(4);

    static readonly TimeSpan BattleOfNeighbours = TimeSpan.FromMinutes(1);

    /// <summary>So long nobody is called again who didn't come.</summary>
    static readonly TimeSpan Penalty = TimeSpan.FromMinutes(1);

    /// <summary>So far back a war may begin again after a restart. Nobody writes it down at each look around.</summary>
    static readonly TimeSpan Precision = TimeSpan.FromMinutes(1);

    /// <summary>Those that go on.</summary>
    readonly List<WarBattle> battles = [];

    /// <summary>Until when somebody has an enemy already.</summary>
    readonly Dictionary<Player, DateTime> taken = [];

    /// <summary>How often lords have met in this war.</summary>
    readonly Dictionary<(Player, Player), int> met = [];

    /// <summary>From when on players wait for an enemy.</summary>
    Dictionary<Player, DateTime> waiting = [];

    /// <summary>Who has heard that the war has to wait for him.</summary>
    readonly HashSet<Player> reminded = [];

    /// <summary>Up to when the neighbours have fought, the time by which lords are free. Where the realm has slept it lies far back.</summary>
    DateTime foughtUntil;

    /// <summary>Makes pairs, as long as the war is on.</summary>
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

    /// <summary>The war waits for nobody: what the realm has slept through the neighbours have fought without it.</summary>
    void CatchUp(DateTime now)
    {
        for (; now - foughtUntil > 2 * LookAround; foughtUntil += LookAround)
            FightAmongNeighbours();
        foughtUntil = now;
        if (now - World.State.WarsFoughtUntil.GetValueOrDefault(term) >= Precision)
            World.State.WarsFoughtUntil[term] = now;
    }

    /// <summary>Some of the neighbours who are free begin a battle.</summary>
    void FightAmongNeighbours()
    {
        foreach (var neighbour in World.Neighbours.Where(one => IsFree(one) && Joins(one) && World.Random.NextDouble() < Eagerness).ToList())
            World.Try(() => FightUnseen(neighbour), $"A battle of {neighbour.Name}");
    }

    void PairPlayers()
    {
        var now = World.Now;
        waiting = World.Online.Where(IsReady).ToDictionary(lord => lord, lord => IsElsewhere(lord) ? now + Breath : waiting.GetValueOrDefault(lord, now));
        var ready = waiting.Where(one => one.Value <= now && IsFree(one.Key)).OrderBy(one => one.Value).ToList();
        foreach (var (lord, since) in ready.Where(one => IsFree(one.Key)))
        {
            var isPatient = now < since + Patience;
            var others = ready.Select(one => one.Key).Concat(World.Neighbours.Where(one => !isPatient || Joins(one)));
            if (Nearest(lord, others, isPatient ? Alike : long.MaxValue) is { } other)
                Call(lord, other);
        }
    }

    /// <summary>Whoever has joined and stays elsewhere would wait for his enemy in vain.</summary>
    void Remind()
    {
        foreach (var lord in World.Online.Where(one => IsReady(one) && one.Battle is null && IsElsewhere(one) && reminded.Add(one)))
            lord.Message(Waiting);
    }

    /// <summary>Both hear who comes, and have a moment to prepare.</summary>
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
    /// Meanwhile one of them may have gone or begun something else. Then the other one gets the next enemy, and he has to wait: nobody chooses his
    /// enemies, or keeps somebody from fighting, by coming and going.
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
            OtherLords.Introduce(one, enemy);
            one.Message("CHATLOG_War_Missed", enemy.Id);
            return true;
        }
    }

    /// <summary>Neighbours among themselves need no stage.</summary>
    void FightUnseen(Player neighbour)
    {
        if (!IsFree(neighbour) || Nearest(neighbour, World.Neighbours.Where(Joins)) is not { } other)
            return;
        new WarBattle(this, neighbour, other).Decide(World);
        taken[neighbour] = taken[other] = foughtUntil + BattleOfNeighbours;
    }

    /// <summary>The enemy who suits a lord best.</summary>
    /// <param name="furthest">Others suit him too badly.</param>
    Player? Nearest(Player lord, IEnumerable<Player> others, long furthest = long.MaxValue)
    {
        var power = lord.Strength;
        var challenge = lord.TallyOf(term, Since) is { } tally ? Challenge * (tally.Wins - tally.Losses) : 0;
        return others.Where(other => other != lord && IsFree(other) && AreEnemies(lord, other)).Select(other => (Enemy: other, Distance: DistanceTo(other)))
            .Where(one => one.Distance <= furthest).OrderBy(one => one.Distance).ThenBy(one => one.Enemy.Id).FirstOrDefault().Enemy;

        long DistanceTo(Player enemy) =>
            Math.Abs(Difference(power, enemy.Strength) - challenge) + Boredom * met.GetValueOrDefault((lord, enemy));
    }

    bool IsFree(Player lord) => taken.GetValueOrDefault(lord) <= foughtUntil;

    /// <summary>Two lords have begun to fight. Until the end nobody else meets them.</summary>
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

    /// <summary>Nobody is called out of what he does.</summary>
    static bool IsElsewhere(Player lord) => BattleRoom.IsBusy(lord) || lord.Field?.IsHere(lord) == true;

    /// <summary>Fighters never miss a war. Of the other neighbours who are here, one half fights in this one and the other half in the next.</summary>
    bool Joins(Player neighbour) =>
        neighbour.Plays("fighter") || Visits.Since(neighbour.Habits!.There, foughtUntil, neighbour.Habits.Late) is not null
            && (neighbour.Id + (long)(Since - DateTime.MinValue).TotalHours / (hours.Period / 60)) % 2 == 0;

    /// <summary>By how many percent an enemy is stronger.</summary>
    static long Difference(long power, long enemyPower) => 100 * (enemyPower - power) / Math.Max(1, power);

    /// <summary>A victory is talked about as much as one of the campaign over people of that level.</summary>
    public static long FameFor(Player enemy) => 10 + 2 * enemy[_FIN_PC_LEVEL];

    /// <summary>What a battle brings whoever has won or lost it.</summary>
    public static int PointsFor(long power, long enemyPower, bool isWon) =>
        isWon ? (int)Math.Clamp(PointsForEquals + Difference(power, enemyPower) / PercentForPoint, FewestPoints, MostPoints) : PointsForDefeat;
}
