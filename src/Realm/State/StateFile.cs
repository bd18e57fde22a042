using System.Text.Json;
using System.Text.Json.Serialization;

namespace Larkon.Realm;

/// <summary>
/// Keeps the state in one file. A new state is written beside the old one and takes its place when it is whole, so a crash at any
/// moment leaves one or the other. One realm at a time can have the file.
/// </summary>
sealed class StateFile : IDisposable
{
    static readonly JsonSerializerOptions Format = new()
    {
        WriteIndented = true,
        RespectNullableAnnotations = true,
        PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
    };

    readonly string path;
    readonly FileStream claim;
    byte[] saved = [];

    /// <exception cref="StateInUseException">Another realm has it.</exception>
    /// <exception cref="IOException">The file cannot be used here.</exception>
    public StateFile(string path)
    {
        this.path = Path.GetFullPath(path);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(this.path)!);
            claim = new FileStream(
                this.path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException failure) when (File.Exists(this.path + ".lock"))
        {
            throw new StateInUseException($"Another realm has {path} open: {failure.Message}", failure);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new IOException($"{path} cannot be used: {failure.Message}", failure);
        }
    }

    /// <summary>The state of the last run, or none. A damaged file is kept under another name.</summary>
    /// <exception cref="IOException">There is a state, but it may not be read.</exception>
    public RealmState? Load(Action<string> report)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            var state = JsonSerializer.Deserialize<RealmState>(File.ReadAllBytes(path), Format);
            if (state is null or { Accounts.Count: 0 })
                throw new JsonException("Nobody lives in it.");
            OldStates.Update(state);
            if (state.UnknownNames().Distinct().ToList() is { Count: > 0 } unknown)
                report($"{path} holds what this program does not know, and keeps it: {string.Join(", ", unknown)}.");
            return state;
        }
        catch (UnauthorizedAccessException failure)
        {
            throw new IOException($"{path} may not be read: {failure.Message}", failure);
        }
        catch (JsonException damage)
        {
            var aside = Enumerable.Range(1, int.MaxValue).Select(number => $"{path}.damaged-{number}").First(name => !File.Exists(name));
            File.Move(path, aside);
            report($"{path} is damaged ({damage.Message}). It is kept as {aside}; the realm begins anew.");
            return null;
        }
    }

    /// <summary>The state as it is now, for <see cref="Save"/>.</summary>
    public static byte[] Write(RealmState state) => JsonSerializer.SerializeToUtf8Bytes(state, Format);

    /// <summary>Puts a written state into the file if it is another one than before.</summary>
    public void Save(byte[] state)
    {
        if (state.AsSpan().SequenceEqual(saved))
            return;
        var next = path + ".new";
        using (var file = new FileStream(next, ForOwnerOnly))
        {
            file.Write(state);
            file.Flush(flushToDisk: true);
        }
        File.Move(next, path, overwrite: true);
        saved = state;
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

/// <summary>Another realm lives in the state file.</summary>
public sealed class StateInUseException(string message, Exception cause) : IOException(message, cause);
