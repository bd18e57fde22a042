using System.Buffers;
using System.Buffers.Text;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Win32.SafeHandles;
using Places = System.Collections.Generic.Dictionary<(string Kind, long Number), (long Begin, int Length)>;

namespace Larkon.Realm;

/// <summary>
/// A file of rows that only grows, as a text that people can read:
/// <code>
/// =Larkon realm 3
/// lord 1002 {"Name":"Arden", ...}
/// letter 3417 {"To":1002, ...}
/// =2031-05-06 20:14:03Z 5F0C...
/// letter 3417
/// =2031-05-06 20:14:09Z 91AB...
/// </code>
/// The first line tells the <see cref="RealmState.Version"/>. Below it each line is a row with its kind and its number, and the last one of the same kind
/// and number counts; one without a text has been let go. Each step ends with a seal: the time, and the SHA-256 of the line before the step, its rows, and
/// the time with a blank. What follows the last seal was never finished and doesn't count. So the file is whole by itself at every moment: after a crash,
/// and for whoever copies it while a realm writes.
/// </summary>
sealed class RowFile
{
    const byte EndOfLine = (byte)'\n', Blank = (byte)' ', BeginOfSeal = (byte)'=';

    const string Disturbed = "Somebody else writes it, too.";

    /// <summary>So much is written at once.</summary>
    const int Piece = 1 << 20;

    /// <summary>So much may lie in it that doesn't count any more, beside as much again as what does.</summary>
    const long Spare = 4 << 20;

    /// <summary>So many letters of a seal are its time, and its hash.</summary>
    const int TimeLength = 20, HashLength = 2 * SHA256.HashSizeInBytes;

    const string TitleWords = "=Larkon realm ";

    static readonly byte[] Title = Encoding.ASCII.GetBytes($"{TitleWords}{RealmState.Version}\n");

    /// <summary>Where the text of each row lies.</summary>
    readonly Places places = [];

    string path;
    byte[] seal = [];

    /// <summary>Where the next step begins. The file is longer when the last one has failed.</summary>
    long end;

    RowFile(string path) => this.path = path;

    public long Length { get; private set; }

    /// <summary>What is wrong with it, if anything. All up to the last good seal still counts, but it must not be written on.</summary>
    public string? Flaw { get; set; }

    /// <summary>When its last step was finished; none where there is no such step.</summary>
    public DateTime? Saved { get; private set; }

    /// <summary>All rows that count, read one by one. What they say is certain only after the last one.</summary>
    /// <exception cref="InvalidDataException">It has been damaged since it was opened.</exception>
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

    /// <summary>Whether it is still there, and nobody else has written it. A copy from before ends with another seal.</summary>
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

    /// <summary>Whether something follows the last step. A crash leaves a part of the next one behind.</summary>
    public bool IsCutOff => Length > end;

    /// <summary>Whether most of it doesn't count any more.</summary>
    public bool IsLong => end > 2 * places.Values.Sum(place => (long)place.Length) + Spare;

    /// <summary>The text of one row, if there is such a one.</summary>
    public string? Find(string kind, long number)
    {
        if (!places.TryGetValue((kind, number), out var place))
            return null;
        using var file = OpenToRead(path);
        var text = new byte[place.Length];
        RandomAccess.Read(file, text, place.Begin);
        return Encoding.UTF8.GetString(text);
    }

    /// <summary>Finds out what is in a file, and whether all of it is as it was written.</summary>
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

    /// <summary>The version that the first line names; 0 where there is no such line.</summary>
    public static int VersionAt(string path)
    {
        using var file = OpenToRead(path);
        var begin = new byte[Title.Length + 9];
        var line = Encoding.ASCII.GetString(begin, 0, RandomAccess.Read(file, begin, 0)).Split('\n')[0];
        return line.StartsWith(TitleWords, StringComparison.Ordinal) && int.TryParse(line[TitleWords.Length..], CultureInfo.InvariantCulture, out var version) ? version : 0;
    }

