namespace Larkon.Client;

/// <summary>The hall of fame before the castle: a fire burns there while a tourney goes on.</summary>
public sealed partial class CSLocalMapViewController
{
    /// <param name="isBreath">Whether it turns to the gate first.</param>
    public static void PlayAnimationHallofFame(bool isBreath)
    {
        if (CSCharacterObjectInfoManager.Instance.FindObjectInfo("CompulsorySprite/Building/HallofFame_010") is null)
            return;
        if (CSPlayer.Instance.IsFreewarIng)
            CSParticleEffectMgr.Instance.AddEffectfireBreathBase(isBreath);
        else
            CSParticleEffectMgr.Instance.RemoveAllParticle();
    }
}
