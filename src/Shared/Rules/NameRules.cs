using System.Text.RegularExpressions;

namespace Larkon.Shared;

/// <summary>What names may be made of: the client asks before it sends one, the realm before it takes one.</summary>
public static class NameRules
{
    public const int LongestName = 12;

    // Texts of the game that are patterns, each with what holds where it is missing or broken.
    static readonly (long Text, string Usual) NameSigns = (3900307, @"^[\p{L}\p{M}\p{N}]+$");
    static readonly (long Text, string Usual) Letters = (3900654, @"^[\p{L}\p{M}]*$");

    // The patterns are data, and a bad one must not hold up the game. On a busy machine a good one may take longer than one thinks.
    static readonly TimeSpan LongestMatch = TimeSpan.FromSeconds(1);

    /// <summary>
    /// Whether a name has only signs that names may have, and no banned word in it. Names of two words exist on one platform; elsewhere
    /// the game doesn't send them.
    /// </summary>
    public static bool IsAllowed(GameTables tables, string name)
    {
        const int mostWords = 2;
        var words = name.ToLowerInvariant().Split(' ');
        return words.Length <= mostWords && words.All(word => HasNameSigns(tables, word))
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

    static bool IsMatch(string pattern, string text) => Regex.IsMatch(text, pattern, RegexOptions.CultureInvariant, LongestMatch);
}
