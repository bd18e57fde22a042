namespace ZPGUIManager;

/// <summary>
/// People about whom officers decide with one click. Whoever has his answer makes room, and others move up: a click just after that is the second one of two,
/// or was meant for him.
/// </summary>
sealed class RowsOfPeople
{
    const double Surprise = 0.5;

    IReadOnlyList<long> people = [];
    double moved = double.NegativeInfinity;

    public bool AreMoving => Game.Current.Time.Now < moved + Surprise;

    /// <summary>These are listed now.</summary>
    public void Follow(IReadOnlyList<long> now)
    {
        if (people.Except(now).Any())
            moved = Game.Current.Time.Now;
        people = now;
    }
}
