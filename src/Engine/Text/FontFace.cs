namespace Larkon.Engine;

/// <summary>One font of the system: where its bytes come from and how wide its glyphs are.</summary>
public sealed partial class FontFace
{
    public required string Name { get; init; }

    /// <summary>The font as a file of its own, also when it was cut out of a collection.</summary>
    public required byte[] Data { get; init; }

    /// <summary>What the host made of it.</summary>
    public object? Handle { get; set; }
}
