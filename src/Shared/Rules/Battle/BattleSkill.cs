namespace Larkon.Shared;

/// <summary>A skill of the table "Skill_Active" as the rules of a battle read it: what it costs, whom it reaches, when it can be used.</summary>
public sealed class BattleSkill
{
    // What can be done without being a skill: the "basic actions" of whoever has his turn.
    public const long Wait = 1;
    public const long Withdraw = 2;
    public const long Automatic = 3;
    public const long StepUp = 971;
    public const long FallBack = 981;

    /// <summary>A commander saves up so many points for his skills.</summary>
    public const long MostPoints = 8;

    const long DoubleNock = 71;
    const long ForRuse = 2;
    const long ForUser = 2;
    const long WithAllPoints = -1;
    const long NotInRain = 0;
    const long OnlyInRain = 2;

    // By BASE_TYPE of the ground. Any other ground lets everything be.
    static readonly (long Ground, string Column)[] Grounds =
    [
        (1, "ASK_REQ_LAND"), (2, "ASK_REQ_FOREST"), (3, "ASK_REQ_MOUNT"), (4, "ASK_REQ_SWAMP"), (5, "ASK_REQ_RIVER"), (10, "ASK_REQ_FORTRESS"),
    ];

    // Talents whose owners use fire in the rain as well.
    static readonly HashSet<long> RainProof = [70, 101, 188, 189, 264, 302, 303, 338];

    readonly long cost;
    readonly long rain;
    readonly HashSet<long> barredGrounds;

    public BattleSkill(TableRow row)
    {
        Id = row.ID;
        Target = (SkillTarget)row.Number("ASK_TARGET");
        Shape = row.Number("ASK_RANGETYPE");
        MinDistance = row.Number("ASK_MIN_DIST");
        MaxDistance = row.Number("ASK_MAX_DIST");
        cost = row.Number("ASK_USE_BACT");
        Gives = row.Number("ASK_GET_AP");
        IsRuse = row.Number("ASK_TYPE") == ForRuse;
        Strike = Math.Max(row.Number("ASK_PER_PATK"), row.Number("ASK_PER_TATK"));
        Cure = row.Number("ASK_PER_CURE");
        Critical = row.Number("ASK_CRI");
        Effect = row.Number("ASK_CAE");
        IsEffectForUser = row.Number("ASK_CAE_TARGET") == ForUser;
        rain = row.Number("ASK_REQ_RAIN");
        barredGrounds = [.. Grounds.Where(one => row.Number(one.Column) == 0).Select(one => one.Ground)];
    }

    /// <summary>A skill by its number, or none.</summary>
    public static BattleSkill? Of(GameTables tables, long id) => tables["Skill_Active"]?.Row(id) is { } row ? new BattleSkill(row) : null;

    public long Id { get; }

    /// <summary>The skill whatever its level.</summary>
    public long Family => Id / 10;

    public SkillTarget Target { get; }

    /// <summary>How the skill looks and how far it goes: 20 to 23 at close quarters, 30 to 33 shots.</summary>
    long Shape { get; }

    public bool IsClose => Shape is >= 20 and <= 23;

    public bool IsShot => Shape is >= 30 and <= 33;

    long MinDistance { get; }

    long MaxDistance { get; }

    /// <summary>Action points that the skill gives back.</summary>
    public long Gives { get; }

    public bool IsRuse { get; }

    /// <summary>Strength of the blow in percent of a plain one; 0 for a skill that only helps.</summary>
    public long Strike { get; }

    public int Blows => Family == DoubleNock ? 2 : 1;

    /// <summary>Percent of all his men that come back to whom it helps.</summary>
    public long Cure { get; }

    public long Critical { get; }

    /// <summary>A row of "AE_Commander", or 0.</summary>
    public long Effect { get; }

    public bool IsEffectForUser { get; }

    /// <summary>Action points that the skill takes from somebody who has so many.</summary>
    public long CostOf(long points) => cost == WithAllPoints ? Math.Max(points, 0) : cost;

    /// <summary>Whether somebody at one place reaches an enemy at another one.</summary>
    public bool Reaches(long from, long to)
    {
        var distance = BattlePlaces.Line(from) + BattlePlaces.Line(to);
        return distance > MinDistance && distance - 1 <= MaxDistance;
    }

    /// <summary>Whether weather and ground allow the skill.</summary>
    /// <param name="ground">The BASE_TYPE of the ground.</param>
    /// <param name="talent">The talent of whoever wants to use it.</param>
    public bool Suits(long ground, bool isRaining, long talent)
    {
        if (isRaining && rain == NotInRain)
            return RainProof.Contains(talent / 10) && talent % 10 != 0;
        return (isRaining || rain != OnlyInRain) && !barredGrounds.Contains(ground);
    }
}
