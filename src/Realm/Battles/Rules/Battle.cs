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
    readonly Dictionary<BattleSide, long> initialMen;
    readonly List<News> newsAfterScenes = [];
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
        Fighters = [.. fighters.OrderBy(fighter => fighter.Side).ThenBy(fighter => fighter.Place)];
        Ground = book.Tables.GetCSVIntData("Base", "BASE_TYPE", setting.Base);
        foreach (var fighter in Fighters)
        {
            fighter.Help.ForEach(help => Begin(fighter, help, cause: 0));
            if (IsShapedBy(fighter, Ground))
                Begin(fighter, GroundEffects + Ground);
        }
        initialMen = Sides.ToDictionary(side => side, side => On(side).Sum(fighter => fighter.Men));
        rounds = setting.Rounds + (int)Fighters.Where(fighter => fighter.IsOnField).Select(fighter => fighter[AE_Field.CAE_TBTL_LEN]).DefaultIfEmpty().Max();
        UpperHand = Math.Clamp(Even + Lead(BattleSide.Left) - Lead(BattleSide.Right), 0, 2 * Even);
        Fighters.ForEach(fighter => fighter.Begin());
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
    public IEnumerable<Fighter> On(BattleSide side) => Fighters.Where(fighter => fighter.Side == side && fighter.IsOnField);

    /// <summary>The share of its soldiers that a side still has, from 0 to 1.</summary>
    public double Standing(BattleSide side) => initialMen[side] == 0 ? 0 : (double)On(side).Sum(fighter => fighter.Men) / initialMen[side];

    /// <summary>A value that concerns a side as a whole: the sum over its fighters, and its own.</summary>
    public long Sum(BattleSide side, AE_Field field) => Sum(side, Fighters.Where(fighter => fighter.Side == side), field);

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
    public IEnumerable<Fighter> Order() => Fighters.Where(fighter => fighter.IsOnField)
        .OrderBy(fighter => fighter == Current ? -1 : BeatsToTurn(fighter))
        .ThenByDescending(fighter => fighter.Gauge + BeatsToTurn(fighter) * fighter.Speed)
        .ThenBy(fighter => fighter.Side).ThenBy(fighter => fighter.Place);

    public void GiveUp(BattleSide side) => End(Against(side));

    /// <summary>The fighter who can act now, which is the first of <see cref="Order"/> if his gauge is full; null if nobody can.</summary>
    Fighter? Ready()
    {
        Fighter? first = null;
        foreach (var fighter in Fighters)
        {
            if (fighter.Gauge >= FullGauge && fighter.IsOnField && (first is null || fighter.Gauge > first.Gauge
                || fighter.Gauge == first.Gauge && (fighter.Side < first.Side || fighter.Side == first.Side && fighter.Place < first.Place)))
                first = fighter;
        }
        return first;
    }

    static long BeatsToTurn(Fighter fighter) => Math.Max(0, FullGauge - fighter.Gauge + fighter.Speed - 1) / fighter.Speed;

    void Beat()
    {
        beats++;
        if (RoundsLeft == 0)
        {
            End(setting.IsMeeting && Standing(BattleSide.Left) > Standing(BattleSide.Right) ? BattleSide.Left : BattleSide.Right);
            return;
        }
        if (beats > 1 && beats % (RoundsOfWeather * BeatsOfRound) == 1)
            DrawWeather();
        foreach (var fighter in Fighters)
        {
            if (fighter.IsOnField)
                fighter.Gauge += fighter.Speed;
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
        people.Sum(fighter => fighter[field]) + (sides.GetValueOrDefault(side)?[field] ?? 0);

    /// <summary>Moves a whole side forward if its first line is empty.</summary>
    void CloseUp()
    {
        foreach (var side in Sides)
        {
            var gap = On(side).Select(fighter => fighter.Line).DefaultIfEmpty(1).Min() - 1;
            if (gap == 0)
                continue;
            foreach (var fighter in On(side).ToList())
                Move(fighter, fighter.Place + gap);
        }
    }

    /// <summary>Reports news. The effects of a skill are held back until its scenes have been reported.</summary>
    void Tell(News news)
    {
        if (isActing)
            newsAfterScenes.Add(news);
        else if (news is not PersonalNews { Who: { Men: 0 } or { Place: GameConstants.CONST_DEAD_COMANDER_POSITION } })
            Watcher?.Invoke(news);
    }

    void Move(Fighter fighter, long place, bool isStep = false)
    {
        fighter.Place = place;
        Watcher?.Invoke(new Moved(fighter, place, isStep));
    }

    void DrawWeather()
    {
        var rains = chance.NextDouble() * 100 < setting.ChanceOfRain;
        if (rains == IsRaining)
            return;
        IsRaining = rains;
        Watcher?.Invoke(new Weather(rains));
        foreach (var fighter in Fighters.Where(fighter => fighter.Shoots))
        {
            if (rains)
                Begin(fighter, RainEffect);
            else if (fighter.Effects.FirstOrDefault(effect => effect.Kind.Id == RainEffect) is { } rain)
                Finish(fighter, rain);
        }
    }

    /// <summary>Whether the ground affects a fighter. Woods hinder shots, water hinders the others; rocks and walls help the defender.</summary>
    static bool IsShapedBy(Fighter fighter, long ground) => ground switch
    {
        2 => fighter.Shoots,
        3 or 10 => fighter.Side == BattleSide.Right,
        4 or 5 => !fighter.Shoots,
        _ => false,
    };
}
