using Larkon.Shared;

namespace Larkon.Realm;

// Fallen commanders: who replaces them, and who is revived.
sealed partial class Battle
{
    readonly List<Fighter> fallen = [];
    readonly HashSet<BattleSide> supported = [];
    readonly HashSet<BattleSide> warmed = [];

    void TakeAwayTheFallen()
    {
        foreach (var one in Fighters.Where(one => one.Men == 0 && BattlePlaces.IsOnField(one.Place)).ToList())
        {
            var place = one.Place;
            one.Place = GameConstants.CONST_DEAD_COMANDER_POSITION;
            one.Forget();
            fallen.Add(one);
            if (supported.Add(one.Side) && SupporterOf(one.Side) is { } supporter)
                Enter(supporter, place, new Joined(supporter, place));
        }
    }

    Fighter? SupporterOf(BattleSide side) => Fighters.Where(one => one.Side == side && one.Place >= BattlePlaces.FirstHelper)
        .OrderByDescending(one => one.Place == NextSupporter.GetValueOrDefault(side)).ThenBy(one => one.Place).FirstOrDefault();

    /// <summary>Once for each side, revives the commander who has fallen last, in the rear and with a quarter of his soldiers.</summary>
    void RaiseLast(BattleSide side)
    {
        if (warmed.Contains(side) || fallen.FindLast(one => one.Side == side) is not { } last || FreePlace(side) is not { } place)
            return;
        warmed.Add(side);
        fallen.Remove(last);
        last.Men = Math.Max(1, last.Most / 4);
        Enter(last, place, new Rose(last, place, last.Men));
    }

    void Enter(Fighter one, long place, News news)
    {
        one.Place = place;
        one.Begin();
        Tell(news);
    }

    long? FreePlace(BattleSide side)
    {
        var taken = On(side).Select(one => one.Place).ToHashSet();
        return BattlePlaces.All.Where(place => !taken.Contains(place)).OrderByDescending(BattlePlaces.Line)
            .Select(place => (long?)place).FirstOrDefault();
    }
}
