namespace Larkon.Shared;

/// <summary>A packet that breaks the format when it is read, or does not fit into it when it is written.</summary>
public sealed class PacketException(string message) : Exception(message);
