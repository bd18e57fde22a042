using System.Diagnostics;
using System.Numerics;
using Larkon.Engine;
using Microsoft.Xna.Framework.Graphics;
using Texture = Larkon.Engine.Texture;
using Xna = Microsoft.Xna.Framework;

namespace Larkon.Desktop;

/// <summary>
/// The game's pictures on the graphics card. They are unpacked on other threads at the first use, only as large as necessary, and freed when they have not been
/// drawn for some time.
/// </summary>
sealed class Pictures(GraphicsDevice device) : IDisposable
{
    const double KeptSeconds = 20;

    /// <summary>A picture still looks sharp when it is drawn this many times larger than its pixels.</summary>
    const float Tolerance = 1.07f;

    /// <summary>A picture that is drawn smaller than this flickers without smaller versions.</summary>
    const float SmallestScale = 0.54f;

    /// <summary>How long a step may wait for pictures that are being unpacked. It is enough for small ones.</summary>
    static readonly TimeSpan LongestWait = TimeSpan.FromMilliseconds(6);

    static readonly Lock Sheets = new();

    readonly List<Picture> all = [];
    double now;
    double tidiedAt;

    sealed class Picture(Texture texture)
    {
        public Texture Texture => texture;

        /// <summary>Unpacks the picture, and finds its figures if it is a sheet; null if that isn't running.</summary>
        public Task<(Mipmaps, Cells?)>? Reading;

        public Texture2D? Image;

        /// <summary>The places of the figures in the image, if the picture is a sheet.</summary>
        public Cells? Cells;

        /// <summary>The smallest and the largest number of window pixels for a design unit at which the image looks good.</summary>
        public float Smallest = float.PositiveInfinity;

        public float Largest;

        /// <inheritdoc cref="Mipmaps.Opaque"/>
        public (float From, float To) Opaque;

        public double LastUsed;
    }

    /// <summary>Counts the pictures that were loaded or replaced by sharper ones.</summary>
    public int Uploads { get; private set; }

    /// <summary>Whether all pictures that are drawn now are as sharp as possible.</summary>
    public bool IsSharp { get; private set; }

    /// <summary>Begins to unpack the pictures that the commands need.</summary>
    /// <param name="scale">The number of window pixels for a design unit.</param>
    /// <returns>Whether all of them are there.</returns>
    public bool Prepare(ReadOnlySpan<DrawCommand> commands, float scale, double time)
    {
        now = time;
        if (now - tidiedAt > KeptSeconds / 4)
            FreeUnused();
        return TouchAll(commands, scale) || (AreSoonUnpacked() && TouchAll(commands, scale));
    }

    bool TouchAll(ReadOnlySpan<DrawCommand> commands, float scale)
    {
        var isReady = IsSharp = true;
        foreach (ref readonly var command in commands)
        {
            if (command.Texture is { } texture && texture != Texture.White)
                isReady &= Touch(texture, scale * SizeOf(command));
        }
        return isReady;
    }

    /// <summary>Waits a moment for missing pictures, so that a list doesn't stop when it scrolls to new ones.</summary>
    bool AreSoonUnpacked()
    {
        var begun = Stopwatch.GetTimestamp();
        foreach (var picture in all)
        {
            if (picture is not { Image: null, Reading: { } reading })
                continue;
            var left = LongestWait - Stopwatch.GetElapsedTime(begun);
            if (!reading.IsCompleted && (left <= TimeSpan.Zero || !Task.WhenAny(reading).Wait(left)))
                return false;
        }
        return true;
    }

    /// <summary>Adds the part of a picture that a command shows, if it is already unpacked.</summary>
    public static void Paint(in DrawCommand command, in Matrix3x2 place, Xna.Color color, in Xna.Rectangle clip, in Xna.Rectangle whole, QuadBatch batch)
    {
        if (command.Texture is not { Handle: Picture { Image: { } image } picture } texture)
            return;
        if (picture.Cells is { } cells)
        {
            for (var band = 0; band < Cells.Bands; band++)
            {
                var (first, last, target) = cells.Find(command.Source, command.Target, band);
                if (target.Height > 0)
                    batch.Add(new Piece(image, first, last), target, place, color, clip, whole);
            }
            return;
        }
        var (piece, (from, to)) = (PieceOf(command, texture, image), picture.Opaque);
        if (from < to)
            PaintRows(piece with { IsOpaque = true }, from, to, command.Target, place, color, clip, whole, batch);
        if (from > 0 || to < 1)
        {
            PaintRows(piece, 0, from, command.Target, place, color, clip, whole, batch);
            PaintRows(piece, Math.Max(from, to), 1, command.Target, place, color, clip, whole, batch);
        }
    }

    /// <summary>The part of a command's target that hides everything below, if the command's colour is opaque.</summary>
    public static Rect OpaquePart(in DrawCommand command)
    {
        if (command.Texture is not { Handle: Picture { Image: { } image, Cells: null, Opaque: var (from, to) } } texture || from >= to)
            return default;
        var piece = PieceOf(command, texture, image);
        return Rows(ref piece, from, to, command.Target);
    }

