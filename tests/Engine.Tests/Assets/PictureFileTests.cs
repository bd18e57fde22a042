/*
 * Writes a small picture of random pixels to a temporary file and checks what `PictureFile` reads
 * back: whole, halved, through a second name, and after damage. The test class is created anew for
 * each test, so each one has its own file and may overwrite it.
 */
using CsCheck;

namespace Larkon.Engine.Tests;

public sealed class PictureFileTests : IDisposable
{
    const int Width = 9, Height = 5;

    readonly string file = Path.Combine(Path.GetTempPath(), $"larkon-{Guid.NewGuid():N}.pic");
    /// <summary>
    /// The file holds `Scale` times the stated size in both directions, with four bytes a pixel.
    /// </summary>
    readonly byte[] pixels = new byte[Width * Height * PictureFile.Scale * PictureFile.Scale * 4];

    public PictureFileTests()
    {
        new Random(3).NextBytes(pixels);
        using var stream = File.Create(file);
        PictureFile.Write(stream, Width, Height, 42, pixels);
    }

    public void Dispose() => File.Delete(file);

    [Fact]
    public void What_was_written_is_read()
    {
        var picture = PictureFile.Open(file);
        var whole = new Pixels(Width * PictureFile.Scale, Height * PictureFile.Scale, pixels);

        Assert.Equal((Width, Height, 42UL), (picture.Width, picture.Height, picture.Source));
        Assert.Equal(pixels, picture.Read().Data);
        Assert.Equal(whole.Half().Data, picture.ReadHalf().Data);
    }

    [Fact]
    public void A_picture_can_have_a_second_name()
    {
        var folder = Directory.CreateTempSubdirectory("larkon-").FullName;
        var second = Path.Combine(folder, "second.pic");
        PictureFile.WriteName(second, file);
        // The second file must stay small, and opening it must give the pixels of the first.
        Assert.InRange(new FileInfo(second).Length, 1, 200);
        Assert.Equal(pixels, PictureFile.Open(second).Read().Data);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_cut_or_damaged_file_never_gives_wrong_pixels()
    {
        var whole = File.ReadAllBytes(file);
        // The length stops one short of the whole, so at least one byte is missing; 0 gives an
        // empty file.
        var cut = Gen.Int[0, whole.Length - 1].Select(length => whole[..length]);
        var damaged = Gen.Select(Gen.Int[0, whole.Length - 1], Gen.Int[1, 255]).Select((place, change) =>
        {
            var bytes = whole.ToArray();
            // The change is never 0, so the exclusive or always alters the byte.
            bytes[place] ^= (byte)change;
            return bytes;
        });

        var half = new Pixels(Width * PictureFile.Scale, Height * PictureFile.Scale, pixels).Half().Data;
        // All samples are written to the same file, so they must run one after another.
        Gen.OneOf(cut, damaged).Sample(bytes =>
        {
            File.WriteAllBytes(file, bytes);
            try
            {
                var picture = PictureFile.Open(file);
                return picture.ReadHalf().Data.SequenceEqual(half) && picture.Read().Data.SequenceEqual(pixels);
            }
            catch (Exception failure)
            {
                // A bad file may still give the right pixels or fail in one of these two ways.
                // Both are named because neither derives from the other; a different exception
                // fails the test.
                return failure is InvalidDataException or IOException;
            }
        }, threads: 1);
    }
}
