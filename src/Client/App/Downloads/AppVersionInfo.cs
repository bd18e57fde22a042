using System.Text.Json;

namespace Larkon.Client;

/// <summary>What the version file says: who may play, and with what.</summary>
public sealed record AppVersionInfo
{
    /// <summary>The oldest program that the servers accept, and the oldest build of it on desktops.</summary>
    public required int AppVersion { get; init; }

    public required int SubWinClientVersion { get; init; }

    /// <summary>Changes with the data tables.</summary>
    public required int TextDataBundleVersion { get; init; }

    /// <summary>0 while the servers are closed.</summary>
    public required int ServerState { get; init; }

    public required bool ShowMsg { get; init; }

    public required string NoticeMsg { get; init; }

    /// <summary>Where a newer program can be had.</summary>
    public required string AppUrl { get; init; }

    /// <summary>Reads the file; one that makes no sense is none, and is logged.</summary>
    public static AppVersionInfo? Read(byte[]? file)
    {
        if (file is null)
            return null;
        try
        {
            return JsonSerializer.Deserialize<AppVersionInfo>(file.AsSpan().StartsWith("\uFEFF"u8) ? file.AsSpan(3) : file);
        }
        catch (JsonException failure)
        {
            Log.Warning($"The version file is broken: {failure.Message}");
            return null;
        }
    }
}
