using System.Numerics;
using Larkon.Engine;

namespace Larkon.Client.Tests;

/// <summary>The player's input. He can only click controls that nothing covers.</summary>
public sealed partial class TestGame
{
    public void Click(string control, PointerButton button = PointerButton.Left) => Click(Get(control), button);

    /// <summary>Clicks a slot of a list or icon table.</summary>
    public void Click(string list, int index, PointerButton button = PointerButton.Left) => Click(Get(list, index), button);

    public void Click(PnxControl control, PointerButton button = PointerButton.Left)
    {
        PointAt(control);
        Press(button);
        Release(button);
    }

    /// <summary>Waits for a question, clicks one of its buttons, and waits until it has closed.</summary>
    public void Answer(string button)
    {
        Until(() => Sees(button));
        Wait(1);
        Click(button);
        Until(() => !Sees(button));
    }

    /// <summary>Skips dialogs of characters, such as those after a building has been upgraded.</summary>
    public void HearOut()
    {
        Wait(1);
        while (Sees("5460_BTN_SkipAll"))
        {
            Click("5460_BTN_SkipAll");
            Wait(1);
        }
    }

    /// <summary>Moves the camera to an object on the map and clicks it.</summary>
    public void ClickThing(SpriteObjectType kind, long number = 0)
    {
        var thing = Game.Scene.All<CSObjectSprite>().First(one => one.SPType == kind && one.Par1 == number);
        CSCameraManager.Instance.MCam!.UpdateMainCamearaPosition(thing.Owner.WorldPosition);
        MoveTo(CSCameraManager.Instance.MainCamera!.WorldToScreen(thing.Owner.WorldPosition + new Vector3(thing.Sprite!.Centre, 0)));
        Press();
        Release();
    }

    public void ClickWidget(string name)
    {
        var widget = FindWidget(name) ?? throw new KeyNotFoundException($"There is no widget '{name}' to be seen.");
        var at = Game.Widgets.Root!.ToScreen(new Vector2(widget.Owner.WorldPosition.X, widget.Owner.WorldPosition.Y));
        if (Game.Router.Hit(at) != widget)
            throw new InvalidOperationException($"{name} is covered by {Game.Router.Hit(at)}.");
        MoveTo(at);
        Press();
        Release();
    }

    public void Choose(string list, string entry)
    {
        Click(list);
        Click(VisibleIn(Get(list)).Last(control => control.Text == entry));
    }

    public void DoubleClick(PnxControl control)
    {
        Click(control);
        Click(control);
    }

    /// <summary>Drags one control to another.</summary>
    public void Drag(PnxControl from, PnxControl to)
    {
        PointAt(from);
        Press();
        MoveTo(Middle(to));
        Release();
    }

    /// <summary>Waits until the control's window no longer moves, then puts the pointer on the control. Dialogs of characters are skipped.</summary>
    public void PointAt(PnxControl control)
    {
        while (Find<PnxButton>("5460_BTN_SkipAll") is { } skip && skip.ParentWindow != control.ParentWindow)
        {
            Click(skip);
            Wait(0.5);
        }
        Until(() => control.ParentWindow?.Owner.Get<KXWindowAction>() is not { IsMoving: true });
        var at = Middle(control);
        if (Game.Router.Hit(at) is var hit && hit != control && !(hit is PnxControl inside && inside.Owner.GetAbove<PnxSlot>() == control))
            throw new InvalidOperationException($"{control} is covered by {hit?.ToString() ?? "nothing, and takes no pointer"}.");
        MoveTo(at);
    }

    public void MoveTo(Vector2 point) => Put(new InputEvent(InputKind.PointerMoved) { Position = point });

    public void Press(PointerButton button = PointerButton.Left) =>
        Put(new InputEvent(InputKind.ButtonDown) { Position = Game.Input.Pointer, Button = button });

    public void Release(PointerButton button = PointerButton.Left) =>
        Put(new InputEvent(InputKind.ButtonUp) { Position = Game.Input.Pointer, Button = button });

    /// <summary>Turns the mouse wheel. Negative numbers turn it towards the player.</summary>
    public void Wheel(float notches) => Put(new InputEvent(InputKind.Wheel) { Position = Game.Input.Pointer, Wheel = notches });

    /// <summary>Types into the control with the focus.</summary>
    public void Type(string text) => Put(new InputEvent(InputKind.Text) { Text = text });

    public void Press(Key key)
    {
        Put(new InputEvent(InputKind.KeyDown) { Key = key });
        Put(new InputEvent(InputKind.KeyUp) { Key = key });
    }
}
