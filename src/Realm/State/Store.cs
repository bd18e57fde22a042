namespace Larkon.Realm;

/// <summary>
/// Keeps what the realm keeps, in one file with a row for each. Rows that belong together are changed in one step, so a crash at any
/// moment leaves all of them old or all of them new. One realm at a time can have the file, and only its owner can read it.
/// </summary>
sealed partial class Store : IDisposable
{
    /// <summary>How a file ends that is to take the place of another one. A realm that was killed may have left one behind.</summary>
    public const string Unfinished = ".new";

    static readonly TimeSpan Minute = TimeSpan.FromMinutes(1), Day = TimeSpan.FromDays(1);

    readonly string home;
    readonly Action<string> report;
    readonly TimeProvider clock;
    readonly FileStream claim;
    string path;
    RowFile? file;
    long? tidied, copied;
    DateTime saved;

    /// <exception cref="StateInUseException">Another realm has it.</exception>
    /// <exception cref="IOException">The file cannot be used here.</exception>
    public Store(string path, Action<string> report, TimeProvider? clock = null)
    {
        (this.report, this.clock) = (report, clock ?? TimeProvider.System);
        try
        {
            // What a link leads to has everything beside it, and stays where it is when it is written anew.
            var link = new FileInfo(path);
            home = this.path = (link.LinkTarget is null ? link : link.ResolveLinkTarget(returnFinalTarget: true)!).FullName;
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

    /// <summary>Whether the next rows have to be all that there are: there is no file yet, or it is damaged.</summary>
    public bool IsNew => file is not { Flaw: null };

    /// <summary>Whether nobody else has written, moved or made the file.</summary>
    bool IsAsLeft => file?.IsAsLeft ?? !IsThere(path);

    /// <summary>Changes all these rows, or none. When the file has turned out to be a new one, it waits for rows that are all there are.</summary>
    /// <exception cref="IOException">That is not possible now.</exception>
    public void Save(IEnumerable<Written> rows, bool areAll = false)
    {
        try
        {
            Look();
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

    /// <summary>Call it now and then: what doesn't count any more leaves the file, and each day a copy is kept beside it.</summary>
    public void TidyUp()
    {
        if (IsNew || !IsTime(ref tidied, Minute))
            return;
        try
        {
            if (file!.IsLong)
                Rewrite(file.Rows, file.Saved);
            if (!IsReplaced && IsTime(ref copied, Day))
                WriteTo(CopyOf(home), file.Rows, file.Saved);
        }
        catch (InvalidDataException damage)
        {
            // In memory everything is sound.
            (file!.Flaw, copied) = (damage.Message, null);
            report($"{path} is damaged. {damage.Message}");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            report($"{path} is not tidied up: {failure.Message}");
        }

        bool IsTime(ref long? last, TimeSpan period)
        {
            if (last is { } begun && clock.GetElapsedTime(begun) < period)
                return false;
            last = clock.GetTimestamp();
            return true;
        }
    }

    public void Dispose() => claim.Dispose();

    /// <summary>An empty file is none.</summary>
    public static bool IsThere(string path) => new FileInfo(path) is { Exists: true, Length: > 0 };

    /// <summary>Each step has a later time than the one before, so that the newer one of two files is known, whatever the clock says.</summary>
    DateTime NextTime()
    {
        var (now, next) = (DateTime.UtcNow, saved.AddSeconds(1));
        return saved = now > next ? now : next;
    }

    /// <summary>
    /// Finds out whether the file is still as it was left: somebody may have moved or deleted it, or put a copy back. What is there then is not touched.
    /// </summary>
    void Look()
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
            // It is no other one, only the disk has lost something of it.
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

    /// <summary>Writes a new file that takes the place of an old one, unless somebody has put another one in the realm's place meanwhile.</summary>
    RowFile? WriteTo(string place, IEnumerable<Written> rows, DateTime? saved, string? aside = null)
    {
        var fresh = RowFile.Write(place + Unfinished, rows, saved);
        if (IsAsLeft)
        {
            fresh.MoveTo(place, aside);
            return fresh;
        }
        File.Delete(place + Unfinished);
        return null;
    }
}

/// <summary>Another realm lives in the state file.</summary>
public sealed class StateInUseException(string message, Exception cause) : IOException(message, cause);
