namespace Larkon.Client;

/// <summary>Keeps offensive words out of what players write: refuses names, and masks words in messages and texts.</summary>
public sealed class CSBanString
{
    const string Mask = "???";

    public static CSBanString Instance => Singleton<CSBanString>.Instance;

    static GameTables Tables => CSVDataParser.Instance.Tables;

    /// <summary>Whether a name is refused, for what it contains or for its characters.</summary>
    public bool IsContainingBanName(string? contents) => contents is not null && !NameRules.IsAllowed(Tables, contents);

    /// <summary>Whether a text has only signs that names may have.</summary>
    public bool IsVaildCharNameStr(string? text) => text is not null && NameRules.HasNameSigns(Tables, text);

    /// <summary>Whether a text has only plain letters.</summary>
    public bool IsVaildCharNameStrAlphabet(string? text) => text is null || NameRules.HasLetters(Tables, text);

    /// <summary>Masks the bad words of a chat message behind the name of its sender.</summary>
    public string GetFiltedContainingBanChat(string contents)
    {
        var message = contents.StartsWith("{AID ", StringComparison.Ordinal) ? contents.IndexOf(']') + 1 : 0;
        return contents[..message] + GetFiltedContainingBanChatField(contents[message..]);
    }

    /// <summary>Masks the bad words of a text.</summary>
    public string GetFiltedContainingBanChatField(string contents)
    {
        var banned = NameRules.Words(Tables, "BanChat", "BANCHAT_NAME").ToArray();
        return string.Join(' ', contents.Split(' ').Select(word => banned.Any(word.ToLowerInvariant().Contains) ? Mask : word));
    }
}
