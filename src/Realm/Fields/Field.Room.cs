using System.Numerics;

namespace Larkon.Realm;

// Where there is room, so that everybody can be told apart, and his name be read.
sealed partial class Field
{
    /// <summary>From the middle of a fight to whoever stands on its right, a little lower, so that long names don't touch.</summary>
    static readonly Vector2 FromMiddle = new(44, 8);

    /// <summary>So far beside a fight the next one can be told from it.</summary>
    const float Apart = 112;

    /// <summary>Somebody with his name below him takes so much.</summary>
    static readonly Vector2 Figure = new(66, 96);

    /// <summary>Nearer to the edge of a map a name would be cut.</summary>
    static readonly Vector2 ToSide = new(Figure.X / 2, 0);

    /// <summary>The places around somebody that are looked at, the nearest first.</summary>
    static readonly List<Vector2> Around =
        [.. Enumerable.Range(-20, 41).SelectMany(x => Enumerable.Range(-10, 21).Select(y => new Vector2(35 * x, 35 * y))).OrderBy(step => step.Length())];

    /// <summary>Two whom nobody watches go to the nearest place where they stand alone. In a crowd they take what there is.</summary>
    /// <param name="arrived">What the first one does there.</param>
    void StepAside(FieldTroop one, FieldTroop other, Action arrived)
    {
        var (here, there) = (one.PlaceAt(world.Now), other.PlaceAt(world.Now));
        var aside = here.X > there.X ? FromMiddle : -FromMiddle;
        var others = troops.Where(troop => troop != one && troop != other).ToList();
        foreach (var (share, step) in ((float[])[1, 0.6f]).SelectMany(share => Around.Select(step => (share, step))))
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

    /// <param name="share">How much of the usual room is enough.</param>
    bool IsRoom(Vector2 place, List<FieldTroop> others, float share) =>
        Vector2.Clamp(place, ground.Ends.Low + ToSide, ground.Ends.High - ToSide) == place && ground.IsFree(place) && others.TrueForAll(other =>
        {
            var (beside, below) = (Math.Abs(other.Goal.X - place.X) / share, (other.Goal.Y - place.Y) / share);
            // Riders and flags are higher than a man.
            var height = below > 0 && (other.Lord is null || !IsLed(other)) ? Figure.Y * 1.3f : Figure.Y;
            return beside >= Apart || Math.Abs(below) >= (beside >= Figure.X ? Figure.Y / 2 : height);
        });
}
