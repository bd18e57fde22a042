namespace Larkon.Client;

/// <summary>Loads the pictures of troops that will soon be visible. For this it draws a tiny, almost transparent piece of each.</summary>
public sealed class TroopsAhead : Drawable
{
    static readonly Color Unseen = Color.White with { A = 1 };

    readonly HashSet<Texture> shown = [];

    /// <summary>The troops that are on the stage or will enter it next.</summary>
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
