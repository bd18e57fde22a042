using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// What is made of widget templates and is no window. Single things are there once and are found by the name of their template;
/// of others there are many, such as the name tags over troops, each with a name that its maker gives it.
/// </summary>
public sealed class CS2DAssetManager : IAccountState, IDisposable
{
    readonly Dictionary<string, SceneObject> singles = [];
    readonly Dictionary<string, List<SceneObject>> groups = [];

    public static CS2DAssetManager Instance => Singleton<CS2DAssetManager>.Instance;

    /// <summary>Under what everything made of widgets hangs.</summary>
    public static SceneObject UIMainRoot =>
        Game.Current.Widgets.Root?.Owner ?? new SceneObject("Wdg_Root") { Tag = "Wdg_Root" }.Add<WidgetRoot>().Owner;

    /// <summary>Builds the template of a row of the table of screens, or the one with this path.</summary>
    /// <returns>Null when there is no such template.</returns>
    public static SceneObject? GetUIPrefab(string name, SceneObject? parent) =>
        Game.Current.Templates.TryBuild(CSVDataParser.Instance.GetUINamePath(name) is { Length: > 0 } path ? path : name, parent, name);

    /// <inheritdoc cref="OpenGO(string, SceneObject?, Vector3)"/>
    public SceneObject? OpenGO(string name) => OpenGO(name, UIMainRoot, Vector3.Zero);

    /// <summary>Shows a single thing in front of everything else, and makes it when it is not there.</summary>
    /// <param name="parent">Null for a thing that stands in the scene.</param>
    /// <param name="position">Where a new one comes to stand; one that was there stays in its place.</param>
    /// <returns>Null when there is no such template.</returns>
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

    /// <summary>Whether a single thing has been made, shown or not.</summary>
    public bool IsGO(string name) => FindGO(name) != null;

    /// <summary>Brings a single thing to the front, and leaves it hidden if it is.</summary>
    /// <returns>Null when it has not been made.</returns>
    public SceneObject? GetGO(string name)
    {
        if (FindGO(name) is { } thing)
            CSUIDepthManager.Instance.OpenUIDepth(thing);
        return FindGO(name);
    }

    /// <summary>Shows or hides a single thing, which is made if need be: so it can wait unseen.</summary>
    public void SetActiveGO(string name, bool active) => (FindGO(name) ?? OpenGO(name))?.ActiveSelf = active;

    /// <summary>Hides a single thing until it is opened again.</summary>
    public void CloseGO(string name) => FindGO(name)?.ActiveSelf = false;

    public void DestroyGO(string name)
    {
        if (singles.Remove(name, out var thing))
            thing.Destroy();
    }

    /// <summary>Makes one more of a group.</summary>
    /// <param name="template">The name of the group too.</param>
    /// <param name="name">By which this one is found again.</param>
    /// <param name="parent">What it hangs below, if not the root of everything.</param>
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

    /// <summary>All that are left of a group, the oldest first.</summary>
    public IReadOnlyList<SceneObject> GetClones(string template) => groups.GetValueOrDefault(template)?.FindAll(one => one.IsAlive) ?? [];

    /// <summary>Hides a whole group.</summary>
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

    /// <summary>Everything goes with the account.</summary>
    public void Dispose()
    {
        singles.Keys.ToList().ForEach(DestroyGO);
        groups.Keys.ToList().ForEach(DestroyClones);
    }

    SceneObject? FindGO(string name) => singles.GetValueOrDefault(name) is { IsAlive: true } thing ? thing : null;
}
