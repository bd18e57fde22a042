namespace Larkon.Shared;

/// <summary>Numbers that mean "no value".</summary>
public static class Sentinel
{
    /// <summary>A record has no value for this var.</summary>
    public const long ErrorValue = -1231231123;

    /// <summary>The table doesn't exist.</summary>
    public const long NoCell = -123123123;

    public const long NonSelectedValue = -1;
}
