namespace Larkon.Shared;

/// <summary>The state of an active mission: the values of _FIN_QUESTING_FLAG.</summary>
public static class MissionFlag
{
    public const long UnderWay = 1;

    /// <summary>The goal is reached, and the reward can be collected.</summary>
    public const long Done = 2;

    /// <summary>Used only by the client: it has asked the server to complete the mission.</summary>
    public const long Asked = 3;
}
