namespace Larkon.Shared;

/// <summary>The fronts of the campaign that have special rules: row ids of the table "Nation".</summary>
public static class FrontRules
{
    /// <summary>The first front, which is part of the introduction. After it is won, the player isn't guided there again.</summary>
    public const long Ternholm = 100;

    /// <summary>The second front. The world map opens when it is won.</summary>
    public const long PetrelStack = 120;

    /// <summary>The last position of <see cref="PetrelStack"/>. Winning it unlocks automatic play in battles.</summary>
    public const long Larder = 30;

    public const long Ropewalk = 130;

    /// <summary>Winning this front unlocks the choice of a country.</summary>
    public const long Ninepins = 131;

    /// <summary>From this front on, won battles can be repeated automatically, and more often than the daily limit for gold.</summary>
    public const long FirstToRepeat = PetrelStack + 1;

    /// <summary>The type of a position with a boss.</summary>
    public const long Boss = 3;
}
