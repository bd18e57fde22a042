namespace Larkon.Shared;

/// <summary>What _FIN_CMD_TYPE says of a commander. Ordinary ones have 0.</summary>
public static class CommanderType
{
    public const long Noble = 1;
    public const long Peerless = 2;
}
