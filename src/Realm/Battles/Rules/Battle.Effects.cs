using Larkon.Shared;

namespace Larkon.Realm;

// Effects: how they begin, last and end.
sealed partial class Battle
{
    /// <summary>Begins an effect that no skill has caused. It lasts for the whole battle, or until its cause is gone.</summary>
    void Begin(Fighter fighter, long effect)
    {
        if (book.Effect(effect) is { } kind)
            Begin(fighter, kind, cause: 0);
    }

    public EffectKind? EffectOf(BattleSkill skill) => book.Effect(skill.Effect);

    void Begin(Fighter fighter, EffectKind kind, long cause)
    {
        if (fighter.Effects.FirstOrDefault(effect => cause != 0 && effect.Cause == cause) is { } same)
            Finish(fighter, same);
        var begun = new Effect(++lastEffect, kind, cause) { IsNew = fighter == Current };
        fighter.Take(begun);
        Tell(new EffectBegan(fighter, begun));
    }

    void Finish(Fighter fighter, Effect effect)
    {
        fighter.Lose(effect);
        Tell(new EffectEnded(fighter, effect));
    }

    /// <summary>Applies the effect of a skill to a fighter.</summary>
    void Apply(Fighter fighter, EffectKind kind, long cause)
    {
        if (kind.IsCleansing)
        {
            foreach (var advantage in fighter.Effects.Where(effect => effect.Cause != 0 && effect.Kind.IsAdvantage).ToList())
                Finish(fighter, advantage);
            return;
        }
        if (kind.Values[AE_Field.CAE_ACT] is not 0 and var points)
        {
            fighter.Points = Math.Clamp(fighter.Points + points, 0, BattleSkill.MostPoints);
            Tell(new Points(fighter, fighter.Points, IsCost: false));
            return;
        }
        if (kind.Rounds > 0)
            Begin(fighter, kind, cause);
    }

    /// <summary>Called at the end of a fighter's turn: the effects that he had before it have one turn less.</summary>
    void AgeEffects(Fighter fighter)
    {
        foreach (var effect in fighter.Effects.Where(effect => effect.Cause != 0).ToList())
        {
            if (effect.IsNew)
                effect.IsNew = false;
            else if (--effect.Left <= 0)
                Finish(fighter, effect);
            else
                Tell(new EffectLasts(fighter, effect));
        }
    }
}
