using System.Globalization;

namespace Larkon.Client;

/// <summary>
/// Names further controls that a window's method serves. "5516_BOX_Material2..4" stands for three controls. A string can contain several names,
/// separated by spaces, so that two methods can share a constant.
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
