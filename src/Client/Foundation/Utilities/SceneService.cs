namespace Larkon.Client;

/// <summary>Finds the one service of its kind that lives in the scene, or makes it there, also after the last one went with its scene.</summary>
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
