using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The two sides of a battle. Whoever attacks stands on the left.</summary>
enum BattleSide { Left, Right }

/// <summary>One commander with his men in a battle.</summary>
sealed class Fighter
{
    const long SlowestSpeed = 40;
    const long LeastPercent = 20;

    readonly Values own;
    readonly Values now = new();
    readonly List<Effect> effects = [];

    public Fighter(long id, BattleSide side, long place, long men, long most, Values own, IReadOnlyList<BattleSkill> skills)
    {
        (Id, Side, Place, FirstPlace, Men, Most, Skills) = (id, side, place, place, men, most, skills);
        this.own = own;
        Count();
    }

    public long Id { get; }

    public BattleSide Side { get; }

    /// <summary>1 to 9 on the field, 10 to 15 behind it, -1 for whoever has fallen or gone.</summary>
    public long Place { get; set; }

    /// <summary>Where he stood when the battle began.</summary>
    public long FirstPlace { get; }

    public long Men { get; set; }

    public long Most { get; set; }

    /// <summary>Whether he fights for a lord, who has taught him what counts.</summary>
    public bool HasLord { get; set; }

    /// <summary>What helps him from the beginning to the end.</summary>
    public List<EffectKind> Help { get; } = [];

    /// <summary>What he has learned, the first troop skill first.</summary>
    public IReadOnlyList<BattleSkill> Skills { get; }

    /// <summary>The skills that his lord lets the computer use for him.</summary>
    public IReadOnlyList<BattleSkill> Favourites { get; init; } = [];

    public long Talent { get; init; }

    /// <summary>Action points that he gets at the beginning of each turn.</summary>
    public long PointsPerTurn { get; init; } = 2;

    /// <summary>Whether his troops shoot.</summary>
    public bool Shoots { get; init; }

    /// <summary>Fills until it is his turn.</summary>
    public long Gauge { get; set; }

    public long Points { get; set; }

    public IReadOnlyList<Effect> Effects => effects;

    public bool IsOnField => BattlePlaces.IsOnField(Place) && Men > 0;

    public int Line => BattlePlaces.Line(Place);

    public int Row => BattlePlaces.Row(Place);

    public long Speed => Math.Max(SlowestSpeed, now[AE_Field.CAE_SPD]);

    /// <summary>Percent of his men that he loses before his next turn.</summary>
    public long Burns { get; private set; }

    public long this[AE_Field field] => now[field];

    public double AttackBy(bool ruse) => ruse
        ? Share(AE_Field.CAE_TATK, AE_Field.CAE_PER_TATK) : Share(AE_Field.CAE_PATK, AE_Field.CAE_PER_PATK);

    public double DefenceAgainst(bool ruse) => ruse
        ? Share(AE_Field.CAE_TDEF, AE_Field.CAE_PER_TDEF) : Share(AE_Field.CAE_PDEF, AE_Field.CAE_PER_PDEF);

    /// <summary>What an army's strength is counted by.</summary>
    public double Power => Most * (Math.Max(AttackBy(false), AttackBy(true)) + DefenceAgainst(false)) / 200 * now[AE_Field.CAE_SPD] / 100;

    /// <summary>Whether he steps in when a comrade is attacked.</summary>
    public Effect? Guard => effects.Find(effect => Guards.StateOf(effect.Cause) != 0);

    public void Begin()
    {
        Gauge = 5 * Speed;
        Points = Math.Clamp(2 * PointsPerTurn + now[AE_Field.CAE_ACT], 0, BattleSkill.MostPoints);
    }

    public bool Bears(long cause) => effects.Exists(effect => effect.Cause == cause);

    public void Take(Effect effect)
    {
        effects.Add(effect);
        Count();
    }

    public void Lose(Effect effect)
    {
        effects.Remove(effect);
        Count();
    }

    /// <summary>Nothing that a skill has brought outlasts a fall.</summary>
    public void Forget()
    {
        effects.RemoveAll(effect => effect.Cause != 0);
        Count();
    }

    double Share(AE_Field amount, AE_Field percent) => now[amount] * Math.Max(LeastPercent, 100 + now[percent]) / 100.0;

    void Count()
    {
        own.CopyTo(now);
        Burns = 0;
        foreach (var effect in effects)
        {
            now.Add(effect.Kind.Values);
            Burns += effect.Kind.Burns;
        }
    }
}
