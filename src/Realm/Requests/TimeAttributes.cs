namespace Larkon.Realm;

/// <summary>
/// Marks what <see cref="World.At(DateTime, string, long[])"/> books under this name. The method gets the numbers; when its first
/// parameter is a <see cref="Player"/>, the first number is his, and without him nothing happens.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnTimeAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>How often something happens, in minutes.</summary>
enum Pace
{
    Quarter = 15,
    Hour = 60,
    TwoHours = 2 * Hour,
    Day = 24 * Hour,

    /// <summary>From Monday to Monday.</summary>
    Week = 7 * Day,
}

/// <summary>
/// Marks what happens again and again. The method takes nothing, or a <see cref="Player"/> and is called for each lord, guarded for
/// himself; behind that it may take the <see cref="DateTime"/> for which it was due. That lies far back when the realm has slept: what
/// was missed is done once. The realm keeps the names of class and method with the time: under a new name it begins anew.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
sealed class EveryAttribute(Pace pace) : Attribute
{
    public Pace Pace => pace;

    /// <summary>So many minutes after the full hour, after midnight, or after the beginning of the week.</summary>
    public int After { get; init; }

    /// <summary>What begins then goes on for a while, such as a war: a realm that opens for the first time joins it.</summary>
    public bool IsLong { get; init; }

    /// <summary>Whether each one that was missed is done for itself.</summary>
    public bool IsNeverLeftOut { get; init; }
}
