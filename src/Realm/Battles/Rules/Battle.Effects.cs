using Larkon.Shared;

namespace Larkon.Realm;

// Effects: how they begin, last and end.
sealed partial class Battle
{
    /// <summary>Begins an effect that no skill has caused. It lasts for the whole battle, or until its cause is gone.</summary>
    void Begin(Fighter one, long effect)
    {
        if (book.Effect(effect) is { } kind)
            Begin(one, kind, cause: 0);
    }

    public EffectKind? EffectOf(BattleSkill skill) => book.Effect(skill.Effect);

    void Begin(Fighter one, EffectKind kind, long cause)
    {
        if (one.Effects.FirstOrDefault(effect => cause != 0 && effect.Cause == cause) is { } same)
            Finish(one, same);
        var begun = new Effect(++lastEffect, kind, cause) { IsNew = one == Current };
        one.Take(begun);
        Tell(new EffectBegan(one, begun));
    }

    void Finish(Fighter one, Effect effect)
    {
        one.Lose(effect);
        Tell(new EffectEnded(one, effect));
    }

    /// <summary>Applies the effect of a skill to a fighter.</summary>
    void Mark(Fighter one, EffectKind kind, long cause)
    {
        if (kind.IsCleansing)
        {
            foreach (var advantage in one.Effects.Where(effect => effect.Cause != 0 && effect.Kind.IsAdvantage).ToList())
                Finish(one, advantage);
            return;
        }
        if (kind.Values[AE_Field.CAE_ACT] is not 0 and var points)
        {
            one.Points = Math.Clamp(one.Points + points, 0, BattleSkill.MostPoints);
            Tell(new Points(one, one.Points, IsCost: false));
            return;
        }
        if (kind.Rounds > 0)
            Begin(one, kind, cause);
    }

    /// <summary>Called at the end of a fighter's turn: the effects that he had before it have one turn less.</summary>
    void Age(Fighter one)
    {
        foreach (var effect in one.Effects.Where(effect => effect.Cause != 0).ToList())
        {
            if (effect.IsNew)
                effect.IsNew = false;
            else if (--effect.Left <= 0)
                Finish(one, effect);
            else
                Tell(new EffectLasts(one, effect));
        }
    }
}
