namespace Larkon.Engine;

/// <summary>A scene that is being loaded. Check once a frame whether it is done.</summary>
public sealed class SceneLoad(string name)
{
    public string Name { get; } = name;

    public bool IsDone { get; internal set; }
}

/// <summary>Changing scenes: all objects that are not marked to survive are destroyed.</summary>
public sealed partial class Scene
{
    SceneLoad? coming;

    /// <summary>The name of the scene that was loaded last.</summary>
    public string Name { get; private set; } = "";

    /// <summary>Raised when the old objects are destroyed and the new ones don't exist yet. Pending delayed calls are dropped here.</summary>
    public event Action<string>? Changing;

    /// <summary>Raised when the objects of the new scene exist.</summary>
    public event Action<string>? Loaded;

    /// <summary>Loads another scene at the end of this step.</summary>
    public SceneLoad Load(string name) => coming = new SceneLoad(name);

    internal void ChangeIfAsked()
    {
        if (coming is not { } load)
            return;
        coming = null;
        foreach (var root in RootList.ToArray())
            Leave(root);
        Name = load.Name;
        Changing?.Invoke(load.Name);
        Game.Current.Templates.TryBuild("Scenes/" + load.Name);
        load.IsDone = true;
        foreach (var listener in Delegate.EnumerateInvocationList(Loaded))
            Tell(listener, load.Name);
    }

    static void Leave(SceneObject thing)
    {
        if (!HasSurvivor(thing))
            thing.Destroy();
        else if (!thing.SurvivesSceneLoad)
            thing.Children.ToList().ForEach(Leave);
    }

    static bool HasSurvivor(SceneObject thing) => thing.SurvivesSceneLoad || thing.Children.Any(HasSurvivor);

    static void Tell(Action<string> listener, string scene)
    {
        try
        {
            listener(scene);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"{listener.Method.Name} after loading {scene}");
        }
    }
}
