namespace Larkon.Shared;

/// <summary>The data of a player that the rules need. Client and server implement it, so that both use the same rules.</summary>
public interface ILord
{
    /// <summary>One of the player's own values, for example silver; 0 if it isn't set.</summary>
    long this[long var] { get; }

    /// <summary>The level of a building; 0 if it doesn't exist.</summary>
    long BuildingLevel(long building);

    /// <summary>The number of items with this row id in the bag.</summary>
    long CountOf(long item);

    bool HasBuff(long buff);

    /// <summary>Whether the player has defeated the enemies at a position of a front.</summary>
    bool HasWon(long front, long position);

    bool HasFinished(long mission);
}
