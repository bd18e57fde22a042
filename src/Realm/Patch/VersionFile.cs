using System.Text.Json;

namespace Larkon.Realm;

/// <summary>The file that clients read first. The properties have the names of the file.</summary>
public sealed record VersionFile
{
    /// <summary>The lowest version of a client that can play.</summary>
    public int AppVersion { get; init; }

    public int SubWinClientVersion { get; init; }

    /// <summary>When it changes, clients load the tables again.</summary>
    public int TextDataBundleVersion { get; init; }

    /// <summary>0 while nobody can play.</summary>
    public int ServerState { get; init; } = 1;

    /// <summary>Whether the notice is shown before the login.</summary>
    public bool ShowMsg { get; init; }

    public string NoticeMsg { get; init; } = "";

    /// <summary>The address where a newer client can be downloaded.</summary>
    public string AppUrl { get; init; } = "";

    internal byte[] Write() => JsonSerializer.SerializeToUtf8Bytes(this);
}
