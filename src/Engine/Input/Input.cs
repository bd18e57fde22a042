using System.Numerics;

namespace Larkon.Engine;

/// <summary>The state of pointer and keys in this step, for code that polls it instead of handling events.</summary>
public sealed class Input
{
    readonly bool[] held = new bool[3];
    readonly bool[] pressed = new bool[3];
    readonly bool[] released = new bool[3];
    readonly HashSet<Key> heldKeys = [];
    readonly HashSet<Key> pressedKeys = [];
    readonly HashSet<Key> releasedKeys = [];

    /// <summary>The pointer on the virtual screen, y downwards.</summary>
    public Vector2 Pointer { get; private set; } = new(-1, -1);

    /// <summary>When a letter was last typed, in real seconds.</summary>
    public double TypedAt { get; private set; } = double.NegativeInfinity;

    public bool IsHeld(PointerButton button) => held[(int)button];

    public bool WasPressed(PointerButton button) => pressed[(int)button];

    public bool WasReleased(PointerButton button) => released[(int)button];

    public bool IsHeld(Key key) => heldKeys.Contains(key);

    public bool WasPressed(Key key) => pressedKeys.Contains(key);

    public bool WasReleased(Key key) => releasedKeys.Contains(key);

    internal void Take(List<InputEvent> events)
    {
        Array.Clear(pressed);
        Array.Clear(released);
        pressedKeys.Clear();
        releasedKeys.Clear();
        for (var i = 0; i < events.Count; i++)
        {
            Take(events[i]);
            if (events[i].Kind == InputKind.KeyDown)
                events[i] = events[i] with { WithShift = IsHeld(Key.Shift), WithCommand = IsCommand };
        }
    }

    /// <summary>Whether a shortcut's key is held. Control together with Alt doesn't count: it types letters on some keyboards.</summary>
    bool IsCommand => IsHeld(Key.Command) || (IsHeld(Key.Control) && !IsHeld(Key.Alt));

    void Take(in InputEvent e)
    {
        switch (e.Kind)
        {
            case InputKind.PointerMoved:
                Pointer = e.Position;
                break;
            case InputKind.ButtonDown:
                Pointer = e.Position;
                held[(int)e.Button] = pressed[(int)e.Button] = true;
                break;
            case InputKind.ButtonUp:
                Pointer = e.Position;
                held[(int)e.Button] = false;
                released[(int)e.Button] = true;
                break;
            case InputKind.KeyDown:
                heldKeys.Add(e.Key);
                if (!e.IsRepeat)
                    pressedKeys.Add(e.Key);
                // The system sends text events only while a field has the focus, but a player may go on typing without one.
                if (e.Key is >= Key.D0 and <= Key.Z)
                    TypedAt = Game.Current.Time.Real;
                break;
            case InputKind.KeyUp:
                heldKeys.Remove(e.Key);
                releasedKeys.Add(e.Key);
                break;
            case InputKind.Text when !string.IsNullOrWhiteSpace(e.Text):
            case InputKind.Composing:
                TypedAt = Game.Current.Time.Real;
                break;
            case InputKind.FocusLost:
                Array.Clear(held);
                heldKeys.Clear();
                releasedKeys.Clear(); // The other program gets the keys now.
                break;
        }
    }
}
