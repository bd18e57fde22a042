using Larkon.Shared;

namespace Larkon.Realm;

// How effects come, last and go.
sealed partial class Battle
{
    /// <summary>Gives somebody what no skill has brought, for as long as the battle lasts or until its cause is gone.</summary>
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

    /// <summary>A skill leaves its mark on somebody.</summary>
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

    /// <summary>The end of somebody's turn: what he had before it has lasted one turn more.</summary>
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
