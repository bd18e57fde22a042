using System.Numerics;

namespace Larkon.Engine;

/// <summary>Something that can lie under the pointer. It keeps what was pressed on it until the release, wherever that is.</summary>
public interface IPointerTarget
{
    bool IsAlive { get; }

    /// <summary>When the target came onto the screen, in real seconds. Whoever clicks twice in a hurry doesn't mean what has come in between.</summary>
    double Since => double.NegativeInfinity;

    /// <summary>Whether it only goes on with what was there, as the next line of a talk does. It can be clicked at once.</summary>
    bool GoesOn => false;

    /// <summary>
    /// Tells apart what clicks do: a window that is filled anew may have another button there for the same thing, or the same one for the next thing. What
    /// moves about on a map has none.
    /// </summary>
    int Meaning => 0;

    /// <summary>Hears what is left over: a wheel that nothing inside has used.</summary>
    IPointerTarget? Outer => null;

    /// <returns>Whether the target used a wheel; other answers are not looked at.</returns>
    bool OnPointer(in PointerEvent e);
}

/// <summary>A target whose drags do something of their own: letting go over itself is no click then.</summary>
public interface IDragSource : IPointerTarget
{
    /// <summary>Whether a press that ends where it began counts as a click.</summary>
    bool IsClick(bool afterDrag) => !afterDrag;
}

/// <summary>One of the layers that the pointer goes through from the front to the back.</summary>
public interface IPointerLayer
{
    /// <summary>The frontmost target at this point; none lets the point through to the next layer.</summary>
    IPointerTarget? Hit(Vector2 point);
}

/// <summary>Something that can be typed into.</summary>
public interface ITypingTarget : IKeyTarget;

/// <summary>Something that keys are meant for while it has the focus.</summary>
public interface IKeyTarget
{
    bool IsAlive { get; }

    void OnFocus(bool has);

    void OnKey(in InputEvent e);
}

/// <summary>Tells targets what happens. One that fails does not keep the others from hearing.</summary>
static class InputTargets
{
    /// <summary>What is destroyed or switched off has no input.</summary>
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
