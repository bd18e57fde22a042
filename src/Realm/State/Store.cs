using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Larkon.Realm;

/// <summary>
/// Keeps what the realm keeps, in one file with a row for each. Rows that belong together are changed in one step, so a crash at any
/// moment leaves all of them old or all of them new. One realm at a time can have the file, and only its owner can read it.
/// </summary>
sealed partial class Store : IDisposable
{
    const int Corrupt = 11, NotADatabase = 26;
    static readonly TimeSpan Minute = TimeSpan.FromMinutes(1), Day = TimeSpan.FromDays(1);

    readonly string home;
    readonly Action<string> report;
    readonly TimeProvider clock;
    readonly FileStream claim;
    string path;
    FileMark mark;
    SqliteConnection? connection;
    long? merged, copied;
    bool isMerged;

    /// <param name="path">The file. Where it is named like one that an older program has kept, it lies beside that one.</param>
    /// <exception cref="StateInUseException">Another realm has it.</exception>
    /// <exception cref="IOException">The file cannot be used here.</exception>
    public Store(string path, Action<string> report, TimeProvider? clock = null)
    {
        (this.report, this.clock) = (report, clock ?? TimeProvider.System);
        home = this.path = System.IO.Path.GetFullPath(System.IO.Path.GetExtension(path) == OldStates.Extension ? System.IO.Path.ChangeExtension(path, ".db") : path);
        mark = new FileMark(home);
        try
        {
            Directory.CreateDirectory(System.IO.Path.GetDirectoryName(home)!);
            claim = new FileStream(
                home + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException failure) when (File.Exists(home + ".lock"))
        {
            throw new StateInUseException($"Another realm has {path} open: {failure.Message}", failure);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new IOException($"{path} cannot be used: {failure.Message}", failure);
        }
    }

    public string Path => path;

    /// <summary>Whether somebody has put another file in the place of the realm's. That one is left alone, and everything goes into a new one beside it.</summary>
    public bool IsReplaced => path != home;

    /// <summary>Whether the next rows have to be all that there are.</summary>
    public bool IsNew { get; private set; }

    /// <summary>Whether the realm has lost something because of that.</summary>
    public bool WasDamaged { get; private set; }

    /// <summary>Whether single rows were damaged, and are gone.</summary>
    public bool LacksRows { get; set; }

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

    /// <summary>Changes all these rows, or none. When the file has turned out to be a new one, it waits for rows that are all there are.</summary>
    /// <exception cref="IOException">That is not possible now.</exception>
    public void Save(IEnumerable<Written> rows, bool areAll = false)
    {
        try
        {
            if (!Look() && !areAll)
                return;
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
            (isMerged, IsNew) = (false, false);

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
    /// Finds out whether the file is still where it was: somebody may have moved or deleted it, or put a copy back. What is there then is not touched.
    /// </summary>
    /// <returns>Whether all that was saved is there.</returns>
    bool Look()
    {
        if (mark.IsInPlace)
        {
            // What had not been merged yet is lost to everybody else, but the open connection still has it.
            if (connection is not null && !File.Exists(path + "-wal"))
            {
                Merge();
                Close();
            }
            return !IsNew;
        }
        Close();
        // They belong to the file that was there, and would ruin any other.
        File.Delete(path + "-wal");
        File.Delete(path + "-shm");
        if (File.Exists(path))
        {
            var replaced = path;
            path = NameAside(home, "played");
            report($"{replaced} is another file than before. It is left alone, and the realm begins with it when it starts again. What is played until then is kept as {path}.");
        }
        else
            report($"{path} is gone, and is written anew.");
        mark = new FileMark(path, isNew: true);
        IsNew = true;
        return false;
    }

    /// <summary>
    /// Call it now and then: each minute everything goes into the file itself, so that whoever copies that has all of it, and each day a copy is
    /// kept beside it.
    /// </summary>
    /// <param name="isLast">Whether everything has to go into the file now.</param>
    public void TidyUp(bool isLast = false)
    {
        try
        {
            if (!Look())
                return;
            var isCopied = !IsReplaced && IsTime(ref copied, Day);
            if (isCopied)
            {
                WriteCopy(Copy + ".new");
                File.Move(Copy + ".new", Copy, overwrite: true);
            }
            // The copy has the mark that the file had.
            if (IsTime(ref merged, Minute) && !isMerged || isCopied || isLast)
            {
                Merge();
                Look();
            }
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

    /// <summary>Whether it is time for that.</summary>
    public bool IsUntidy => IsOver(merged, Minute);

    bool IsOver(long? last, TimeSpan period) => last is not { } begun || clock.GetElapsedTime(begun) >= period;

    /// <summary>Brings everything into the file itself, under a new mark.</summary>
    void Merge()
    {
        Do(string.Create(CultureInfo.InvariantCulture, $"PRAGMA user_version = {mark.Renew()}"));
        Do("PRAGMA wal_checkpoint(TRUNCATE)");
        mark.Settle();
        isMerged = true;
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
        var isNew = CreateForOwner(path);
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
            connection = opening;
            mark.Open();
            Merge();
            return opening;
        }
        catch
        {
            connection = null;
            opening.Dispose();
            mark.Close();
            if (isNew)
                File.Delete(path);
            throw;
        }
    }

    void Close()
    {
        if (connection is null)
            return;
        // At its end a connection writes what is left into the file. What somebody has put there would be ruined by that.
        const int endsWithoutWriting = 1006; // SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE
        if (!mark.IsInPlace)
            SQLitePCL.raw.sqlite3_db_config(connection.Handle, endsWithoutWriting, 1, out _);
        connection.Dispose();
        connection = null;
        mark.Close();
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
    /// <returns>Whether there was none.</returns>
    static bool CreateForOwner(string path)
    {
        if (File.Exists(path) || Directory.Exists(path))
            return false;
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        new FileStream(path, options).Dispose();
        return true;
    }
}

/// <summary>Another realm lives in the state file.</summary>
public sealed class StateInUseException(string message, Exception cause) : IOException(message, cause);
