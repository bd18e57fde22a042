using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// Marks what a <see cref="Player"/> is told when he comes into the world, after his records and before the world opens. What has
/// to be earlier or later than others says so by its order.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnEnterAttribute(int order = 0) : Attribute
{
    public int Order => order;
}

/// <summary>
/// Marks what happens when a <see cref="Player"/>'s client shows the map after a login, unless he goes back into a battle. Ask here whether he wants to
/// go back to a field: a battle there may still end between <see cref="OnEnterAttribute"/> and this.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnBackAttribute : Attribute;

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
