using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// The rules of a battle, without clients. <see cref="Next"/> returns whose turn it is and <see cref="Take"/> plays it, until there is a winner. The same
/// random numbers give the same battle.
/// </summary>
sealed partial class Battle
{
    public const long FullGauge = 1000;

    const int BeatsOfRound = 10;
    const int RoundsOfWeather = 3;
    const long Even = 500;

    // Row ids in the table "AE_Commander". The BASE_TYPE of the ground is added to the first one.
    const long GroundEffects = 90000;
    const long RainEffect = 90020;

    readonly BattleBook book;
    readonly BattleSetting setting;
    readonly Random chance;
    readonly IReadOnlyDictionary<BattleSide, Values> sides;
    readonly Dictionary<BattleSide, long> menAtFirst;
    readonly List<News> afterwards = [];
    readonly int rounds;
    int beats;
    bool isActing;
    long lastEffect;

    /// <param name="sides">The values of each side as a whole, in addition to those of its fighters.</param>
    public Battle(
        BattleBook book, BattleSetting setting, IEnumerable<Fighter> fighters, Random chance, IReadOnlyDictionary<BattleSide, Values>? sides = null)
    {
        (this.book, this.setting, this.chance) = (book, setting, chance);
        this.sides = sides ?? new Dictionary<BattleSide, Values>();
        Fighters = [.. fighters.OrderBy(one => one.Side).ThenBy(one => one.Place)];
        Ground = book.Tables.GetCSVIntData("Base", "BASE_TYPE", setting.Base);
        foreach (var one in Fighters)
        {
            one.Help.ForEach(help => Begin(one, help, cause: 0));
            if (IsShapedBy(one, Ground))
                Begin(one, GroundEffects + Ground);
        }
        menAtFirst = Sides.ToDictionary(side => side, side => On(side).Sum(one => one.Men));
        rounds = setting.Rounds + (int)Fighters.Where(one => one.IsOnField).Select(one => one[AE_Field.CAE_TBTL_LEN]).DefaultIfEmpty().Max();
        UpperHand = Math.Clamp(Even + Lead(BattleSide.Left) - Lead(BattleSide.Right), 0, 2 * Even);
        Fighters.ForEach(one => one.Begin());
        DrawWeather();
        CheckEnd();
        CloseUp();
    }

    public static BattleSide[] Sides { get; } = [BattleSide.Left, BattleSide.Right];

    /// <summary>Called for everything that happens.</summary>
    public Action<News>? Watcher { get; set; }

    public List<Fighter> Fighters { get; }

    /// <summary>The BASE_TYPE of the ground.</summary>
    long Ground { get; }

    public bool IsRaining { get; private set; }

    /// <summary>Which side has the advantage: from 0, when the right side has all of it, to 1,000 for the left side.</summary>
    public double UpperHand { get; private set; }

    /// <summary>The number of rounds left, including the current one.</summary>
    public int RoundsLeft => Math.Max(0, rounds - Math.Max(0, beats - 1) / BeatsOfRound);

    /// <summary>The fighter whose turn it is; null between turns.</summary>
    public Fighter? Current { get; private set; }

    public BattleSide? Winner { get; private set; }

    /// <summary>The position of each side's supporter who enters first when a commander falls. Without a choice it is the lowest one.</summary>
    public Dictionary<BattleSide, long> NextSupporter { get; } = [];

    /// <summary>The fighters in the nine main positions of a side.</summary>
    public IEnumerable<Fighter> On(BattleSide side) => Fighters.Where(one => one.Side == side && one.IsOnField);

    /// <summary>The share of its soldiers that a side still has, from 0 to 1.</summary>
    public double Standing(BattleSide side) => menAtFirst[side] == 0 ? 0 : (double)On(side).Sum(one => one.Men) / menAtFirst[side];

    /// <summary>A value that concerns a side as a whole: the sum over its fighters, and its own.</summary>
    public long Sum(BattleSide side, AE_Field field) => Sum(side, Fighters.Where(one => one.Side == side), field);

    public static BattleSide Against(BattleSide side) => side == BattleSide.Left ? BattleSide.Right : BattleSide.Left;

