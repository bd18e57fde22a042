using System.Security.Cryptography;
using System.Text;

namespace Larkon.Pictures;

/// <summary>One picture of the game: a drawing, or a part of it, in the cloth of a country, or at a width of its own.</summary>
/// <param name="Name">The path by which the game asks for it, without ending.</param>
sealed record Picture(string Name, Drawing Drawing, string? Cloth = null, Part? Part = null, int? Width = null)
{
    // A new build of this program draws everything anew.
    static readonly Guid Version = typeof(Picture).Module.ModuleVersionId;

    /// <summary>A number for all that decides how the picture looks.</summary>
    public ulong Source { get; } = BitConverter.ToUInt64(SHA256.HashData(Encoding.UTF8.GetBytes($"{Drawing.Text}|{Cloth}|{Part}|{Width}|{Version}")));
}
