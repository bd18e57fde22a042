namespace Larkon.Engine;

/// <summary>A scene that is on its way in. Ask once a frame whether it is there.</summary>
public sealed class SceneLoad(string name)
{
    public string Name { get; } = name;

    public bool IsDone { get; internal set; }
}

/// <summary>Changing scenes: everything goes that was not marked to survive.</summary>
public sealed partial class Scene
{
    SceneLoad? coming;

    /// <summary>The scene that was loaded last.</summary>
    public string Name { get; private set; } = "";

    /// <summary>Raised when the old objects are gone and the new scene's are about to be made; pending named calls end here.</summary>
    public event Action<string>? Changing;

    /// <summary>Raised when the new scene's own objects stand.</summary>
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
