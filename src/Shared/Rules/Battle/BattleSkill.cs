namespace Larkon.Shared;

/// <summary>A skill of the table "Skill_Active": its price, its targets and its conditions.</summary>
public sealed class BattleSkill
{
    // Basic actions. They have ids like skills, but no rows in the table.
    public const long Wait = 1;
    public const long Withdraw = 2;
    public const long Automatic = 3;
    public const long StepUp = 971;
    public const long FallBack = 981;

    /// <summary>The most action points that a commander can have.</summary>
    public const long MostPoints = 8;

    /// <summary>The ASK_TYPE of skills that attack by ruse. Others attack by arms.</summary>
    public const long ForRuse = 2;

    const long DoubleNock = 71;
    const long ForUser = 2;
    const long WithAllPoints = -1;
    const long NotInRain = 0;
    const long OnlyInRain = 2;

    // The table's column for each BASE_TYPE of the ground: 0 means that the skill can't be used there. It can be used on any other ground.
    static readonly (long Ground, string Column)[] Grounds =
    [
        (1, "ASK_REQ_LAND"), (2, "ASK_REQ_FOREST"), (3, "ASK_REQ_MOUNT"), (4, "ASK_REQ_SWAMP"), (5, "ASK_REQ_RIVER"), (10, "ASK_REQ_FORTRESS"),
    ];

    // The passive skills that allow fire skills in the rain, without their levels.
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

    /// <summary>The skill with this id; null if there is none.</summary>
    public static BattleSkill? Of(GameTables tables, long id) => tables["Skill_Active"]?.Row(id) is { } row ? new BattleSkill(row) : null;

    public long Id { get; }

    /// <summary>The id without the level.</summary>
    public long Family => Id / 10;

    public SkillTarget Target { get; }

    /// <summary>The kind of attack: 20 to 23 are close combat, 30 to 33 are shots.</summary>
    long Shape { get; }

    public bool IsClose => Shape is >= 20 and <= 23;

    public bool IsShot => Shape is >= 30 and <= 33;

    long MinDistance { get; }

    long MaxDistance { get; }

    /// <summary>The action points that the user gets back.</summary>
    public long Gives { get; }

    public bool IsRuse { get; }

    /// <summary>The strength of the attack in percent of a normal attack; 0 for a skill that only helps.</summary>
    public long Strike { get; }

    public int Blows => Family == DoubleNock ? 2 : 1;

    /// <summary>The soldiers that the target gets back, in percent of its maximum.</summary>
    public long Cure { get; }

    public long Critical { get; }

    /// <summary>The row id of the buff in the table "AE_Commander"; 0 for none.</summary>
    public long Effect { get; }

    public bool IsEffectForUser { get; }

    /// <summary>The action points that the skill costs. Some skills cost all the points that the commander has.</summary>
    public long CostOf(long points) => cost == WithAllPoints ? Math.Max(points, 0) : cost;

    /// <summary>Whether a commander can reach an enemy's position from his own.</summary>
    public bool Reaches(long from, long to)
    {
        var distance = BattlePlaces.Line(from) + BattlePlaces.Line(to);
        return distance > MinDistance && distance - 1 <= MaxDistance;
    }

    /// <summary>Whether the skill can be used with this weather and ground.</summary>
    /// <param name="ground">The BASE_TYPE of the ground.</param>
    /// <param name="talent">The passive skill of the commander.</param>
    public bool Suits(long ground, bool isRaining, long talent)
    {
        if (isRaining && rain == NotInRain)
            return RainProof.Contains(talent / 10) && talent % 10 != 0;
        return (isRaining || rain != OnlyInRain) && !barredGrounds.Contains(ground);
    }
}