    /// <summary>
    /// The rows of a file that its owner has changed. He answers for it with a last line "=", and no other seal counts. Where a row makes no sense as it
    /// stands last, it is as it was before.
    /// </summary>
    /// <returns>None when he doesn't.</returns>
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

    /// <summary>A new file that only its owner can read.</summary>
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
            File.Delete(path); // On a full disk it would take the room that the next step needs.
            throw;
        }
    }

    /// <summary>Takes the place of whatever is there, in one step. Whoever could read that can read this.</summary>
    /// <param name="aside">Where that one is kept, if it is.</param>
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

    /// <summary>Changes all these rows, or none.</summary>
    /// <exception cref="IOException">That is not possible now, or somebody has put another file there meanwhile.</exception>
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
        // A copy may have been written over it in the very moment.
        if (!HasSeal(file))
            throw new IOException(Disturbed);
        Take(step, next, written);

        void Add(string? text) => Encoding.UTF8.GetBytes(text, waiting);

        void WriteOut()
        {
            // It may have taken a while until the rows were there.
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

    /// <summary>Whether the last finished step is still where it was.</summary>
    bool HasSeal(SafeFileHandle file)
    {
        var last = new byte[seal.Length];
        return RandomAccess.Read(file, last, end - last.Length) == last.Length && last.SequenceEqual(seal);
    }

    /// <summary>A step is finished.</summary>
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

    /// <summary>What seals a step of which all but the time has been hashed.</summary>
    static byte[] Seal(IncrementalHash hash, string time)
    {
        hash.AppendData(Encoding.ASCII.GetBytes(time));
        return Encoding.ASCII.GetBytes($"={time}{Convert.ToHexString(hash.GetHashAndReset())}\n");
    }

    /// <returns>Where the text of a row begins; 0 in a line that is none.</returns>
    static int TryFindText(ReadOnlySpan<byte> line, out string kind, out long number)
    {
        (kind, number) = ("", 0);
        var blank = line.IndexOf(Blank);
        if (blank <= 0 || !Utf8Parser.TryParse(line[(blank + 1)..], out number, out var digits))
            return 0;
        var place = blank + 1 + digits;
        // Some editors take a blank away from the end of a line.
        if (line[place] != Blank && !line[place..].Trim("\r\n"u8).IsEmpty)
            return 0;
        kind = string.Intern(Encoding.UTF8.GetString(line[..blank]));
        return line[place] == Blank ? place + 1 : place;
    }

    /// <summary>Each line with its place.</summary>
    /// <exception cref="InvalidDataException">A step is not as it was sealed.</exception>
    static IEnumerable<(long Begin, ReadOnlyMemory<byte> Line)> SoundLines(SafeFileHandle file)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        var begin = 0L;
        foreach (var line in Lines(file))
        {
            if (begin > 0 && line.Span[0] == BeginOfSeal)
            {
                var time = line.Span[1..Math.Max(1, line.Length - HashLength - 1)];
                if (!line.Span.SequenceEqual(Seal(hash, Encoding.ASCII.GetString(time))))
                    throw new InvalidDataException($"What was written up to byte {begin} has changed.");
            }
            hash.AppendData(line.Span);
            yield return (begin, line);
            begin += line.Length;
        }
    }

    /// <summary>Each line with its end. One that has none was not finished.</summary>
    static IEnumerable<ReadOnlyMemory<byte>> Lines(SafeFileHandle file)
    {
        var buffer = new byte[Piece];
        var (place, begin, end) = (0L, 0, 0);
        while (true)
        {
            while (buffer.AsSpan(begin, end - begin).IndexOf(EndOfLine) + 1 is var length and > 0)
            {
                yield return buffer.AsMemory(begin, length);
                begin += length;
            }
            buffer.AsSpan(begin, end - begin).CopyTo(buffer);
            (begin, end) = (0, end - begin);
            if (end == buffer.Length)
                Array.Resize(ref buffer, 2 * end);
            var read = RandomAccess.Read(file, buffer.AsSpan(end), place);
            if (read == 0)
                yield break;
            (place, end) = (place + read, end + read);
        }
    }
}
