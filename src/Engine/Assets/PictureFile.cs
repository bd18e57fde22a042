using System.Buffers.Binary;
using System.IO.Compression;

namespace Larkon.Engine;

/// <summary>
/// A picture as the build step has drawn it: a short header, then the packed pixels, premultiplied, four bytes each (red,
/// green, blue, opacity), row by row from the top. Sizes are in design units; a unit is <see cref="Scale"/> pixels wide.
/// </summary>
public sealed class PictureFile
{
    public const string Ending = ".pic";
    public const int Scale = 2;

    const uint Mark = 0x3143_4950; // "PIC1"
    const int HeaderLength = 16;
    const int LongestSide = 4096;

    readonly string path;

    PictureFile(string path, ReadOnlySpan<byte> header)
    {
        if (BinaryPrimitives.ReadUInt32LittleEndian(header) != Mark)
            throw new InvalidDataException("This is no picture, or one of another version.");
        this.path = path;
        Width = BinaryPrimitives.ReadUInt16LittleEndian(header[4..]);
        Height = BinaryPrimitives.ReadUInt16LittleEndian(header[6..]);
        Source = BinaryPrimitives.ReadUInt64LittleEndian(header[8..]);
        if (Width is < 1 or > LongestSide || Height is < 1 or > LongestSide)
            throw new InvalidDataException($"A picture can't measure {Width} x {Height}.");
    }

    public int Width { get; }

    public int Height { get; }

    public int PixelWidth => Width * Scale;

    public int PixelHeight => Height * Scale;

    /// <summary>How many bytes the pixels fill.</summary>
    public int Length => PixelWidth * PixelHeight * 4;

    /// <summary>A number for all that the picture was drawn from, by which the build step knows whether to draw it again.</summary>
    public ulong Source { get; }

    /// <summary>Reads the header alone.</summary>
    public static PictureFile Open(string path)
    {
        using var stream = Stream(path);
        return Header(path, stream);
    }

    /// <summary>Unpacks the pixels into a buffer of exactly <see cref="Length"/> bytes.</summary>
    public void Read(Span<byte> pixels)
    {
        ArgumentOutOfRangeException.ThrowIfNotEqual(pixels.Length, Length);
        using var stream = Stream(path);
        if (Header(path, stream) is var now && (now.Width != Width || now.Height != Height))
            throw new InvalidDataException($"The picture was {Width} x {Height} and is now {now.Width} x {now.Height}.");
        using var packed = new ZLibStream(stream, CompressionMode.Decompress);
        packed.ReadExactly(pixels);
        if (packed.ReadByte() >= 0) // reading past the end also compares the checksum
            throw new InvalidDataException("The file holds more pixels than the picture has.");
    }

    public static void Write(Stream stream, int width, int height, ulong source, ReadOnlySpan<byte> pixels)
    {
        Span<byte> header = stackalloc byte[HeaderLength];
        BinaryPrimitives.WriteUInt32LittleEndian(header, Mark);
        BinaryPrimitives.WriteUInt16LittleEndian(header[4..], checked((ushort)width));
        BinaryPrimitives.WriteUInt16LittleEndian(header[6..], checked((ushort)height));
        BinaryPrimitives.WriteUInt64LittleEndian(header[8..], source);
        stream.Write(header);
        using var packed = new ZLibStream(stream, CompressionLevel.Optimal, leaveOpen: true);
        packed.Write(pixels);
    }

    static PictureFile Header(string path, Stream stream)
    {
        Span<byte> header = stackalloc byte[HeaderLength];
        stream.ReadExactly(header);
        return new PictureFile(path, header);
    }

    // Sharing everything lets a build put a new picture in place while the game runs.
    static FileStream Stream(string path) =>
        new(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);
}
