namespace Larkon.Shared;

/// <summary>A lord as the rules see him. Client and realm each keep him in their own way, and judge him by the same rules.</summary>
public interface ILord
{
    /// <summary>One of his own values, for example his silver; 0 when he has none.</summary>
    long this[long var] { get; }

    /// <summary>The level of a building, 0 when it is not built.</summary>
    long BuildingLevel(long building);

    /// <summary>How many things of a row of "Item" lie in his bag.</summary>
    long CountOf(long item);

    bool HasBuff(long buff);

    /// <summary>Whether the enemies of a front's position have been beaten.</summary>
    bool HasWon(long front, long position);

    bool HasFinished(long mission);
}
