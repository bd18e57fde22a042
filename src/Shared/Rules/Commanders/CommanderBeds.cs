namespace Larkon.Shared;

/// <summary>How many commanders a castle has beds for: they are bought by fives.</summary>
public static class CommanderBeds
{
    public const long AtOnce = 5;
    public const long Price = 20;
    public const long Most = 220;
}
