namespace Larkon.Client;

/// <summary>
/// Runs a method when the server has sent a value after the player entered the game: one of the account, of the player's own records,
/// or of the server. Optional parameters are the new value, the previous value (the new one if there was none), and the record's id or the
/// account id. A method without parameters runs once at the end of the step, even if several values have changed.
/// </summary>
/// <param name="var">The value, or <see cref="Any"/>.</param>
public sealed class OnVarChangedAttribute(long var) : HandlerAttribute(var)
{
    /// <summary>Matches all values, and in <see cref="OnRecordChangedAttribute"/> all kinds of records.</summary>
    public const long Any = long.MinValue;
}

public enum ListDataUpdateType { ADD, DELETE, CONTENTS }

/// <summary>
/// Runs a method when one of the player's own records was added, changed or removed, after the methods for its values. Optional parameters
/// are the nation, the record's id, the <see cref="ListDataUpdateType"/>, an item's index, and the commander who wears the item, or 0.
/// A method without parameters runs once at the end of the step.
/// </summary>
/// <param name="kind">The var that contains the id of the records, for example <see cref="ENUMLIST._FIN_CMD_ID"/> for commanders.</param>
public sealed class OnRecordChangedAttribute(long kind) : HandlerAttribute(kind);
