namespace Larkon.Client;

/// <summary>Filters offensive words: refuses names, and masks words in messages.</summary>
public sealed class CSBanString
{
    const string Mask = "???";

    public static CSBanString Instance => Singleton<CSBanString>.Instance;

    static GameTables Tables => CSVDataParser.Instance.Tables;

    /// <summary>Whether a name is refused, because of its words or its characters.</summary>
    public bool IsContainingBanName(string? contents) => contents is not null && !NameRules.IsAllowed(Tables, contents);

    /// <summary>Whether a text has only characters that are allowed in names.</summary>
    public bool IsVaildCharNameStr(string? text) => text is not null && NameRules.HasNameSigns(Tables, text);

    /// <summary>Whether a text has only letters.</summary>
    public bool IsVaildCharNameStrAlphabet(string? text) => text is null || NameRules.HasLetters(Tables, text);

    /// <summary>Masks the forbidden words of a chat message, but not the sender's name in front of it.</summary>
    public string GetFiltedContainingBanChat(string contents)
    {
        var message = contents.StartsWith("{AID ", StringComparison.Ordinal) ? contents.IndexOf(']') + 1 : 0;
        return contents[..message] + GetFiltedContainingBanChatField(contents[message..]);
    }

    /// <summary>Masks the forbidden words of a text.</summary>
    public string GetFiltedContainingBanChatField(string contents)
    {
        var banned = NameRules.Words(Tables, "BanChat", "BANCHAT_NAME").ToArray();
        return string.Join(' ', contents.Split(' ').Select(word => banned.Any(word.ToLowerInvariant().Contains) ? Mask : word));
    }
}