    /// <summary>Lets time pass until a fighter has his turn. Null when the battle is over.</summary>
    public Fighter? Next()
    {
        if (Current is not null)
            return Current;
        while (Winner is null && Current is null)
        {
            Current = Ready();
            if (Current is null)
                Beat();
        }
        if (Current is not null)
        {
            CloseUp();
            Burn(Current);
        }
        return Current;
    }

    /// <summary>The fighters in the order of their next turns, the current one first.</summary>
    public IEnumerable<Fighter> Order() => Fighters.Where(one => one.IsOnField)
        .OrderBy(one => one == Current ? -1 : BeatsToTurn(one))
        .ThenByDescending(one => one.Gauge + BeatsToTurn(one) * one.Speed)
        .ThenBy(one => one.Side).ThenBy(one => one.Place);

    public void GiveUp(BattleSide side) => End(Against(side));

    /// <summary>The fighter who can act now, which is the first of <see cref="Order"/> if his gauge is full; null if nobody can.</summary>
    Fighter? Ready()
    {
        Fighter? first = null;
        foreach (var one in Fighters)
        {
            if (one.Gauge >= FullGauge && one.IsOnField && (first is null || one.Gauge > first.Gauge
                || one.Gauge == first.Gauge && (one.Side < first.Side || one.Side == first.Side && one.Place < first.Place)))
                first = one;
        }
        return first;
    }

    static long BeatsToTurn(Fighter one) => Math.Max(0, FullGauge - one.Gauge + one.Speed - 1) / one.Speed;

    void Beat()
    {
        if (beats == BeatsOfRound * rounds)
        {
            End(setting.IsMeeting && Standing(BattleSide.Left) > Standing(BattleSide.Right) ? BattleSide.Left : BattleSide.Right);
            return;
        }
        if (beats > 0 && beats % (RoundsOfWeather * BeatsOfRound) == 0)
            DrawWeather();
        beats++;
        foreach (var one in Fighters)
        {
            if (one.IsOnField)
                one.Gauge += one.Speed;
        }
    }

    void End(BattleSide winner)
    {
        Winner ??= winner;
        Current = null;
    }

    void CheckEnd()
    {
        foreach (var side in Sides)
        {
            if (!On(side).Any())
                End(Against(side));
        }
    }

    long Lead(BattleSide side) => Sum(side, On(side), AE_Field.CAE_TBTL_ASPE);

    long Sum(BattleSide side, IEnumerable<Fighter> people, AE_Field field) =>
        people.Sum(one => one[field]) + (sides.GetValueOrDefault(side)?[field] ?? 0);

    /// <summary>If the first line of a side is empty, the whole side moves forward.</summary>
    void CloseUp()
    {
        foreach (var side in Sides)
        {
            var gap = On(side).Select(one => one.Line).DefaultIfEmpty(1).Min() - 1;
            if (gap == 0)
                continue;
            foreach (var one in On(side).ToList())
                Move(one, one.Place + gap);
        }
    }

    /// <summary>Reports news. The effects of a skill are held back until its scenes have been reported.</summary>
    void Tell(News news)
    {
        if (isActing)
            afterwards.Add(news);
        else if (news is not PersonalNews { Who: { Men: 0 } or { Place: GameConstants.CONST_DEAD_COMANDER_POSITION } })
            Watcher?.Invoke(news);
    }

    void Move(Fighter one, long place, bool isStep = false)
    {
        one.Place = place;
        Watcher?.Invoke(new Moved(one, place, isStep));
    }

    void DrawWeather()
    {
        var rains = chance.NextDouble() * 100 < setting.ChanceOfRain;
        if (rains == IsRaining)
            return;
        IsRaining = rains;
        Watcher?.Invoke(new Weather(rains));
        foreach (var one in Fighters.Where(one => one.Shoots))
        {
            if (rains)
                Begin(one, RainEffect);
            else if (one.Effects.FirstOrDefault(effect => effect.Kind.Id == RainEffect) is { } rain)
                Finish(one, rain);
        }
    }

    /// <summary>Whether the ground affects a fighter. Woods hinder shots, water hinders the others; rocks and walls help the defender.</summary>
    static bool IsShapedBy(Fighter one, long ground) => ground switch
    {
        2 => one.Shoots,
        3 or 10 => one.Side == BattleSide.Right,
        4 or 5 => !one.Shoots,
        _ => false,
    };
}
