namespace Larkon.Shared;

/// <summary>The rewards for a new player and the sponsor who invited him.</summary>
public static class SponsorGifts
{
    /// <summary>The castle levels of the new player at which the rewards are given, and their row ids.</summary>
    public static readonly (long Level, long ForNewLord, long ForSponsor)[] All =
        [(15, 53065, 53059), (50, 53066, 53060), (80, 53067, 53061), (100, 53068, 53062), (120, 53069, 53063), (140, 53070, 53064)];
}
