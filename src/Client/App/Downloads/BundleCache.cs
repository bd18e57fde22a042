namespace Larkon.Client;

/// <summary>Stores downloaded files by name and version, so that each is downloaded only once.</summary>
public sealed class BundleCache
{
    /// <summary>The folder for the files; null to store none.</summary>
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

    /// <summary>Stores this version of a file and deletes older ones.</summary>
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
