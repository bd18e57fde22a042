namespace Larkon.Engine;

/// <summary>
/// A picture that can be drawn. Its size is in design units; how many pixels stand behind it is the host's business, which
/// reads them when it first draws the picture.
/// </summary>
/// <param name="readHalf">Gives the same at half the size, if that is faster than to read it whole.</param>
public sealed class Texture(string name, float width, float height, Func<Pixels> read, Func<Pixels>? readHalf = null)
{
    public string Name { get; } = name;

    public float Width { get; } = width;

    public float Height { get; } = height;

    /// <summary>The size of a cell, if the picture is a sheet of them and each is always drawn whole.</summary>
    public System.Numerics.Vector2? Cell { get; set; }

    /// <summary>What the host made of the pixels.</summary>
    public object? Handle { get; set; }

    /// <summary>One white point, for everything that is a plain area of colour.</summary>
    public static readonly Texture White = OfColor("white", Color.White);

    /// <summary>A picture of one colour, to be stretched.</summary>
    public static Texture OfColor(string name, Color color)
    {
        var pixel = new[] { Dim(color.R), Dim(color.G), Dim(color.B), color.A };
        return new Texture(name, 1, 1, () => new Pixels(1, 1, pixel));

        byte Dim(byte part) => (byte)(part * color.A / 255);
    }

    public Pixels Read() => read();

    /// <summary>The same at half the size, or none if that would save nothing.</summary>
    public Pixels? ReadHalf() => readHalf?.Invoke();

    public override string ToString() => Name;
}
