using System.Buffers;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Win32.SafeHandles;
using Places = System.Collections.Generic.Dictionary<(string Kind, long Number), (long Begin, int Length)>;

namespace Larkon.Realm;

/// <summary>
/// A text file of rows that only grows:
/// <code>
/// =Larkon realm 3
/// lord 1002 {"Name":"Arden", ...}
/// letter 3417 {"To":1002, ...}
/// =2031-05-06 20:14:03Z 5F0C...
/// letter 3417
/// =2031-05-06 20:14:09Z 91AB...
/// </code>
/// The first line contains the <see cref="RealmState.Version"/>. Each row has a kind and an id; the last row of an object counts, and one without a text
/// deletes it. Each step ends with a seal: the time, and the SHA-256 of the line before the step, its rows, and the time with a blank. Rows after the last seal
/// don't count. So the file is valid at every moment, also after a crash or in a copy that was made during a write.
/// </summary>
sealed partial class RowFile
{
    const byte EndOfLine = (byte)'\n', Blank = (byte)' ', BeginOfSeal = (byte)'=';

    const string Disturbed = "Somebody else writes it, too.";

    /// <summary>The number of bytes that are read or written at once.</summary>
    const int Piece = 1 << 20;

    /// <summary>The size that outdated rows can have in addition to the size of the valid ones, before the file is written anew.</summary>
    const long Spare = 4 << 20;

    /// <summary>The number of characters of the time and of the hash in a seal.</summary>
    const int TimeLength = 20, HashLength = 2 * SHA256.HashSizeInBytes;

    const string TitleWords = "=Larkon realm ";

    static readonly byte[] Title = Encoding.ASCII.GetBytes($"{TitleWords}{RealmState.Version}\n");

    /// <summary>The position of each row's text in the file.</summary>
    readonly Places places = [];

    string path;
    byte[] seal = [];

    /// <summary>The position of the next step. The file is longer if the last step has failed.</summary>
    long end;

    RowFile(string path) => this.path = path;

    public long Length { get; private set; }

    /// <summary>The damage to the file; null if there is none. Everything up to the last valid seal counts, but nothing may be appended.</summary>
    public string? Flaw { get; set; }

    /// <summary>The time of the last finished step; null if there is none.</summary>
    public DateTime? Saved { get; private set; }

    /// <summary>The valid rows, read one by one. Only after the last one is it certain that none was damaged.</summary>
    /// <exception cref="InvalidDataException">The file has been damaged since it was opened.</exception>
    public IEnumerable<Written> Rows
    {
        get
        {
            using var file = OpenToRead(path);
            var sound = 0L;
            foreach (var (begin, line) in SoundLines(file))
            {
                if (begin >= end)
                    break;
                sound = begin + line.Length;
                if (TryFindText(line.Span, out var kind, out var number) is var place and > 0
                    && places.TryGetValue((kind, number), out var last) && last.Begin == begin + place)
                    yield return new(kind, number, Encoding.UTF8.GetString(line.Span[place..^1]));
            }
            if (sound != end)
                throw new InvalidDataException($"What was written after byte {sound} has changed.");
        }
    }

    /// <summary>Whether the file exists and nobody else has written to it. An older copy would end with another seal.</summary>
    public bool IsAsLeft
    {
        get
        {
            if (!File.Exists(path))
                return false;
            using var file = OpenToRead(path);
            return RandomAccess.GetLength(file) == Length && HasSeal(file);
        }
    }

    /// <summary>Whether something follows the last step. A crash leaves a part of the next step there.</summary>
    public bool IsCutOff => Length > end;

    /// <summary>Whether most of the file is outdated, so that it should be written anew.</summary>
    public bool IsLong => end > 2 * places.Values.Sum(place => (long)place.Length) + Spare;

    /// <summary>The text of a row; null if there is no such row.</summary>
    public string? Find(string kind, long number)
    {
        if (!places.TryGetValue((kind, number), out var place))
            return null;
        using var file = OpenToRead(path);
        var text = new byte[place.Length];
        RandomAccess.Read(file, text, place.Begin);
        return Encoding.UTF8.GetString(text);
    }

    /// <summary>Opens a file: finds all rows and checks the seals.</summary>
    public static RowFile Read(string path)
    {
        var rows = new RowFile(path);
        using var file = OpenToRead(path);
        rows.Length = RandomAccess.GetLength(file);
        var step = new Places();
        try
        {
            foreach (var (begin, line) in SoundLines(file))
            {
                if (line.Span[0] == BeginOfSeal)
                {
                    rows.Take(step, line.ToArray(), begin + line.Length);
                    step.Clear();
                }
                else if (TryFindText(line.Span, out var kind, out var number) is var place and > 0)
                    step[(kind, number)] = (begin + place, line.Length - place - 1);
            }
            rows.Flaw = rows.places.Count == 0 ? "There is no realm in it." : null;
        }
        catch (InvalidDataException damage)
        {
            rows.Flaw = damage.Message;
        }
        return rows;
    }

    /// <summary>The version in the first line; 0 if there is no such line.</summary>
    public static int VersionAt(string path)
    {
        using var file = OpenToRead(path);
        var begin = new byte[Title.Length + 9];
        var line = Encoding.ASCII.GetString(begin, 0, RandomAccess.Read(file, begin, 0)).Split('\n')[0];
        return line.StartsWith(TitleWords, StringComparison.Ordinal) && int.TryParse(line[TitleWords.Length..], CultureInfo.InvariantCulture, out var version) ? version : 0;
    }

