using System.Globalization;
using System.Numerics;

namespace Larkon.Client;

/// <summary>How a part of an effect is shown.</summary>
public enum EffectWay
{
    /// <summary>Pieces that play an animation, each in its place.</summary>
    Frames,
    /// <summary>Missiles that fly straight to their places.</summary>
    Missiles,
    /// <summary>Many small particles that appear, fly and disappear.</summary>
    Particles,
    /// <summary>A glow on the ground.</summary>
    Light,
    Sound,
}

/// <summary>Whether a part is drawn behind, between or in front of the figures.</summary>
public enum EffectDepth
{
    /// <summary>Behind all figures.</summary>
    Sky,
    /// <summary>Between the figures, each piece by the y of its feet.</summary>
    Ground,
    /// <summary>In front of all figures.</summary>
    Front,
}

/// <summary>
/// A line of the table "Effect/score": one kind of piece, with number, times and places. Lengths
/// are in design units, forward and up from the middle of the ground; times are in seconds.
/// </summary>
public sealed class EffectPart
{
    /// <summary>The number of random values for each particle.</summary>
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

    /// <summary>When the part ends, counted from <see cref="At"/>, for particles from the beginning of the effect. Null if each piece ends by itself.</summary>
    public float? Till { get; }

    public float Life { get; }

    public EffectPlace[] Places { get; } = [];

    /// <summary>Where missiles start, relative to their places.</summary>
    public Vector2 Start { get; }

    /// <summary>The middle of the area in which particles appear. <see cref="Area"/> is its size.</summary>
    public Vector2 Middle { get; }

    public Vector2 Area { get; }

    /// <summary>In degrees, counter-clockwise from forward.</summary>
    public float Direction { get; }

    public float Spread { get; }

    public float Speed { get; }

    public Vector2 Gravity { get; }

    /// <summary>The length of a picture's longer side at the beginning and at the end.</summary>
    public Vector2 Size { get; }

    /// <summary>Degrees per second.</summary>
    public float Spin { get; }

    public bool PointsItsWay { get; }

    public Color Colour { get; }

    public float EndOpacity { get; }

    public EffectDepth Depth { get; }

    /// <summary>The number of all particles.</summary>
    public int Count { get; }

    /// <summary>The number of particles that appear per second; 0 if all appear at once.</summary>
    public float Rate { get; }

    /// <summary>When the last piece has disappeared, in seconds from the beginning of the effect.</summary>
    public float End => At + Way switch
    {
        EffectWay.Sound => 0,
        EffectWay.Particles => (Till - At ?? 0) + Life * 1.3f,
        EffectWay.Frames when Till is null => Places.Max(place => place.Late) + 1.1f,
        EffectWay.Missiles => Places.Max(place => place.Late) + Till!.Value,
        _ => Till ?? 0,
    };

    /// <summary>The random values of a particle, each from -1 to 1.</summary>
    public ReadOnlySpan<float> ChancesOf(int particle) => chances.AsSpan(particle * Chances, Chances);

    /// <summary>Reads the table: the parts of each effect, by its path.</summary>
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

/// <summary>The place of a piece: its position forward and up, its scale, and its delay in seconds.</summary>
public readonly record struct EffectPlace(Vector2 At, float Size, float Late);
