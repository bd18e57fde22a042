namespace Larkon.Client;

/// <summary>How fast game time runs: effects, tweens and whatever waits. After a pause it runs as before.</summary>
public static partial class CSUtilManager
{
    sealed class Chosen { public float Speed { get; set; } = 1; }

    public static float GetCurrGameSpeed => Singleton<Chosen>.Instance.Speed;

    public static void SetGameSpeed(float speed) => Game.Current.Time.Scale = Singleton<Chosen>.Instance.Speed = speed;

    public static void OnGamePause() => Game.Current.Time.Scale = 0;

    public static void OnGameResume() => SetGameSpeed(GetCurrGameSpeed);
}
