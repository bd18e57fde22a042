using System.Text.Json;
using System.Text.Json.Nodes;

namespace Larkon.Client;

/// <summary>
/// What a publisher chooses: the addresses of servers and web pages, and the words agreed on with the servers. All of it stands in
/// the file "Configuration/Settings".
/// </summary>
public sealed record Settings
{
    const string Path = "Configuration/Settings";

    public LoginHosts Login { get; init; } = new();

    /// <summary>The port of the login server, where it is not the edition's own.</summary>
    public int? LoginPort { get; init; }

    public PatchRoots Patch { get; init; } = new();

    /// <summary>Where accounts of the edition <see cref="ServerType.CHINA"/> are checked. Without it the login server does that, too.</summary>
    public string Passport { get; init; } = "";

    /// <summary>The pages that buttons open in the browser, by what they are for or by the button's name.</summary>
    public Dictionary<string, string> Pages { get; init; } = [];

    /// <summary>Goes with the requests to ban a member and to give up a guild.</summary>
    public string GuildPassword { get; init; } = "";

    /// <summary>Stands in letters to all members of a guild where the name of a lord would be.</summary>
    public string MailGuildWideRecipient { get; init; } = NewLetter.ToWholeGuild;

    /// <summary>Stands for the password of players whose account was checked elsewhere.</summary>
    public string LoginPlaceholder { get; init; } = "";

    /// <summary>The web address of a page, or none when there is no such page.</summary>
    public Uri? Page(string name) => Pages.GetValueOrDefault(name) is { } address && Web.IsWebAddress(address) ? new Uri(address) : null;

    /// <summary>The same with one login server for all editions.</summary>
    public Settings WithServer(string host, int port) => this with
    {
        Login = new LoginHosts(host, host, host, host, host, host, host, host, host, host),
        LoginPort = port,
    };

    /// <summary>The same with one place for all patch files.</summary>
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

    /// <summary>Whoever writes null has nothing to set.</summary>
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

/// <summary>The login servers by name or address.</summary>
public sealed record LoginHosts(
    string Local = "", string Test = "", string Stage = "", string Live = "", string MobileTest = "", string MobileLive = "",
    string China = "", string ChinaQuorin = "", string Japan = "", string JapanTest = "");

/// <summary>The web addresses below which the patch files lie, each with a slash at its end.</summary>
public sealed record PatchRoots(string Main = "", string China = "", string Japan = "", string Fallback = "");
