namespace Larkon.Client;

/// <summary>What the texts may ask about the tables and about the player.</summary>
public interface ITextSource
{
    CSVStream? GetCSVTable(string tableName);

    /// <summary>The text of a cell, or none. The tables "User" and "GuildName" stand for the names that players gave.</summary>
    string? GetCSVData(string tableName, string fieldName, long key);

    /// <summary>The id of a var by its name.</summary>
    long GetEnum(string name);

    /// <summary>A value of the player's own state, or <see cref="Sentinel.ErrorValue"/>; the key says of which record.</summary>
    long GetPlayerData(long var, long key);
}
