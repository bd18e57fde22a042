namespace Larkon.Client;

/// <summary>What the pointer is meant for where controls lie over each other: a mere label or picture never hides a place that does something.</summary>
enum PointerRank { Idle, Served, Pressable }
