/*
 * Holds the root objects and drives the hooks of their components. Wake runs OnCreated and then
 * Switch, which enlists a component in the starting queue before OnEnabled. The next Frame moves
 * it from there into the run lists that its flags in HookTable name, calls OnStarted, and only
 * then runs OnFrame for the registered ones. End marks a component dead, and the run lists drop it
 * during their next run.
 */
namespace Larkon.Engine;

/// <summary>
/// All objects of a game, and the calls of their hooks. The loops go over a fixed count or a
/// copy, because a hook may create, switch off or destroy any object, its own included.
/// </summary>
public sealed partial class Scene
{
    readonly List<Component> starting = [];
    readonly HookList pumps = new();
    readonly HookList frames = new();
    readonly HookList lateFrames = new();
    readonly List<(SceneObject Doomed, double Due)> doomed = [];

    internal List<SceneObject> RootList { get; } = [];

    public IReadOnlyList<SceneObject> Roots => RootList;

    /// <summary>The first object with exactly this name, depth first, or null.</summary>
    public SceneObject? Find(string name, bool inactiveToo = false)
    {
        foreach (var root in RootList)
        {
            if (root.FindBelow(name, inactiveToo) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The first component of this type in the scene, or null.</summary>
    public T? First<T>(bool inactiveToo = false) where T : class
    {
        foreach (var root in RootList)
        {
            if (root.FirstBelow<T>(inactiveToo) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>
    /// Collects matches into one list, root by root; without a match the list is empty, not null.
    /// </summary>
    public List<T> All<T>(bool inactiveToo = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in RootList)
            root.AllBelow(found, inactiveToo);
        return found;
    }

    /// <summary>
    /// OnCreated may destroy the component or deactivate its object, so both are checked again
    /// before it is switched on.
    /// </summary>
    internal void Wake(Component component)
    {
        Call(component, static c => c.OnCreated(), nameof(Component.OnCreated));
        if (component.IsAlive && component.Owner.IsActive)
            Switch(component, true);
    }

    internal void Wake(List<Component> woken)
    {
        foreach (var component in woken)
        {
            if (component.IsAlive)
                Call(component, static c => c.OnCreated(), nameof(Component.OnCreated));
        }
        // A second pass, so that OnCreated has been called on the whole group before this loop
        // enables anything.
        foreach (var component in woken)
        {
            // An OnCreated above may already have switched this component on; IsEnlisted shows
            // that and prevents a second OnEnabled.
            if (component.IsAlive && component.Owner.IsActive && !component.IsEnlisted)
                Switch(component, true);
        }
    }

    internal void Switch(Component component, bool on)
    {
        if (!component.IsAlive)
            return;
        if (on)
        {
            Enlist(component);
            Call(component, static c => c.OnEnabled(), nameof(Component.OnEnabled));
        }
        else
        {
            component.StopRoutines();
            Call(component, static c => c.OnDisabled(), nameof(Component.OnDisabled));
        }
    }

    internal void End(Component component, bool wasActive)
    {
        // Cleared before the hooks run, so a Switch called from within them returns at once.
        component.IsAlive = false;
        component.StopRoutines();
        if (wasActive)
            Call(component, static c => c.OnDisabled(), nameof(Component.OnDisabled));
        Call(component, static c => c.OnDestroyed(), nameof(Component.OnDestroyed));
    }

    internal void DestroyLater(SceneObject target, double seconds) => doomed.Add((target, Game.Current.Time.Now + seconds));

    internal void Pump() => pumps.Run(static c => c.OnPump(), nameof(Component.OnPump));

    internal void Frame()
    {
        StartNewcomers();
        frames.Run(static c => c.OnFrame(), nameof(Component.OnFrame));
    }

    internal void LateFrame() => lateFrames.Run(static c => c.OnLateFrame(), nameof(Component.OnLateFrame));

    internal void DestroyDue(double now)
    {
        for (var i = 0; i < doomed.Count; i++)
        {
            if (doomed[i].Due > now)
                continue;
            var target = doomed[i].Doomed;
            // Removed before Destroy runs hooks that may append entries. Stepping back keeps the
            // neighbour: removing index 0 makes i -1, and the loop continues at 0 with the former
            // entry 1.
            doomed.RemoveAt(i--);
            target.Destroy();
        }
    }

    internal static void Call(Component component, Action<Component> hook, string name)
    {
        try
        {
            hook(component);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"{component.GetType().Name}.{name} of '{component.Owner.Name}'");
        }
    }

    /// <summary>Queues a component for the next frame, which registers and starts it. One that overrides none of its hooks counts as started at once.</summary>
    void Enlist(Component component)
    {
        if (component.IsEnlisted)
            return;
        // Stays set after the start, so disabling and enabling again doesn't register the
        // component twice.
        component.IsEnlisted = true;
        if (HookTable.Of(component) != Hooks.None)
            starting.Add(component);
        else
            component.HasStarted = true;
    }

    void StartNewcomers()
    {
        // Components enlisted by an OnStarted land behind this count. With 3 queued and a fourth
        // added meanwhile, the final RemoveRange takes 3 and leaves the fourth for the next frame.
        var count = starting.Count;
        for (var i = 0; i < count; i++)
        {
            var component = starting[i];
            if (!component.IsAlive)
                continue;
            if (!component.Owner.IsActive)
            {
                // Deactivated before its start: clearing the mark lets the next Switch queue it
                // again, otherwise it would never start.
                component.IsEnlisted = false;
                continue;
            }
            // Set before OnStarted, so the hook already sees it as true, and it stays true if the
            // hook throws.
            component.HasStarted = true;
            var hooks = HookTable.Of(component);
            if (hooks.HasFlag(Hooks.Pump))
                pumps.Add(component);
            if (hooks.HasFlag(Hooks.Frame))
                frames.Add(component);
            if (hooks.HasFlag(Hooks.LateFrame))
                lateFrames.Add(component);
            if (hooks.HasFlag(Hooks.Started))
                Call(component, static c => c.OnStarted(), nameof(Component.OnStarted));
        }
        starting.RemoveRange(0, count);
    }
}
