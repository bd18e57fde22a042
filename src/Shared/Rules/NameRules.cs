using System.Text.RegularExpressions;

namespace Larkon.Shared;

/// <summary>The rules for new names. The client checks them before it sends a name, the server before it accepts one.</summary>
public static partial class NameRules
{
    public const int LongestName = 12;

    // Texts of the game that contain patterns, each with the pattern that is used if the text is missing or invalid.
    static readonly (long Text, string Usual) NameSigns = (3900307, @"^[\p{L}\p{M}\p{N}]+$");
    static readonly (long Text, string Usual) Letters = (3900654, @"^[\p{L}\p{M}]*$");

    // The patterns come from data files, and a bad one could block the game. The limit leaves room for a busy machine.
    static readonly TimeSpan LongestMatch = TimeSpan.FromSeconds(1);

    /// <summary>
    /// Whether a new name is allowed: valid characters, all of one script, and no banned word. Names can have two words, which only one platform
    /// uses.
    /// </summary>
    public static bool IsAllowed(GameTables tables, string name)
    {
        const int mostWords = 2;
        var words = name.ToLowerInvariant().Split(' ');
        return words.Length <= mostWords && words.All(word => HasNameSigns(tables, word)) && OneScript().IsMatch(string.Concat(words))
            && !Words(tables, "BanID", "BANID_NAME").Any(string.Concat(words).Contains);
    }

    public static bool HasNameSigns(GameTables tables, string text) => IsMatch(tables, NameSigns, text);

    public static bool HasLetters(GameTables tables, string text) => IsMatch(tables, Letters, text);

    /// <summary>The words in a column of a table, without empty cells.</summary>
    public static IEnumerable<string> Words(GameTables tables, string table, string column) =>
        tables.Rows(table).Select(row => row.Text(column)).OfType<string>().Where(word => word.Trim() is not ("" or "-"));

    static bool IsMatch(GameTables tables, (long Text, string Usual) pattern, string text)
    {
        try
        {
            return IsMatch(tables["String"]?.GetStringData(pattern.Text, "STR_STRING_KR") ?? pattern.Usual, text);
        }
        catch (RegexParseException)
        {
            return IsMatch(pattern.Usual, text);
        }
        catch (RegexMatchTimeoutException)
        {
            return false;
        }
    }

    /// <summary>
    /// Allows digits together with letters of one script: Latin, Greek, Cyrillic, Hangul, or kana with Han. Invisible characters and ligatures are
    /// excluded.
    /// </summary>
    [GeneratedRegex(@"^(?:[0-9a-zß-ıĵ-ňŋ-žơưș-țẁ-ẅạ-ỹ]+|[0-9ά-ώ]+|[0-9а-ҁґ-ӿ]+|[0-9가-힣]+|[0-9ぁ-ゖァ-ヺー々一-鿿]+)\z", RegexOptions.CultureInvariant)]
    private static partial Regex OneScript();

    static bool IsMatch(string pattern, string text) => Regex.IsMatch(text, pattern, RegexOptions.CultureInvariant, LongestMatch);
}
