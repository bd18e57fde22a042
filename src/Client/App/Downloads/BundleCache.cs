using System.Security.Cryptography;
using System.Text;

namespace Larkon.Client;

/// <summary>
/// Stores downloaded files, so that each version is downloaded only once. A file counts only for the address that it comes from, because other servers can
/// use the same version number.
/// </summary>
public sealed class BundleCache
{
    /// <summary>The folder for the files; null to store none.</summary>
    public string? Folder { get; init; }

    public byte[]? Find(string name, int version, string address)
    {
        try
        {
            return PathOf(name, version, address) is { } path && File.Exists(path) ? File.ReadAllBytes(path) : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning(failure.Message);
            return null;
        }
    }

    /// <summary>Stores a file and deletes all others of this name.</summary>
    public void Keep(string name, int version, string address, byte[] file)
    {
        if (PathOf(name, version, address) is not { } path)
            return;
        try
        {
            Directory.CreateDirectory(Folder!);
            foreach (var old in Directory.EnumerateFiles(Folder!, name + ".*"))
                File.Delete(old);
            WholeFile.Write(path, file);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{name} is not kept: {failure.Message}");
        }
    }

    string? PathOf(string name, int version, string address)
    {
        var source = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(address)));
        return Folder is null ? null : Path.Combine(Folder, $"{name}.{version}.{source}");
    }
}
