using System.Collections.Concurrent;
using System.Reflection;

namespace Larkon.Engine;

/// <summary>A property that a template sets by name, ignoring case; dots lead to properties of its value ("style.fontSize").</summary>
sealed class FieldPath
{
    static readonly ConcurrentDictionary<(Type, string), FieldPath?> Known = new();

    readonly PropertyInfo[] way;
    readonly PropertyInfo last;

    FieldPath(PropertyInfo[] way, PropertyInfo last) => (this.way, this.last) = (way, last);

    public Type Type => last.PropertyType;

    public static FieldPath? Of(Type type, string path) => Known.GetOrAdd((type, path), static key => Find(key.Item1, key.Item2));

    public void Set(object target, object? value)
    {
        foreach (var step in way)
            target = step.GetValue(target)!;
        last.SetValue(target, value);
    }

    static FieldPath? Find(Type type, string path)
    {
        var way = new List<PropertyInfo>();
        foreach (var name in path.Split('.'))
        {
            var property = FindProperty(way.Count == 0 ? type : way[^1].PropertyType, name);
            if (property is null)
                return null;
            way.Add(property);
        }
        return way[^1].CanWrite ? new FieldPath([.. way[..^1]], way[^1]) : null;
    }

    /// <summary>The property of this name that is declared nearest to the type: a derived class may hide that of its base.</summary>
    static PropertyInfo? FindProperty(Type type, string name)
    {
        for (var at = type; at != null; at = at.BaseType)
        {
            var own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly | BindingFlags.IgnoreCase;
            if (at.GetProperty(name, own) is { } found)
                return found;
        }
        return null;
    }
}
