using System.Text.Json;

namespace Larkon.Client;

/// <summary>
/// What the client remembers on this machine, in one small file. A change is on the disk when the call returns, and the file is
/// the old one or the new one, whatever happens meanwhile.
/// </summary>
/// <param name="file">Where the values are kept; without one they last as long as the game.</param>
public sealed class Preferences(string? file)
{
    static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    SortedDictionary<string, string>? values;

    public Preferences() : this(null) { }

    public static Preferences Instance => Singleton<Preferences>.Instance;

    /// <summary>The file in the user's own folder.</summary>
    public static string UserFile => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Larkon", "preferences.json");

    /// <summary>A remembered text; what was never set is empty.</summary>
    public string this[string key]
    {
        get => (values ??= Read()).GetValueOrDefault(key, "");
        set
        {
            if (this[key] == value)
                return;
            // A second client on this machine may have added something since.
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
