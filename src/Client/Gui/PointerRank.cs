namespace Larkon.Client;

/// <summary>
/// What the pointer is meant for where controls lie over each other: a mere label, picture or empty ground hides no place that does something, or tells
/// something.
/// </summary>
enum PointerRank { Idle, Told, Served, Pressable }
