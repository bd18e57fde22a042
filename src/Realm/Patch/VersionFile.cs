using System.Text.Json;

namespace Larkon.Realm;

/// <summary>What clients read before anything else. The names are those of the file.</summary>
public sealed record VersionFile
{
    /// <summary>The oldest client that may play.</summary>
    public int AppVersion { get; init; }

    public int SubWinClientVersion { get; init; }

    /// <summary>Clients load their tables anew when it changes.</summary>
    public int TextDataBundleVersion { get; init; }

    /// <summary>0 while nobody can play.</summary>
    public int ServerState { get; init; } = 1;

    /// <summary>Whether the notice is shown before the login.</summary>
    public bool ShowMsg { get; init; }

    public string NoticeMsg { get; init; } = "";

    /// <summary>Where a newer client can be had.</summary>
    public string AppUrl { get; init; } = "";

    internal byte[] Write() => JsonSerializer.SerializeToUtf8Bytes(this);
}
