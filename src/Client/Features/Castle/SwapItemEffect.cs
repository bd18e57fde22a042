namespace Larkon.Client;

/// <summary>Moves pictures past an opening, one after the other, until it is stopped. Then the opening is empty.</summary>
public sealed class SwapItemEffect : Behaviour
{
    /// <summary>Design units per second.</summary>
    const float Speed = 240;

    Texture[] icons = [];
    int shown;

    public bool IsRunning => icons.Length > 0;

    List<(PnxBox Box, float Home)> Reel => field ??= [.. Owner.AllBelow<PnxBox>().Select(box => (box, box.Rect.X))];

    /// <summary>The box in the opening when the pictures don't move.</summary>
    public PnxBox Front => Reel[0].Box;

    public void StartSwapEffect(params IEnumerable<string?> iconPaths)
    {
        (icons, shown) = ([.. iconPaths.Select(path => ImgFactory.LoadImage("Img/" + path)).OfType<Texture>()], 0);
        foreach (var (box, _) in Reel)
            ShowNext(box);
    }

    public void StopSwapEffect()
    {
        icons = [];
        foreach (var (box, home) in Reel)
        {
            box.Image = null;
            box.ForceSetXPosition(home);
        }
    }

    protected override void OnFrame()
    {
        if (!IsRunning)
            return;
        foreach (var (box, _) in Reel)
        {
            var x = box.Rect.X - Speed * Game.Current.Time.Delta;
            if (x < -box.Size.X)
            {
                x += Reel.Count * box.Size.X;
                ShowNext(box);
            }
            box.ForceSetXPosition(x);
        }
    }

    void ShowNext(PnxBox box) => box.Image = icons.Length > 0 ? icons[shown++ % icons.Length] : null;
}
