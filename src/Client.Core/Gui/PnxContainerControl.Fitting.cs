namespace Larkon.Client;

/// <summary>
/// Containers that adapt their height to their content. A text that needs more lines
/// pushes the rows of controls below it down, and a row without content takes no room.
/// </summary>
public abstract partial class PnxContainerControl
{
    /// <summary>Whether the container adapts its height each time its window is filled.</summary>
    public bool IsFitting { get; set; }

    /// <summary>Gives each row the height that its content needs now, and the container that of all rows.</summary>
    public void FitContent()
    {
        var controls = new List<PnxControl>();
        foreach (var child in ChildControls)
        {
            if (child.InitRect is not { Width: 0, Height: 0 }) // Code places controls without a size around others.
                controls.Add(child);
        }
        controls.Sort(static (a, b) => a.InitRect.Y.CompareTo(b.InitRect.Y));
        var (moved, gap) = (0f, 0f);
        for (var first = 0; first < controls.Count;)
        {
            var (top, bottom, used) = (controls[first].InitRect.Y, controls[first].InitRect.Bottom, 0f);
            var next = first;
            for (; next < controls.Count && (next == first || controls[next].InitRect.Y < bottom); next++)
            {
                var control = controls[next];
                var room = RoomFor(control);
                control.Rect = control.Rect with { Y = control.InitRect.Y + moved };
                if (room > 0 && room != control.Rect.Height)
                    control.ForceSetSize(control.Rect.Width, room);
                bottom = Math.Max(bottom, control.InitRect.Bottom);
                if (room > 0)
                    used = Math.Max(used, control.InitRect.Y - top + room);
            }
            var gapBelow = next < controls.Count ? controls[next].InitRect.Y - bottom : gap;
            moved += used - (bottom - top) - (used == 0 ? gapBelow : 0);
            (first, gap) = (next, gapBelow);
        }
        ForceSetSize(Rect.Width, InitRect.Height + moved);
    }

    /// <summary>The height that a control needs now; 0 if it has nothing to show.</summary>
    static float RoomFor(PnxControl control)
    {
        switch (control)
        {
            case PnxContainerControl { IsFitting: true } container when container.Visible || container.IsBlank:
                container.FitContent();
                container.IsBlank = !container.HasSomethingToTell;
                return container.Visible ? container.Rect.Height : 0;
            case { Visible: false }:
                return 0;
            case PnxLabel { IsUsingFancy: false, IsRichTextScroll: false }:
                return control.Text.Length > 0 ? control.RoomForText : control.Image != null || control.Style.Normal.Background != null ? control.InitRect.Height : 0;
            case PnxSlotList list:
                return list.SlotCount > 0 ? list.ContentHeight : 0;
            default:
                return control.InitRect.Height;
        }
    }

    /// <summary>Whether anything but boxes has content. Boxes are only lines and frames.</summary>
    bool HasSomethingToTell
    {
        get
        {
            foreach (var child in ChildControls)
            {
                if (child is not PnxBox && RoomFor(child) > 0)
                    return true;
            }
            return false;
        }
    }
}
