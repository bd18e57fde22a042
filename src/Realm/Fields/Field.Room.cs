using System.Numerics;

namespace Larkon.Realm;

// Free space, so that figures and their names don't overlap.
sealed partial class Field
{
    /// <summary>The offset from the middle of a fight to the troop on the right. It is a little lower, so that long names don't overlap.</summary>
    static readonly Vector2 OffsetInFight = new(44, 8);

    /// <summary>Troops with this horizontal distance never overlap.</summary>
    const float FreeDistance = 112;

    /// <summary>The space that a troop takes, with the name below it.</summary>
    static readonly Vector2 FigureSize = new(66, 96);

    /// <summary>The distance from the side of the map at which names aren't cut off.</summary>
    static readonly Vector2 SideMargin = new(FigureSize.X / 2, 0);

    /// <summary>The offsets at which free space is looked for, nearest first.</summary>
    static readonly List<Vector2> OffsetsToTry =
        [.. Enumerable.Range(-20, 41).SelectMany(x => Enumerable.Range(-10, 21).Select(y => new Vector2(35 * x, 35 * y))).OrderBy(step => step.Length())];

    /// <summary>Moves two troops that nobody watches to the nearest free space. If it is too crowded, they stay where they are.</summary>
    /// <param name="arrived">Called when the first troop has arrived.</param>
    void StepAside(FieldTroop one, FieldTroop other, Action arrived)
    {
        var (here, there) = (one.PlaceAt(world.Now), other.PlaceAt(world.Now));
        var aside = here.X > there.X ? OffsetInFight : -OffsetInFight;
        var others = troops.Where(troop => troop != one && troop != other).ToList();
        foreach (var (share, step) in ((float[])[1, 0.6f]).SelectMany(share => OffsetsToTry.Select(step => (share, step))))
        {
            var middle = (here + there) / 2 + step;
            var (place, otherPlace) = (middle + aside, middle - aside);
            if (IsRoom(place, others, share) && IsRoom(otherPlace, others, share) && ground.IsFree(place, otherPlace)
                && ground.Way(here, place) is { Count: > 0 } way && ground.Way(there, otherPlace) is { Count: > 0 } otherWay)
            {
                Follow(one, way, arrived);
                Follow(other, otherWay, null);
                return;
            }
        }
        arrived();
    }

    /// <summary>The free space that is nearest to a place; the place itself if it is too crowded there.</summary>
    Vector2 RoomNear(Vector2 place) => OffsetsToTry.Select(step => place + step).FirstOrDefault(one => IsRoom(one, troops, share: 1), place);

    /// <param name="share">The part of the usual space that is enough.</param>
    bool IsRoom(Vector2 place, List<FieldTroop> others, float share) =>
        Vector2.Clamp(place, ground.Ends.Low + SideMargin, ground.Ends.High - SideMargin) == place && ground.IsFree(place) && others.TrueForAll(other =>
        {
            var (beside, below) = (Math.Abs(other.Goal.X - place.X) / share, (other.Goal.Y - place.Y) / share);
            // Riders and flags are higher than other figures.
            var height = below > 0 && (other.Lord is null || !IsLed(other)) ? FigureSize.Y * 1.3f : FigureSize.Y;
            return beside >= FreeDistance || Math.Abs(below) >= (beside >= FigureSize.X ? FigureSize.Y / 2 : height);
        });
}
