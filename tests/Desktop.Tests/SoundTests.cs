/*
 * Reads a real clip from the content and compares its stated length with its decoded bytes, once
 * through and then looped.
 */
using Larkon.Engine;

namespace Larkon.Desktop.Tests;

public sealed class SoundTests
{
    [Fact]
    public void A_clip_is_as_long_as_it_says_and_begins_again_where_it_ends()
    {
        var assets = ContentFolders.Open();
        var clip = assets.Sound(assets.Paths(AssetKind.Sound, "CompulsorySound/").First())!;
        using var reader = new SoundReader(clip.File);
        // A 16-bit sample takes two bytes, and stereo has two of them for each moment.
        var bytesEach = reader.Channels == Microsoft.Xna.Framework.Audio.AudioChannels.Mono ? 2 : 4;

        var whole = reader.ReadAll();
        Assert.Equal(clip.Seconds, (double)whole.Length / bytesEach / reader.Rate, 0.001);
        // `ReadAll` has left the reader at the end, where only looping gives more.
        Assert.Empty(reader.Read(100, loop: false));

        var moments = whole.Length / bytesEach;
        var twice = reader.Read(moments * 2, loop: true);
        Assert.Equal(whole, twice[..whole.Length]);
        Assert.Equal(whole, twice[whole.Length..]);
    }
}
