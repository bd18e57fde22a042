namespace Larkon.Client;

/// <summary>Shows rain or snow over the title on desktops, while the player chooses a server.</summary>
static class TitleWeather
{
    [OnConnection(ConnectionStep.ChooseServer)]
    static void Show()
    {
        if (!GlobalConfig.Instance.IsDeskTop)
            return;
        var view = BattleViewForDesign.Instance;
        var weather = view.GetWeatherPath();
        view.OnShowWeatherEffect(true, weather);
        if (weather.Contains("FXRain"))
            view.OnShowWeatherEffect(true, "StartView/TitleSky/TitleAllEffect");
    }
}
