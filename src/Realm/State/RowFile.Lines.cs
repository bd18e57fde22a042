using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Larkon.Realm;

// Reads the lines of the file: rows, and seals that show whether the rows are unchanged.
sealed partial class RowFile
{
    /// <summary>The seal of a step. Everything but the time has already been added to the hash.</summary>
    static byte[] Seal(IncrementalHash hash, string time)
    {
        hash.AppendData(Encoding.ASCII.GetBytes(time));
        return Encoding.ASCII.GetBytes($"={time}{Convert.ToHexString(hash.GetHashAndReset())}\n");
    }

    /// <returns>The index at which the row's text begins; 0 if the line is no row.</returns>
    static int TryFindText(ReadOnlySpan<byte> line, out string kind, out long number)
    {
        (kind, number) = ("", 0);
        var blank = line.IndexOf(Blank);
        if (blank <= 0 || !Utf8Parser.TryParse(line[(blank + 1)..], out number, out var digits))
            return 0;
        var place = blank + 1 + digits;
        // Some editors remove blanks at the end of a line.
        if (line[place] != Blank && !line[place..].Trim("\r\n"u8).IsEmpty)
            return 0;
        kind = string.Intern(Encoding.UTF8.GetString(line[..blank]));
        return line[place] == Blank ? place + 1 : place;
    }

    /// <summary>Each line with its position in the file.</summary>
    /// <exception cref="InvalidDataException">A step doesn't match its seal.</exception>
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

    /// <summary>The lines with their line ends. A last line without one wasn't finished and is left out.</summary>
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
