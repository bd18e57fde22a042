namespace Larkon.Shared;

/// <summary>The values of _FIN_CMD_TYPE. Ordinary commanders have 0.</summary>
public static class CommanderType
{
    public const long Noble = 1;
    public const long Peerless = 2;
}
