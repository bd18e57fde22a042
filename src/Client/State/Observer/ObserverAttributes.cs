namespace Larkon.Client;

/// <summary>
/// Runs when the server has changed a value after the player came into the game: one of the account, of a record in the player's
/// realm, or of the server itself. The method takes, as many as it wants: the new value, the one before, and the key of the record.
/// A value that has come for the first time is its own one before. For an account's values the key is the account. A method that
/// takes nothing brings something up to date: it runs once, at the end of the step, whatever has changed until then.
/// </summary>
/// <param name="var">The value, or <see cref="Any"/>.</param>
public sealed class OnVarChangedAttribute(long var) : HandlerAttribute(var)
{
    /// <summary>Stands for all values, and in <see cref="OnRecordChangedAttribute"/> for all kinds of records.</summary>
    public const long Any = long.MinValue;
}

/// <summary>What has happened to a record.</summary>
public enum ListDataUpdateType { ADD, DELETE, CONTENTS }

/// <summary>
/// Runs when a record of the player's own has come, gone or changed, after all of its values. The method takes, as many as it wants:
/// the nation, the record's key, the <see cref="ListDataUpdateType"/>, an item's index, and the commander who wears the item, 0 in
/// the bag. One that takes nothing runs once, at the end of the step.
/// </summary>
/// <param name="kind">The var that names such records: <see cref="ENUMLIST._FIN_CMD_ID"/> for commanders.</param>
public sealed class OnRecordChangedAttribute(long kind) : HandlerAttribute(kind);
