namespace Larkon.Shared;

/// <summary>A packet has an invalid format, or its content is too long to be written.</summary>
public sealed class PacketException(string message) : Exception(message);
