using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Four commanders retire for an appointment or a drill: all of them, or none.</summary>
static class Retirement
{
    /// <param name="thing">The items that the appointment or drill also costs.</param>
    /// <returns>Whether they have retired.</returns>
    public static bool Retire(this Player lord, long[] commanders, Func<int, Seat> seats, Goods thing)
    {
        var found = Array.ConvertAll(commanders, commander => lord.Commander(commander));
        if (commanders.Distinct().Count() < Seat.Count || !found.Index().All(one => one.Item is { } sitting && seats(one.Index + 1).IsFor(lord.World.Tables, sitting)))
            return false;
        if (commanders.Select(lord.WhyBusy).FirstOrDefault(refusal => refusal is not null) is { } busy)
        {
            lord.Message(busy);
            return false;
        }
        if (thing.All.Length == 0 || !lord.Pay(thing))
            return false;
        foreach (var commander in commanders)
            lord.LetGo(commander);
        return true;
    }
}
