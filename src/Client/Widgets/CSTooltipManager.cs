using System.Numerics;

namespace Larkon.Client;

/// <summary>Tells more about a widget while the pointer rests on it, or a finger presses it.</summary>
public static class CSTooltipManager
{
    /// <summary>How far a tip stands from the pointer, as a part of the screen's width, and the room that it keeps below itself.</summary>
    const float Margin = 0.02f;
    const float Below = 26;

    /// <param name="tip">Made visible and put beside the pointer.</param>
    /// <param name="fill">Fills the tip for the widget, whatever that shows at the moment.</param>
    public static void OnAddEvent(SceneObject control, SceneObject tip, Action<SceneObject> fill)
    {
        var trigger = control.GetOrAdd<EventTrigger>();
        foreach (var kind in (TriggerKind[])[TriggerKind.HoverOver, TriggerKind.Press])
        {
            trigger[kind].Add(() =>
            {
                tip.ActiveSelf = true;
                fill(control);
                SetTooltipPosition(tip);
            });
        }
        foreach (var kind in (TriggerKind[])[TriggerKind.HoverOut, TriggerKind.Release])
            trigger[kind].Add(() => tip.ActiveSelf = false);
    }

    /// <summary>Puts a tip on the side of the pointer where there is more room, and never beyond the edge of the screen.</summary>
    public static void SetTooltipPosition(SceneObject tip)
    {
        if (Game.Current.Widgets.Root is not { } root)
            return;
        var (half, pointer) = (root.Size / 2, root.FromScreen(Game.Current.Input.Pointer));
        var size = Widget.Around(tip).Size + new Vector2(0, Below);
        var away = new Vector2(pointer.X > 0 ? 1 : -1, pointer.Y > 0 && size.Y > half.Y ? -1 : 1);
        var place = pointer + away * (new Vector2(root.Size.X * Margin) + size / 2);
        place = Vector2.Clamp(place, size / 2 - half, half - size / 2);
        var around = tip.Parent?.WorldPosition ?? Vector3.Zero;
        tip.LocalPosition = new Vector3(place.X - around.X, place.Y - around.Y, 0);
    }
}
