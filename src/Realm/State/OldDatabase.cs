using Microsoft.Data.Sqlite;

namespace Larkon.Realm;

/// <summary>Reads the state files of older versions, which were SQLite databases. They can still appear as copies of an old realm.</summary>
static class OldDatabase
{
    const int Corrupt = 11, NotADatabase = 26;

    /// <summary>The endings of the files that SQLite creates beside a database. If they stay, they damage the next database with the same name.</summary>
    static readonly string[] Companions = ["-wal", "-shm"];

    public static bool IsAt(string path)
    {
        using var file = File.OpenRead(path);
        var begin = new byte[16];
        return file.ReadAtLeast(begin, begin.Length, throwOnEndOfStream: false) == begin.Length && begin.AsSpan().SequenceEqual("SQLite format 3\0"u8);
    }

    public static void DeleteCompanions(string path)
    {
        foreach (var ending in Companions)
            File.Delete(path + ending);
    }

    public static void MoveCompanions(string path, string other)
    {
        foreach (var ending in Companions.Where(ending => File.Exists(path + ending)))
            File.Move(path + ending, other + ending);
    }

    /// <summary>Reads all rows. SQLite then deletes the files beside the database.</summary>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    /// <exception cref="IOException">The file can't be read.</exception>
    public static List<Written> Read(string path)
    {
        try
        {
            var rows = new List<Written>();
            using var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
            connection.Open();
            using var command = connection.CreateCommand();
            // A copy that was made during a write can lack pages, and reading the rows doesn't always notice that.
            command.CommandText = "PRAGMA quick_check(1)";
            if (command.ExecuteScalar() is not "ok" and var damage)
                throw new InvalidDataException($"{damage}");
            command.CommandText = "SELECT kind, number, text FROM kept";
            using var reader = command.ExecuteReader();
            while (reader.Read())
                rows.Add(new(reader.GetString(0), reader.GetInt64(1), reader.GetString(2)));
            return rows;
        }
        catch (SqliteException failure) when (failure.SqliteErrorCode is Corrupt or NotADatabase)
        {
            throw new InvalidDataException(failure.Message, failure);
        }
        catch (SqliteException failure)
        {
            throw new IOException(failure.Message, failure);
        }
    }
}
