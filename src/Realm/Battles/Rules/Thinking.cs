using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Chooses for the computer. The value of each choice is counted in soldiers.</summary>
static class Thinking
{
    /// <summary>
    /// The value of one point of an effect for each round, in thousandths of what a normal attack on its bearer is worth. On an enemy it is half.
    /// </summary>
    static readonly (AE_Field Field, double Worth)[] Worths =
    [
        (AE_Field.CAE_PER_PATK, 6), (AE_Field.CAE_PER_PDEF, 6), (AE_Field.CAE_GRD, 6), (AE_Field.CAE_SPD, 4),
        (AE_Field.CAE_PER_TATK, 3), (AE_Field.CAE_PER_TDEF, 3), (AE_Field.CAE_HIT, 0.4), (AE_Field.CAE_PDOD, 0.4),
        (AE_Field.CAE_TDOD, 0.4), (AE_Field.CAE_CRI, 0.4), (AE_Field.CAE_CATK, 0.4),
    ];

    // Effects and healing are worth this share of the remaining enemy soldiers at most.
    const double MostHelp = 0.5;

    const double WorthOfPoint = 100;
    const double WorthOfCover = 300;
    const double WorthOfAdvantage = 400;

    /// <summary>The best choice for the current fighter with these skills; null if none is worth anything.</summary>
    public static Choice? Best(Battle battle, IEnumerable<BattleSkill> skills)
    {
        var fighter = battle.Current!;
        var (best, most) = ((Choice?)null, 0.0);
        var people = battle.Fighters.Where(other => other.IsOnField).OrderBy(other => other.Place).ToList();
        // If few enemies are left, attacks are better than preparations.
        var mostHelp = MostHelp * people.Sum(other => other.Side == fighter.Side ? 0 : other.Men);
        foreach (var skill in skills.Where(skill => battle.Usable(fighter, skill)))
        {
            foreach (var target in people)
            {
                if (!Battle.Aims(fighter, skill, target) || skill.Target == SkillTarget.Side && target != fighter)
                    continue;
                var choice = new Choice(skill, target);
                var worth = Worth(battle, fighter, choice, mostHelp);
                if (worth > most)
                    (best, most) = (choice, worth);
            }
        }
        return best;
    }

    /// <summary>Plays the current turn with the best of these skills.</summary>
    public static void Play(Battle battle, IEnumerable<BattleSkill> skills)
    {
        var fighter = battle.Current!;
        if (Best(battle, skills) is { } choice)
            battle.Take(choice);
        else if (fighter.Points > 0 && fighter.Line > 1 && battle.On(fighter.Side).All(other => other.Place != fighter.Place + 1))
            battle.Step(1);
        else
            battle.Take(null);
    }

    /// <summary>Plays the rest of the battle for both sides.</summary>
    public static void PlayToTheEnd(this Battle battle)
    {
        while (battle.Next() is { } fighter)
            Play(battle, fighter.Skills);
    }

    static double Worth(Battle battle, Fighter fighter, Choice choice, double mostHelp)
    {
        var skill = choice.Skill;
        var effect = battle.EffectOf(skill);
        var (worth, help) = (0.0, effect is { Rounds: > 0 } && skill.IsEffectForUser ? WorthOfEffect(battle, skill, effect, fighter, 1) : 0);
        foreach (var other in battle.Touched(fighter, skill, choice.Target))
        {
            if (skill.Strike > 0)
            {
                var (hits, critical) = battle.Odds(fighter, skill, other);
                worth += hits * WorthOfLoss(fighter, other, battle.Loss(fighter, skill, other) * skill.Blows * (1 + critical / 2));
            }
            help += Math.Min(other.Most - other.Men, skill.Cure * other.Most / 100.0);
            if (effect is not null && !skill.IsEffectForUser)
                help += WorthOfEffect(battle, skill, effect, other, other.Side == fighter.Side ? 1 : -0.5);
        }
        return worth + Math.Min(help, mostHelp);
    }

    /// <summary>
    /// The value of an attack that kills this number of soldiers. A player's commanders prefer finishing one enemy to weakening two. For others, only the
    /// soldiers that the target has are counted.
    /// </summary>
    static double WorthOfLoss(Fighter fighter, Fighter target, double men) =>
        !fighter.HasLord ? Math.Min(target.Men, men) : men * (men >= target.Men ? 1.3 : 1.3 - 0.3 * target.Men / target.Most);

    static double WorthOfEffect(Battle battle, BattleSkill skill, EffectKind effect, Fighter bearer, double sign)
    {
        if (bearer.Bears(skill.Family))
            return 0;
        var points = WorthOfPoint * effect.Values[AE_Field.CAE_ACT];
        foreach (var (field, worth) in Worths)
            points += worth * effect.Values[field] * effect.Rounds;
        if (Guards.StateOf(skill.Family) != 0)
            points += WorthOfCover * battle.On(bearer.Side).Count(other => Guards.Covers(bearer, other));
        if (effect.IsCleansing)
            points -= WorthOfAdvantage * bearer.Effects.Count(one => one.Cause != 0 && one.Kind.IsAdvantage);
        return sign * bearer.Men * (points / 1000 * Battle.PlainBlow - effect.Burns / 100.0 * effect.Rounds);
    }
}
