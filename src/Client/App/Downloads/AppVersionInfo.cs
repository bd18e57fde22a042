using System.Text.Json;

namespace Larkon.Client;

/// <summary>The version file of the patch server: which versions of the program the servers accept.</summary>
public sealed record AppVersionInfo
{
    /// <summary>The oldest accepted version. On desktops, <see cref="SubWinClientVersion"/> is the oldest accepted build of it.</summary>
    public required int AppVersion { get; init; }

    public required int SubWinClientVersion { get; init; }

    /// <summary>The version of the data tables.</summary>
    public required int TextDataBundleVersion { get; init; }

    /// <summary>0 while the servers are closed.</summary>
    public required int ServerState { get; init; }

    public required bool ShowMsg { get; init; }

    public required string NoticeMsg { get; init; }

    /// <summary>The address at which a newer program can be downloaded.</summary>
    public required string AppUrl { get; init; }

    /// <summary>Reads the file. An invalid one is logged and returns null.</summary>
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
