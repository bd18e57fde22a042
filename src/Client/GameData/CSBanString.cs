using System.Text.RegularExpressions;

namespace Larkon.Client;

/// <summary>Keeps offensive words out of what players write: refuses names, and masks words in messages and texts.</summary>
public sealed class CSBanString
{
    const string Mask = "???";
    const long NameLetters = 3900307;
    const long PlainLetters = 3900654;

    // The patterns are data, and a bad one must not hold up the game.
    static readonly TimeSpan LongestMatch = TimeSpan.FromMilliseconds(50);

    readonly Dictionary<string, Regex?> patterns = [];

    public static CSBanString Instance => Singleton<CSBanString>.Instance;

    /// <summary>Whether a name is refused, for what it contains or for its characters.</summary>
    public bool IsContainingBanName(string? contents) =>
        contents?.ToLowerInvariant() is { } lower && (!IsVaildCharNameStr(lower) || Words("BanID", "BANID_NAME").Any(lower.Contains));

    /// <summary>Whether a text has only characters that names may have.</summary>
    public bool IsVaildCharNameStr(string text) => IsMatch(NameLetters, text);

    /// <summary>Whether a text has only plain letters.</summary>
    public bool IsVaildCharNameStrAlphabet(string? text) => text is null || IsMatch(PlainLetters, text);

    /// <summary>Masks the bad words of a chat message behind the name of its sender.</summary>
    public string GetFiltedContainingBanChat(string contents)
    {
        var message = contents.StartsWith("{AID ", StringComparison.Ordinal) ? contents.IndexOf(']') + 1 : 0;
        return contents[..message] + GetFiltedContainingBanChatField(contents[message..]);
    }

    /// <summary>Masks the bad words of a text.</summary>
    public string GetFiltedContainingBanChatField(string contents)
    {
        var banned = Words("BanChat", "BANCHAT_NAME").ToArray();
        return string.Join(' ', contents.Split(' ').Select(word => banned.Any(word.ToLowerInvariant().Contains) ? Mask : word));
    }

    static IEnumerable<string> Words(string table, string column) =>
        CSVDataParser.Instance.Tables.Rows(table).Select(row => row.Text(column)).OfType<string>().Where(word => word.Length > 0 && word != " ");

    /// <summary>Without a usable pattern every text passes.</summary>
    bool IsMatch(long pattern, string text)
    {
        if (StringManager.Instance.GetString_KR(pattern) is not { } source)
            return true;
        if (!patterns.TryGetValue(source, out var regex))
            patterns.Add(source, regex = Read(source));
        try
        {
            return regex?.IsMatch(text) != false;
        }
        catch (RegexMatchTimeoutException)
        {
            return false;
        }
    }

    static Regex? Read(string pattern)
    {
        try
        {
            return new Regex(pattern, RegexOptions.CultureInvariant, LongestMatch);
        }
        catch (ArgumentException failure)
        {
            Log.Error($"A text should be a pattern for names: {failure.Message}");
            return null;
        }
    }
}
