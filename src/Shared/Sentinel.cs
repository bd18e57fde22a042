namespace Larkon.Shared;

/// <summary>Numbers that stand for "no value" wherever a number is expected.</summary>
public static class Sentinel
{
    /// <summary>A received value that never arrived.</summary>
    public const long ErrorValue = -1231231123;

    /// <summary>A cell of a table that does not exist.</summary>
    public const long NoCell = -123123123;

    public const long NonSelectedValue = -1;
}
