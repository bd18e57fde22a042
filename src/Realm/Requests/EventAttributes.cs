using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Marks a method that is called when a <see cref="Player"/> enters, before his client opens the map. Lower orders come first.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnEnterAttribute(int order = 0) : Attribute
{
    public int Order => order;
}

/// <summary>
/// Marks a method that is called when a <see cref="Player"/>'s client shows the map after a login or a battle. Questions whether he returns elsewhere belong here:
/// until the map is shown, a battle may still lead him back, and clients close open questions when a battle begins.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnBackAttribute : Attribute;

/// <summary>Marks a method that is called when a <see cref="Player"/>'s client has disconnected.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnLeaveAttribute : Attribute;

/// <summary>
/// Marks a method that begins a new day for a <see cref="Player"/>, for example by resetting a daily limit. It is called at midnight, or when he enters, before
/// other methods read these values.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnNewDayAttribute : Attribute;

/// <summary>
/// Marks a method that plays for a neighbour, a <see cref="Player"/> without a client, when he comes online or, if he is always there, once a day.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnVisitAttribute : Attribute
{
    /// <summary>Whether the method is called every quarter of an hour while the neighbour is online.</summary>
    public bool GoesOn { get; init; }
}

/// <summary>
/// Marks a method that is called when a player has done something, see <see cref="World.Happened"/>. It takes the <see cref="Player"/>, the <see cref="Deed"/>,
/// the target and the amount.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnDeedAttribute : Attribute;
