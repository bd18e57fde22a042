using System.Security.Cryptography;
using System.Text;

namespace Larkon.Pictures;

/// <summary>A picture of the game: a drawing, or a version of one.</summary>
/// <param name="Name">The path in the game, without the file's ending.</param>
sealed record Picture(string Name, Drawing Drawing)
{
    // After a change of this program, all pictures are drawn again.
    static readonly Guid Version = typeof(Picture).Module.ModuleVersionId;

    /// <summary>The colour that replaces <see cref="Drawing.Cloth"/>; null for none.</summary>
    public string? Cloth { get; init; }

    /// <summary>The part of the drawing; null for all of it.</summary>
    public Part? Part { get; init; }

    /// <summary>The width in design units; null for that of the drawing.</summary>
    public int? Width { get; init; }

    public int Opacity { get; init; } = 100;

    /// <summary>The beginnings of ids to leave out, each followed by a space.</summary>
    public string Without { get; init; } = "";

    /// <summary>A hash of everything that determines the picture.</summary>
    public ulong Source => BitConverter.ToUInt64(SHA256.HashData(Encoding.UTF8.GetBytes($"{Drawing.Text}|{Cloth}|{Part}|{Width}|{Opacity}|{Without}|{Version}")));
}
