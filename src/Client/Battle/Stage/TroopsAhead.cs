namespace Larkon.Client;

/// <summary>
/// Has the pictures of troops ready that will soon be seen: those that stand where the view is not yet, and whoever acts next. It
/// shows a speck of one figure of each, far too faint for the eye.
/// </summary>
public sealed class TroopsAhead : Drawable
{
    static readonly Color Unseen = Color.White with { A = 1 };

    readonly HashSet<Texture> shown = [];

    /// <summary>Who is on the stage or comes there next.</summary>
    public Func<IEnumerable<BattleTroop>> Expected { get; init; } = () => [];

    protected override void Draw(Canvas canvas)
    {
        const float speck = 0.5f * CSCameraManager.WorldUnit;
        shown.Clear();
        canvas.ClipTo(new Rect(0, 0, speck, speck));
        foreach (var troop in Expected())
        {
            foreach (var (sheet, unit) in troop.Sheets)
            {
                if (shown.Add(sheet.Texture) && sheet.Animations[0].Frames[0] is var frame)
                    canvas.Picture(sheet.Texture, frame, new Rect(default, frame.Size * unit), Unseen);
            }
        }
    }
}
