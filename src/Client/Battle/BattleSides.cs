namespace Larkon.Client;

/// <summary>A side of the battle, as the player sees it; and where something comes from and goes to.</summary>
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

/// <summary>Whose commanders are meant: the player's own, or all others.</summary>
public enum KXTarget { HIMSELF = 1, ANOTHER_01 }
