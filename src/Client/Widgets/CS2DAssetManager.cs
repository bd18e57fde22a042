using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// Builds objects from widget templates that are not windows. A single object exists once, and is found by its template's name. Clones are many objects from
/// the same template, such as the name tags of troops, each with its own name.
/// </summary>
public sealed class CS2DAssetManager : IAccountState, IDisposable
{
    readonly Dictionary<string, SceneObject> singles = [];
    readonly Dictionary<string, List<SceneObject>> groups = [];

    public static CS2DAssetManager Instance => Singleton<CS2DAssetManager>.Instance;

    /// <summary>The root object of everything made of widgets. It is created if it doesn't exist.</summary>
    public static SceneObject UIMainRoot =>
        Game.Current.Widgets.Root?.Owner ?? new SceneObject("Wdg_Root") { Tag = "Wdg_Root" }.Add<WidgetRoot>().Owner;

    /// <summary>Builds the template that a row of the table of screens names, or the one with this path.</summary>
    /// <returns>Null if there is no such template.</returns>
    public static SceneObject? GetUIPrefab(string name, SceneObject? parent) =>
        Game.Current.Templates.TryBuild(CSVDataParser.Instance.GetUINamePath(name) is { Length: > 0 } path ? path : name, parent, name);

    /// <inheritdoc cref="OpenGO(string, SceneObject?, Vector3)"/>
    public SceneObject? OpenGO(string name) => OpenGO(name, UIMainRoot, Vector3.Zero);

    /// <summary>Shows a single object in front of everything else, and builds it if it doesn't exist.</summary>
    /// <param name="parent">Null for an object that stands in the scene.</param>
    /// <param name="position">Only for a new object; one that exists keeps its position.</param>
    /// <returns>Null if there is no such template.</returns>
    public SceneObject? OpenGO(string name, SceneObject? parent, Vector3 position)
    {
        if (FindGO(name) is not { } thing)
        {
            if (GetUIPrefab(name, parent) is not { } made)
                return null;
            singles[name] = thing = made;
            thing.LocalPosition = position;
        }
        else if (thing.Parent != parent)
            thing.SetParent(parent, keepPlace: false);
        thing.ActiveSelf = true;
        CSUIDepthManager.Instance.OpenUIDepth(thing);
        return thing;
    }

    /// <summary>Whether a single object exists, visible or not.</summary>
    public bool IsGO(string name) => FindGO(name) != null;

    /// <summary>Brings a single object to the front. A hidden one stays hidden.</summary>
    /// <returns>Null if it doesn't exist.</returns>
    public SceneObject? GetGO(string name)
    {
        if (FindGO(name) is { } thing)
            CSUIDepthManager.Instance.OpenUIDepth(thing);
        return FindGO(name);
    }

    /// <summary>Shows or hides a single object. It is built if it doesn't exist, even if it is to be hidden.</summary>
    public void SetActiveGO(string name, bool active) => (FindGO(name) ?? OpenGO(name))?.ActiveSelf = active;

    public void CloseGO(string name) => FindGO(name)?.ActiveSelf = false;

    public void DestroyGO(string name)
    {
        if (singles.Remove(name, out var thing))
            thing.Destroy();
    }

    /// <summary>Builds one more clone of a template.</summary>
    /// <param name="template">The template's name or path, by which the clones are found together.</param>
    /// <param name="name">The name of this clone.</param>
    /// <param name="parent">The parent object; null for the root.</param>
    public SceneObject? OpenClone(string template, string name, SceneObject? parent = null)
    {
        if (GetUIPrefab(template, parent ?? UIMainRoot) is not { } made)
            return null;
        made.Name = name;
        if (!groups.TryGetValue(template, out var group))
            groups[template] = group = [];
        group.RemoveAll(one => !one.IsAlive);
        group.Add(made);
        CSUIDepthManager.Instance.OpenUIDepth(made);
        return made;
    }

    public SceneObject? GetClone(string template, string name) =>
        groups.GetValueOrDefault(template)?.Find(one => one.IsAlive && one.Name == name);

    /// <summary>All clones of a template that still exist, the oldest first.</summary>
    public IReadOnlyList<SceneObject> GetClones(string template) => groups.GetValueOrDefault(template)?.FindAll(one => one.IsAlive) ?? [];

    /// <summary>Hides all clones of a template.</summary>
    public void CloseClones(string template)
    {
        foreach (var clone in GetClones(template))
            clone.ActiveSelf = false;
    }

    public void DestroyClone(string template, string name)
    {
        while (GetClone(template, name) is { } clone)
            clone.Destroy();
    }

    public void DestroyClones(string template)
    {
        if (groups.Remove(template, out var group))
            group.ForEach(one => one.Destroy());
    }

    /// <summary>Called when the player logs out.</summary>
    public void Dispose()
    {
        singles.Keys.ToList().ForEach(DestroyGO);
        groups.Keys.ToList().ForEach(DestroyClones);
    }

    SceneObject? FindGO(string name) => singles.GetValueOrDefault(name) is { IsAlive: true } thing ? thing : null;
}
