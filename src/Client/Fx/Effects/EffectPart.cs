using System.Globalization;
using System.Numerics;

namespace Larkon.Client;

/// <summary>How a part of an effect is shown.</summary>
public enum EffectWay
{
    /// <summary>Pieces that play their pictures, each at its place.</summary>
    Frames,
    /// <summary>Things that fly straight to their places.</summary>
    Missiles,
    /// <summary>Many small things that are born, fly and go.</summary>
    Particles,
    /// <summary>A pool of light on the ground.</summary>
    Light,
    Sound,
}

/// <summary>What a part lies over.</summary>
public enum EffectDepth
{
    /// <summary>Behind everybody.</summary>
    Sky,
    /// <summary>Among those who stand there, each piece by its own feet.</summary>
    Ground,
    /// <summary>Before everybody.</summary>
    Front,
}

/// <summary>
/// A line of the score: one kind of piece, how many of them, when and where. Lengths are those of the design, forward and up from
/// the ground in the middle; times are seconds.
/// </summary>
public sealed class EffectPart
{
    /// <summary>So many chances decide about each particle.</summary>
    const int Chances = 7;

    readonly float[] chances;

    EffectPart(string[] cells, int seed)
    {
        Way = Enum.Parse<EffectWay>(cells[1], ignoreCase: true);
        Picture = cells[2];
        At = Numbers(cells[3])[0];
        Till = cells[4] == "-" ? null : Numbers(cells[4])[0];
        Life = Numbers(cells[6])[0];
        var places = cells[7].Split(';').Select(Numbers).ToArray();
        if (Way is EffectWay.Frames or EffectWay.Missiles)
            Places = [.. places.Select(place => new EffectPlace(new Vector2(place[0], place[1]), place[2], place[3]))];
        else if (Way == EffectWay.Particles)
            (Middle, Area) = (new Vector2(places[0][0], places[0][1]), new Vector2(places[0][2], places[0][3]));
        if (Way == EffectWay.Missiles)
            Start = Pair(Numbers(cells[8].Replace("from ", "")));
        else
            Direction = Numbers(cells[8])[0];
        (Spread, Speed, Gravity, Size) = (Numbers(cells[9])[0], Numbers(cells[10])[0], Pair(Numbers(cells[11])), Pair(Numbers(cells[12])));
        PointsItsWay = cells[13] == "way";
        Spin = PointsItsWay ? 0 : Numbers(cells[13])[0];
        var colours = cells[14].Split('>', ' ');
        Color.TryParse(colours[0], out var colour);
        Colour = colour;
        EndOpacity = colours.Length > 2 ? Numbers(colours[2].TrimEnd('%'))[0] / 100 : 1;
        Depth = Enum.TryParse<EffectDepth>(cells[15], ignoreCase: true, out var depth) ? depth : EffectDepth.Front;

        var number = (int)Numbers(cells[5])[0];
        (Rate, Count) = Till is { } till ? (number, (int)(number * (till - At))) : (0, number);
        var random = new Random(seed);
        chances = [.. Enumerable.Range(0, Way == EffectWay.Particles ? Count * Chances : 0).Select(_ => random.NextSingle() * 2 - 1)];
    }

    public EffectWay Way { get; }

    public string Picture { get; }

    public float At { get; }

    /// <summary>How long it goes on, counted from its beginning; none when each piece has its own end.</summary>
    public float? Till { get; }

    public float Life { get; }

    public EffectPlace[] Places { get; } = [];

    /// <summary>Where missiles come from, seen from their places.</summary>
    public Vector2 Start { get; }

    /// <summary>The area in which particles are born.</summary>
    public Vector2 Middle { get; }

    /// <inheritdoc cref="Middle"/>
    public Vector2 Area { get; }

    /// <summary>Degrees, counter-clockwise from forward.</summary>
    public float Direction { get; }

    public float Spread { get; }

    public float Speed { get; }

    public Vector2 Gravity { get; }

    /// <summary>The longer side of a picture when it is born and when it goes.</summary>
    public Vector2 Size { get; }

    /// <summary>Degrees in a second.</summary>
    public float Spin { get; }

    public bool PointsItsWay { get; }

    public Color Colour { get; }

    public float EndOpacity { get; }

    public EffectDepth Depth { get; }

    /// <summary>How many particles there are in all.</summary>
    public int Count { get; }

    /// <summary>How many are born in a second; 0 when all are at once.</summary>
    public float Rate { get; }

    /// <summary>When its last piece has gone, after the effect began.</summary>
    public float End => At + Way switch
    {
        EffectWay.Sound => 0,
        EffectWay.Particles => (Till - At ?? 0) + Life * 1.3f,
        EffectWay.Frames when Till is null => Places.Max(place => place.Late) + 1.1f,
        EffectWay.Missiles => Places.Max(place => place.Late) + Till!.Value,
        _ => Till ?? 0,
    };

    /// <summary>What makes one particle differ from the next, each from -1 to 1.</summary>
    public ReadOnlySpan<float> ChancesOf(int particle) => chances.AsSpan(particle * Chances, Chances);

    /// <summary>Reads the score: all parts by the name of their effect.</summary>
    public static Dictionary<string, EffectPart[]> Read(string score)
    {
        var seed = 11;
        return score.Split('\n').Skip(1).Select(line => line.TrimEnd('\r').Split('\t')).Where(cells => cells.Length >= 16)
            .GroupBy(cells => cells[0], cells => new EffectPart(cells, seed++), StringComparer.OrdinalIgnoreCase)
            .ToDictionary(parts => parts.Key, parts => parts.ToArray(), StringComparer.OrdinalIgnoreCase);
    }

    static float[] Numbers(string cell) =>
        [.. cell.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(number => number == "-" ? 0 : float.Parse(number, CultureInfo.InvariantCulture))];

    static Vector2 Pair(float[] numbers) => new(numbers[0], numbers.Length > 1 ? numbers[1] : numbers[0]);
}

/// <summary>A place forward and up, how large a piece is there, and how much later it comes.</summary>
public readonly record struct EffectPlace(Vector2 At, float Size, float Late);
