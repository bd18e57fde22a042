namespace Larkon.Client;

/// <summary>The light of a battlefield, which depends on the weather. Below city walls it is darker.</summary>
public sealed class KXFieldLightEffect : Behaviour
{
    public Color FieldClearColor { get; set; } = new(56, 67, 73);

    public Color WallClearColor { get; set; } = new(34, 61, 75);

    /// <summary>The colour under a clear sky, in spite of its name.</summary>
    public Color RainColor { get; set; } = Color.White;

    /// <summary>Lights the field as under a clear sky, or if false, as in rain and snow.</summary>
    public void ShowLight(bool isShow)
    {
        if (Owner.Get<SceneLight>() is not { } light || !CSBattleObjectMgr.Instance.BackgroundGO.Exists())
            return;
        var isWall = CSBattleObjectMgr.Instance.BackgroundGO.Name.Contains("BG_CityWall");
        var colour = isShow ? RainColor : isWall ? WallClearColor : FieldClearColor;
        Owner.CancelTweens();
        Owner.Tween(light.Color, colour, 1, now => light.Color = now);
        light.Intensity = !isShow ? 2 : isWall ? 0.5f : 0.6f;
    }
}
