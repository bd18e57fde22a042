namespace Larkon.Client;

/// <summary>The hall of fame before the castle: a fire burns there while a free war goes on.</summary>
public sealed partial class CSLocalMapViewController
{
    public static void PlayAnimationHallofFame()
    {
        if (CSCharacterObjectInfoManager.Instance.FindObjectInfo("CompulsorySprite/Building/HallofFame_010") is not { } hall)
            return;
        if (CSPlayer.Instance.IsFreewarIng)
            CSParticleEffectMgr.Instance.AddEffectfireBreathBase(isBreath: true);
        else
            CSParticleEffectMgr.Instance.RemoveAllParticle();
    }
}
