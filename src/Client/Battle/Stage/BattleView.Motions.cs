namespace Larkon.Client;

/// <summary>The motions that a skill is made of. Those that tell a duration count it in seconds at normal speed.</summary>
public partial class BattleView
{
    public void BSMeleeMove1st_Type1(long mover, out float time) => time = 1.8f;

    public void BSMeleeMove2nd_Type1(long mover, out float time) => time = 0.6f;

    public void BSRangeMove1st_Type1(long attacker, long target, long skill, out float time) => time = 2.05f;

    public void BSRangeMove2nd_Type1(long attacker, long target, long skill, out float time) => time = 0.6f * Manager.BattleAccParameter;

    public void BSSuportMove1st_Type1(long attacker, long target, long skill, out float time) => time = 1.75f;

    public void BSSuportMove2nd_Type1(long attacker, out float time) => time = 0.5f;

    public void BSMeleeAtk_Type1(long attacker, float playTime) { }

    public void BSMeleeAtk_Type2(long attacker, long target, float playTime) { }

    public void BSMeleeAtk_Type3(long attacker, long target, float playTime) { }

    public void BSAvoid(long target, float moveTime) { }

    public void BSMeleeHit_Type1(long attacker, long target, long skill, float playTime) { }

    public void BSMeleeHit_Type2(long attacker, long target, long skill, float playTime) { }

    public void BSRangeHit_Type1(long attacker, long target, long skill, out float time) => time = 1.5f;

    public void BSSelfHit_Type1(long attacker, long target, long skill, float playTime) { }

    public void BSSelfHit_Type2(long attacker, long target, long skill, float playTime) { }

    public void BSSuportHit_Type1(long attacker, long target, long skill, float playTime) { }

    public void BSRetreat(long target, float playTime) { }
}
