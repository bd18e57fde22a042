using Microsoft.Data.Sqlite;

namespace Larkon.Realm;

/// <summary>
/// Keeps what the realm keeps, in one file with a row for each. Rows that belong together are changed in one step, so a crash at any
/// moment leaves all of them old or all of them new. One realm at a time can have the file, and only its owner can read it.
/// </summary>
sealed class Store : IDisposable
{
    const int Corrupt = 11, NotADatabase = 26;

    readonly string path;
    readonly Action<string> report;
    readonly FileStream claim;
    SqliteConnection? connection;

    /// <param name="path">The file. Where it is named like one that an older program has kept, it lies beside that one.</param>
    /// <exception cref="StateInUseException">Another realm has it.</exception>
    /// <exception cref="IOException">The file cannot be used here.</exception>
    public Store(string path, Action<string> report)
    {
        this.report = report;
        this.path = System.IO.Path.GetFullPath(System.IO.Path.GetExtension(path) == OldStates.Extension ? System.IO.Path.ChangeExtension(path, ".db") : path);
        try
        {
            Directory.CreateDirectory(System.IO.Path.GetDirectoryName(this.path)!);
            claim = new FileStream(
                this.path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException failure) when (File.Exists(this.path + ".lock"))
        {
            throw new StateInUseException($"Another realm has {path} open: {failure.Message}", failure);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new IOException($"{path} cannot be used: {failure.Message}", failure);
        }
    }

    public string Path => path;

    /// <summary>What an older program has kept, until it has been taken over.</summary>
    public string OldPath => System.IO.Path.ChangeExtension(path, OldStates.Extension);

    /// <summary>All rows; none when there is no file. A damaged one is kept under another name.</summary>
    /// <exception cref="IOException">There is a file, but it may not be read.</exception>
    public List<Written> Load()
    {
        if (!File.Exists(path) || new FileInfo(path).Length == 0)
            return [];
        try
        {
            var rows = new List<Written>();
            using var command = Open().CreateCommand();
            command.CommandText = "SELECT kind, number, text FROM kept";
            using var reader = command.ExecuteReader();
            while (reader.Read())
                rows.Add(new(reader.GetString(0), reader.GetInt64(1), reader.GetString(2)));
            return rows;
        }
        catch (SqliteException failure) when (failure.SqliteErrorCode is Corrupt or NotADatabase)
        {
            PutAside(path, failure.Message);
            return [];
        }
        catch (SqliteException failure)
        {
            throw new IOException($"{path} may not be read: {failure.Message}", failure);
        }
    }

    /// <summary>Changes all these rows, or none.</summary>
    /// <exception cref="IOException">That is not possible now.</exception>
    public void Save(IEnumerable<Written> rows)
    {
        try
        {
            var open = Open();
            using var transaction = open.BeginTransaction();
            using var keep = Command("INSERT INTO kept (kind, number, text) VALUES ($kind, $number, $text) ON CONFLICT DO UPDATE SET text = excluded.text");
            using var letGo = Command("DELETE FROM kept WHERE kind = $kind AND number = $number");
            foreach (var row in rows)
            {
                var command = row.Text is null ? letGo : keep;
                command.Parameters["$kind"].Value = row.Kind;
                command.Parameters["$number"].Value = row.Number;
                if (row.Text is not null)
                    command.Parameters["$text"].Value = row.Text;
                command.ExecuteNonQuery();
            }
            transaction.Commit();

            SqliteCommand Command(string text)
            {
                var command = open.CreateCommand();
                command.CommandText = text;
                foreach (var name in (string[])["$kind", "$number", "$text"])
                    command.Parameters.Add(new SqliteParameter { ParameterName = name });
                return command;
            }
        }
        catch (SqliteException failure)
        {
            Close();
            throw new IOException($"{path} cannot be written: {failure.Message}", failure);
        }
    }

    /// <summary>Keeps a damaged file under another name, with what had not been merged into it.</summary>
    public void PutAside(string file, string damage)
    {
        var aside = MoveAside(file, "damaged");
        report($"{file} is damaged ({damage}). It is kept as {aside}; the realm begins anew.");
    }

    /// <summary>The state of an older program is here now. Its file is kept under another name.</summary>
    public void PutOldAside()
    {
        if (File.Exists(OldPath))
            report($"{OldPath} has been taken over into {path}. It is kept as {MoveAside(OldPath, "old")}.");
    }

    string MoveAside(string file, string why)
    {
        Close();
        var aside = Enumerable.Range(1, int.MaxValue).Select(number => $"{file}.{why}-{number}").First(name => !File.Exists(name));
        foreach (var ending in (string[])["", "-wal", "-shm"])
        {
            if (File.Exists(file + ending))
                File.Move(file + ending, aside + ending);
        }
        return aside;
    }

    public void Dispose()
    {
        Close();
        claim.Dispose();
    }

    SqliteConnection Open()
    {
        if (connection is not null)
            return connection;
        CreateForOwner();
        var opening = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            opening.Open();
            using var command = opening.CreateCommand();
            command.CommandText = """
                PRAGMA journal_mode = WAL;
                PRAGMA synchronous = FULL;
                CREATE TABLE IF NOT EXISTS kept (kind TEXT NOT NULL, number INTEGER NOT NULL, text TEXT NOT NULL, PRIMARY KEY (kind, number)) WITHOUT ROWID;
                """;
            command.ExecuteNonQuery();
            return connection = opening;
        }
        catch
        {
            opening.Dispose();
            throw;
        }
    }

    void Close()
    {
        connection?.Dispose();
        connection = null;
    }

    /// <summary>Files that the database puts beside its own get the same rights.</summary>
    void CreateForOwner()
    {
        if (File.Exists(path) || Directory.Exists(path))
            return;
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        new FileStream(path, options).Dispose();
    }
}

/// <summary>Another realm lives in the state file.</summary>
public sealed class StateInUseException(string message, Exception cause) : IOException(message, cause);
