namespace Larkon.Client;

/// <summary>Finds the only component of its type in the scene. It is created if it doesn't exist, also after a change of the scene.</summary>
public static class SceneService
{
    sealed class Holder<T> where T : Component { public T? Instance; }

    public static T Of<T>() where T : Component, new()
    {
        var holder = Singleton<Holder<T>>.Instance;
        if (!holder.Instance.Exists())
            holder.Instance = Game.Current.Scene.First<T>() ?? new SceneObject(typeof(T).Name).Add<T>();
        return holder.Instance;
    }
}
