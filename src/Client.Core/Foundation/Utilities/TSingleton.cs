namespace Larkon.Client;

/// <summary>
/// The base of components of which there is only one. It is created when first used, survives changes of the scene, and is created again if it was destroyed.
/// </summary>
public abstract class TSingleton<T> : Component where T : TSingleton<T>, new()
{
    public static T Instance => SceneService.Of<T>();

    /// <summary>Destroys a second instance that comes with a scene.</summary>
    protected override void OnStarted()
    {
        if (Instance == this)
            Owner.SurvivesSceneLoad = true;
        else
            Owner.Destroy();
    }
}
