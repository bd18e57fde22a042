namespace Larkon.Client;

/// <summary>Gives texts access to the tables and to the player's values.</summary>
public interface ITextSource
{
    CSVStream? GetCSVTable(string tableName);

    /// <summary>The text of a cell, or null. The tables "User" and "GuildName" contain the names that players have chosen.</summary>
    string? GetCSVData(string tableName, string fieldName, long key);

    long GetEnum(string name);

    /// <summary>A value of the player, or <see cref="Sentinel.ErrorValue"/>. The key selects the record.</summary>
    long GetPlayerData(long var, long key);
}
