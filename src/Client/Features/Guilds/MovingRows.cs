namespace ZPGUIManager;

/// <summary>
/// Watches rows in which officers decide with one click. If a row disappears, the others move up, and a click just after that is probably meant for the
/// previous row or is the second one of a double click.
/// </summary>
sealed class MovingRows
{
    const double SecondsToIgnore = 0.5;

    IReadOnlyList<long> rows = [];
    double moved = double.NegativeInfinity;

    public bool AreMoving => Game.Current.Time.Now < moved + SecondsToIgnore;

    /// <summary>Sets the rows that are listed now.</summary>
    public void Follow(IReadOnlyList<long> now)
    {
        if (rows.Except(now).Any())
            moved = Game.Current.Time.Now;
        rows = now;
    }
}
