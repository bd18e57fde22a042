using System.Security.Cryptography;
using System.Text;

namespace Larkon.Pictures;

/// <summary>One picture of the game: a drawing, or something made of it.</summary>
/// <param name="Name">The path by which the game asks for it, without ending.</param>
sealed record Picture(string Name, Drawing Drawing)
{
    // A new build of this program draws everything anew.
    static readonly Guid Version = typeof(Picture).Module.ModuleVersionId;

    /// <summary>The colour of the cloth in it.</summary>
    public string? Cloth { get; init; }

    /// <summary>The part of the drawing that it shows.</summary>
    public Part? Part { get; init; }

    /// <summary>Its width in design units, when that is not the drawing's own.</summary>
    public int? Width { get; init; }

    public int Opacity { get; init; } = 100;

    /// <summary>What is left out: the beginning of ids, each with a blank behind it.</summary>
    public string Without { get; init; } = "";

    /// <summary>A number for all that decides how the picture looks.</summary>
    public ulong Source => BitConverter.ToUInt64(SHA256.HashData(Encoding.UTF8.GetBytes($"{Drawing.Text}|{Cloth}|{Part}|{Width}|{Opacity}|{Without}|{Version}")));
}
