using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The tables of a battle, read once: skills, effects, and how hard a worn-down troop still strikes.</summary>
sealed class BattleBook
{
    readonly Dictionary<long, BattleSkill> skills;
    readonly Dictionary<long, EffectKind> effects;
    readonly List<(long From, double Strength)> strengths;
    readonly List<(long[] Members, EffectKind Effect)> circles;

    public BattleBook(GameTables tables)
    {
        Tables = tables;
        skills = tables.Rows("Skill_Active").ToDictionary(row => row.ID, row => new BattleSkill(row));
        effects = tables.Rows("AE_Commander").ToDictionary(row => row.ID, row => new EffectKind(row));
        circles = [.. tables.Rows("CommanderSetInfo").Select(row => (Members: MembersOf(row), Effect: Effect(row.Number("CSI_CAE"))))
            .Where(one => one is { Members.Length: > 0, Effect: not null }).Select(one => (one.Members, one.Effect!))];
        strengths = [.. tables.Rows("Attack").Select(row => (From: row.Number("ATK_MIN_FORCE"), row.Number("ATK_COR") / 100.0)).OrderByDescending(one => one.From)];
    }

    public GameTables Tables { get; }

    public BattleSkill? Skill(long id) => skills.GetValueOrDefault(id);

    public EffectKind? Effect(long id) => effects.GetValueOrDefault(id);

    /// <summary>What old friends add for everybody when all of them stand together.</summary>
    public IEnumerable<EffectKind> Friends(IEnumerable<Record> people)
    {
        var here = people.Select(one => FormOf(one[ENUMLIST._FIN_ORIGIN_ID])).ToHashSet();
        foreach (var (members, effect) in circles)
        {
            if (Array.TrueForAll(members, here.Contains))
                yield return effect;
        }
    }

    /// <summary>What is left of a troop's strength, by how many of its men still stand.</summary>
    public double StrengthOf(long men, long most)
    {
        var percent = (100 * men + most - 1) / most;
        foreach (var (from, strength) in strengths)
        {
            if (percent >= from)
                return strength;
        }
        return 1;
    }

    long[] MembersOf(TableRow circle)
    {
        const int longest = 6;
        return [.. Enumerable.Range(1, longest).Select(number => circle.Number($"CSI_CMD{number}")).Where(member => member > 0).Select(FormOf)];
    }

    /// <summary>Somebody is the same person with more stars, too.</summary>
    long FormOf(long commander) => Tables.GetCSVIntData("Commander", "CMD_FORM_ID", commander);
}