    /// <summary>Reads a file that its owner has edited and marked with a last line "=". Seals are ignored. Invalid rows count as they were before.</summary>
    /// <returns>Null if there is no such line.</returns>
    public static List<Written>? ReadChanged(string path, Action<string> report)
    {
        using var file = OpenToRead(path);
        var last = new byte[4];
        var count = RandomAccess.Read(file, last, Math.Max(0, RandomAccess.GetLength(file) - last.Length));
        if (!Encoding.ASCII.GetString(last, 0, count).TrimEnd().EndsWith("\n=", StringComparison.Ordinal))
            return null;
        var rows = new Dictionary<(string, long), Written>();
        var flaws = new Dictionary<(string Kind, long Number), string>();
        foreach (var line in Lines(file))
        {
            if (TryFindText(line.Span, out var kind, out var number) is not (> 0 and var place))
                continue;
            var row = new Written(kind, number, Encoding.UTF8.GetString(line.Span[place..]).TrimEnd());
            flaws.Remove((kind, number));
            if (row.FindFlaw() is { } flaw)
                flaws[(kind, number)] = flaw;
            else
                rows[(kind, number)] = row;
        }
        foreach (var ((kind, number), flaw) in flaws)
            report($"The {kind} {number} can't be read as it stands last in {path}. {flaw}");
        return [.. rows.Values.Where(row => row.Text is not "")];
    }

    /// <summary>Creates a file that only its owner can read.</summary>
    public static RowFile Write(string path, IEnumerable<Written> rows, DateTime? saved = null)
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        File.Delete(path);
        try
        {
            using (var stream = new FileStream(path, options))
                stream.Write(Title);
            var file = new RowFile(path) { seal = Title, end = Title.Length, Length = Title.Length };
            file.Append(rows, saved);
            return file;
        }
        catch
        {
            File.Delete(path); // On a full disk, the rest of it would take the space for the next step.
            throw;
        }
    }

    /// <summary>Replaces another file in one step, and takes over its access rights.</summary>
    /// <param name="aside">The path under which the replaced file is kept; null to delete it.</param>
    public void MoveTo(string place, string? aside = null)
    {
        if (!OperatingSystem.IsWindows() && File.Exists(place))
            File.SetUnixFileMode(path, File.GetUnixFileMode(place));
        if (aside is null)
            File.Move(path, place, overwrite: true);
        else
            File.Replace(path, place, aside, ignoreMetadataErrors: true);
        path = place;
    }

    /// <summary>Writes all these rows or none.</summary>
    /// <exception cref="IOException">The file can't be written now, or another program has changed it.</exception>
    public void Append(IEnumerable<Written> rows, DateTime? saved = null)
    {
        using var file = File.OpenHandle(path, FileMode.Open, FileAccess.ReadWrite, FileShare.Read);
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(seal);
        var step = new Places();
        var (written, waiting) = (end, new ArrayBufferWriter<byte>());
        if (Length > end)
        {
            RandomAccess.SetLength(file, end);
            Length = end;
        }
        foreach (var row in rows)
        {
            Add($"{row.Kind} {row.Number} ");
            var begin = written + waiting.WrittenCount;
            Add(row.Text);
            step[(row.Kind, row.Number)] = (begin, (int)(written + waiting.WrittenCount - begin));
            Add("\n");
            if (waiting.WrittenCount > Piece)
                WriteOut();
        }
        if (step.Count == 0)
            return;
        WriteOut();
        var next = Seal(hash, $"{saved ?? DateTime.UtcNow:u} ");
        waiting.Write(next);
        WriteOut();
        RandomAccess.FlushToDisk(file);
        // Another file may have been copied over this one during the write.
        if (!HasSeal(file))
            throw new IOException(Disturbed);
        Take(step, next, written);

        void Add(string? text) => Encoding.UTF8.GetBytes(text, waiting);

        void WriteOut()
        {
            // The rows can take a while to arrive, so another program may have written meanwhile.
            if (RandomAccess.GetLength(file) != written)
                throw new IOException(Disturbed);
            hash.AppendData(waiting.WrittenSpan);
            try
            {
                RandomAccess.Write(file, waiting.WrittenSpan, written);
            }
            finally
            {
                Length = RandomAccess.GetLength(file);
            }
            written += waiting.WrittenCount;
            waiting.ResetWrittenCount();
        }
    }

    /// <summary>Whether the last finished step is still at its position.</summary>
    bool HasSeal(SafeFileHandle file)
    {
        var last = new byte[seal.Length];
        return RandomAccess.Read(file, last, end - last.Length) == last.Length && last.SequenceEqual(seal);
    }

    /// <summary>Takes over the rows of a finished step.</summary>
    void Take(Places step, byte[] seal, long end)
    {
        foreach (var (row, place) in step)
        {
            if (place.Length > 0)
                places[row] = place;
            else
                places.Remove(row);
        }
        (this.seal, this.end) = (seal, end);
        var time = Encoding.ASCII.GetString(seal, 1, Math.Min(TimeLength, seal.Length - 2));
        if (DateTime.TryParseExact(time, "u", CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var saved))
            Saved = saved;
    }

    static SafeFileHandle OpenToRead(string path) => File.OpenHandle(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
}
