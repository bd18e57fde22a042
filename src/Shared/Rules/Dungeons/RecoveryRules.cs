namespace Larkon.Shared;

/// <summary>How long a lord's beaten troop is away from the field, in seconds: it rests in the camp, and then finds its way back.</summary>
public static class RecoveryRules
{
    public const int InCamp = 15;

    /// <summary>In the yard of a guild's house, if somebody in the formation has read a book that saves time there.</summary>
    public const int InCampWithBook = 12;

    public const int WayBack = 4;
}
