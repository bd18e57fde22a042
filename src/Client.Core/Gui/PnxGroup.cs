using System.Numerics;

namespace Larkon.Client;

/// <summary>A container to show, hide, empty or refill several controls together.</summary>
public class PnxGroup : PnxContainerControl
{
    protected override string TypeName => "Group";

    /// <summary>The width at which the group is drawn, from 0 to 1, for cards that turn over.</summary>
    public float Breadth { get; set; } = 1;

    /// <summary>Deletes everything inside; the group itself stays.</summary>
    public void DeleteGroupInChild() => Owner.DestroyChildren();

    protected override void DoDraw(Canvas canvas)
    {
        canvas.Save();
        if (Breadth < 1)
            canvas.Transform(Matrix3x2.CreateScale(Breadth, 1, Rect.Centre));
        DrawBackground(canvas, Style.Normal);
        if (Image != null)
            canvas.Picture(Image, Rect, Tint);
        DrawChildren(canvas);
        DrawText(canvas, Text, Rect, Style.Normal.TextColor);
        canvas.Restore();
    }
}
