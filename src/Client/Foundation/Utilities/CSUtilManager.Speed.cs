namespace Larkon.Client;

/// <summary>How fast game time runs: effects, tweens and whatever waits. After a pause it runs as before.</summary>
public static partial class CSUtilManager
{
    const float BaseSpeed = 1;

    sealed class Chosen { public float Speed { get; set; } = BaseSpeed; }

    public static float GetCurrGameSpeed => Singleton<Chosen>.Instance.Speed;

    public static void SetGameSpeed(float speed) => Game.Current.Time.Scale = Singleton<Chosen>.Instance.Speed = speed;

    /// <summary>How long a second of the game takes by the clock on the wall.</summary>
    public static float GetRealGameSpeed => BaseSpeed / GetCurrGameSpeed;

    /// <summary>Lets time run as everybody knows it.</summary>
    public static void OnGameBaseSpeed() => SetGameSpeed(BaseSpeed);

    public static void OnGamePause() => Game.Current.Time.Scale = 0;

    public static void OnGameResume() => SetGameSpeed(GetCurrGameSpeed);
}
