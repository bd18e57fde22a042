namespace Larkon.Client;

/// <summary>The priority of overlapping controls for the pointer, from low to high: without function, with tooltip, with handlers, pressable.</summary>
enum PointerRank { Idle, Told, Served, Pressable }
