namespace Larkon.Shared;

/// <summary>The fronts of the campaign that rules know by name.</summary>
public static class FrontRules
{
    /// <summary>The wreckers before a lord's own gate. Once they are gone, nobody is led there again.</summary>
    public const long Ternholm = 100;

    /// <summary>The world begins behind it.</summary>
    public const long PetrelStack = 120;

    /// <summary>The last position of <see cref="PetrelStack"/>. Its masters teach lords to let their commanders choose for themselves.</summary>
    public const long Larder = 30;

    public const long Ropewalk = 130;

    /// <summary>Whoever has won it may choose a country.</summary>
    public const long Ninepins = 131;

    /// <summary>From here on a battle that has been won can be fought by itself, and for gold more often than the day has tries.</summary>
    public const long FirstToRepeat = PetrelStack + 1;

    /// <summary>The kind of a position where a boss stands.</summary>
    public const long Boss = 3;
}
