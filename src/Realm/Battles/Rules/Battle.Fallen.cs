/*
 * Removes commanders without soldiers when a turn ends, before the battle looks for a winner, so
 * that a supporter can still save his side. The fallen are kept in order, for a skill in a later
 * turn to revive one. Each side gets at most one supporter and one revival.
 */
using Larkon.Shared;

namespace Larkon.Realm;

// Fallen commanders: who replaces them, and who is revived.
sealed partial class Battle
{
    readonly List<Fighter> fallen = [];
    readonly HashSet<BattleSide> supported = [];
    readonly HashSet<BattleSide> revived = [];

    void TakeAwayTheFallen()
    {
        foreach (var fighter in Fighters.Where(fighter => fighter.Men == 0 && BattlePlaces.IsOnField(fighter.Place)).ToList())
        {
            var place = fighter.Place;
            fighter.Place = GameConstants.CONST_DEAD_COMANDER_POSITION;
            fighter.Forget();
            fallen.Add(fighter);
            // A side's first fall uses up its chance even if no supporter is there; if two fall in
            // one turn, only the first is replaced.
            if (supported.Add(fighter.Side) && SupporterOf(fighter.Side) is { } supporter)
                Enter(supporter, place, new Joined(supporter, place));
        }
    }

    Fighter? SupporterOf(BattleSide side) => Fighters.Where(fighter => fighter.Side == side && fighter.Place >= BattlePlaces.FirstHelper)
        .OrderByDescending(fighter => fighter.Place == NextSupporter.GetValueOrDefault(side)).ThenBy(fighter => fighter.Place).FirstOrDefault();

    /// <summary>Once for each side, revives the commander who has fallen last, in the rear and with a quarter of his soldiers.</summary>
    void RaiseLast(BattleSide side)
    {
        if (revived.Contains(side) || fallen.FindLast(fighter => fighter.Side == side) is not { } last || FreePlace(side) is not { } place)
            return;
        // Marked only now, so a try without a fallen commander or free place costs nothing.
        revived.Add(side);
        fallen.Remove(last);
        // With 3 soldiers at most, 3 / 4 gives 0, and he would be removed again.
        last.Men = Math.Max(1, last.Most / 4);
        Enter(last, place, new Rose(last, place, last.Men));
    }

    void Enter(Fighter fighter, long place, News news)
    {
        fighter.Place = place;
        fighter.Begin();
        Tell(news);
    }

    long? FreePlace(BattleSide side)
    {
        var taken = On(side).Select(fighter => fighter.Place).ToHashSet();
        // Without the cast, a full field would give 0 instead of null.
        return BattlePlaces.All.Where(place => !taken.Contains(place)).OrderByDescending(BattlePlaces.Line)
            .Select(place => (long?)place).FirstOrDefault();
    }
}
