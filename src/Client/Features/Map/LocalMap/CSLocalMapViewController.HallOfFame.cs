namespace Larkon.Client;

/// <summary>The hall of fame beside the castle. During a tourney it is decorated, and a fire burns there.</summary>
public sealed partial class CSLocalMapViewController
{
    /// <param name="isBreath">Whether the fire turns to the gate first.</param>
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
