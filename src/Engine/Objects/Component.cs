using System.Diagnostics.CodeAnalysis;

namespace Larkon.Engine;

/// <summary>
/// A part of a <see cref="SceneObject"/> that gives it behaviour. Override the hooks that are needed; only those are called.
/// A hook that fails is logged and costs that one call.
/// </summary>
public abstract partial class Component
{
    SceneObject? owner;

    /// <summary>The object that this part belongs to.</summary>
    public SceneObject Owner
    {
        get => owner ?? throw new InvalidOperationException($"{GetType().Name} belongs to no object yet.");
        internal set => owner = value;
    }

    public Scene Scene => Owner.Scene;

    /// <summary>False once the object is destroyed or this part was taken off it.</summary>
    public bool IsAlive { get; internal set; }

    /// <summary>True from the first frame on, when <see cref="OnStarted"/> has run.</summary>
    public bool HasStarted { get; internal set; }

    public override string ToString() => owner is null ? GetType().Name : $"{GetType().Name} '{owner.Name}'";

    /// <summary>Runs inside the creating call, when the whole tree stands and all authored values are in place.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>Runs whenever the object becomes active in its tree, the first time included.</summary>
    protected internal virtual void OnEnabled() { }

    /// <summary>Runs once before the first frame, never inside the creating call: the creator sets things up in between.</summary>
    protected internal virtual void OnStarted() { }

    /// <summary>Runs first in each step: for the few roots that take in packets and waiting commands.</summary>
    protected internal virtual void OnPump() { }

    protected internal virtual void OnFrame() { }

    /// <summary>Runs each step after every <see cref="OnFrame"/>, all tasks and tweens: for what follows other objects.</summary>
    protected internal virtual void OnLateFrame() { }

    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnDestroyed() { }
}

public static class ExistenceExtensions
{
    /// <summary>Whether a held reference still means something: it was set, and nobody has destroyed it since.</summary>
    public static bool Exists([NotNullWhen(true)] this SceneObject? held) => held is { IsAlive: true };

    /// <inheritdoc cref="Exists(SceneObject?)"/>
    public static bool Exists([NotNullWhen(true)] this Component? held) => held is { IsAlive: true };
}
