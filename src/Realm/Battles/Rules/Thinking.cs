using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>How the computer chooses: whatever promises most, counted in men.</summary>
static class Thinking
{
    /// <summary>
    /// What one point of an effect is worth in each round, in thousandths of a plain blow of its bearer. On an enemy it is worth half.
    /// </summary>
    static readonly (AE_Field Field, double Worth)[] Worths =
    [
        (AE_Field.CAE_PER_PATK, 6), (AE_Field.CAE_PER_PDEF, 6), (AE_Field.CAE_GRD, 6), (AE_Field.CAE_SPD, 4),
        (AE_Field.CAE_PER_TATK, 3), (AE_Field.CAE_PER_TDEF, 3), (AE_Field.CAE_HIT, 0.4), (AE_Field.CAE_PDOD, 0.4),
        (AE_Field.CAE_TDOD, 0.4), (AE_Field.CAE_CRI, 0.4), (AE_Field.CAE_CATK, 0.4),
    ];

    // Help is never worth more than this part of the men who still stand against it.
    const double MostHelp = 0.5;

    const double WorthOfPoint = 100;
    const double WorthOfCover = 300;
    const double WorthOfAdvantage = 400;

    /// <summary>The best that whoever has his turn can do with these skills; none when nothing is worth anything.</summary>
    public static Choice? Best(Battle battle, IEnumerable<BattleSkill> skills)
    {
        var one = battle.Current!;
        var (best, most) = ((Choice?)null, 0.0);
        var people = battle.Fighters.Where(other => other.IsOnField).OrderBy(other => other.Place).ToList();
        // An enemy who has hardly anybody left is to be beaten, not prepared for.
        var mostHelp = MostHelp * people.Sum(other => other.Side == one.Side ? 0 : other.Men);
        foreach (var skill in skills.Where(skill => battle.Usable(one, skill)))
        {
            foreach (var target in people)
            {
                if (!Battle.Aims(one, skill, target) || skill.Target == SkillTarget.Side && target != one)
                    continue;
                var choice = new Choice(skill, target);
                var worth = Worth(battle, one, choice, mostHelp);
                if (worth > most)
                    (best, most) = (choice, worth);
            }
        }
        return best;
    }

    /// <summary>Plays the turn of whoever has it, with some of his skills.</summary>
    public static void Play(Battle battle, IEnumerable<BattleSkill> skills)
    {
        var one = battle.Current!;
        if (Best(battle, skills) is { } choice)
            battle.Take(choice);
        else if (one.Points > 0 && one.Line > 1 && battle.On(one.Side).All(other => other.Place != one.Place + 1))
            battle.Step(1);
        else
            battle.Take(null);
    }

    /// <summary>Nobody watches, and the computer plays both sides.</summary>
    public static void PlayToTheEnd(this Battle battle)
    {
        while (battle.Next() is { } one)
            Play(battle, one.Skills);
    }

    static double Worth(Battle battle, Fighter one, Choice choice, double mostHelp)
    {
        var skill = choice.Skill;
        var effect = battle.EffectOf(skill);
        var (worth, help) = (0.0, effect is { Rounds: > 0 } && skill.IsEffectForUser ? WorthOf(battle, skill, effect, one, 1) : 0);
        foreach (var other in battle.Touched(one, skill, choice.Target))
        {
            if (skill.Strike > 0)
            {
                var (hits, critical) = battle.Odds(one, skill, other);
                worth += hits * Count(one, other, battle.Loss(one, skill, other) * skill.Blows * (1 + critical / 2));
            }
            help += Math.Min(other.Most - other.Men, skill.Cure * other.Most / 100.0);
            if (effect is not null && !skill.IsEffectForUser)
                help += WorthOf(battle, skill, effect, other, other.Side == one.Side ? 1 : -0.5);
        }
        return worth + Math.Min(help, mostHelp);
    }

    /// <summary>
    /// What a blow is worth that costs somebody so many men. The people of a lord rather finish one enemy than scratch two; others only see that
    /// nobody loses more men than he has.
    /// </summary>
    static double Count(Fighter one, Fighter target, double men) =>
        !one.HasLord ? Math.Min(target.Men, men) : men * (men >= target.Men ? 1.3 : 1.3 - 0.3 * target.Men / target.Most);

    static double WorthOf(Battle battle, BattleSkill skill, EffectKind effect, Fighter bearer, double sign)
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
