using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;
using NVorbis;

namespace Larkon.Desktop;

/// <summary>Unpacks an Ogg Vorbis file into stereo samples, because the sound device would play a single channel more softly.</summary>
sealed class SoundReader(string file) : IDisposable
{
    readonly VorbisReader reader = new(file);

    public int Rate => reader.SampleRate;

    public AudioChannels Channels => AudioChannels.Stereo;

    public byte[] ReadAll() => Read((int)reader.TotalSamples, loop: false);

    /// <summary>Reads this many samples of each channel; fewer at the end. With <paramref name="loop"/>, the beginning follows the end.</summary>
    public byte[] Read(int samplesPerChannel, bool loop)
    {
        var samples = new float[samplesPerChannel * reader.Channels];
        var count = 0;
        while (count < samples.Length)
        {
            var read = reader.ReadSamples(samples, count, samples.Length - count);
            count += read;
            if (read > 0)
                continue;
            if (!loop || reader.TotalSamples == 0)
                break;
            reader.SeekTo(0);
        }
        var copies = reader.Channels == 1 ? 2 : 1;
        var data = new short[count * copies];
        for (var i = 0; i < data.Length; i++)
            data[i] = (short)(Math.Clamp(samples[i / copies], -1, 1) * short.MaxValue);
        return MemoryMarshal.AsBytes(data.AsSpan()).ToArray();
    }

    public void Dispose() => reader.Dispose();
}
