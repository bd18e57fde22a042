using System.Text.Json;
using System.Text.Json.Nodes;

namespace Larkon.Client;

/// <summary>The publisher's settings from "Configuration/Settings": addresses of servers and web pages, and texts that the servers expect.</summary>
public sealed record Settings
{
    const string Path = "Configuration/Settings";

    public LoginHosts Login { get; init; } = new();

    /// <summary>The port of the login server; null for the edition's own.</summary>
    public int? LoginPort { get; init; }

    public PatchRoots Patch { get; init; } = new();

    /// <summary>The address at which accounts of the edition <see cref="ServerType.CHINA"/> are checked. If empty, the login server checks them.</summary>
    public string Passport { get; init; } = "";

    /// <summary>The web pages that buttons open in the browser, by purpose or by the button's name.</summary>
    public Dictionary<string, string> Pages { get; init; } = [];

    /// <summary>Sent with the requests to ban a member and to give up a guild.</summary>
    public string GuildPassword { get; init; } = "";

    /// <summary>The recipient's name in letters to all members of a guild.</summary>
    public string MailGuildWideRecipient { get; init; } = NewLetter.ToWholeGuild;

    /// <summary>Sent as the password of players whose accounts were checked elsewhere.</summary>
    public string LoginPlaceholder { get; init; } = "";

    /// <summary>The address of a web page, or null if there is none.</summary>
    public Uri? Page(string name) => Pages.GetValueOrDefault(name) is { } address && Web.IsWebAddress(address) ? new Uri(address) : null;

    /// <summary>A copy with one login server for all editions.</summary>
    public Settings WithServer(string host, int port) => this with
    {
        Login = new LoginHosts(host, host, host, host, host, host, host, host, host, host),
        LoginPort = port,
    };

    /// <summary>A copy with one address for all patch files.</summary>
    public Settings WithPatchRoot(string address) => this with { Patch = new PatchRoots(address, address, address, address) };

    internal static Settings Read(Assets assets)
    {
        try
        {
            return assets.Text(Path) is { } text && JsonNode.Parse(text) is { } values ? WithoutNulls(values).Deserialize<Settings>()! : new Settings();
        }
        catch (JsonException failure)
        {
            Log.Error($"{Path}: {failure.Message}");
            return new Settings();
        }
    }

    /// <summary>Removes values that are null, so that the defaults are used for them.</summary>
    static JsonNode WithoutNulls(JsonNode values)
    {
        if (values is not JsonObject named)
            return values;
        foreach (var (name, value) in named.ToList())
        {
            if (value is null)
                named.Remove(name);
            else
                WithoutNulls(value);
        }
        return values;
    }
}

public sealed record LoginHosts(
    string Local = "", string Test = "", string Stage = "", string Live = "", string MobileTest = "", string MobileLive = "",
    string China = "", string ChinaQuorin = "", string Japan = "", string JapanTest = "");

/// <summary>The web addresses of the patch files. Each ends with a slash.</summary>
public sealed record PatchRoots(string Main = "", string China = "", string Japan = "", string Fallback = "");
