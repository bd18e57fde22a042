/*
 * Answers by reflection, once per component type, which of four hooks it overrides; Scene reads
 * the flags to queue and register components.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Larkon.Engine;

[Flags]
enum Hooks { None = 0, Started = 1, Pump = 2, Frame = 4, LateFrame = 8 }

/// <summary>Finds which of these hooks a component type overrides, so that empty ones are never called.</summary>
static class HookTable
{
    static readonly ConcurrentDictionary<Type, Hooks> Known = new();

    public static Hooks Of(Component component) => Known.GetOrAdd(component.GetType(), Read);

    static Hooks Read(Type type)
    {
        var hooks = Hooks.None;
        foreach (var hook in new[] { Hooks.Started, Hooks.Pump, Hooks.Frame, Hooks.LateFrame })
        {
            // The flag's name completes the method's name, so Hooks.Frame looks up OnFrame;
            // renaming only one side makes the next line throw.
            var method = type.GetMethod("On" + hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, []);
            if (method!.DeclaringType != typeof(Component))
                hooks |= hook;
        }
        return hooks;
    }
}
