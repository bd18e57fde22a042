namespace Larkon.Shared;

/// <summary>The number of commanders that a castle can hold. The player buys more beds, five at a time.</summary>
public static class CommanderBeds
{
    public const long AtOnce = 5;
    public const long Price = 20;
    public const long Most = 220;
}
