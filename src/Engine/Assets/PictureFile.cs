using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Larkon.Engine;

/// <summary>
/// A picture file written by the build: a header, the pixels at half size, which are enough for an ordinary window, then the pixels
/// at full size, both compressed. Width and height are in design units; at full size a unit is <see cref="Scale"/> pixels wide.
/// If a picture has several names, the files of the others only contain the path of the first.
/// </summary>
public sealed class PictureFile
{
    public const string Ending = ".pic";
    public const int Scale = 2;

    const uint Mark = 0x3243_4950; // "PIC2"
    static ReadOnlySpan<byte> NameMark => "SAME "u8;

    const int HeaderLength = 20;
    const int LongestSide = 4096;

    readonly uint halfLength;

    PictureFile(string file, ReadOnlySpan<byte> header)
    {
        if (BinaryPrimitives.ReadUInt32LittleEndian(header) != Mark)
            throw new InvalidDataException("This is not a picture, or it has another version.");
        File = file;
        Width = BinaryPrimitives.ReadUInt16LittleEndian(header[4..]);
        Height = BinaryPrimitives.ReadUInt16LittleEndian(header[6..]);
        Source = BinaryPrimitives.ReadUInt64LittleEndian(header[8..]);
        halfLength = BinaryPrimitives.ReadUInt32LittleEndian(header[16..]);
        if (Width is < 1 or > LongestSide || Height is < 1 or > LongestSide)
            throw new InvalidDataException($"A picture can't measure {Width} x {Height}.");
    }

    /// <summary>The full path of the file that holds the pixels.</summary>
    public string File { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>A hash of everything that the picture was drawn from. The build draws the picture again when this changes.</summary>
    public ulong Source { get; }

    /// <summary>Reads only the header.</summary>
    public static PictureFile Open(string path)
    {
        using var stream = Stream(path);
        return Header(stream);
    }

    /// <summary>Reads the pixels at full size.</summary>
    public Pixels Read() => Read(Scale);

    /// <summary>Reads the pixels at half size.</summary>
    public Pixels ReadHalf() => Read(Scale / 2);

    public static void Write(Stream stream, int width, int height, ulong source, byte[] pixels)
    {
        var whole = new Pixels(width * Scale, height * Scale, pixels);
        var half = new MemoryStream();
        Pack(whole.Half(), half);

        Span<byte> header = stackalloc byte[HeaderLength];
        BinaryPrimitives.WriteUInt32LittleEndian(header, Mark);
        BinaryPrimitives.WriteUInt16LittleEndian(header[4..], checked((ushort)width));
        BinaryPrimitives.WriteUInt16LittleEndian(header[6..], checked((ushort)height));
        BinaryPrimitives.WriteUInt64LittleEndian(header[8..], source);
        BinaryPrimitives.WriteUInt32LittleEndian(header[16..], (uint)half.Length);
        stream.Write(header);
        half.WriteTo(stream);
        Pack(whole, stream);
    }

    /// <summary>Writes a file that only names another one, which has the same picture.</summary>
    public static void WriteName(string path, string other)
    {
        var way = Path.GetRelativePath(Path.GetDirectoryName(path)!, other).Replace('\\', '/');
        System.IO.File.WriteAllBytes(path, [.. NameMark, .. Encoding.UTF8.GetBytes(way)]);
    }

    static void Pack(Pixels pixels, Stream stream)
    {
        using var packed = new ZLibStream(stream, CompressionLevel.Optimal, leaveOpen: true);
        packed.Write(pixels.Data);
    }

    Pixels Read(int scale)
    {
        using var stream = Stream(File);
        var now = Header(stream);
        if (now.Width != Width || now.Height != Height)
            throw new InvalidDataException($"The picture was {Width} x {Height} and is now {now.Width} x {now.Height}.");
        if (scale == Scale)
            stream.Seek(now.halfLength, SeekOrigin.Current);
        var pixels = new Pixels(Width * scale, Height * scale, new byte[Width * Height * scale * scale * 4]);
        using var packed = new ZLibStream(stream, CompressionMode.Decompress);
        packed.ReadExactly(pixels.Data);
        if (packed.ReadByte() >= 0) // reading past the end also compares the checksum
            throw new InvalidDataException("The file holds more pixels than the picture has.");
        return pixels;
    }

    static PictureFile Header(FileStream stream)
    {
        Span<byte> header = stackalloc byte[HeaderLength];
        stream.ReadExactly(header);
        return new PictureFile(stream.Name, header);
    }

    /// <summary>Opens the file with the pixels: this one, or the one that it names.</summary>
    static FileStream Stream(string path)
    {
        var stream = OpenShared(path);
        Span<byte> mark = stackalloc byte[NameMark.Length];
        stream.ReadAtLeast(mark, mark.Length, throwOnEndOfStream: false);
        if (!mark.SequenceEqual(NameMark))
        {
            stream.Position = 0;
            return stream;
        }
        using var name = new StreamReader(stream);
        return OpenShared(Path.Combine(Path.GetDirectoryName(path)!, name.ReadToEnd()));
    }

    // Sharing everything lets a build replace the picture while the game runs.
    static FileStream OpenShared(string path) =>
        new(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);
}
