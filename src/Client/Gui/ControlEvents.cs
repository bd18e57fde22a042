using System.Numerics;

namespace Larkon.Client;

/// <summary>What lies in front: lower values cover higher ones. News are read while somebody speaks.</summary>
public enum GUIDepth { News, MostTop, Top, Middle, Bottom }

/// <summary>While a modal window is open, the modeless ones take no input.</summary>
public enum FormModes { Modal, Modeless }

public enum MouseButton { Left, Middle, Right }

/// <param name="Position">The pointer on the virtual screen.</param>
public sealed record ClickEventArgs(MouseButton MouseButton, Vector2 Position = default)
{
    /// <summary>Seconds since the previous click on the same control, if there was none elsewhere in between. Otherwise infinite, as for keys.</summary>
    public double SinceLast { get; init; } = double.PositiveInfinity;

    internal static ClickEventArgs Of(in PointerEvent e) => new(e.Button switch
    {
        PointerButton.Right => MouseButton.Right,
        PointerButton.Middle => MouseButton.Middle,
        _ => MouseButton.Left,
    }, e.Position)
    { SinceLast = e.SinceLastClick };
}

public delegate void MouseEventHandler(PnxControl sender, ClickEventArgs e);

/// <summary>A value that a player or the code has really changed.</summary>
public delegate void ValueChangedEventHandler(PnxControl sender, object? value);

/// <summary>A control that a player sets to something: a toggle, a slider, a list to choose from.</summary>
public interface IValueControl
{
    /// <summary>Raised once for every real change.</summary>
    event ValueChangedEventHandler? ValueChanged;
}
