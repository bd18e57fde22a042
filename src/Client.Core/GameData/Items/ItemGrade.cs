using System.Collections.Immutable;

namespace Larkon.Client;

/// <summary>The colour of a grade, also as markup for labels and for long texts.</summary>
public sealed record ItemGrade(Color Color)
{
    static readonly ImmutableArray<ItemGrade> Tiers =
    [
        .. new[] { "c0b190", "5ea84f", "377eea", "f8b33a", "e0303d", "b05bea", "ff28be" }.Select(colour => new ItemGrade(Color.Parse(colour))),
    ];

    /// <summary>For labels: "{C C0B190FF}".</summary>
    public string Markup { get; } = $"{{C {Color.ToString().ToUpperInvariant()}}}";

    /// <summary>For long texts: "&lt;color=#c0b190ff&gt;".</summary>
    public string Tag { get; } = $"<color=#{Color}>";

    /// <summary>The colour of an item's grade, 10 to 70. All others have that of 10.</summary>
    public static ItemGrade Of(long grade) => Tiers[grade / 10 is >= 1 and <= 7 and var tier ? (int)tier - 1 : 0];

    /// <summary>The colour of a commander's grade, 1 to 10.</summary>
    public static ItemGrade OfCommander(long grade) => Of(FromCommander(grade));

    /// <summary>The item's grade that has the same colour as a commander's grade.</summary>
    public static long FromCommander(long grade) => grade switch { 3 or 4 => 20, 5 or 6 => 30, 7 or 8 => 40, 9 => 50, 10 => 70, _ => 10 };
}
