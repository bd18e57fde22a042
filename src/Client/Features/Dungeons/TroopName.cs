using System.Numerics;

namespace Larkon.Client;

/// <summary>The name below a troop. Where troops stand close together, their names are moved apart.</summary>
public sealed class TroopName : Behaviour
{
    /// <summary>The part of the remaining distance that a name moves in each step. A higher value would make names jump.</summary>
    const float Pace = 0.2f;

    /// <summary>The name's usual height, relative to its troop.</summary>
    public required float Home { get; init; }

    Vector2 Room => Owner.Get<Caption>()!.Extent;

    /// <summary>Moves names that overlap below each other. The name of the upper troop keeps its place.</summary>
    public static void KeepApart(IEnumerable<TroopName> names)
    {
        List<(float X, float Y, Vector2 Room)> taken = [];
        foreach (var (name, troop) in names.Select(name => (name, name.Owner.Parent!)).OrderByDescending(one => one.Item2.WorldPosition.Y))
        {
            var (x, room, scale) = (troop.WorldPosition.X, name.Room, troop.LocalScale.Y);
            var y = troop.WorldPosition.Y + name.Home * scale;
            // The list is sorted from top to bottom, so one pass finds the next free place.
            foreach (var other in taken)
            {
                if (Math.Abs(other.X - x) < (other.Room.X + room.X) / 2 && Math.Abs(other.Y - y) < (other.Room.Y + room.Y) / 2)
                    y = other.Y - (other.Room.Y + room.Y) / 2;
            }
            taken.Insert(taken.FindLastIndex(other => other.Y >= y) + 1, (x, y, room));
            var (here, there) = (name.Owner.LocalPosition, (y - troop.WorldPosition.Y) / scale);
            if (Math.Abs(there - here.Y) > 0.01f)
                name.Owner.LocalPosition = here with { Y = here.Y + (there - here.Y) * Pace };
        }
    }
}
