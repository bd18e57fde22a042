namespace Larkon.Client;

/// <summary>
/// The base of the services that live on an object of the scene: found or made at first use, kept when the scene changes, and
/// made anew after somebody destroyed them.
/// </summary>
public abstract class TSingleton<T> : Component where T : TSingleton<T>, new()
{
    sealed class Holder { public T? Instance; }

    public static T Instance
    {
        get
        {
            var holder = Singleton<Holder>.Instance;
            if (!holder.Instance.Exists())
                holder.Instance = Game.Current.Scene.First<T>() ?? new SceneObject(typeof(T).Name).Add<T>();
            return holder.Instance;
        }
    }

    /// <summary>A second one that a scene brings along goes; the first stays for good.</summary>
    protected override void OnStarted()
    {
        if (Instance == this)
            Owner.SurvivesSceneLoad = true;
        else
            Owner.Destroy();
    }
}
