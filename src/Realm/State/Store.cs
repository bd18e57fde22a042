using Microsoft.Data.Sqlite;

namespace Larkon.Realm;

/// <summary>
/// Keeps what the realm keeps, in one file with a row for each. Rows that belong together are changed in one step, so a crash at any
/// moment leaves all of them old or all of them new. One realm at a time can have the file, and only its owner can read it.
/// </summary>
sealed class Store : IDisposable
{
    const int Corrupt = 11, NotADatabase = 26;
    static readonly TimeSpan Minute = TimeSpan.FromMinutes(1), Day = TimeSpan.FromDays(1);

    readonly string path;
    readonly Action<string> report;
    readonly TimeProvider clock;
    readonly FileStream claim;
    SqliteConnection? connection;
    long? merged, copied;
    bool isMerged;

    /// <param name="path">The file. Where it is named like one that an older program has kept, it lies beside that one.</param>
    /// <exception cref="StateInUseException">Another realm has it.</exception>
    /// <exception cref="IOException">The file cannot be used here.</exception>
    public Store(string path, Action<string> report, TimeProvider? clock = null)
    {
        (this.report, this.clock) = (report, clock ?? TimeProvider.System);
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

    /// <summary>Whether the realm has lost something because of that.</summary>
    public bool WasDamaged { get; private set; }

    /// <summary>Whether single rows were damaged, and are gone.</summary>
    public bool LacksRows { get; private set; }

    /// <summary>A whole copy of the file, in case that one is damaged one day.</summary>
    string Copy => path + ".copy";

    public bool HasCopy => File.Exists(Copy);

    /// <summary>What an older program has kept, until it has been taken over.</summary>
    public string OldPath => System.IO.Path.ChangeExtension(path, OldStates.Extension);

    /// <summary>All rows; none when there is no file.</summary>
    /// <exception cref="InvalidDataException">It is damaged.</exception>
    /// <exception cref="IOException">There is a file, but it may not be read.</exception>
    public List<Written> Load()
    {
        if (!File.Exists(path) || new FileInfo(path).Length == 0)
            return [];
        try
        {
            var rows = new List<Written>();
            using var command = Open().CreateCommand();
            // A copy that was made in the wrong moment may lack pages that nobody misses while reading.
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
            isMerged = false;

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

    /// <summary>
    /// Call it now and then: each minute everything goes into the file itself, so that whoever copies that has all of it, and each day a copy is
    /// kept beside it.
    /// </summary>
    public void TidyUp()
    {
        try
        {
            if (IsTime(ref merged, Minute))
            {
                Do("PRAGMA wal_checkpoint(TRUNCATE)");
                isMerged = true;
            }
            if (!IsTime(ref copied, Day))
                return;
            WriteCopy(Copy + ".new");
            File.Move(Copy + ".new", Copy, overwrite: true);
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            report($"There is no new copy of {path}: {failure.Message}");
        }

        bool IsTime(ref long? last, TimeSpan period)
        {
            if (!IsOver(last, period))
                return false;
            last = clock.GetTimestamp();
            return true;
        }
    }

    /// <summary>Whether a copy of the file would lack what was saved a minute ago.</summary>
    public bool IsUntidy => !isMerged && IsOver(merged, Minute);

    bool IsOver(long? last, TimeSpan period) => last is not { } begun || clock.GetElapsedTime(begun) >= period;

    /// <summary>Keeps a damaged file under another name, with what had not been merged into it.</summary>
    public void PutAside(string file, string damage)
    {
        var aside = MoveAside(file, "damaged");
        WasDamaged = true;
        report($"{file} is damaged ({damage}). It is kept as {aside}.");
    }

    /// <summary>Puts the last copy in the place of a file that was put aside. False when there is none.</summary>
    public bool TakeCopy()
    {
        if (!File.Exists(Copy))
        {
            report("There is no copy of it. The realm starts again.");
            return false;
        }
        report($"The realm goes on from its copy of {File.GetLastWriteTimeUtc(Copy):u}.");
        File.Move(Copy, path);
        return true;
    }

    /// <summary>Takes out damaged rows. The file as it was is kept under another name.</summary>
    public void LeaveOut(List<Written> rows)
    {
        var aside = NameAside(path, "damaged");
        WriteCopy(aside);
        LacksRows = true;
        report($"The file with everything in it is kept as {aside}.");
        Save(rows);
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
        var aside = NameAside(file, why);
        foreach (var ending in (string[])["", "-wal", "-shm"])
        {
            if (File.Exists(file + ending))
                File.Move(file + ending, aside + ending);
        }
        return aside;
    }

    static string NameAside(string file, string why) =>
        Enumerable.Range(1, int.MaxValue).Select(number => $"{file}.{why}-{number}").First(name => !File.Exists(name));

    public void Dispose()
    {
        Close();
        claim.Dispose();
    }

    SqliteConnection Open()
    {
        if (connection is not null)
            return connection;
        CreateForOwner(path);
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

    void WriteCopy(string file)
    {
        File.Delete(file);
        CreateForOwner(file);
        Do("VACUUM INTO $file", ("$file", file));
    }

    void Do(string text, params ReadOnlySpan<(string Name, string Value)> values)
    {
        using var command = Open().CreateCommand();
        command.CommandText = text;
        foreach (var (name, value) in values)
            command.Parameters.AddWithValue(name, value);
        command.ExecuteNonQuery();
    }

    /// <summary>Files that the database puts beside its own get the same rights.</summary>
    static void CreateForOwner(string path)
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