    static Piece PieceOf(in DrawCommand command, Texture texture, Texture2D image)
    {
        var size = new Vector2(texture.Width, texture.Height);
        return new Piece(image, command.Source.Position / size, new Vector2(command.Source.Right, command.Source.Bottom) / size);
    }

    static void PaintRows(Piece piece, float from, float to, Rect target, in Matrix3x2 place,
        Xna.Color color, in Xna.Rectangle clip, in Xna.Rectangle whole, QuadBatch batch)
    {
        target = Rows(ref piece, from, to, target);
        if (target.Height > 0)
            batch.Add(piece, target, place, color, clip, whole);
    }

    /// <summary>Reduces a piece and its target to some rows of the picture.</summary>
    static Rect Rows(ref Piece piece, float from, float to, Rect target)
    {
        var (first, last) = (Math.Max(from, piece.From.Y), Math.Min(to, piece.To.Y));
        if (first >= last)
            return default;
        var unit = target.Height / (piece.To.Y - piece.From.Y);
        target = target with { Y = target.Y + (first - piece.From.Y) * unit, Height = (last - first) * unit };
        piece = piece with { From = piece.From with { Y = first }, To = piece.To with { Y = last } };
        return target;
    }

    public void Dispose()
    {
        foreach (var picture in all)
            Free(picture);
        all.Clear();
    }

    /// <summary>How many times larger than designed a command draws its picture.</summary>
    static float SizeOf(in DrawCommand command)
    {
        var place = command.Transform;
        var across = place is { M12: 0 } ? Math.Abs(place.M11) : new Vector2(place.M11, place.M12).Length();
        var down = place is { M21: 0 } ? Math.Abs(place.M22) : new Vector2(place.M21, place.M22).Length();
        return Math.Max(across * command.Target.Width / Math.Abs(command.Source.Width), down * command.Target.Height / Math.Abs(command.Source.Height));
    }

    void FreeUnused()
    {
        tidiedAt = now;
        for (var i = all.Count - 1; i >= 0; i--)
        {
            if (now - all[i].LastUsed < KeptSeconds || all[i].Reading != null)
                continue;
            Free(all[i]);
            all.RemoveAt(i);
        }
    }

    static void Free(Picture picture)
    {
        picture.Texture.Handle = null;
        picture.Image?.Dispose();
    }

    bool Touch(Texture texture, float size)
    {
        if (texture.Handle is not Picture picture)
        {
            texture.Handle = picture = new Picture(texture);
            all.Add(picture);
        }
        picture.LastUsed = now;
        if (picture.Reading is { IsCompleted: true } reading)
            Take(picture, reading);
        if (picture.Reading is null && (size > picture.Largest || size < picture.Smallest))
        {
            var (largest, withSmaller) = (Math.Max(size, picture.Image is null ? 0 : picture.Largest), picture.Image != null && size < picture.Smallest);
            picture.Reading = Task.Run(() => Unpack(texture, largest / Tolerance, withSmaller));
        }
        if (picture.Reading != null)
            IsSharp = false;
        return picture.Image != null || picture.Reading is null;
    }

    static (Mipmaps, Cells?) Unpack(Texture texture, float density, bool withSmaller)
    {
        if (texture.Cell is not { } cell)
        {
            var (pixels, isWhole) = Read(texture, density);
            return (Mipmaps.Of(pixels, texture.Width, density, withSmaller, isWhole), null);
        }
        // Sheets are large and an army has many of them, so only one at a time is unpacked, to limit the memory.
        lock (Sheets)
        {
            var (pixels, isWhole) = Read(texture, density);
            var scale = pixels.Width / texture.Width;
            var (cells, packed) = Cells.Of(pixels, cell, scale);
            return (Mipmaps.Of(packed, packed.Width / scale, density, withSmaller, isWhole), cells);
        }
    }

    static (Pixels Pixels, bool IsWhole) Read(Texture texture, float density) =>
        density <= PictureFile.Scale / 2f && texture.ReadHalf() is { } half ? (half, false) : (texture.Read(), true);

    void Take(Picture picture, Task<(Mipmaps, Cells?)> reading)
    {
        picture.Reading = null;
        if (!reading.IsCompletedSuccessfully)
        {
            (picture.Smallest, picture.Largest) = (0, float.PositiveInfinity);
            Log.Error($"The picture '{picture.Texture.Name}' can't be shown: {reading.Exception?.InnerException?.Message}");
            return;
        }
        picture.Image?.Dispose();
        var (read, cells) = reading.Result;
        (picture.Image, picture.Opaque, picture.Cells) = (Upload(read), read.Opaque, cells);
        picture.Largest = read.IsWhole ? float.PositiveInfinity : read.Density * Tolerance;
        picture.Smallest = read.Levels.Count > 1 ? 0 : read.Density * SmallestScale;
        Uploads++;
    }

    Texture2D Upload(Mipmaps mipmaps)
    {
        var image = new Texture2D(device, mipmaps.Levels[0].Width, mipmaps.Levels[0].Height, mipmaps.Levels.Count > 1, SurfaceFormat.Color);
        for (var level = 0; level < mipmaps.Levels.Count; level++)
            image.SetData(level, null, mipmaps.Levels[level].Data, 0, mipmaps.Levels[level].Width * mipmaps.Levels[level].Height * 4);
        return image;
    }
}
