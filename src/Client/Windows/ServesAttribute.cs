using System.Globalization;

namespace Larkon.Client;

/// <summary>
/// Further controls that a method of a window serves, besides the one in its own name. "5516_BOX_Material2..4" names three.
/// A constant may hold several, with spaces between them, so that two methods share it.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ServesAttribute(params string[] controls) : Attribute
{
    public string[] Controls { get; } = [.. controls.SelectMany(names => names.Split(' ')).SelectMany(Each)];

    static IEnumerable<string> Each(string name)
    {
        if (name.Split("..") is not [var first, var last])
            return [name];
        var stem = first.TrimEnd([.. "0123456789"]);
        var start = int.Parse(first.AsSpan(stem.Length), CultureInfo.InvariantCulture);
        var digits = $"D{first.Length - stem.Length}";
        return Enumerable.Range(start, int.Parse(last, CultureInfo.InvariantCulture) - start + 1)
            .Select(number => stem + number.ToString(digits, CultureInfo.InvariantCulture));
    }
}
