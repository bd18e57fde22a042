using System.Numerics;

namespace Larkon.Client;

/// <summary>Shows a tooltip while the pointer is on a widget, or while a finger presses it.</summary>
public static class CSTooltipManager
{
    /// <summary>The distance between tooltip and pointer, as a part of the screen's width. <see cref="Below"/> is kept free below the tooltip.</summary>
    const float Margin = 0.02f;
    const float Below = 26;

    const string TextTip = "Widgets/Tip";

    /// <summary>Sets the actions that show and hide a widget's tooltip. They replace earlier ones.</summary>
    public static void OnAddEvent(SceneObject control, Action<SceneObject> show, Action hide)
    {
        var (trigger, tip) = (control.GetOrAdd<EventTrigger>(), control.GetOrAdd<WidgetTooltip>());
        (tip.OnShow, tip.OnHide) = (show, hide);
        foreach (var (kind, action) in tip.Actions)
            trigger[kind].Add(action);
    }

    /// <summary>Removes the tooltip of a widget.</summary>
    public static void OnDelEvent(SceneObject control)
    {
        if (control.Get<WidgetTooltip>() is not { } tip || control.Get<EventTrigger>() is not { } trigger)
            return;
        tip.Hide();
        foreach (var (kind, action) in tip.Actions)
            trigger[kind].Remove(action);
    }

    /// <summary>Sets a tooltip with a heading and a text, shown beside the pointer in front of all windows.</summary>
    public static void OnAddEvent(SceneObject control, Func<SceneObject, (string Name, string Text)> tell) => OnAddEvent(control, widget =>
    {
        if (CS2DAssetManager.Instance.OpenGO(TextTip) is not { } tip)
            return;
        tip.Get<WidgetTip>()?.Write(tell(widget));
        SetTooltipPosition(tip);
    }, static () => CS2DAssetManager.Instance.CloseGO(TextTip));

    /// <summary>Puts a tooltip on the side of the pointer with more room, and keeps it on the screen.</summary>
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

    /// <summary>The tooltip of a widget. It is hidden together with the widget.</summary>
    sealed class WidgetTooltip : Behaviour
    {
        bool isShown;

        public Action<SceneObject>? OnShow { get; set; }

        public Action? OnHide { get; set; }

        public (TriggerKind, Action)[] Actions =>
            [(TriggerKind.HoverOver, Show), (TriggerKind.Press, Show), (TriggerKind.HoverOut, Hide), (TriggerKind.Release, Hide)];

        public void Show()
        {
            isShown = true;
            OnShow?.Invoke(Owner);
        }

        public void Hide()
        {
            if (isShown)
                OnHide?.Invoke();
            isShown = false;
        }

        protected override void OnDisabled() => Hide();
    }
}
