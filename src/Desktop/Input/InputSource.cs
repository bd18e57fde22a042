/*
 * Receives events from SDL through a callback and turns them into a list of input events that the
 * game fetches with Take. The static Hear finds its object through a handle and passes the event
 * on to the instance, which translates it and remembers the pointer and the pressed buttons. View
 * must match the window's current layout, because positions are converted when an event arrives,
 * not when it is taken.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>Collects the player's input in its order. Positions of the pointer are converted to the virtual screen.</summary>
sealed unsafe class InputSource : IDisposable
{
    /// <summary>
    /// Stands for a pointer that is outside the window or hasn't moved yet.
    /// </summary>
    static readonly Vector2 Nowhere = new(-1, -1);

    readonly List<InputEvent> waiting = [];
    /// <summary>
    /// Gives SDL a value that still leads to this object if the garbage collector moves it, and
    /// keeps the object alive until Dispose.
    /// </summary>
    readonly GCHandle self;
    /// <summary>
    /// One bit for each pressed button, at the place of its SDL number: left and right together are
    /// 2 + 8 = 10.
    /// </summary>
    int buttons;
    Vector2 pointer = Nowhere;

    public InputSource()
    {
        self = GCHandle.Alloc(this);
        Sdl.AddEventWatch(&Hear, GCHandle.ToIntPtr(self));
    }

    /// <summary>The position of the virtual screen in the window.</summary>
    public View View { get; set; }

    /// <summary>Whether there was input since the last step.</summary>
    public bool HasCome => waiting.Count > 0;

    /// <summary>Whether a part of the window has come out from behind another one, and may have lost its picture.</summary>
    public bool IsExposed { get; set; }

    /// <summary>
    /// Appends to the given list without clearing it, and leaves nothing for the next call.
    /// </summary>
    public void Take(List<InputEvent> into)
    {
        into.AddRange(waiting);
        waiting.Clear();
    }

    public void Dispose()
    {
        // The callback has to be removed first, since it would otherwise look up a handle that is
        // already freed.
        Sdl.RemoveEventWatch(&Hear, GCHandle.ToIntPtr(self));
        self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Hear(nint state, SdlEvent* e)
    {
        ((InputSource)GCHandle.FromIntPtr(state).Target!).Hear(*e);
        return 0;
    }

    internal void Hear(SdlEvent e)
    {
        switch (e.Type)
        {
            case SdlEventType.PointerMoved:
                Add(new InputEvent(InputKind.PointerMoved) { Position = Move(e) });
                break;
            // Other buttons are ignored here, so they never set a bit in buttons.
            case SdlEventType.ButtonDown or SdlEventType.ButtonUp when e.Button is >= 1 and <= 3:
                Press(e, e.Type == SdlEventType.ButtonDown);
                break;
            case SdlEventType.Wheel:
                Add(new InputEvent(InputKind.Wheel) { Position = pointer, Wheel = e.Wheel });
                break;
            case SdlEventType.KeyDown or SdlEventType.KeyUp when Keys.Of(e.Keycode, e.Scancode) is not Key.None and var key:
                Add(new InputEvent(e.Type == SdlEventType.KeyDown ? InputKind.KeyDown : InputKind.KeyUp) { Key = key, IsRepeat = e.Repeat != 0 });
                break;
            case SdlEventType.Text:
                Add(new InputEvent(InputKind.Text) { Text = TextOf(e) });
                break;
            case SdlEventType.Composing:
                Add(new InputEvent(InputKind.Composing) { Text = TextOf(e) });
                break;
            case SdlEventType.Window when e.Window == SdlWindowEvent.Exposed:
                IsExposed = true;
                break;
            case SdlEventType.Window when e.Window == SdlWindowEvent.FocusLost:
                // The release may go to another window. A bit that stayed set would keep the
                // pointer from being reported as gone later.
                buttons = 0;
                Add(new InputEvent(InputKind.FocusLost));
                break;
            // While a button is held, leaving is ignored, so that dragging beyond the edge keeps
            // its last position.
            case SdlEventType.Window when e.Window == SdlWindowEvent.PointerLeft && buttons == 0:
                pointer = Nowhere;
                Add(new InputEvent(InputKind.PointerMoved) { Position = pointer });
                break;
        }
    }

    void Press(in SdlEvent e, bool down)
    {
        var bit = 1 << e.Button;
        buttons = down ? buttons | bit : buttons & ~bit;
        Add(new InputEvent(down ? InputKind.ButtonDown : InputKind.ButtonUp)
        {
            Position = Move(e),
            Button = e.Button switch { 1 => PointerButton.Left, 2 => PointerButton.Middle, _ => PointerButton.Right },
        });
    }

    /// <summary>
    /// Also remembers the position, which later wheel events use.
    /// </summary>
    Vector2 Move(in SdlEvent e) => pointer = View.ToScreen(e.X, e.Y);

    void Add(in InputEvent input) => waiting.Add(input);

    /// <summary>
    /// Copies the text into a managed string, so the waiting event doesn't depend on SDL's memory.
    /// A null pointer gives an empty text.
    /// </summary>
    static string TextOf(SdlEvent e) => Marshal.PtrToStringUTF8((nint)e.Text) ?? "";
}
