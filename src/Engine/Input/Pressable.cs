namespace Larkon.Engine;

/// <summary>Whether the pointer lies over something and presses it: what decides the look of buttons, rows and cells.</summary>
public struct Pressable
{
    public bool IsOver { get; private set; }

    /// <summary>Held by the left button and still under the pointer.</summary>
    public readonly bool IsPressed => isHeld && IsOver;

    bool isHeld;

    public void OnPointer(in PointerEvent e)
    {
        switch (e.Act)
        {
            case PointerAct.Over:
                IsOver = true;
                break;
            case PointerAct.Out:
                IsOver = false;
                break;
            case PointerAct.Press when e.Button == PointerButton.Left:
                isHeld = true;
                break;
            case PointerAct.Release when e.Button == PointerButton.Left:
                isHeld = false;
                break;
        }
    }
}
