using System.Numerics;
using Larkon.Engine;
using Microsoft.Xna.Framework.Graphics;
using Texture = Larkon.Engine.Texture;

namespace Larkon.Desktop;

/// <summary>
/// The game's pictures on the graphics card. Their pixels are unpacked on other threads at the first use; what nobody has drawn
/// for a while is freed.
/// </summary>
sealed class Pictures(GraphicsDevice device) : IDisposable
{
    const double KeptSeconds = 60;

    readonly List<Picture> all = [];
    double now;
    double tidiedAt;

    sealed class Picture(Texture texture, Task<(Mipmaps, Cells?)> reading)
    {
        public Texture Texture => texture;

        public Task<(Mipmaps Versions, Cells? Cells)>? Reading = reading;

        public Texture2D? Image;

        public Cells? Cells;

        public double LastUsed;
    }

    /// <summary>Begins to unpack what these commands need.</summary>
    /// <returns>Whether everything is there.</returns>
    public bool Prepare(ReadOnlySpan<DrawCommand> commands, double time)
    {
        now = time;
        if (now - tidiedAt > KeptSeconds)
            FreeUnused();
        var isReady = true;
        foreach (ref readonly var command in commands)
        {
            if (command.Texture is { } texture && texture != Texture.White)
                isReady &= Touch(texture);
        }
        return isReady;
    }

    /// <summary>A part of a picture on the graphics card, and where to draw it; none as long as it is being unpacked.</summary>
    public Piece? Find(Texture texture, Rect source, ref Rect target)
    {
        if (texture.Handle is not Picture { Image: { } image } picture)
            return null;
        if (picture.Cells is not { } cells)
        {
            var size = new Vector2(texture.Width, texture.Height);
            return new Piece(image, source.Position / size, new Vector2(source.Right, source.Bottom) / size);
        }
        var pixels = new Vector2(image.Width, image.Height);
        (var from, var to, target) = cells.Find(new Rect(source.Position * PictureFile.Scale, source.Size * PictureFile.Scale), target);
        return new Piece(image, from / pixels, to / pixels);
    }

    public void Dispose()
    {
        foreach (var picture in all)
            Free(picture);
        all.Clear();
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

    bool Touch(Texture texture)
    {
        if (texture.Handle is not Picture picture)
        {
            texture.Handle = picture = new Picture(texture, Task.Run(() => Unpack(texture)));
            all.Add(picture);
        }
        picture.LastUsed = now;
        if (picture.Reading is { IsCompleted: true } reading)
        {
            picture.Reading = null;
            if (reading.IsCompletedSuccessfully)
                (picture.Image, picture.Cells) = (Upload(reading.Result.Versions), reading.Result.Cells);
            else
                Log.Error($"The picture '{texture.Name}' can't be shown: {reading.Exception?.InnerException?.Message}");
        }
        return picture.Reading is null;
    }

    static (Mipmaps, Cells?) Unpack(Texture texture)
    {
        if (texture.Cell is not { } cell)
            return (Mipmaps.Of(texture.Read()), null);
        var (cells, packed) = Cells.Of(texture.Read(), cell * PictureFile.Scale);
        return (Mipmaps.Of(packed), cells);
    }

    Texture2D Upload(Mipmaps mipmaps)
    {
        var image = new Texture2D(device, mipmaps.Levels[0].Width, mipmaps.Levels[0].Height, mipmaps.Levels.Count > 1, SurfaceFormat.Color);
        for (var level = 0; level < mipmaps.Levels.Count; level++)
            image.SetData(level, null, mipmaps.Levels[level].Data, 0, mipmaps.Levels[level].Width * mipmaps.Levels[level].Height * 4);
        return image;
    }
}
