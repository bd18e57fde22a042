namespace Larkon.Client;

/// <summary>The hall of fame before the castle: a fire burns there while a tourney goes on, and it is hung with cloth.</summary>
public sealed partial class CSLocalMapViewController
{
    /// <param name="isBreath">Whether it turns to the gate first.</param>
    public static void PlayAnimationHallofFame(bool isBreath)
    {
        if (FindBesideCastle(SpriteObjectType.SPOT_HallofFame) is not { } hall)
            return;
        (hall.Hover, hall.Rest) = (CSFreeWar.GetAnimationName(isIdle: false), CSFreeWar.GetAnimationName(isIdle: true));
        if (CSPlayer.Instance.IsFreewarIng)
            CSParticleEffectMgr.Instance.AddEffectfireBreathBase(isBreath);
        else
            CSParticleEffectMgr.Instance.RemoveAllParticle();
    }
}
