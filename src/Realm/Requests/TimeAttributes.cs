namespace Larkon.Realm;

/// <summary>
/// Marks the method for what <see cref="World.At(DateTime, string, long[])"/> books under this name. It takes the booked numbers. If its first parameter is a
/// <see cref="Player"/>, the first number is his id, and nothing happens if he no longer exists.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnTimeAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>The time between two calls, in minutes.</summary>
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
/// Marks a method that is called again and again. It can take a <see cref="Player"/>, to be called for each one, and the <see cref="DateTime"/> at which it was
/// due. Missed calls are made up for once. The last time is saved under the names of class and method: after a renaming it begins anew.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
sealed class EveryAttribute(Pace pace) : Attribute
{
    public Pace Pace => pace;

    /// <summary>The minutes after the full hour, after midnight, or after the beginning of the week.</summary>
    public int After { get; init; }

    /// <summary>Whether the method begins something longer, such as a war, so that a new realm calls it at once.</summary>
    public bool IsLong { get; init; }

    /// <summary>Whether each missed call is made up for, and not only one.</summary>
    public bool IsNeverLeftOut { get; init; }
}
