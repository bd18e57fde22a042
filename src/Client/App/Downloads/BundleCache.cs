namespace Larkon.Client;

/// <summary>Downloaded files by name and version, so that nothing is fetched twice. Without a folder nothing is kept.</summary>
public sealed class BundleCache
{
    /// <summary>Where the files are kept, or none.</summary>
    public string? Folder { get; init; }

    public byte[]? Find(string name, int version)
    {
        try
        {
            return PathOf(name, version) is { } path && File.Exists(path) ? File.ReadAllBytes(path) : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning(failure.Message);
            return null;
        }
    }

    /// <summary>Keeps this version of a file in the place of older ones.</summary>
    public void Keep(string name, int version, byte[] file)
    {
        if (PathOf(name, version) is not { } path)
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

    string? PathOf(string name, int version) => Folder is null ? null : Path.Combine(Folder, $"{name}.{version}");
}
