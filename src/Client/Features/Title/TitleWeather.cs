namespace Larkon.Client;

/// <summary>While a player of a desktop chooses his server, it rains or snows over the title.</summary>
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
