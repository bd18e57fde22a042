namespace Larkon.Engine;

/// <summary>A picture that can be drawn. Its size is in design units; the host reads the pixels when it first draws the picture.</summary>
/// <param name="readHalf">Reads the pixels at half size; null if that is not faster than reading all.</param>
public sealed class Texture(string name, float width, float height, Func<Pixels> read, Func<Pixels>? readHalf = null)
{
    public string Name { get; } = name;

    public float Width { get; } = width;

    public float Height { get; } = height;

    /// <summary>The size of a cell, if the picture is a sheet of cells that are always drawn whole; otherwise null.</summary>
    public System.Numerics.Vector2? Cell { get; set; }

    /// <summary>What the host has made of the pixels.</summary>
    public object? Handle { get; set; }

    /// <summary>One white pixel, for areas of a single colour.</summary>
    public static readonly Texture White = OfColor("white", Color.White);

    /// <summary>One pixel of this colour, to be stretched.</summary>
    public static Texture OfColor(string name, Color color)
    {
        var pixel = new[] { Dim(color.R), Dim(color.G), Dim(color.B), color.A };
        return new Texture(name, 1, 1, () => new Pixels(1, 1, pixel));

        byte Dim(byte part) => (byte)(part * color.A / 255);
    }

    public Pixels Read() => read();

    /// <summary>The pixels at half size; null if that is not faster than reading all.</summary>
    public Pixels? ReadHalf() => readHalf?.Invoke();

    public override string ToString() => Name;
}
