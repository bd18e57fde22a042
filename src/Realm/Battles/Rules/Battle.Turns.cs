using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The skill and the target for a turn.</summary>
readonly record struct Choice(BattleSkill Skill, Fighter Target);

// A turn: the possible choices, and what they do.
sealed partial class Battle
{
    const long WarmBeds = 59;

    readonly List<Scene> scenes = [];

    /// <summary>Whether the current fighter can use a skill on a target.</summary>
    public bool Allows(Choice choice) =>
        Current is { } one && choice.Target.IsOnField && Usable(one, choice.Skill) && Aims(one, choice.Skill, choice.Target);

    /// <summary>Whether a fighter can use a skill now.</summary>
    public bool Usable(Fighter one, BattleSkill skill) =>
        one.Skills.Contains(skill) && skill.CostOf(one.Points) <= one.Points && skill.Suits(Ground, IsRaining, one.Talent)
        && !(one.Side == BattleSide.Left && setting.Barred.Contains(skill.Family));

    /// <summary>Whether a skill can be used on a target.</summary>
    public static bool Aims(Fighter one, BattleSkill skill, Fighter target) => skill.Target switch
    {
        SkillTarget.Self => target == one,
        SkillTarget.Comrade or SkillTarget.Side => target.Side == one.Side,
        SkillTarget.OtherComrade or SkillTarget.OthersOfSide => target.Side == one.Side && target != one,
        _ => target.Side != one.Side && skill.Reaches(one.Place, target.Place),
    };

    /// <summary>All fighters whom a skill affects. The first one is the target, or the guard who protects him.</summary>
    public List<Fighter> Touched(Fighter one, BattleSkill skill, Fighter target)
    {
        var guard = skill.Target == SkillTarget.Enemy ? GuardOf(target) : null;
        IEnumerable<Fighter> others = skill.Target switch
        {
            SkillTarget.Side => On(one.Side),
            SkillTarget.OthersOfSide => On(one.Side).Where(other => other != one),
            SkillTarget.Row => On(target.Side).Where(other => other.Row == target.Row && skill.Reaches(one.Place, other.Place)),
            SkillTarget.Column => On(target.Side).Where(other => other.Line == target.Line),
            SkillTarget.Enemies => On(target.Side).Where(other => skill.Reaches(one.Place, other.Place)),
            _ => [],
        };
        return [guard ?? target, .. others.Where(other => other != target)];
    }

    /// <summary>Plays the current turn. Null and choices that aren't allowed count as waiting.</summary>
    public void Take(Choice? choice)
    {
        if (Current is not { } one)
            return;
        if (choice is { } chosen && Allows(chosen))
        {
            Finish(one, cost: Use(one, chosen));
            return;
        }
        Add(one, one, null, BattleSkill.Wait, Success.Hit, 0);
        Finish(one, cost: -1);
    }

    /// <summary>Moves the current fighter a line forward (1) or back (-1), and a comrade at that position to the old one. At the edge he waits.</summary>
    public void Step(int lines)
    {
        if (Current is not { } one)
            return;
        if (one.Points < 1 || one.Line - lines is < 1 or > 3)
        {
            Take(null);
            return;
        }
        var (from, to) = (one.Place, one.Place + lines);
        if (On(one.Side).FirstOrDefault(other => other.Place == to) is { } other)
            Move(other, from, isStep: true);
        Move(one, to, isStep: true);
        Add(one, one, null, lines > 0 ? BattleSkill.StepUp : BattleSkill.FallBack, Success.Hit, 0);
        Finish(one, cost: 1);
    }

    /// <summary>The current fighter leaves the field with his soldiers.</summary>
    public void Withdraw()
    {
        if (Current is not { } one)
            return;
        Add(one, one, null, BattleSkill.Withdraw, Success.Hit, 0);
        one.Place = GameConstants.CONST_DEAD_COMANDER_POSITION;
        Finish(one, cost: 0);
    }

    /// <returns>The action points that the skill has cost, less those that it gives back.</returns>
    long Use(Fighter one, Choice choice)
    {
        var (skill, target) = choice;
        var cost = skill.CostOf(one.Points) - skill.Gives;
        var people = Touched(one, skill, target);
        var effect = book.Effect(skill.Effect);
        var guard = people[0] == target ? null : people[0];
        isActing = true;
        for (var blow = 0; blow < skill.Blows && (blow == 0 || people[0].Men > 0); blow++)
        {
            var (success, amount) = (Success.Hit, 0L);
            foreach (var other in people)
            {
                var (went, change) = skill.Strike > 0 ? Strike(one, skill, other) : (Success.Hit, -Cure(other, skill));
                if (other == people[0])
                    (success, amount) = (went, -change);
                if (went is Success.Hit or Success.Critical && other.Men > 0 && effect is not null && !skill.IsEffectForUser)
                    Mark(other, effect, skill.Family);
            }
            Add(one, target, guard, skill.Id, success, amount, people, isSecond: blow > 0);
        }
        if (effect is { Rounds: > 0 } && skill.IsEffectForUser)
            Mark(one, effect, skill.Family);
        if (skill.Family == WarmBeds)
            RaiseLast(one.Side);
        if (skill.IsClose)
            StrikeBack(people[0], one);
        return cost;
    }

    static long Cure(Fighter one, BattleSkill skill)
    {
        var back = Math.Min(one.Most - one.Men, skill.Cure * one.Most / 100);
        one.Men += back;
        return back;
    }

    /// <summary>After close combat the target may strike back at once, with his first troop skill and from any position.</summary>
    void StrikeBack(Fighter struck, Fighter striker)
    {
        if (struck.Men == 0 || chance.NextDouble() * 1000 >= struck[AE_Field.CAE_CATK] - striker[AE_Field.CAE_CCATK])
            return;
        var (success, fallen) = Strike(struck, struck.Skills[0], striker);
        Add(struck, striker, null, struck.Skills[0].Id, success, -fallen, isSecond: true);
    }

    void Add(
        Fighter user, Fighter target, Fighter? guard, long skill, Success success, long amount, IEnumerable<Fighter>? touched = null,
        bool isSecond = false)
    {
        Fighter[] people = [.. new[] { user, target, guard }.OfType<Fighter>().Concat(touched ?? []).Distinct()];
        scenes.Add(new Scene(user, target, guard, skill, success, amount, isSecond, (long)UpperHand, [.. people.Select(one => (one, one.Men))]));
    }

    /// <summary>Ends a turn: reports its scenes and then its effects, and removes the fallen.</summary>
    void Finish(Fighter one, long cost)
    {
        one.Points = Math.Clamp(one.Points - cost, 0, BattleSkill.MostPoints);
        scenes[^1].IsLast = true;
        foreach (var scene in scenes)
        {
            if (scene.IsLast)
                Watcher?.Invoke(new Points(one, one.Points, IsCost: true));
            Watcher?.Invoke(scene);
        }
        scenes.Clear();
        isActing = false;
        afterwards.ForEach(Tell);
        afterwards.Clear();

        Age(one);
        one.Gauge -= FullGauge;
        Current = null;
        if (one.IsOnField)
        {
            one.Points = Math.Min(BattleSkill.MostPoints, one.Points + one.PointsPerTurn);
            Tell(new Points(one, one.Points, IsCost: false));
        }
        TakeAwayTheFallen();
        CheckEnd();
    }

    Fighter? GuardOf(Fighter target) =>
        On(target.Side).Where(guard => guard.Guard is not null && Guards.Covers(guard, target)).MinBy(guard => guard.Place);
}
