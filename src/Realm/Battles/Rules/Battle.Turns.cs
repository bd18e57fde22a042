using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The skill and the target for a turn.</summary>
readonly record struct Choice(BattleSkill Skill, Fighter Target);

// A turn: the possible choices, and what they do.
sealed partial class Battle
{
    const long WarmBedsSkill = 59;

    readonly List<Scene> scenes = [];

    /// <summary>Whether the current fighter can use a skill on a target.</summary>
    public bool Allows(Choice choice) =>
        Current is { } fighter && choice.Target.IsOnField && Usable(fighter, choice.Skill) && Aims(fighter, choice.Skill, choice.Target);

    /// <summary>Whether a fighter can use a skill now.</summary>
    public bool Usable(Fighter fighter, BattleSkill skill) =>
        fighter.Skills.Contains(skill) && skill.CostOf(fighter.Points) <= fighter.Points && skill.Suits(Ground, IsRaining, fighter.Talent)
        && !(fighter.Side == BattleSide.Left && setting.Barred.Contains(skill.Family));

    /// <summary>Whether a skill can be used on a target.</summary>
    public static bool Aims(Fighter fighter, BattleSkill skill, Fighter target) => skill.Target switch
    {
        SkillTarget.Self => target == fighter,
        SkillTarget.Comrade or SkillTarget.Side => target.Side == fighter.Side,
        SkillTarget.OtherComrade or SkillTarget.OthersOfSide => target.Side == fighter.Side && target != fighter,
        _ => target.Side != fighter.Side && skill.Reaches(fighter.Place, target.Place),
    };

    /// <summary>All fighters whom a skill affects. The first one is the target, or the guard who protects him.</summary>
    public List<Fighter> Touched(Fighter fighter, BattleSkill skill, Fighter target)
    {
        var guard = skill.Target == SkillTarget.Enemy ? GuardOf(target) : null;
        IEnumerable<Fighter> others = skill.Target switch
        {
            SkillTarget.Side => On(fighter.Side),
            SkillTarget.OthersOfSide => On(fighter.Side).Where(other => other != fighter),
            SkillTarget.Row => On(target.Side).Where(other => other.Row == target.Row && skill.Reaches(fighter.Place, other.Place)),
            SkillTarget.Column => On(target.Side).Where(other => other.Line == target.Line),
            SkillTarget.Enemies => On(target.Side).Where(other => skill.Reaches(fighter.Place, other.Place)),
            _ => [],
        };
        return [guard ?? target, .. others.Where(other => other != target)];
    }

    /// <summary>Plays the current turn. Null and choices that aren't allowed count as waiting.</summary>
    public void Take(Choice? choice)
    {
        if (Current is not { } fighter)
            return;
        if (choice is { } chosen && Allows(chosen))
        {
            Finish(fighter, cost: Use(fighter, chosen));
            return;
        }
        Add(fighter, fighter, null, BattleSkill.Wait, Success.Hit, 0);
        Finish(fighter, cost: -1);
    }

    /// <summary>Moves the current fighter a line forward (1) or back (-1), and a comrade at that position to the old one. At the edge he waits.</summary>
    public void Step(int lines)
    {
        if (Current is not { } fighter)
            return;
        if (fighter.Points < 1 || fighter.Line - lines is < 1 or > 3)
        {
            Take(null);
            return;
        }
        var (from, to) = (fighter.Place, fighter.Place + lines);
        if (On(fighter.Side).FirstOrDefault(other => other.Place == to) is { } other)
            Move(other, from, isStep: true);
        Move(fighter, to, isStep: true);
        Add(fighter, fighter, null, lines > 0 ? BattleSkill.StepUp : BattleSkill.FallBack, Success.Hit, 0);
        Finish(fighter, cost: 1);
    }

    /// <summary>Lets the current fighter leave the field with his soldiers.</summary>
    public void Withdraw()
    {
        if (Current is not { } fighter)
            return;
        Add(fighter, fighter, null, BattleSkill.Withdraw, Success.Hit, 0);
        fighter.Place = GameConstants.CONST_DEAD_COMANDER_POSITION;
        Finish(fighter, cost: 0);
    }

    /// <returns>The action points that the skill has cost, less those that it gives back.</returns>
    long Use(Fighter fighter, Choice choice)
    {
        var (skill, target) = choice;
        var cost = skill.CostOf(fighter.Points) - skill.Gives;
        var people = Touched(fighter, skill, target);
        var effect = book.Effect(skill.Effect);
        var guard = people[0] == target ? null : people[0];
        isActing = true;
        for (var blow = 0; blow < skill.Blows && (blow == 0 || people[0].Men > 0); blow++)
        {
            var (success, amount) = (Success.Hit, 0L);
            foreach (var other in people)
            {
                var (went, change) = skill.Strike > 0 ? Strike(fighter, skill, other) : (Success.Hit, -Cure(other, skill));
                if (other == people[0])
                    (success, amount) = (went, -change);
                if (went is Success.Hit or Success.Critical && other.Men > 0 && effect is not null && !skill.IsEffectForUser)
                    Apply(other, effect, skill.Family);
            }
            Add(fighter, target, guard, skill.Id, success, amount, people, isSecond: blow > 0);
        }
        if (effect is { Rounds: > 0 } && skill.IsEffectForUser)
            Apply(fighter, effect, skill.Family);
        if (skill.Family == WarmBedsSkill)
            RaiseLast(fighter.Side);
        if (skill.IsClose)
            StrikeBack(people[0], fighter);
        return cost;
    }

    static long Cure(Fighter fighter, BattleSkill skill)
    {
        var back = Math.Min(fighter.Most - fighter.Men, skill.Cure * fighter.Most / 100);
        fighter.Men += back;
        return back;
    }

    /// <summary>Lets the target of close combat strike back, if he is lucky: at once, with his first troop skill and from any position.</summary>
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
        scenes.Add(new Scene(user, target, guard, skill, success, amount, isSecond, (long)UpperHand, [.. people.Select(fighter => (fighter, fighter.Men))]));
    }

    /// <summary>Ends a turn: reports its scenes and then its effects, and removes the fallen.</summary>
    void Finish(Fighter fighter, long cost)
    {
        fighter.Points = Math.Clamp(fighter.Points - cost, 0, BattleSkill.MostPoints);
        scenes[^1].IsLast = true;
        foreach (var scene in scenes)
        {
            if (scene.IsLast)
                Watcher?.Invoke(new Points(fighter, fighter.Points, IsCost: true));
            Watcher?.Invoke(scene);
        }
        scenes.Clear();
        isActing = false;
        newsAfterScenes.ForEach(Tell);
        newsAfterScenes.Clear();

        AgeEffects(fighter);
        fighter.Gauge -= FullGauge;
        Current = null;
        if (fighter.IsOnField)
        {
            fighter.Points = Math.Min(BattleSkill.MostPoints, fighter.Points + fighter.PointsPerTurn);
            Tell(new Points(fighter, fighter.Points, IsCost: false));
        }
        TakeAwayTheFallen();
        CheckEnd();
    }

    Fighter? GuardOf(Fighter target) =>
        On(target.Side).Where(guard => guard.Guard is not null && Guards.Covers(guard, target)).MinBy(guard => guard.Place);
}
