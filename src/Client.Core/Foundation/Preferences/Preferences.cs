using System.Text.Json;

namespace Larkon.Client;

/// <summary>Stores texts in a small file on this machine. A change is on disk when the call returns. If writing fails, the old file stays complete.</summary>
/// <param name="file">The path of the file; null to keep the values only until the game ends.</param>
public sealed class Preferences(string? file)
{
    static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    SortedDictionary<string, string>? values;

    public Preferences() : this(null) { }

    public static Preferences Instance => Singleton<Preferences>.Instance;

    /// <summary>The path of the file in the user's own folder.</summary>
    public static string UserFile => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Larkon", "preferences.json");

    /// <summary>A stored text; empty if it was never set.</summary>
    public string this[string key]
    {
        get => (values ??= Read()).GetValueOrDefault(key, "");
        set
        {
            if (this[key] == value)
                return;
            // Another client on this machine may have changed the file.
            values = Read();
            values[key] = value;
            Write();
        }
    }

    SortedDictionary<string, string> Read()
    {
        var known = values ?? new SortedDictionary<string, string>(StringComparer.Ordinal);
        if (!File.Exists(file))
            return known;
        try
        {
            return JsonSerializer.Deserialize<SortedDictionary<string, string>>(File.ReadAllBytes(file)) ?? known;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"{file}: {failure.Message}");
            return known;
        }
    }

    void Write()
    {
        if (file is null)
            return;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            WholeFile.Write(file, JsonSerializer.SerializeToUtf8Bytes(values, Readable));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{file}: {failure.Message}");
        }
    }
}
