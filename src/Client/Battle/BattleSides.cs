namespace Larkon.Client;

/// <summary>A side of the battle, as the player sees it.</summary>
public enum KXDirection { LEFT = 1, RIGHT }

/// <summary>Whose commanders are meant: the player's own, or all others.</summary>
public enum KXTarget { HIMSELF = 1, ANOTHER_01 }
