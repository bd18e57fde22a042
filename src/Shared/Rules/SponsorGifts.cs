namespace Larkon.Shared;

/// <summary>What a new lord and his sponsor get as the new lord's castle grows.</summary>
public static class SponsorGifts
{
    /// <summary>The levels of the castle, each with an item for the new lord and one for his sponsor.</summary>
    public static readonly (long Level, long ForNewLord, long ForSponsor)[] All =
        [(15, 53065, 53059), (50, 53066, 53060), (80, 53067, 53061), (100, 53068, 53062), (120, 53069, 53063), (140, 53070, 53064)];
}
