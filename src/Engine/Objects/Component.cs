using System.Diagnostics.CodeAnalysis;

namespace Larkon.Engine;

/// <summary>
/// A part of a <see cref="SceneObject"/> that gives it behaviour. Override the hooks that are
/// needed; only those are called. An exception in a hook is logged and ends only that call.
/// </summary>
public abstract partial class Component
{
    SceneObject? owner;

    /// <summary>The object that this component belongs to.</summary>
    public SceneObject Owner
    {
        get => owner ?? throw new InvalidOperationException($"{GetType().Name} belongs to no object yet.");
        internal set => owner = value;
    }

    public Scene Scene => Owner.Scene;

    /// <summary>False once the object is destroyed or this component was removed.</summary>
    public bool IsAlive { get; internal set; }

    /// <summary>True from the component's first frame on.</summary>
    public bool HasStarted { get; internal set; }

    public override string ToString() => owner is null ? GetType().Name : $"{GetType().Name} '{owner.Name}'";

    /// <summary>Runs inside the call that creates the object, when the whole tree exists and has the values of its template.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>Runs whenever the object becomes active, the first time included.</summary>
    protected internal virtual void OnEnabled() { }

    /// <summary>Runs once before the first frame, after the code that creates the object has set it up.</summary>
    protected internal virtual void OnStarted() { }

    /// <summary>Runs first in each step, for the few components that handle packets and waiting commands.</summary>
    protected internal virtual void OnPump() { }

    protected internal virtual void OnFrame() { }

    /// <summary>Runs in each step after every <see cref="OnFrame"/>, all tasks and tweens: for what follows other objects.</summary>
    protected internal virtual void OnLateFrame() { }

    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnDestroyed() { }
}

public static class ExistenceExtensions
{
    /// <summary>Whether the reference is set and the object has not been destroyed since.</summary>
    public static bool Exists([NotNullWhen(true)] this SceneObject? held) => held is { IsAlive: true };

    /// <inheritdoc cref="Exists(SceneObject?)"/>
    public static bool Exists([NotNullWhen(true)] this Component? held) => held is { IsAlive: true };
}
