using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Xml.Linq;

namespace Larkon.Realm;

/// <summary>A map on which troops walk: its size, its walls and the ways around them. In points of the design, from the map's upper left corner.</summary>
sealed class Ground
{
    /// <summary>On some maps, clients measure in units of this many points, from the middle of the screen.</summary>
    const float PointsInUnit = 3.6f;

    /// <summary>The distance that troops keep from walls.</summary>
    const float Margin = 6;

    const float AtCorner = Margin + 4;

    const float NearlyAll = 0.9f;

    /// <summary>The distance that troops keep from the edge of a map.</summary>
    const float Edge = 15;

    static readonly Vector2 Screen = new(1152, 720);

    static readonly ConcurrentDictionary<string, (Vector2, Vector2)[]> WallsOfFiles = [];

    readonly List<(Vector2 Low, Vector2 High)> walls;
    readonly List<Vector2> corners;

    /// <summary>For each corner, the corners that can be reached straight from it; null until they are needed.</summary>
    readonly int[]?[] inSight;

    public Ground(IEnumerable<(Vector2 Low, Vector2 High)>? walls = null)
    {
        this.walls = [.. walls ?? []];
        corners = [.. this.walls.SelectMany(Corners).Where(IsFree)];
        inSight = new int[corners.Count][];
    }

    /// <summary>The upper left and the lower right end of the area in which troops can walk.</summary>
    public (Vector2 Low, Vector2 High) Ends { get; init; } = (new(Edge), Screen - new Vector2(Edge));

    /// <summary>Whether clients measure this map in units. The realm itself always uses points, and converts what it sends and receives.</summary>
    public bool IsInUnits { get; init; }

    /// <summary>The points that a troop walks in a second.</summary>
    public float Speed => IsInUnits ? 22 * PointsInUnit : 80;

    /// <summary>The ends of a map that is this many screens wide and high.</summary>
    /// <param name="horizon">The upper end. Above it are the sky, the sea and the far walls of cellars.</param>
    /// <param name="bottom">The lower end. Below it are buttons.</param>
    public static (Vector2, Vector2) Screens(int count, float horizon = Edge, float bottom = float.PositiveInfinity) =>
        (new(Edge, horizon), Vector2.Min(Screen * count - new Vector2(Edge), new(float.PositiveInfinity, bottom)));

    /// <summary>The walls of a template that clients lay over a map; none if it doesn't exist.</summary>
    public static IEnumerable<(Vector2 Low, Vector2 High)> Walls(string content, string template)
    {
        var file = Path.Combine(content, template + ".xml");
        return WallsOfFiles.GetOrAdd(file, static file => File.Exists(file) ? [.. XDocument.Load(file).Descendants("Wall").Select(Read)] : []);
    }

    /// <summary>Converts a position for clients.</summary>
    public Vector2 ForClients(Vector2 place) => IsInUnits ? (place - Screen / 2) / PointsInUnit * new Vector2(1, -1) : place;

    public Vector2 FromClients(Vector2 place) => IsInUnits ? InPoints(place) : place;

    /// <summary>Converts a position from a table, which is in units, to points.</summary>
    public static Vector2 InPoints(Vector2 units) => Screen / 2 + units * PointsInUnit * new Vector2(1, -1);

    /// <summary>The nearest position in the area in which troops can walk.</summary>
    public Vector2 Within(Vector2 place) => Vector2.Clamp(place, Ends.Low, Ends.High);

    /// <summary>Whether the straight way between two positions is free. From a position in a wall or too near to it, a troop can always walk away.</summary>
    public bool IsFree(Vector2 from, Vector2 to)
    {
        var (low, high) = (Vector2.Min(from, to) - new Vector2(Margin), Vector2.Max(from, to) + new Vector2(Margin));
        foreach (var wall in walls)
        {
            if (wall.Low.X > high.X || wall.Low.Y > high.Y || wall.High.X < low.X || wall.High.Y < low.Y)
                continue; // quick, because most walls are far away
            if (Gap(wall, from) is > 0 and var gap && Meets(wall, Math.Min(Margin, Math.Min(gap, Math.Max(0, Gap(wall, to))) * NearlyAll), from, to))
                return false;
        }
        return true;
    }

    /// <summary>The shortest way around the walls, as a list of its turns and the goal; empty if there is none.</summary>
    public List<Vector2> Way(Vector2 from, Vector2 to)
    {
        if (IsFree(from, to))
            return [to];
        const int start = -1;
        var before = new int[corners.Count];
        var lengths = new float[corners.Count];
        Array.Fill(lengths, float.PositiveInfinity);
        var open = new PriorityQueue<(int Corner, bool IsAtEnd), float>();
        for (var corner = 0; corner < corners.Count; corner++)
        {
            if (CanGo(from, corner))
                Reach(corner, start, Vector2.Distance(from, corners[corner]));
        }
        while (open.TryDequeue(out var next, out var length))
        {
            if (next.IsAtEnd)
                return WayTo(next.Corner);
            if (length > lengths[next.Corner] + Vector2.Distance(corners[next.Corner], to))
                continue;
            if (IsFree(corners[next.Corner], to))
                open.Enqueue((next.Corner, true), lengths[next.Corner] + Vector2.Distance(corners[next.Corner], to));
            foreach (var corner in inSight[next.Corner] ??= InSightOf(next.Corner))
                Reach(corner, next.Corner, lengths[next.Corner] + Vector2.Distance(corners[next.Corner], corners[corner]));
        }
        return [];

        void Reach(int corner, int last, float length)
        {
            if (length >= lengths[corner])
                return;
            (lengths[corner], before[corner]) = (length, last);
            open.Enqueue((corner, false), length + Vector2.Distance(corners[corner], to));
        }

        List<Vector2> WayTo(int corner)
        {
            List<Vector2> way = [to];
            for (; corner != start; corner = before[corner])
                way.Insert(0, corners[corner]);
            return way;
        }
    }

    int[] InSightOf(int corner) => [.. Enumerable.Range(0, corners.Count).Where(other => other != corner && CanGo(corners[corner], other))];

    /// <summary>Whether a corner is on the map and can be reached straight.</summary>
    bool CanGo(Vector2 from, int corner) => Within(corners[corner]) == corners[corner] && IsFree(from, corners[corner]);

    /// <summary>Whether a position is far enough from all walls.</summary>
    public bool IsFree(Vector2 place) => walls.TrueForAll(wall => Gap(wall, place) > Margin);

    static (Vector2, Vector2) Read(XElement wall)
    {
        var place = wall.AncestorsAndSelf().Select(one => Numbers(one.Attribute("position"))).Aggregate(Vector2.Zero, (sum, one) => sum + one);
        var half = Numbers(wall.Attribute("size")) / 2 * PointsInUnit;
        var centre = InPoints(place);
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

    /// <summary>The horizontal or vertical distance between a position and a wall, whichever is greater; 0 or less inside the wall.</summary>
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
