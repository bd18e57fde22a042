using System.Text.Json;

namespace Larkon.Realm;

/// <summary>
/// Keeps the state in one file. A new state is written beside the old one and takes its place when it is whole, so a crash at any
/// moment leaves one or the other. One realm at a time can have the file.
/// </summary>
sealed class StateFile : IDisposable
{
    static readonly JsonSerializerOptions Format = new() { WriteIndented = true, RespectNullableAnnotations = true };

    readonly string path;
    readonly FileStream claim;
    byte[] saved = [];

    /// <exception cref="IOException">The file cannot be used here, or another realm has it.</exception>
    public StateFile(string path)
    {
        this.path = Path.GetFullPath(path);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(this.path)!);
            claim = new FileStream(
                this.path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new IOException($"{path} cannot be used, perhaps because another realm has it open: {failure.Message}", failure);
        }
    }

    /// <summary>The state of the last run, or none. A damaged file is kept under another name.</summary>
    public RealmState? Load(Action<string> report)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            return JsonSerializer.Deserialize<RealmState>(File.ReadAllBytes(path), Format)
                ?? throw new JsonException("The file holds nothing.");
        }
        catch (JsonException damage)
        {
            var aside = Enumerable.Range(1, int.MaxValue).Select(number => $"{path}.damaged-{number}").First(name => !File.Exists(name));
            File.Move(path, aside);
            report($"{path} is damaged ({damage.Message}). It is kept as {aside}; the realm begins anew.");
            return null;
        }
    }

    /// <summary>Writes the state if it is another one than before.</summary>
    public void Save(RealmState state)
    {
        var bytes = JsonSerializer.SerializeToUtf8Bytes(state, Format);
        if (bytes.AsSpan().SequenceEqual(saved))
            return;
        var next = path + ".new";
        using (var file = new FileStream(next, ForOwnerOnly))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        File.Move(next, path, overwrite: true);
        saved = bytes;
    }

    public void Dispose() => claim.Dispose();

    static FileStreamOptions ForOwnerOnly
    {
        get
        {
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows())
                options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            return options;
        }
    }
}
