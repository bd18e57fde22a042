namespace Larkon.Engine;

/// <summary>Curves from 0 to 1 for the movement of a value, found by name ("easeOutExpo", "linear", "spring", "punch").</summary>
public static class Ease
{
    public static readonly Func<float, float> Linear = static t => t;

    const float Swing = 1.70158f;

    static readonly Dictionary<string, Func<float, float>> In = new()
    {
        ["Quad"] = static t => t * t,
        ["Cubic"] = static t => t * t * t,
        ["Quart"] = static t => t * t * t * t,
        ["Quint"] = static t => t * t * t * t * t,
        ["Sine"] = static t => 1 - MathF.Cos(t * MathF.PI / 2),
        ["Expo"] = static t => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        ["Circ"] = static t => 1 - MathF.Sqrt(Math.Max(0, 1 - t * t)),
        ["Back"] = Back(Swing),
    };

    static readonly Dictionary<string, Func<float, float>> ByName = MakeAll();

    /// <summary>The curve of this name, ignoring case. For an unknown name a warning is logged, and the value moves evenly.</summary>
    public static Func<float, float> Named(string name)
    {
        if (ByName.TryGetValue(name, out var curve))
            return curve;
        Log.Warning($"There is no easing '{name}'; moving evenly.");
        return Linear;
    }

    static Dictionary<string, Func<float, float>> MakeAll()
    {
        var all = new Dictionary<string, Func<float, float>>(StringComparer.OrdinalIgnoreCase)
        {
            ["linear"] = Linear,
            ["spring"] = static t =>
                (MathF.Sin(t * MathF.PI * (0.2f + 2.5f * t * t * t)) * MathF.Pow(1 - t, 2.2f) + t) * (1 + 1.2f * (1 - t)),
            ["bounce"] = Bounce,
            ["punch"] = static t => t is <= 0 or >= 1 ? 0 : MathF.Pow(2, -10 * t) * MathF.Sin(t * 2 * MathF.PI / 0.3f),
        };
        foreach (var (name, curve) in In)
        {
            all["easeIn" + name] = curve;
            all["easeOut" + name] = t => 1 - curve(1 - t);
            all["easeInOut" + name] = InOut(curve);
        }
        all["easeInOutBack"] = InOut(Back(Swing * 1.525f)); // Each half has half the time, in which the normal swing would be too small.
        return all;
    }

    static Func<float, float> InOut(Func<float, float> curve) => t => t < 0.5f ? curve(2 * t) / 2 : 1 - curve(2 - 2 * t) / 2;

    /// <summary>Moves back a little before it moves forwards.</summary>
    static Func<float, float> Back(float swing) => t => t * t * ((swing + 1) * t - swing);

    static float Bounce(float t)
    {
        const float Steepness = 7.5625f;
        return t switch
        {
            < 1 / 2.75f => Steepness * t * t,
            < 2 / 2.75f => Hop(t - 1.5f / 2.75f, 0.75f),
            < 2.5f / 2.75f => Hop(t - 2.25f / 2.75f, 0.9375f),
            _ => Hop(t - 2.625f / 2.75f, 0.984375f),
        };

        static float Hop(float from, float top) => Steepness * from * from + top;
    }
}
