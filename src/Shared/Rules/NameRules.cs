using System.Text.RegularExpressions;

namespace Larkon.Shared;

/// <summary>What names may be made of: the client asks before it sends one, the realm before it takes one.</summary>
public static partial class NameRules
{
    public const int LongestName = 12;

    // Texts of the game that are patterns, each with what holds where it is missing or broken.
    static readonly (long Text, string Usual) NameSigns = (3900307, @"^[\p{L}\p{M}\p{N}]+$");
    static readonly (long Text, string Usual) Letters = (3900654, @"^[\p{L}\p{M}]*$");

    // The patterns are data, and a bad one must not hold up the game. On a busy machine a good one may take longer than one thinks.
    static readonly TimeSpan LongestMatch = TimeSpan.FromSeconds(1);

    /// <summary>
    /// Whether a new name has only signs that names may have, all of one script, and no banned word in it. Names of two words exist on one
    /// platform; elsewhere the game doesn't send them.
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

    /// <summary>The words of a column. Empty cells hold none.</summary>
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
    /// Figures, and letters of one kind that the game can show: Latin, Greek, Cyrillic, Hangul, or kana with Han. What is invisible or only
    /// looks like several letters is none of them.
    /// </summary>
    [GeneratedRegex(@"^(?:[0-9a-zà-ıĵ-ňŋ-žơưș-țẁ-ẅạ-ỹ]+|[0-9ά-ώ]+|[0-9а-ҁґ-ӿ]+|[0-9가-힣]+|[0-9ぁ-ゖァ-ヺー々一-鿿]+)\z", RegexOptions.CultureInvariant)]
    private static partial Regex OneScript();

    static bool IsMatch(string pattern, string text) => Regex.IsMatch(text, pattern, RegexOptions.CultureInvariant, LongestMatch);
}
