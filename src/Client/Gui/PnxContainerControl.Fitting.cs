namespace Larkon.Client;

/// <summary>
/// Containers that are as high as what they have to tell. Their controls stand in rows: a text that takes more lines pushes the
/// rows below it down, and a row with nothing in it closes up.
/// </summary>
public abstract partial class PnxContainerControl
{
    /// <summary>The container fits itself to its content whenever its window is filled.</summary>
    public bool IsFitting { get; set; }

    /// <summary>Gives every row the room that it needs now, and the container that of all.</summary>
    public void FitContent()
    {
        var controls = new List<PnxControl>();
        foreach (var child in ChildControls)
        {
            if (child.InitRect is not { Width: 0, Height: 0 }) // What the template doesn't place lies around one of the others.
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

    /// <summary>How high a control has to be; nothing for one that has nothing to tell.</summary>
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

    /// <summary>Rules and frames alone tell nothing.</summary>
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
