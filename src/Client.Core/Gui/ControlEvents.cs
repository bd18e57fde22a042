using System.Numerics;

namespace Larkon.Client;

/// <summary>The layers of windows and controls, from front to back. News are in front even of dialogs.</summary>
public enum GUIDepth { News, MostTop, Top, Middle, Bottom }

/// <summary>While a modal window is open, modeless windows take no input.</summary>
public enum FormModes { Modal, Modeless }

public enum MouseButton { Left, Middle, Right }

/// <param name="Position">The pointer on the virtual screen.</param>
public sealed record ClickEventArgs(MouseButton MouseButton, Vector2 Position = default)
{
    internal static ClickEventArgs Of(in PointerEvent e) => new(e.Button switch
    {
        PointerButton.Right => MouseButton.Right,
        PointerButton.Middle => MouseButton.Middle,
        _ => MouseButton.Left,
    }, e.Position);
}

public delegate void MouseEventHandler(PnxControl sender, ClickEventArgs e);

/// <summary>Handles a change of a control's value, by the player or by code. It is not called if the new value equals the old one.</summary>
public delegate void ValueChangedEventHandler(PnxControl sender, object? value);

/// <summary>A control that a player sets to a value: a toggle, a slider, a list.</summary>
public interface IValueControl
{
    event ValueChangedEventHandler? ValueChanged;
}
