/*
 * Searches the loaded assemblies for a concrete subclass of Component by its bare name, and keeps
 * each answer for the whole process.
 */
using System.Collections.Concurrent;

namespace Larkon.Engine;

/// <summary>Finds the component class that an element of a template names, in any assembly of the program.</summary>
static class ComponentTypes
{
    static readonly ConcurrentDictionary<string, Type?> Known = new();

    /// <summary>
    /// A null answer is kept too, so an assembly has to be loaded before the first search for a
    /// name in it. Case counts.
    /// </summary>
    public static Type? Find(string name) => Known.GetOrAdd(name, static wanted =>
        AppDomain.CurrentDomain.GetAssemblies()
            .Where(assembly => assembly == typeof(Component).Assembly
                || assembly.GetReferencedAssemblies().Any(used => used.Name == typeof(Component).Assembly.GetName().Name))
            .SelectMany(assembly => assembly.GetTypes())
            .Where(type => type.Name == wanted && !type.IsAbstract && type.IsSubclassOf(typeof(Component)))
            .ToArray() switch
        {
            [] => null,
            [var type] => type,
            [var type, var other, ..] => throw new InvalidOperationException($"A template can't tell {type} from {other}: give one another name."),
        });
}
