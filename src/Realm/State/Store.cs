namespace Larkon.Realm;

/// <summary>
/// The file with the saved state, with a row for each object. Rows that are saved together are changed in one step, so that a crash at any moment leaves all of
/// them old or all of them new. Only one realm at a time can use the file, and only the system's user who runs it can read it.
/// </summary>
sealed partial class Store : IDisposable
{
    /// <summary>The suffix of a new file that is to replace an old one. A realm that was killed may have left such a file behind.</summary>
    public const string Unfinished = ".new";

    static readonly TimeSpan Minute = TimeSpan.FromMinutes(1), Day = TimeSpan.FromDays(1);

    readonly string home;
    readonly Action<string> report;
    readonly TimeProvider clock;
    readonly FileStream lockFile;
    string path;
    RowFile? file;
    long? tidiedAt, copiedAt;
    DateTime saved;

    /// <exception cref="StateInUseException">Another realm is using the file.</exception>
    /// <exception cref="IOException">The file can't be used.</exception>
    public Store(string path, Action<string> report, TimeProvider? clock = null)
    {
        (this.report, this.clock) = (report, clock ?? TimeProvider.System);
        try
        {
            // If the path is a link, the file behind it is used: the other files go beside that one, and writing it anew doesn't replace the link.
            var link = new FileInfo(path);
            home = this.path = (link.LinkTarget is null ? link : link.ResolveLinkTarget(returnFinalTarget: true)!).FullName;
            Directory.CreateDirectory(System.IO.Path.GetDirectoryName(home)!);
            lockFile = new FileStream(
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

    /// <summary>
    /// Whether the realm's file was replaced from outside, for example by an older copy. That file is left alone, and the state is saved in a new file beside
    /// it.
    /// </summary>
    public bool IsReplaced => path != home;

    /// <summary>Whether the next step has to contain all rows, because there is no file yet or it is damaged.</summary>
    public bool IsNew => file is not { Flaw: null };

    /// <summary>Whether no other program has written, moved or created the file.</summary>
    bool IsAsLeft => file?.IsAsLeft ?? !IsThere(path);

    /// <summary>Saves all these rows or none of them. A new or damaged file needs all rows, so nothing is written there without <c>areAll</c>.</summary>
    /// <exception cref="IOException">The file can't be written now.</exception>
    public void Save(IEnumerable<Written> rows, bool areAll = false)
    {
        try
        {
            CheckFile();
            if (!IsNew)
                file!.Append(rows, NextTime());
            else if (areAll)
                Rewrite(rows, NextTime());
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new IOException($"{path} cannot be written: {failure.Message}", failure);
        }
    }

    /// <summary>Removes outdated rows from the file, and makes a copy of it once a day. It can be called often, as it does nothing before it is time.</summary>
    public void TidyUp()
    {
        if (IsNew || !IsTime(ref tidiedAt, Minute))
            return;
        try
        {
            if (file!.IsLong)
                Rewrite(file.Rows, file.Saved);
            if (!IsReplaced && IsTime(ref copiedAt, Day))
                WriteTo(CopyOf(home), file.Rows, file.Saved);
        }
        catch (InvalidDataException damage)
        {
            // The state in memory is sound. With a flaw in the file, the next step writes all of it.
            (file!.Flaw, copiedAt) = (damage.Message, null);
            report($"{path} is damaged. {damage.Message}");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            report($"{path} can't be copied or made shorter now: {failure.Message}");
        }

        bool IsTime(ref long? last, TimeSpan period)
        {
            if (last is { } begun && clock.GetElapsedTime(begun) < period)
                return false;
            last = clock.GetTimestamp();
            return true;
        }
    }

    public void Dispose() => lockFile.Dispose();

    /// <summary>Whether there is a file that isn't empty.</summary>
    public static bool IsThere(string path) => new FileInfo(path) is { Exists: true, Length: > 0 };

    /// <summary>The time of the next step. It is later than the last one even if the clock goes back, so that the newer of two files is known.</summary>
    DateTime NextTime()
    {
        var (now, next) = (clock.GetUtcNow().UtcDateTime, saved.AddSeconds(1));
        return saved = now > next ? now : next;
    }

    /// <summary>Checks whether the file is still as the realm left it. If there is another file now, it isn't touched.</summary>
    void CheckFile()
    {
        if (IsAsLeft)
            return;
        if (!IsThere(path))
        {
            file = null;
            report($"{path} is gone, and is written anew.");
        }
        else if (file is not null && RowFile.Read(path) is { Flaw: not null } damaged && damaged.Length == file.Length)
        {
            // It is the same file, but the disk has lost a part of it.
            file = damaged;
            report($"{path} is damaged. {file.Flaw}");
        }
        else
        {
            var replaced = path;
            (path, file) = (NameAside(home, "played"), null);
            report($"{replaced} is another file than before. It is left alone, and the realm begins with it when it starts again. What is played until then is kept as {path}.");
        }
    }

    void Rewrite(IEnumerable<Written> rows, DateTime? saved)
    {
        var damaged = file is { Flaw: not null, Length: > 0 } ? file : null;
        var aside = damaged is null ? null : NameAside(path, "damaged");
        file = WriteTo(path, rows, saved, aside) ?? file;
        if (file != damaged && damaged is not null)
            report($"{path} is written anew. The damaged one is kept as {aside}.");
    }

    /// <summary>
    /// Writes a new file and replaces the old one. Returns null if the realm's file was replaced from outside meanwhile; then nothing changes.
    /// </summary>
    RowFile? WriteTo(string place, IEnumerable<Written> rows, DateTime? saved, string? aside = null)
    {
        var written = RowFile.Write(place + Unfinished, rows, saved);
        if (IsAsLeft)
        {
            written.MoveTo(place, aside);
            return written;
        }
        File.Delete(place + Unfinished);
        return null;
    }
}

/// <summary>Another realm is using the state file.</summary>
public sealed class StateInUseException(string message, Exception cause) : IOException(message, cause);
