using System.Collections;
using System.Reflection;
using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>The data in the client's objects of a running game as text, to compare two moments.</summary>
static class Memory
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>The data of all singletons by their types. Components of scenes that have ended are left out.</summary>
    public static Dictionary<Type, string> Read(Game game)
    {
        var slots = (object?[])typeof(Singletons).GetField("slots", Own)!.GetValue(game.Singletons)!;
        return slots.OfType<object>()
            .Select(one => one.GetType().Name == "Holder`1" ? one.GetType().GetField("Instance", Own)!.GetValue(one) : one)
            .OfType<object>()
            .Where(one => one is not Component { IsAlive: false })
            .ToDictionary(one => one.GetType(), Of);
    }

    public static string Of(object one) => string.Join('\n', Lines(one, "", []));

    static IEnumerable<string> Lines(object? value, string path, HashSet<object> above)
    {
        if (value is null or Delegate or MemberInfo or Task or Game or SceneObject or CSVStream)
            yield break;
        var type = value.GetType();
        if (value is string or DateTime or TimeSpan || type.IsPrimitive || type.IsEnum)
        {
            yield return $"{path} = {value}";
            yield break;
        }
        if (!type.IsValueType && !above.Add(value))
            yield break;
        var parts = value is IEnumerable list and not Component
            ? list.Cast<object?>().Select((part, index) => ($"[{index}]", part))
            : Fields(type).Select(field => ($".{field.Name}", field.GetValue(value)));
        foreach (var (name, part) in parts)
        {
            foreach (var line in Lines(part, path + name, above))
                yield return line;
        }
        above.Remove(value);
    }

    /// <summary>The fields of the client's own classes, without those of base classes from the engine.</summary>
    static IEnumerable<FieldInfo> Fields(Type? type)
    {
        for (; type != null && type.Namespace?.StartsWith("Larkon.Engine", StringComparison.Ordinal) != true; type = type.BaseType)
        {
            foreach (var field in type.GetFields(Own))
                yield return field;
        }
    }
}
