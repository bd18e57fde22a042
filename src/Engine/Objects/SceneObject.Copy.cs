using System.Collections.Concurrent;
using System.Reflection;

namespace Larkon.Engine;

/// <summary>Copying objects: settings are copied, subscribers and running tasks are not.</summary>
public sealed partial class SceneObject
{
    static readonly ConcurrentDictionary<Type, PropertyInfo[]> Settable = new();

    /// <summary>
    /// Makes an independent copy with everything below. References to objects inside the
    /// original point into the copy, styles are copied, all other values are shared.
    /// </summary>
    public SceneObject Duplicate(SceneObject? parent, string? name = null)
    {
        var copies = new Dictionary<object, object>();
        return Build(name ?? Name, parent, copy =>
        {
            Pair(this, copy, copies);
            foreach (var (original, made) in copies)
            {
                if (original is Component component)
                    CopyFields(component, (Component)made, copies);
            }
            copy.ActiveSelf = ActiveSelf;
        });
    }

    /// <summary>Copies the settings of a component to the object's own one of the same type, which is added if it is missing.</summary>
    public T CopyComponent<T>(T source) where T : Component
    {
        if (components.Find(one => one.GetType() == source.GetType()) is { } own)
        {
            CopyFields(source, own, []);
            return (T)own;
        }
        var copy = (T)Activator.CreateInstance(source.GetType())!;
        copy.Owner = this;
        CopyFields(source, copy, []);
        return Add(copy);
    }

    static void Pair(SceneObject original, SceneObject copy, Dictionary<object, object> copies)
    {
        copies[original] = copy;
        (copy.Tag, copy.Layer) = (original.Tag, original.Layer);
        (copy.LocalPosition, copy.LocalRotation, copy.LocalScale) = (original.LocalPosition, original.LocalRotation, original.LocalScale);
        foreach (var component in original.components)
            copies[component] = copy.Add((Component)Activator.CreateInstance(component.GetType())!);
        foreach (var child in original.children)
        {
            var inner = copy.AddChild(child.Name);
            Pair(child, inner, copies);
            inner.ActiveSelf = child.ActiveSelf;
        }
    }

    static void CopyFields(Component original, Component copy, Dictionary<object, object> copies)
    {
        var fields = Settable.GetOrAdd(original.GetType(), static type =>
            [.. type.GetProperties(BindingFlags.Instance | BindingFlags.Public)
                .Where(property => property.GetMethod?.IsPublic == true && property.SetMethod?.IsPublic == true && property.GetIndexParameters().Length == 0)]);
        foreach (var field in fields)
        {
            var value = field.GetValue(original);
            if (value is Style style)
                value = style.Copy();
            else if (value != null && copies.TryGetValue(value, out var inside))
                value = inside;
            field.SetValue(copy, value);
        }
    }
}
