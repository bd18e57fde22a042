using System.Buffers.Binary;

namespace Larkon.Engine;

/// <summary>Reads the length of an Ogg Vorbis file from its first and last page, without decoding it.</summary>
public static class OggFile
{
    public static SoundClip Open(string name, string file)
    {
        var data = File.ReadAllBytes(file);
        return new SoundClip(name, file, Length(data));
    }

    /// <summary>The length of the sound in seconds.</summary>
    public static double Length(ReadOnlySpan<byte> data)
    {
        var header = data.IndexOf("\x01vorbis"u8);
        var last = data.LastIndexOf("OggS"u8);
        if (!data.StartsWith("OggS"u8) || header < 0 || header + 16 > data.Length || last + 14 > data.Length)
            throw new InvalidDataException("This is not an Ogg Vorbis sound.");
        var rate = BinaryPrimitives.ReadUInt32LittleEndian(data[(header + 12)..]);
        var samples = BinaryPrimitives.ReadInt64LittleEndian(data[(last + 6)..]);
        return rate == 0 || samples < 0 ? 0 : (double)samples / rate;
    }
}
