namespace Larkon.Client;

/// <summary>The steps of a skill on the stage: the shape of the skill plays them.</summary>
public sealed partial class BattleViewForDesign
{
    public override void OnViewAttacked(SkillUSE_TMSG msg, out float time)
    {
        base.OnViewAttacked(msg, out time);
        ActionOf(msg)?.OnViewAttacked(msg, out time);
    }

    public override void OnViewUseSkillDirect(SkillUSE_TMSG msg, out float time)
    {
        base.OnViewUseSkillDirect(msg, out time);
        ActionOf(msg)?.OnViewUseSkillDirect(msg, out time);
    }

    public override void OnViewStartMoveFirst(SkillUSE_TMSG msg, out float time)
    {
        base.OnViewStartMoveFirst(msg, out time);
        ActionOf(msg)?.OnViewStartMoveFirst(msg, out time);
    }

    public override void OnViewStartMoveSecond(SkillUSE_TMSG msg, out float time)
    {
        base.OnViewStartMoveSecond(msg, out time);
        ActionOf(msg)?.OnViewStartMoveSecond(msg, out time);
    }

    static IBattleAction? ActionOf(SkillUSE_TMSG msg) => BattleActions.GetBattleAction(msg.GetIntPar("SkillID"));
}
