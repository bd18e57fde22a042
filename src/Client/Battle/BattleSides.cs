namespace Larkon.Client;

/// <summary>Sides and directions, such as the side of the screen on which a commander fights.</summary>
[Flags]
public enum KXDirection
{
    DEFAULT = 0,
    LEFT = 1,
    RIGHT = 2,
    TOP = 4,
    MIDDLE = 8,
    BOTTOM = 16,
}

/// <summary>The player's own commanders, or all others.</summary>
public enum KXTarget { HIMSELF = 1, ANOTHER_01 }
