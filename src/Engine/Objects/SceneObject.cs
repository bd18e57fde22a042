using System.Runtime.InteropServices;

namespace Larkon.Engine;

/// <summary>An object of a scene, with a name, a place, ordered children and ordered components. Names need not be unique.</summary>
public sealed partial class SceneObject
{
    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    bool awake;
    bool active = true;

    /// <summary>
    /// Creates an object as the last child of its parent, or as the last root, and runs its hooks at once. Below a
    /// destroyed parent it is created destroyed, so code that goes on filling a closed window does no harm.
    /// </summary>
    public SceneObject(string name, SceneObject? parent = null) : this(name, parent, Game.Current.Scene, awake: true) { }

    SceneObject(string name, SceneObject? parent, Scene scene, bool awake)
    {
        Name = name;
        Scene = scene;
        IsAlive = parent is null || parent.IsAlive;
        this.awake = awake;
        Parent = parent;
        Siblings.Add(this);
        IsActive = parent is null || parent.IsActive;
    }

    public string Name { get; set; }

    /// <summary>A free text by which a few special objects are found.</summary>
    public string Tag { get; set; } = "";

    /// <summary>The drawing layer: cameras choose which layers they show.</summary>
    public int Layer { get; set; }

    public Scene Scene { get; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>The children for code that walks the tree in every frame. They must not change meanwhile.</summary>
    internal ReadOnlySpan<SceneObject> ChildSpan => CollectionsMarshal.AsSpan(children);

    /// <inheritdoc cref="ChildSpan"/>
    internal ReadOnlySpan<Component> ComponentSpan => CollectionsMarshal.AsSpan(components);

    /// <summary>False once the object is destroyed, even if other code still holds a reference to it.</summary>
    public bool IsAlive { get; private set; }

    /// <summary>Keeps the object and its subtree when another scene is loaded. Its parents are kept, too, but not their other children.</summary>
    public bool SurvivesSceneLoad { get; set; }

    /// <summary>Whether the object and all its parents are switched on.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The object's own switch. It is only active if its parents are active, too.</summary>
    public bool ActiveSelf
    {
        get => active;
        set
        {
            active = value;
            RefreshActive();
        }
    }

    List<SceneObject> Siblings => Parent?.children ?? Scene.RootList;

    /// <summary>
    /// Builds a whole tree before any of its hooks run: <paramref name="build"/> adds children and
    /// components to the root. Then the components are created, parents first, and enabled after that.
    /// </summary>
    public static SceneObject Build(string name, SceneObject? parent, Action<SceneObject> build)
    {
        var root = new SceneObject(name, parent, Game.Current.Scene, awake: false);
        try
        {
            build(root);
        }
        catch
        {
            root.Destroy();
            throw;
        }
        root.Wake();
        return root;
    }

    /// <summary>Adds a child. Within <see cref="Build"/> its hooks wait until the whole tree is built.</summary>
    public SceneObject AddChild(string name) => new(name, this, Scene, awake);

    public T Add<T>() where T : Component, new() => Add(new T());

    public T Add<T>(T component) where T : Component
    {
        component.Owner = this;
        component.IsAlive = IsAlive;
        components.Add(component);
        if (awake && IsAlive)
            Scene.Wake(component);
        return component;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>Removes a component and destroys it.</summary>
    public void Remove(Component component)
    {
        if (components.Remove(component))
            Scene.End(component, wasActive: IsActive);
    }

    /// <summary>Makes the object the last child of another parent, or the last root if that is null.</summary>
    /// <param name="keepPlace">True keeps its place in the world, false its local values.</param>
    public void SetParent(SceneObject? parent, bool keepPlace = true)
    {
        if (!IsAlive)
            return;
        if (parent is { IsAlive: false })
        {
            Destroy();
            return;
        }
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"'{Name}' can't hang under its own child '{parent!.Name}'.");
        }
        var (position, rotation, scale) = (WorldPosition, WorldRotation, WorldScale);
        Siblings.Remove(this);
        Parent = parent;
        Siblings.Add(this);
        MarkMoved();
        if (keepPlace)
            SetWorldPlace(position, rotation, scale);
        RefreshActive();
    }

    /// <summary>Destroys the object and everything below it, at once: nothing finds, draws or calls it afterwards, and its name is free.</summary>
    public void Destroy()
    {
        if (!IsAlive)
            return;
        Siblings.Remove(this);
        var ended = new List<(Component, bool)>();
        MarkDead(ended);
        foreach (var (component, wasActive) in ended)
            Scene.End(component, wasActive);
    }

    /// <summary>Destroys the object after some seconds of game time, if it still exists then.</summary>
    public void Destroy(double afterSeconds)
    {
        if (afterSeconds <= 0)
            Destroy();
        else
            Scene.DestroyLater(this, afterSeconds);
    }

    public void DestroyChildren()
    {
        foreach (var child in children.ToArray())
            child.Destroy();
    }

    public override string ToString() => IsAlive ? Name : $"{Name} (destroyed)";

    void Wake()
    {
        var woken = new List<Component>();
        MarkAwake(woken);
        Scene.Wake(woken);
    }

    void MarkAwake(List<Component> woken)
    {
        awake = true;
        woken.AddRange(components);
        foreach (var child in children)
            child.MarkAwake(woken);
    }

    void MarkDead(List<(Component, bool)> ended)
    {
        IsAlive = false;
        foreach (var component in components)
            ended.Add((component, IsActive && awake));
        IsActive = false;
        foreach (var child in children)
            child.MarkDead(ended);
    }

    void RefreshActive()
    {
        var now = IsAlive && active && (Parent is null || Parent.IsActive);
        if (now == IsActive)
            return;
        IsActive = now;
        if (awake)
        {
            foreach (var component in components.ToArray())
                Scene.Switch(component, now);
        }
        foreach (var child in children.ToArray())
            child.RefreshActive();
    }
}
