using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The tables of a battle, read once: skills, effects, and how strong a troop with losses is.</summary>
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

    /// <summary>The effect of a talent, which is a row of "Skill_Passive"; null if it has none.</summary>
    public EffectKind? Talent(long id) => id > 0 ? Effect(Tables.GetCSVIntData("Skill_Passive", "PSK_CAE_1", id)) : null;

    /// <summary>The effects of a complete circle: its own one, and that of a talent that it adds.</summary>
    public IEnumerable<EffectKind> OfCircle(long circle)
    {
        var effect = Tables.GetCSVIntData("CommanderSetInfo", "CSI_CAE", circle);
        var talent = Tables.GetCSVIntData("AE_Commander", "CAE_CMD_SET_PSKILLID", effect);
        return ((EffectKind?[])[Effect(effect), Talent(talent)]).OfType<EffectKind>();
    }

    /// <summary>The strength of a troop's attacks after losses; 1 for a complete troop.</summary>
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
