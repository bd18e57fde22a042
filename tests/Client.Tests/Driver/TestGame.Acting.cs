using System.Numerics;
using Larkon.Engine;

namespace Larkon.Client.Tests;

/// <summary>What the player does. He can only reach what nothing else covers.</summary>
public sealed partial class TestGame
{
    public void Click(string control, PointerButton button = PointerButton.Left) => Click(Get(control), button);

    /// <summary>Clicks a place in a list or icon table.</summary>
    public void Click(string list, int index, PointerButton button = PointerButton.Left) => Click(Get(list, index), button);

    public void Click(PnxControl control, PointerButton button = PointerButton.Left)
    {
        PointAt(control);
        Press(button);
        Release(button);
    }

    /// <summary>Presses the button of a question that is about to come, and sees it go.</summary>
    public void Answer(string button)
    {
        Until(() => Sees(button));
        Wait(1);
        Click(button);
        Until(() => !Sees(button));
    }

    /// <summary>Skips the talks that begin now, such as those about a building that has grown.</summary>
    public void HearOut()
    {
        Wait(1);
        while (Sees("5460_BTN_SkipAll"))
        {
            Click("5460_BTN_SkipAll");
            Wait(1);
        }
    }

    /// <summary>Clicks on something that stands on a map, wherever that is.</summary>
    public void ClickThing(SpriteObjectType kind, long number = 0)
    {
        var thing = Game.Scene.All<CSObjectSprite>().First(one => one.SPType == kind && one.Par1 == number);
        CSCameraManager.Instance.MCam!.UpdateMainCamearaPosition(thing.Owner.WorldPosition);
        MoveTo(CSCameraManager.Instance.MainCamera!.WorldToScreen(thing.Owner.WorldPosition + new Vector3(thing.Sprite!.Centre, 0)));
        Press();
        Release();
    }

    /// <summary>Clicks a widget by the name of its object.</summary>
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

    /// <summary>Opens a drop-down list and clicks one of its entries.</summary>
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

    /// <summary>Takes something with the pointer and lets it go over something else.</summary>
    public void Drag(PnxControl from, PnxControl to)
    {
        PointAt(from);
        Press();
        MoveTo(Middle(to));
        Release();
    }

    /// <summary>Rests the pointer on the middle of a control, once its window stands still. Whoever speaks in front of it is cut short.</summary>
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

    /// <summary>Turns the wheel where the pointer is; towards the player is negative.</summary>
    public void Wheel(float notches) => Put(new InputEvent(InputKind.Wheel) { Position = Game.Input.Pointer, Wheel = notches });

    /// <summary>Types into whatever has the focus.</summary>
    public void Type(string text) => Put(new InputEvent(InputKind.Text) { Text = text });

    public void Press(Key key)
    {
        Put(new InputEvent(InputKind.KeyDown) { Key = key });
        Put(new InputEvent(InputKind.KeyUp) { Key = key });
    }
}
