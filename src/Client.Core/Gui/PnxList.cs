namespace Larkon.Client;

/// <summary>Draws three words with the control inside, to test how that looks as the row of a list.</summary>
public class PnxList : PnxControl
{
    static readonly string[] Words = ["orange", "apple", "lemon"];

    protected override string TypeName => "List";

    /// <summary>The control that draws each row.</summary>
    public PnxControl? GetRenderer() => Owner.Children.Select(child => child.Get<PnxControl>()).FirstOrDefault(control => control != null);

    protected override void DoDraw(Canvas canvas)
    {
        DrawBackground(canvas, Style.Normal);
        if (GetRenderer() is not { } renderer)
            return;
        var text = renderer.Text;
        canvas.Save();
        canvas.Translate(Rect.X, Rect.Y);
        foreach (var word in Words)
        {
            renderer.Text = word;
            renderer.Draw(canvas);
            canvas.Translate(0, renderer.Rect.Height);
        }
        canvas.Restore();
        renderer.Text = text;
    }
}
