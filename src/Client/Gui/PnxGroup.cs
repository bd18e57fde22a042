namespace Larkon.Client;

/// <summary>A plain frame for other controls, shown, hidden, emptied and refilled as a whole.</summary>
public class PnxGroup : PnxContainerControl
{
    protected override string TypeName => "Group";

    /// <summary>Deletes everything inside; the group itself stays.</summary>
    public void DeleteGroupInChild() => Owner.DestroyChildren();

    protected override void DoDraw(Canvas canvas)
    {
        DrawBackground(canvas, Style.Normal);
        if (Image != null)
            canvas.Picture(Image, Rect, Tint);
        DrawChildren(canvas);
        DrawText(canvas, Text, Rect, Style.Normal.TextColor);
    }
}
