using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Xml.Linq;

namespace Larkon.Realm;

/// <summary>
/// A map on which troops walk: how large it is, its walls, and the ways around them. Places are points of the design, counted from the upper
/// left corner of the first screen.
/// </summary>
sealed class Ground
{
    /// <summary>Clients measure their world in units, this many points of the design each, from the middle of the screen on.</summary>
    const float PointsInUnit = 3.6f;

    /// <summary>Troops keep away so far from a wall.</summary>
    const float Margin = 6;

    const float AtCorner = Margin + 4;

    const float NearlyAll = 0.9f;

    /// <summary>Nobody comes nearer to the edge of a map.</summary>
    const float Edge = 15;

    static readonly Vector2 Screen = new(1152, 720);

    static readonly ConcurrentDictionary<string, (Vector2, Vector2)[]> Known = [];

    readonly List<(Vector2 Low, Vector2 High)> walls;
    readonly List<Vector2> corners;

    /// <summary>For each corner, as soon as somebody asks, those that can be seen from there.</summary>
    readonly int[]?[] inSight;

    public Ground(IEnumerable<(Vector2 Low, Vector2 High)>? walls = null)
    {
        this.walls = [.. walls ?? []];
        corners = [.. this.walls.SelectMany(Corners).Where(IsFree)];
        inSight = new int[corners.Count][];
    }

    /// <summary>The upper left and the lower right end of what can be walked on.</summary>
    public (Vector2 Low, Vector2 High) Ends { get; init; } = (new(Edge), Screen - new Vector2(Edge));

    /// <summary>
    /// Whether clients take places on this map in units of their world. Only what passes between them and the realm is measured so; here
    /// everything is in points.
    /// </summary>
    public bool IsInUnits { get; init; }

    /// <summary>How many points a troop walks in a second.</summary>
    public float Speed => IsInUnits ? 22 * PointsInUnit : 80;

    /// <summary>A map of so many screens side by side, and as many below each other.</summary>
    /// <param name="horizon">Above it lie the sky, the sea and the far walls of cellars.</param>
    /// <param name="bottom">Below it lie buttons.</param>
    public static (Vector2, Vector2) Screens(int count, float horizon = Edge, float bottom = float.PositiveInfinity) =>
        (new(Edge, horizon), Vector2.Min(Screen * count - new Vector2(Edge), new(float.PositiveInfinity, bottom)));

    /// <summary>The walls of a template that clients lay over a map; none if there is no such template.</summary>
    public static IEnumerable<(Vector2 Low, Vector2 High)> Walls(string content, string template)
    {
        var file = Path.Combine(content, template + ".xml");
        return Known.GetOrAdd(file, static file => File.Exists(file) ? [.. XDocument.Load(file).Descendants("Wall").Select(Read)] : []);
    }

    /// <summary>A place or a way as clients read it.</summary>
    public Vector2 ForClients(Vector2 place) => IsInUnits ? (place - Screen / 2) / PointsInUnit * new Vector2(1, -1) : place;

    public Vector2 FromClients(Vector2 place) => IsInUnits ? InPoints(place) : place;

    /// <summary>A place that a table gives in units of the clients' world.</summary>
    public static Vector2 InPoints(Vector2 units) => Screen / 2 + units * PointsInUnit * new Vector2(1, -1);

    /// <summary>The nearest place that can be walked on.</summary>
    public Vector2 Within(Vector2 place) => Vector2.Clamp(place, Ends.Low, Ends.High);

    /// <summary>
    /// Whether nothing stands between two places. Whoever is nearer to a wall than he should be may go along it and away from it, and
    /// whoever has got into one may come out.
    /// </summary>
    public bool IsFree(Vector2 from, Vector2 to)
    {
        var (low, high) = (Vector2.Min(from, to) - new Vector2(Margin), Vector2.Max(from, to) + new Vector2(Margin));
        foreach (var wall in walls)
        {
            if (wall.Low.X > high.X || wall.Low.Y > high.Y || wall.High.X < low.X || wall.High.Y < low.Y)
                continue; // most of them are nowhere near
            if (Gap(wall, from) is > 0 and var gap && Meets(wall, Math.Min(Margin, Math.Min(gap, Math.Max(0, Gap(wall, to))) * NearlyAll), from, to))
                return false;
        }
        return true;
    }

    /// <summary>The shortest way around the walls, from turn to turn. None if there is no way.</summary>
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

    /// <summary>Whether a corner is free to go to, and not beside the field.</summary>
    bool CanGo(Vector2 from, int corner) => Within(corners[corner]) == corners[corner] && IsFree(from, corners[corner]);

    /// <summary>Whether no wall stands at a place.</summary>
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
