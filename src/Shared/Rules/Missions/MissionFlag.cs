namespace Larkon.Shared;

/// <summary>How far a mission has come, as its record tells.</summary>
public static class MissionFlag
{
    public const long UnderWay = 1;

    /// <summary>The reward waits.</summary>
    public const long Done = 2;

    /// <summary>A client's own mark: it has asked whether the mission is done.</summary>
    public const long Asked = 3;
}
