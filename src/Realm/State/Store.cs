namespace Larkon.Realm;

/// <summary>
/// Keeps what the realm keeps, in one file with a row for each. Rows that belong together are changed in one step, so a crash at any
/// moment leaves all of them old or all of them new. One realm at a time can have the file, and only its owner can read it.
/// </summary>
sealed partial class Store : IDisposable
{
    /// <summary>How a file ends that is to take the place of another one. A realm that was killed may have left one behind.</summary>
    const string Unfinished = ".new";

    static readonly TimeSpan Minute = TimeSpan.FromMinutes(1), Day = TimeSpan.FromDays(1);

    readonly string home;
    readonly Action<string> report;
    readonly TimeProvider clock;
    readonly FileStream claim;
    string path;
    RowFile? file;
    long? tidied, copied;

    /// <param name="path">The file. Where it is named like one that an older program has kept, it lies beside that one.</param>
    /// <exception cref="StateInUseException">Another realm has it.</exception>
    /// <exception cref="IOException">The file cannot be used here.</exception>
    public Store(string path, Action<string> report, TimeProvider? clock = null)
    {
        (this.report, this.clock) = (report, clock ?? TimeProvider.System);
        var asked = System.IO.Path.GetExtension(path) == OldStates.Extension ? System.IO.Path.ChangeExtension(path, ".db") : path;
        try
        {
            // What a link leads to has everything beside it, and stays where it is when it is written anew.
            var link = new FileInfo(asked);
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

    /// <summary>Whether the next rows have to be all that there are.</summary>
    public bool IsNew => file is null;

    /// <summary>Whether the realm has lost something because of that.</summary>
    public bool WasDamaged { get; private set; }

    /// <summary>Whether single rows were damaged, and are gone.</summary>
    public bool LacksRows { get; set; }

    /// <summary>Whether nobody else has written, moved or made the file.</summary>
    bool IsAsLeft => file?.IsAsLeft ?? !IsThere(path);

    /// <summary>All rows; none when there is no file.</summary>
    /// <exception cref="InvalidDataException">It is damaged.</exception>
    /// <exception cref="IOException">There is a file, but it may not be read.</exception>
    public List<Written> Load()
    {
        try
        {
            if (IsThere(path) && OldDatabase.IsAt(path))
                TakeOver();
            foreach (var ending in (string[])[Unfinished, .. OldDatabase.Companions])
                File.Delete(path + ending);
            if (!IsThere(path))
                return [];
            file = RowFile.Read(path);
            return [.. file.Rows];
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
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
            Look();
            if (file is not null)
                file.Append(rows);
            else if (areAll)
                Rewrite(rows);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new IOException($"{path} cannot be written: {failure.Message}", failure);
        }
    }

    /// <summary>Call it now and then: what doesn't count any more leaves the file, and each day a copy is kept beside it.</summary>
    public void TidyUp()
    {
        if (file is null || !IsTime(ref tidied, Minute))
            return;
        try
        {
            if (file.IsLong)
                Rewrite(file.Rows);
            if (!IsReplaced && IsTime(ref copied, Day))
                WriteTo(Copy, file.Rows);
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
    static bool IsThere(string path) => new FileInfo(path) is { Exists: true, Length: > 0 };

    /// <summary>
    /// Finds out whether the file is still as it was left: somebody may have moved or deleted it, or put a copy back. What is there then is not touched.
    /// </summary>
    void Look()
    {
        if (IsAsLeft)
            return;
        file = null;
        if (IsThere(path))
        {
            var replaced = path;
            path = NameAside(home, "played");
            report($"{replaced} is another file than before. It is left alone, and the realm begins with it when it starts again. What is played until then is kept as {path}.");
        }
        else
            report($"{path} is gone, and is written anew.");
    }

    void Rewrite(IEnumerable<Written> rows) => file = WriteTo(path, rows) ?? file;

    /// <summary>Writes a new file that takes the place of an old one, unless somebody has put another one in the realm's place meanwhile.</summary>
    RowFile? WriteTo(string place, IEnumerable<Written> rows)
    {
        var fresh = RowFile.Write(place + Unfinished, rows);
        if (IsAsLeft)
        {
            fresh.MoveTo(place);
            return fresh;
        }
        File.Delete(place + Unfinished);
        return null;
    }
}

/// <summary>Another realm lives in the state file.</summary>
public sealed class StateInUseException(string message, Exception cause) : IOException(message, cause);
