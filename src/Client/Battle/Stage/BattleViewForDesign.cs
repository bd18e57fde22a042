namespace Larkon.Client;

/// <summary>The stage of the battle: what moves in the upper half of the screen.</summary>
public sealed partial class BattleViewForDesign : BattleView
{
    public static BattleViewForDesign Instance =>
        Game.Current.Scene.First<BattleViewForDesign>() ?? new SceneObject(nameof(BattleViewForDesign)).Add<BattleViewForDesign>();

    public void OnBattleStart()
    {
        Manager.IsDeputyWinForTutorial = false;
        Run(Manager.StartUpdateASPE());
        Manager.IsBattleStarted = true;
        Manager.CurbattleTurn = 0;
    }

    public void OnEndBattle(long winner) => Manager.IsBattleStarted = false;

    public void ShowSuccessFlagwarEffect() { }

    public void ShowFailFlagwarEffect() { }

    public void OnShowBattleWeather(bool isShow) { }

    public string GetWeatherPath() => "";

    public void OnShowWeatherEffect(bool turnOn, string path) { }

    public void UpdateOnlyHP(long cmd_id, float delay) { }

    public void DeleteEffect(string path, float seconds) { }

    public void ClearAllEffects() { }
}
