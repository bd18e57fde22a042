namespace Larkon.Client;

/// <summary>
/// The base of the services that live on an object of the scene: found or made at first use, kept when the scene changes, and
/// made anew after somebody destroyed them.
/// </summary>
public abstract class TSingleton<T> : Component where T : TSingleton<T>, new()
{
    public static T Instance => SceneService.Of<T>();

    /// <summary>A second one that a scene brings along goes; the first stays for good.</summary>
    protected override void OnStarted()
    {
        if (Instance == this)
            Owner.SurvivesSceneLoad = true;
        else
            Owner.Destroy();
    }
}
