namespace Larkon.Engine;

public sealed partial class SceneObject
{
    /// <summary>The first component of this type, derived ones included.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T found)
                return found;
        }
        return null;
    }

    /// <summary>The nearest component of this type on the object itself or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var at = this; at != null; at = at.Parent)
        {
            if (at.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The first component of this type in the subtree, the object itself first, depth first.</summary>
    public T? FirstBelow<T>(bool inactiveToo = true) where T : class
    {
        if (!inactiveToo && !IsActive)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in children)
        {
            if (child.FirstBelow<T>(inactiveToo) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>All components of this type in the subtree, the object's own first, depth first.</summary>
    public List<T> AllBelow<T>(bool inactiveToo = true) where T : class
    {
        var found = new List<T>();
        AllBelow(found, inactiveToo);
        return found;
    }

    /// <inheritdoc cref="AllBelow{T}(bool)"/>
    public void AllBelow<T>(List<T> found, bool inactiveToo = true) where T : class
    {
        if (!inactiveToo && !IsActive)
            return;
        foreach (var component in components)
        {
            if (component is T one)
                found.Add(one);
        }
        foreach (var child in children)
            child.AllBelow(found, inactiveToo);
    }

    /// <summary>The first object with exactly this name in the subtree, the object itself first. A slash is part of the name, not of a path.</summary>
    public SceneObject? FindBelow(string name, bool inactiveToo = true)
    {
        if (!inactiveToo && !IsActive)
            return null;
        if (Name == name)
            return this;
        foreach (var child in children)
        {
            if (child.FindBelow(name, inactiveToo) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>A child by its name, or a deeper object by the names on the way, with slashes between them.</summary>
    public SceneObject? Child(string path)
    {
        foreach (var child in children)
        {
            if (child.Name == path)
                return child;
            if (path.Length > child.Name.Length && path[child.Name.Length] == '/'
                && path.StartsWith(child.Name, StringComparison.Ordinal) && child.Child(path[(child.Name.Length + 1)..]) is { } deeper)
                return deeper;
        }
        return null;
    }
}
