using System.Globalization;
using System.Numerics;
using System.Xml.Linq;

namespace Larkon.Realm;

/// <summary>The walls on a dungeon's map, and the ways around them. They are read from the template that clients lay over the map.</summary>
sealed class DungeonGround
{
    /// <summary>Clients measure their world in units, this many points of the design each, from the middle of the screen on.</summary>
    const float PointsInUnit = 3.6f;

    /// <summary>Troops keep away so far from a wall.</summary>
    const float Margin = 6;

    const float AtCorner = Margin + 4;

    const float NearlyAll = 0.9f;

    static readonly Vector2 Middle = new(576, 360);

    readonly List<(Vector2 Low, Vector2 High)> walls;
    readonly List<Vector2> corners;

    public DungeonGround(IEnumerable<(Vector2 Low, Vector2 High)> walls)
    {
        this.walls = [.. walls];
        corners = [.. this.walls.SelectMany(Corners).Where(IsFree)];
    }

    /// <summary>The ground with the walls of a template, or an open one if there is no such template.</summary>
    public static DungeonGround Read(string content, string template)
    {
        var file = Path.Combine(content, template + ".xml");
        return new(File.Exists(file) ? XDocument.Load(file).Descendants("Wall").Select(Read) : []);
    }

    /// <summary>
    /// Whether nothing stands between two places. Whoever is nearer to a wall than he should be may go along it and away from it, and
    /// whoever has got into one may come out.
    /// </summary>
    public bool IsFree(Vector2 from, Vector2 to) => !walls.Exists(wall =>
        Gap(wall, from) is > 0 and var gap && Meets(wall, Math.Min(Margin, Math.Min(gap, Math.Max(0, Gap(wall, to))) * NearlyAll), from, to));

    /// <summary>The shortest way around the walls, from turn to turn. None if there is no way.</summary>
    public List<Vector2> Way(Vector2 from, Vector2 to)
    {
        if (IsFree(from, to))
            return [to];
        var open = new PriorityQueue<(Vector2 Place, List<Vector2> Way), float>();
        open.Enqueue((from, []), 0);
        var seen = new HashSet<Vector2>();
        while (open.TryDequeue(out var next, out var length))
        {
            if (next.Place == to)
                return next.Way;
            if (!seen.Add(next.Place))
                continue;
            foreach (var turn in corners.Append(to).Where(turn => !seen.Contains(turn) && IsFree(next.Place, turn)))
                open.Enqueue((turn, [.. next.Way, turn]), length + Vector2.Distance(next.Place, turn));
        }
        return [];
    }

    bool IsFree(Vector2 place) => walls.TrueForAll(wall => Gap(wall, place) > Margin);

    static (Vector2, Vector2) Read(XElement wall)
    {
        var place = wall.AncestorsAndSelf().Select(one => Numbers(one.Attribute("position"))).Aggregate(Vector2.Zero, (sum, one) => sum + one);
        var half = Numbers(wall.Attribute("size")) / 2 * PointsInUnit;
        var centre = Middle + place * PointsInUnit * new Vector2(1, -1);
        return (centre - half, centre + half);
    }

    static Vector2 Numbers(XAttribute? cell)
    {
        var numbers = (cell?.Value ?? "0 0").Split(' ').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
        return new(numbers[0], numbers[1]);
    }

    static IEnumerable<Vector2> Corners((Vector2 Low, Vector2 High) wall)
    {
        var (low, high) = (wall.Low - new Vector2(AtCorner), wall.High + new Vector2(AtCorner));
        return [low, high, new(low.X, high.Y), new(high.X, low.Y)];
    }

    /// <summary>How far a place lies beside a wall, or above or below it. Nothing or less in the wall itself.</summary>
    static float Gap((Vector2 Low, Vector2 High) wall, Vector2 place)
    {
        var beside = Vector2.Max(wall.Low - place, place - wall.High);
        return Math.Max(beside.X, beside.Y);
    }

    static bool Meets((Vector2 Low, Vector2 High) wall, float margin, Vector2 from, Vector2 to)
    {
        var (enter, leave) = (0f, 1f);
        for (var axis = 0; axis < 2; axis++)
        {
            var (low, high, way) = (wall.Low[axis] - margin - from[axis], wall.High[axis] + margin - from[axis], to[axis] - from[axis]);
            if (way == 0 && (low > 0 || high < 0))
                return false;
            if (way == 0)
                continue;
            enter = Math.Max(enter, Math.Min(low / way, high / way));
            leave = Math.Min(leave, Math.Max(low / way, high / way));
        }
        return enter <= leave;
    }
}
