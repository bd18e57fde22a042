namespace Larkon.Engine;

/// <summary>Whether the pointer is over a control and presses it. Buttons, rows and cells choose their look by this.</summary>
public struct Pressable
{
    public bool IsOver { get; private set; }

    /// <summary>Whether the left button is held and the pointer is still over the control.</summary>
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
