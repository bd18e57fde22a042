using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The two sides of a battle. The attacker is on the left.</summary>
enum BattleSide { Left, Right }

/// <summary>A commander with his soldiers in a battle.</summary>
sealed class Fighter
{
    const long SlowestSpeed = 40;
    const long LeastPercent = 20;

    readonly Values own;
    readonly Values current = new();
    readonly List<Effect> effects = [];

    public Fighter(long id, BattleSide side, long place, long men, long most, Values own, IReadOnlyList<BattleSkill> skills)
    {
        (Id, Side, Place, FirstPlace, Men, Most, Skills) = (id, side, place, place, men, most, skills);
        this.own = own;
        UpdateValues();
    }

    public long Id { get; }

    public BattleSide Side { get; }

    /// <summary>1 to 9 for the main positions, 10 to 15 for supporters, -1 if he has fallen or withdrawn.</summary>
    public long Place { get; set; }

    /// <summary>The position at the beginning of the battle.</summary>
    public long FirstPlace { get; }

    /// <summary>The present number of soldiers, and <see cref="Most"/> the highest one.</summary>
    public long Men { get; set; }

    public long Most { get; set; }

    /// <summary>Whether the fighter belongs to a player. Then the computer chooses his attacks better, see <see cref="Thinking"/>.</summary>
    public bool HasLord { get; set; }

    /// <summary>Effects that last for the whole battle.</summary>
    public List<EffectKind> Help { get; } = [];

    /// <summary>The skills that the fighter can use. The first one is the first skill of his troops.</summary>
    public IReadOnlyList<BattleSkill> Skills { get; }

    /// <summary>The skills that the player allows for automatic play.</summary>
    public IReadOnlyList<BattleSkill> Favourites { get; init; } = [];

    public long Talent { get; init; }

    /// <summary>The action points that the fighter gets for each turn.</summary>
    public long PointsPerTurn { get; init; } = 2;

    public bool Shoots { get; init; }

    /// <summary>The progress towards the fighter's next turn. It rises with time, and the turn begins at <see cref="Battle.FullGauge"/>.</summary>
    public long Gauge { get; set; }

    /// <summary>The action points, with which the fighter pays for skills.</summary>
    public long Points { get; set; }

    public IReadOnlyList<Effect> Effects => effects;

    public bool IsOnField => BattlePlaces.IsOnField(Place) && Men > 0;

    public int Line => BattlePlaces.Line(Place);

    public int Row => BattlePlaces.Row(Place);

    public long Speed => Math.Max(SlowestSpeed, current[AE_Field.CAE_SPD]);

    /// <summary>The share of his soldiers that the fighter loses before his next turn, in percent.</summary>
    public long Burns { get; private set; }

    public long this[AE_Field field] => current[field];

    public double AttackBy(bool ruse) => ruse
        ? Share(AE_Field.CAE_TATK, AE_Field.CAE_PER_TATK) : Share(AE_Field.CAE_PATK, AE_Field.CAE_PER_PATK);

    public double DefenceAgainst(bool ruse) => ruse
        ? Share(AE_Field.CAE_TDEF, AE_Field.CAE_PER_TDEF) : Share(AE_Field.CAE_PDEF, AE_Field.CAE_PER_PDEF);

    /// <summary>The number by which armies are compared.</summary>
    public double Power => Most * (Math.Max(AttackBy(false), AttackBy(true)) + DefenceAgainst(false)) / 200 * current[AE_Field.CAE_SPD] / 100;

    /// <summary>The effect by which the fighter protects his neighbours; null for none.</summary>
    public Effect? Guard => effects.Find(effect => Guards.StateOf(effect.Cause) != 0);

    public void Begin()
    {
        Gauge = 5 * Speed;
        Points = Math.Clamp(2 * PointsPerTurn + current[AE_Field.CAE_ACT], 0, BattleSkill.MostPoints);
    }

    public bool Bears(long cause) => effects.Exists(effect => effect.Cause == cause);

    public void Take(Effect effect)
    {
        effects.Add(effect);
        UpdateValues();
    }

    public void Lose(Effect effect)
    {
        effects.Remove(effect);
        UpdateValues();
    }

    /// <summary>Ends all effects of skills, because the fighter has fallen.</summary>
    public void Forget()
    {
        effects.RemoveAll(effect => effect.Cause != 0);
        UpdateValues();
    }

    double Share(AE_Field amount, AE_Field percent) => current[amount] * Math.Max(LeastPercent, 100 + current[percent]) / 100.0;

    void UpdateValues()
    {
        own.CopyTo(current);
        Burns = 0;
        foreach (var effect in effects)
        {
            current.Add(effect.Kind.Values);
            Burns += effect.Kind.Burns;
        }
    }
}
