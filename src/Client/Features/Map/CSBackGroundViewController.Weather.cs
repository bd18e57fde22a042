/*
 * Keeps at most one cloud shadow and one season effect, each in its own field. Opening builds them
 * from templates, and Remove destroys them and clears the field.
 */
namespace Larkon.Client;

/// <summary>The weather over the player's castle.</summary>
public sealed partial class CSBackGroundViewController
{
    SceneObject? clouds;
    SceneObject? season;

    static string GetSeasonPath() => GlobalInfo.Instance.GetCount(ENUMLIST._FIN_SUN) switch
    {
        1 => "Effect/Environment/PeachParticles/PeachPS",
        3 => "Effect/Environment/LeavesParticles/LeavePS",
        4 => "Effect/Background/Snow/Snow",
        _ => "StartView/TitleSky/FXRain/FXRain",
    };

    /// <summary>Shows or removes the moving shadows of clouds.</summary>
    public void LoadCloudShadow(bool flag)
    {
        if (!flag)
            Remove(ref clouds);
        else if (!clouds.Exists())
            clouds = Game.Current.Templates.TryBuild("Effect/CompulsoryEffect_Etc/CityMapCloud/CityMapCloud");
    }

    public void OpenSeasonEffect()
    {
        // Without this, the old effect would stay in the scene with no field left to remove it by.
        CloseSeasonEffect();
        season = Game.Current.Templates.TryBuild(UIPathInfo.GetConvertPathByPlatfrom(GetSeasonPath()));
    }

    public void CloseSeasonEffect() => Remove(ref season);

    [OnVarChanged(ENUMLIST._FIN_SUN)]
    void ChangeSeason()
    {
        // Replaces an effect that is showing. If there is none, the next OpenSeasonEffect reads
        // the new value itself.
        if (season.Exists())
            OpenSeasonEffect();
    }

    static void Remove(ref SceneObject? effect)
    {
        // The object may be gone already; the field becomes null in either case.
        if (effect.Exists())
            effect.Destroy();
        effect = null;
    }
}
