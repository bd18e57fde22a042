using System.Buffers;
using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Win32.SafeHandles;
using Places = System.Collections.Generic.Dictionary<(string Kind, long Number), (long Begin, int Length)>;

namespace Larkon.Realm;

/// <summary>
/// A file of rows that only grows: what changes is written once more at its end, and the last row of its kind and number counts. Each step ends with a
/// line that seals it and all before it. What follows the last seal was never finished and doesn't count. So the file is whole by itself at every
/// moment: after a crash, and for whoever copies it while a realm writes.
/// </summary>
sealed class RowFile
{
    const byte EndOfLine = (byte)'\n', Blank = (byte)' ', BeginOfSeal = (byte)'=';

    const string Disturbed = "Somebody else writes it, too.";

    /// <summary>So much is written at once.</summary>
    const int Piece = 1 << 20;

    /// <summary>So much may lie in it that doesn't count any more, beside as much again as what does.</summary>
    const long Spare = 4 << 20;

    /// <summary>Where the text of each row lies.</summary>
    readonly Places places = [];

    string path;
    byte[] seal = [];

    /// <summary>Where the next step begins. The file is longer when the last one has failed.</summary>
    long end, length;

    RowFile(string path) => this.path = path;

    /// <summary>All rows that count, read one by one.</summary>
    public IEnumerable<Written> Rows
    {
        get
        {
            using var file = OpenToRead(path);
            foreach (var ((kind, number), (begin, length)) in places)
            {
                var text = new byte[length];
                if (RandomAccess.Read(file, text, begin) != length)
                    throw new IOException($"{path} ends too early.");
                yield return new(kind, number, Encoding.UTF8.GetString(text));
            }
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
            return RandomAccess.GetLength(file) == length && HasSeal(file);
        }
    }

    /// <summary>Whether most of it doesn't count any more.</summary>
    public bool IsLong => end > 2 * places.Values.Sum(place => (long)place.Length) + Spare;

    /// <exception cref="InvalidDataException">It is damaged, and not only at its end.</exception>
    public static RowFile Read(string path)
    {
        var rows = new RowFile(path);
        using var file = OpenToRead(path);
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        var step = new Places();
        rows.length = RandomAccess.GetLength(file);
        var begin = 0L;
        foreach (var line in Lines(file))
        {
            var text = line.Span;
            if (text[0] != BeginOfSeal)
            {
                hash.AppendData(text);
                if (TryFindText(text, out var kind, out var number) is var place and > 0)
                    step[(kind, number)] = (begin + place, text.Length - place - 1);
            }
            else if (text.SequenceEqual(Seal(hash)))
            {
                rows.Take(step, text.ToArray(), begin + text.Length);
                hash.AppendData(text);
                step.Clear();
            }
            else if (begin + text.Length < rows.length)
                throw new InvalidDataException($"What was written up to byte {begin} has changed.");
            begin += text.Length;
        }
        return rows.end > 0 ? rows : throw new InvalidDataException("It holds no realm.");
    }

    /// <summary>A new file that only its owner can read.</summary>
    public static RowFile Write(string path, IEnumerable<Written> rows)
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        File.Delete(path);
        new FileStream(path, options).Dispose();
        var file = new RowFile(path);
        try
        {
            file.Append(rows);
        }
        catch
        {
            File.Delete(path); // On a full disk it would take the room that the next step needs.
            throw;
        }
        return file;
    }

    /// <summary>Takes the place of whatever is there, in one step. Whoever could read that can read this.</summary>
    public void MoveTo(string place)
    {
        if (!OperatingSystem.IsWindows() && File.Exists(place))
            File.SetUnixFileMode(path, File.GetUnixFileMode(place));
        File.Move(path, place, overwrite: true);
        path = place;
    }

    /// <summary>Changes all these rows, or none.</summary>
    /// <exception cref="IOException">That is not possible now, or somebody has put another file there meanwhile.</exception>
    public void Append(IEnumerable<Written> rows)
    {
        using var file = File.OpenHandle(path, FileMode.Open, FileAccess.ReadWrite, FileShare.Read);
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(seal);
        var step = new Places();
        var (written, waiting) = (end, new ArrayBufferWriter<byte>());
        if (length > end)
        {
            RandomAccess.SetLength(file, end);
            length = end;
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
        var next = Seal(hash);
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
                length = RandomAccess.GetLength(file);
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
    }

    static SafeFileHandle OpenToRead(string path) => File.OpenHandle(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);

    static byte[] Seal(IncrementalHash hash) => Encoding.ASCII.GetBytes($"={Convert.ToHexString(hash.GetHashAndReset())}\n");

    /// <returns>Where the text of a row begins; 0 in a line that is none.</returns>
    static int TryFindText(ReadOnlySpan<byte> line, out string kind, out long number)
    {
        (kind, number) = ("", 0);
        var blank = line.IndexOf(Blank);
        if (blank <= 0 || !Utf8Parser.TryParse(line[(blank + 1)..], out number, out var digits) || line[blank + 1 + digits] != Blank)
            return 0;
        kind = Encoding.UTF8.GetString(line[..blank]);
        return blank + 1 + digits + 1;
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
