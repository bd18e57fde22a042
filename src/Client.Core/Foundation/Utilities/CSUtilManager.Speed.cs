namespace Larkon.Client;

/// <summary>The speed of game time, for effects, animations and delays. It is kept during a pause.</summary>
public static partial class CSUtilManager
{
    const float BaseSpeed = 1;

    sealed class Chosen { public float Speed { get; set; } = BaseSpeed; }

    public static float GetCurrGameSpeed => Singleton<Chosen>.Instance.Speed;

    public static void SetGameSpeed(float speed) => Game.Current.Time.Scale = Singleton<Chosen>.Instance.Speed = speed;

    /// <summary>Real seconds for a second of the game.</summary>
    public static float GetRealGameSpeed => BaseSpeed / GetCurrGameSpeed;

    /// <summary>Restores the normal speed.</summary>
    public static void OnGameBaseSpeed() => SetGameSpeed(BaseSpeed);

    public static void OnGamePause() => Game.Current.Time.Scale = 0;

    public static void OnGameResume() => SetGameSpeed(GetCurrGameSpeed);
}
