using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// Marks the method that answers a request. Its first parameter is the <see cref="Player"/> who asks, or the
/// <see cref="Connection"/> where nobody plays yet; then follow the request's numbers, and a text or bytes if it has some.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
sealed class RequestAttribute(int command) : Attribute
{
    public int Command => command;
}

/// <summary>
/// Marks what a <see cref="Player"/> is told when he comes into the world, after his records and before the world opens. What has
/// to be earlier or later than others says so by its order.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnEnterAttribute(int order = 0) : Attribute
{
    public int Order => order;
}

/// <summary>Marks what happens when a <see cref="Player"/>'s client is gone.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnLeaveAttribute : Attribute;

/// <summary>
/// Marks what begins anew for a <see cref="Player"/> on each day, such as what he can do so many times. It happens at midnight, or when he comes, before
/// anything else that looks at it.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnNewDayAttribute : Attribute;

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
}

/// <summary>
/// Marks what a neighbour whom nobody plays does while he is there. The method takes the <see cref="Player"/>, and is called when he
/// comes; who is always there comes once a day.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnVisitAttribute : Attribute
{
    /// <summary>Again each quarter of an hour until he goes.</summary>
    public bool GoesOn { get; init; }
}

/// <summary>
/// Marks what follows when a lord has done something, as <see cref="World.Happened"/> tells it: the method takes the <see cref="Player"/>,
/// the <see cref="Deed"/>, with what or whom, and how often.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnDeedAttribute : Attribute;
