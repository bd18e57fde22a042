using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The tables of a battle, read once: skills, effects, and how hard a worn-down troop still strikes.</summary>
sealed class BattleBook
{
    readonly Dictionary<long, BattleSkill> skills;
    readonly Dictionary<long, EffectKind> effects;
    readonly List<(long From, double Strength)> strengths;

    public BattleBook(GameTables tables)
    {
        Tables = tables;
        skills = tables.Rows("Skill_Active").ToDictionary(row => row.ID, row => new BattleSkill(row));
        effects = tables.Rows("AE_Commander").ToDictionary(row => row.ID, row => new EffectKind(row));
        strengths = [.. tables.Rows("Attack").Select(row => (From: row.Number("ATK_MIN_FORCE"), row.Number("ATK_COR") / 100.0)).OrderByDescending(one => one.From)];
    }

    public GameTables Tables { get; }

    public BattleSkill? Skill(long id) => skills.GetValueOrDefault(id);

    public EffectKind? Effect(long id) => effects.GetValueOrDefault(id);

    /// <summary>What a row of "Skill_Passive" does for whoever has this talent.</summary>
    public EffectKind? Talent(long id) => id > 0 ? Effect(Tables.GetCSVIntData("Skill_Passive", "PSK_CAE_1", id)) : null;

    /// <summary>What a complete circle does for its side, by itself and by a talent that it brings along.</summary>
    public IEnumerable<EffectKind> OfCircle(long circle)
    {
        var effect = Tables.GetCSVIntData("CommanderSetInfo", "CSI_CAE", circle);
        var talent = Tables.GetCSVIntData("AE_Commander", "CAE_CMD_SET_PSKILLID", effect);
        return ((EffectKind?[])[Effect(effect), Talent(talent)]).OfType<EffectKind>();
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
}
