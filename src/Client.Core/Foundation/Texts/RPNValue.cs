using System.Globalization;

namespace Larkon.Client;

/// <summary>The result of an expression: a whole number, or true or false.</summary>
public readonly record struct RPNValue(long Number, bool IsTruth = false)
{
    public static implicit operator RPNValue(long number) => new(number);

    public static implicit operator RPNValue(bool truth) => new(truth ? 1 : 0, IsTruth: true);

    public override string ToString() => !IsTruth ? Number.ToString(CultureInfo.InvariantCulture) : Number != 0 ? "True" : "False";
}
