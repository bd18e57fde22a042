namespace ZPGUIManager;

/// <summary>
/// Rows about which officers decide with one click, such as people who wait. Whoever has his answer makes room, and others move up: a click just after
/// that is the second one of two, or was meant for him.
/// </summary>
sealed class MovingRows
{
    const double Surprise = 0.5;

    IReadOnlyList<long> rows = [];
    double moved = double.NegativeInfinity;

    public bool AreMoving => Game.Current.Time.Now < moved + Surprise;

    /// <summary>These are listed now.</summary>
    public void Follow(IReadOnlyList<long> now)
    {
        if (rows.Except(now).Any())
            moved = Game.Current.Time.Now;
        rows = now;
    }
}
