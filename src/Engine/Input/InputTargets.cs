using System.Numerics;

namespace Larkon.Engine;

/// <summary>Something that the pointer can hit. A target that was pressed also gets the release, wherever the pointer is by then.</summary>
public interface IPointerTarget
{
    bool IsAlive { get; }

    /// <summary>Whether the target continues what was there a moment ago, like the next line of a conversation. Quick clicks are meant for it, too.</summary>
    bool GoesOn => false;

    /// <summary>
    /// Identifies what a click on the target does. When a window is refilled, a new button may do the same as the old one, or
    /// the same button something else. 0 for targets that are not distinguished, such as those that move about on a map.
    /// </summary>
    int Meaning => 0;

    /// <summary>The target that gets a wheel event if this one has not used it, or null.</summary>
    IPointerTarget? Outer => null;

    /// <returns>Whether the target has used a wheel event. For other events the result is ignored.</returns>
    bool OnPointer(in PointerEvent e);
}

/// <summary>A target that handles drags itself, and decides whether a release over it is still a click.</summary>
public interface IDragSource : IPointerTarget
{
    /// <summary>Whether a press and release on the target are a click.</summary>
    bool IsClick(bool afterDrag) => !afterDrag;
}

/// <summary>A layer of pointer targets. <see cref="Router"/> asks the layers from front to back.</summary>
public interface IPointerLayer
{
    /// <summary>The frontmost target at this point; null if the next layer should be asked.</summary>
    IPointerTarget? Hit(Vector2 point);
}

/// <summary>Something that text can be typed into.</summary>
public interface ITypingTarget : IKeyTarget;

/// <summary>Something that gets the keys while it has the focus.</summary>
public interface IKeyTarget
{
    bool IsAlive { get; }

    void OnFocus(bool has);

    void OnKey(in InputEvent e);
}

/// <summary>Passes events to targets. An exception is logged, so that other targets still get their events.</summary>
static class InputTargets
{
    /// <summary>The target, or null if it is destroyed or switched off: then it gets no input.</summary>
    public static IPointerTarget? Living(IPointerTarget? target) => target is { IsAlive: true } and not Component { Owner.IsActive: false } ? target : null;

    public static IKeyTarget? Living(IKeyTarget? target) => target is { IsAlive: true } and not Component { Owner.IsActive: false } ? target : null;

    public static bool Tell(IPointerTarget? target, in PointerEvent e)
    {
        if (target is not { IsAlive: true })
            return false;
        try
        {
            return target.OnPointer(e);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"{e.Act} on {target}");
            return true;
        }
    }

    public static void Tell(IKeyTarget? target, bool hasFocus)
    {
        try
        {
            target?.OnFocus(hasFocus);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"{(hasFocus ? "Entering" : "Leaving")} {target}");
        }
    }

    public static void Tell(IKeyTarget target, in InputEvent e)
    {
        try
        {
            target.OnKey(e);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"{e.Kind} in {target}");
        }
    }
}
